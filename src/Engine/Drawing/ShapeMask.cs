using System.Numerics;

namespace Engine;

/// <summary>The shape of the graphic on the same object as a window: a box with its corners, a picture with its holes.</summary>
public sealed class ShapeMask : Mask
{
    /// <summary>Whether the graphic is seen too.</summary>
    public bool ShowGraphic = true;

    internal override bool ShowsGraphics => ShowGraphic;

    Graphic Shape => GetComponent<Graphic>();

    public override bool Contains(Vector2 local) => Shape?.Contains(local) ?? base.Contains(local);

    protected internal override void Clip(Painter painter)
    {
        var size = RectTransform.Size;
        if (Shape is Box { Look: { } look })
            painter.ClipRect(0, 0, size.X, size.Y, look.RadiusOf(size.X, size.Y));
        else
        {
            painter.ClipRect(0, 0, size.X, size.Y);
            painter.BeginLayer(new(Vector2.Zero, size));
        }
    }

    protected internal override void Finish(Painter painter)
    {
        if (Shape is Box { Look: not null })
            return;
        if (Shape is { } shape)
        {
            // Drawn as one picture first: each stroke would else cut away the others.
            painter.Blend = BlendMode.Keep;
            painter.BeginLayer(shape.PaintReach);
            shape.Paint(painter);
            painter.EndLayer();
        }
        painter.EndLayer();
    }
}
