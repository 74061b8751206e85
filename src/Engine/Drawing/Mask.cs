using System.Numerics;

namespace Engine;

/// <summary>Shows what lies below it only inside a shape, and lets touches through only there.</summary>
public abstract class Mask : Component, INeedsRect
{
    /// <summary>Cuts the painter's view; it stands at the rectangle's upper left corner.</summary>
    protected internal abstract void Clip(Painter painter);

    public virtual bool Contains(Vector2 local) => RectTransform.Rect.Contains(local);
}

/// <summary>The rectangle as a window, with round corners if wanted.</summary>
public sealed class RectMask : Mask
{
    public float Radius;

    protected internal override void Clip(Painter painter) => painter.ClipRect(0, 0, RectTransform.Width, RectTransform.Height, Radius);
}
