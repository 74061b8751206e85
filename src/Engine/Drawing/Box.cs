/*
 * Paints a look at its rectangle's size, from a picture shared through BoxPictures or else layer
 * by layer. Paint keeps the last place and size between calls to choose between the two.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A rectangle in one of the game's looks: a panel, a button, a badge, a bar.</summary>
public class Box : Graphic
{
    [State] BoxLook look;

    SKMatrix lastPlace;
    Vector2 lastSize;

    public BoxLook Look { get => look; set => look = value; }

    public override Rect PaintReach
    {
        get
        {
            var size = RectTransform.Size;
            var reach = look?.Reach ?? default;
            return new(-reach.Left, -reach.Top, size.X + reach.Left + reach.Right, size.Y + reach.Top + reach.Bottom);
        }
    }

    protected internal override void Paint(Painter painter)
    {
        var size = RectTransform.Size;
        if (look is null || size.X < 0.5f || size.Y < 0.5f)
            return;
        bool isStill = painter.Settle(ref lastPlace);
        if (!painter.Sees(PaintReach))
            return;
        // Pictures are stored by height, so a box growing taller would need a new one at each
        // step. It is drawn directly until its height holds; a first paint does not count as
        // growth.
        bool grows = size.Y != lastSize.Y && lastSize != default;
        lastSize = size;
        if (grows || look.IsPlain || !BoxPictures.Draw(painter, look, size, isStill, Color))
            DrawDirectly(painter, size);
    }

    void DrawDirectly(Painter painter, Vector2 size)
    {
        float alpha = painter.Alpha;
        painter.Alpha *= Color.A;
        look.Draw(painter, size.X, size.Y);
        painter.Alpha = alpha;
    }
}
