/// <summary>Colours lettering or a picture from top to bottom.</summary>
public sealed class GradientEffect : Component
{
    public Color topColor = Color.White;
    public Color bottomColor = Color.Black;

    Material before;

    protected override void OnEnable()
    {
        var graphic = GetComponent<Graphic>();
        // Must be read before the material is replaced, since OnDisable puts it back.
        before = graphic.Material;
        graphic.Material = new("Gradient", "UI_Gradient");
        // Sets both colours at once instead of waiting for the next frame.
        OnFrame();
    }

    protected override void OnFrame()
    {
        // Runs again on each frame, so changes to the colour fields show while enabled.
        var material = GetComponent<Graphic>().Material;
        material.SetColor("_TopColor", topColor);
        material.SetColor("_BottomColor", bottomColor);
    }

    protected override void OnDisable() => GetComponent<Graphic>().Material = before;
}
