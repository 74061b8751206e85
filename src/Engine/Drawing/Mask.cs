using System.Numerics;

namespace Engine;

/// <summary>Shows what lies below it only inside a shape, and lets touches through only there.</summary>
public abstract class Mask : Component, INeedsRect
{
    /// <summary>Cuts the painter's view; it stands at the rectangle's upper left corner.</summary>
    protected internal abstract void Clip(Painter painter);

    /// <summary>Called when all below has been drawn, at the same place.</summary>
    protected internal virtual void Finish(Painter painter) { }

    /// <summary>Whether the graphics on the same object are drawn themselves.</summary>
    internal virtual bool ShowsGraphics => true;

    public virtual bool Contains(Vector2 local) => RectTransform.Rect.Contains(local);
}
