/// <summary>Says where on the picture the light stands: 0 just before its left edge, 1 just behind the right one.</summary>
public class MoveLightControl4 : Component
{
    public enum type1 { curve, animation }

    public type1 m_type;
    public AnimationCurve curve;
    /// <summary>Moved by a clip.</summary>
    public float ani;

    Graphic image;

    protected override void OnStart() => image = GetComponent<Graphic>();

    protected override void OnFrame()
    {
        if (m_type == type1.animation)
            image.Light().SetFloat("_Offset", ani);
        else if (curve is not null)
            image.Light().SetFloat("_Offset", curve.Now());
    }
}
