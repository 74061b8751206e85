namespace Engine;

/// <summary>The rectangle as a window, with round corners if wanted.</summary>
public sealed class RectMask : Mask
{
    public float Radius;

    protected internal override void Clip(Painter painter) => painter.ClipRect(0, 0, RectTransform.Width, RectTransform.Height, Radius);
}
