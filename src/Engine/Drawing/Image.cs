using System.Numerics;
using SkiaSharp;

namespace Engine;

public enum ImageKind { Simple, Sliced, Tiled, Filled }

/// <summary>How a filled image grows, and from which of its origins 0 to 3.</summary>
public enum FillMethod
{
    /// <summary>From the left (0) or right (1).</summary>
    Horizontal,
    /// <summary>From the bottom (0) or top (1).</summary>
    Vertical,
    /// <summary>About the corner at the bottom left (0), top left, top right or bottom right (3).</summary>
    Radial90,
    /// <summary>About the middle of the bottom (0), left, top or right side (3).</summary>
    Radial180,
    /// <summary>About the middle, from the bottom (0), right, top or left (3).</summary>
    Radial360,
}

/// <summary>A sprite on a rectangle; plain colour without one.</summary>
public class Image : Graphic
{
    public Sprite Sprite;
    public ImageKind Kind;
    /// <summary>Keeps the picture's shape and centres it in the rectangle.</summary>
    public bool PreserveAspect;
    public FillMethod FillMethod = FillMethod.Radial360;
    public int FillOrigin;
    public bool FillClockwise = true;
    /// <summary>The shown share of a filled image, from 0 to 1.</summary>
    public float FillAmount = 1;

    (SKRect, Color) lastPlace;

    public override Vector2 PreferredSize => Sprite?.Size ?? Vector2.Zero;

    public override void SetNativeSize()
    {
        if (Sprite is not null)
            RectTransform.SetSize(Sprite.Size);
    }

    protected internal override void Paint(Painter painter)
    {
        var size = RectTransform.Size;
        var at = Vector2.Zero;
        if (PreserveAspect && Sprite is not null)
        {
            var fitted = Sprite.Size * MathF.Min(size.X / Sprite.Size.X, size.Y / Sprite.Size.Y);
            (at, size) = ((size - fitted) / 2, fitted);
        }
        if (Kind == ImageKind.Filled && FillAmount < 1)
            PaintFilled(painter, at, size);
        else
            PaintWhole(painter, at, size);
    }

    void PaintWhole(Painter painter, Vector2 at, Vector2 size)
    {
        if (Sprite is null)
            painter.Rect(at.X, at.Y, size.X, size.Y, Color);
        else if (Kind == ImageKind.Sliced)
            painter.Sliced(Sprite, at.X, at.Y, size.X, size.Y, Color);
        else if (Kind == ImageKind.Tiled)
            painter.Tiled(Sprite, at.X, at.Y, size.X, size.Y, Color);
        else
            painter.Image(Sprite, at.X, at.Y, size.X, size.Y, Color, ref lastPlace);
    }

    void PaintFilled(Painter painter, Vector2 at, Vector2 size)
    {
        if (FillAmount <= 0)
            return;
        painter.Save();
        switch (FillMethod)
        {
            case FillMethod.Horizontal:
                painter.ClipRect(FillOrigin == 0 ? at.X : at.X + size.X * (1 - FillAmount), at.Y, size.X * FillAmount, size.Y);
                break;
            case FillMethod.Vertical:
                painter.ClipRect(at.X, FillOrigin == 1 ? at.Y : at.Y + size.Y * (1 - FillAmount), size.X, size.Y * FillAmount);
                break;
            default:
                ClipPie(painter, at, size);
                break;
        }
        PaintWhole(painter, at, size);
        painter.Restore();
    }

    void ClipPie(Painter painter, Vector2 at, Vector2 size)
    {
        // The pivot's place, y down, and the direction, clockwise from the top, in which a clockwise filling begins.
        var (pivot, from, turn) = (FillMethod, FillOrigin) switch
        {
            (FillMethod.Radial90, 0) => (new Vector2(0, 1), 0, 90),
            (FillMethod.Radial90, 1) => (new Vector2(0, 0), 90, 90),
            (FillMethod.Radial90, 2) => (new Vector2(1, 0), 180, 90),
            (FillMethod.Radial90, _) => (new Vector2(1, 1), 270, 90),
            (FillMethod.Radial180, 0) => (new Vector2(0.5f, 1), 270, 180),
            (FillMethod.Radial180, 1) => (new Vector2(0, 0.5f), 0, 180),
            (FillMethod.Radial180, 2) => (new Vector2(0.5f, 0), 90, 180),
            (FillMethod.Radial180, _) => (new Vector2(1, 0.5f), 180, 180),
            (_, 0) => (new Vector2(0.5f), 180, 360),
            (_, 1) => (new Vector2(0.5f), 90, 360),
            (_, 2) => (new Vector2(0.5f), 0, 360),
            _ => (new Vector2(0.5f), 270, 360),
        };
        float sweep = turn * FillAmount;
        var center = at + size * pivot;
        painter.ClipPie(center.X, center.Y, size.X + size.Y, FillClockwise ? from : from + turn - sweep, sweep);
    }
}
