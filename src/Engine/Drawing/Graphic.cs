using System.Numerics;

namespace Engine;

/// <summary>
/// A drawn rectangle of the interface. <see cref="Renderable.Paint"/> works in design units from the rectangle's upper left corner, x right, y down.
/// </summary>
public abstract class Graphic : Renderable, INeedsRect
{
    [State] Color color = Color.White;

    /// <summary>Whether it stops touches.</summary>
    public bool RaycastTarget = true;

    public virtual Color Color
    {
        get => color;
        set => color = value;
    }

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>The size it would like to have.</summary>
    public virtual Vector2 PreferredSize => Vector2.Zero;

    public virtual void SetNativeSize() { }

    /// <summary>A finer test than the rectangle, in the rectangle's own space.</summary>
    public virtual bool Contains(Vector2 local) => RectTransform.Rect.Contains(local);

    protected internal override Rect LocalBounds => RectTransform.Rect;

    public override Rect PaintArea => new(Vector2.Zero, RectTransform.Size);

    internal override void Place(Painter painter)
    {
        var r = RectTransform.Rect;
        painter.Place(Transform.LocalToWorld, r.XMin, r.YMax, 1);
    }
}
