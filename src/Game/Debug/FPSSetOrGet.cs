/// <summary>Measures pictures a second for developers.</summary>
public sealed class FPSSetOrGet : Component
{
    const float Window = 1.5f;

    public float realtimeFPS;
    float passedTime;
    int frameCount;

    protected override void OnStart() => Enabled = GameConst.GAME_MODE == GameConstMode.DEBUG;

    protected override void OnFrame()
    {
        frameCount++;
        passedTime += Clock.Delta;
        if (passedTime < Window)
            return;
        realtimeFPS = frameCount / passedTime;
        (frameCount, passedTime) = (0, 0);
    }
}
