using System.Globalization;

/// <summary>Shows the frames a second in debug packages.</summary>
public sealed class FPSSetOrGet : Component
{
    const float fpsByDeltaTime = 1.5f;

    public static bool ShowFPS = true;

    public float realtimeFPS;
    float passedTime;
    int frameCount;
    Text label;

    static FPSSetOrGet() => Frame.Resetting += static () => ShowFPS = true;

    protected override void OnStart()
    {
        label = GameConst.GAME_MODE == GameConstMode.DEBUG ? DebugConsole.Current?.Fps : null;
        Enabled = label is not null;
        if (Enabled)
            Write();
    }

    protected override void OnFrame()
    {
        label.SetSelfActive(ShowFPS);
        frameCount++;
        passedTime += Clock.Delta;
        if (passedTime < fpsByDeltaTime)
            return;
        realtimeFPS = frameCount / passedTime;
        (frameCount, passedTime) = (0, 0);
        Write();
    }

    void Write() => label.Value = string.Create(CultureInfo.InvariantCulture, $"FPS:{realtimeFPS:0.#}");
}
