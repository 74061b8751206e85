/// <summary>Lets a light sweep over the picture, at a speed that a clip may change.</summary>
public sealed class MoveLightControl : Component
{
    /// <summary>Passes a second.</summary>
    public float speed_x;

    Graphic image;
    float lastSpeed;

    protected override void OnStart() => image = GetComponent<Graphic>();

    protected override void OnFrame()
    {
        if (speed_x == lastSpeed)
            return;
        lastSpeed = speed_x;
        image.Light().SetFloat("_Speed_x", speed_x);
    }
}
