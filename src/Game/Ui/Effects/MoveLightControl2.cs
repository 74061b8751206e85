/// <summary>Lets a curve say how fast a light sweeps over the picture.</summary>
public sealed class MoveLightControl2 : Component
{
    public AnimationCurve Curve_X;
    /// <summary>Which value of the material it changes.</summary>
    public string speed = "_Speed_x";

    Graphic image;

    protected override void OnStart() => image = GetComponent<Graphic>();

    protected override void OnFrame()
    {
        if (Curve_X is not null)
            image.Light().SetFloat(speed, Curve_X.Now());
    }
}
