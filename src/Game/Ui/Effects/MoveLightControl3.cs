/// <summary>Lets a clip or two curves say how fast a light sweeps over the picture, sideways and down.</summary>
public sealed class MoveLightControl3 : Component
{
    /// <summary>On: <see cref="speed_XY"/>, which a clip moves. Off: the curves.</summary>
    public bool AniOrCurve;
    public Vector2 speed_XY;
    public AnimationCurve Curve_X;
    public AnimationCurve Curve_Y;

    Graphic image;

    protected override void OnStart() => image = GetComponent<Graphic>();

    protected override void OnFixedStep()
    {
        if (AniOrCurve)
            Set(speed_XY.X, speed_XY.Y);
        else if (Curve_X is not null)
            Set(Curve_X.Now(), Curve_Y?.Now() ?? 0);
    }

    void Set(float x, float y)
    {
        var light = image.Light();
        light.SetFloat("_Speed_X", x);
        light.SetFloat("_Speed_Y", y);
    }
}
