using System.Numerics;

namespace Engine;

public enum ShapeKind { Rectangle, Disc, Ring, Path }

/// <summary>A plain shape in the graphic's colour, as large as the rectangle. It is touched only where it is seen.</summary>
public sealed class Shape : Graphic
{
    [State] string path;
    VectorPath outline;

    public ShapeKind Kind;
    /// <summary>Corners of a rectangle.</summary>
    public float Radius;
    /// <summary>The width of a ring, or of a path's line; a path with 0 is filled.</summary>
    public float Thickness = 5;
    /// <summary>The shown part of a disc or ring, from 0 to 1, from an angle clockwise.</summary>
    public float Amount = 1;
    public float From;
    /// <summary>A path as in SVG pictures, in design units from the upper left corner.</summary>
    public string Path { get => path; set => (path, outline) = (value, null); }

    VectorPath Outline => outline ??= path is null ? null : VectorPath.Parse(path);

    public override bool Contains(Vector2 local)
    {
        if (!base.Contains(local))
            return false;
        var r = RectTransform.Rect;
        if (Kind == ShapeKind.Rectangle)
            return true;
        if (Kind == ShapeKind.Path)
            return Thickness > 0 || Outline is null || Outline.Contains(new(local.X - r.XMin, r.YMax - local.Y));
        var away = local - r.Center;
        float radius = MathF.Min(r.Width, r.Height) / 2;
        float angle = (MathF.Atan2(away.X, away.Y) * 180 / MathF.PI - From + 720) % 360;
        return away.Length() <= radius && angle <= 360 * Amount && (Kind != ShapeKind.Ring || away.Length() >= radius - Thickness);
    }

    protected internal override void Paint(Painter painter)
    {
        var size = RectTransform.Size;
        var middle = size / 2;
        float radius = MathF.Min(middle.X, middle.Y);
        switch (Kind)
        {
            case ShapeKind.Rectangle:
                painter.Rect(0, 0, size.X, size.Y, Color, Radius);
                break;
            case ShapeKind.Path:
                if (Outline is not null)
                    painter.Path(Outline, Color, Thickness);
                break;
            case ShapeKind.Ring when Amount >= 1:
                painter.Ring(middle.X, middle.Y, radius, Thickness, Color);
                break;
            case ShapeKind.Ring:
                painter.Arc(middle.X, middle.Y, radius, Thickness, From, 360 * Amount, Color);
                break;
            default:
                painter.Pie(middle.X, middle.Y, radius, From, 360 * Amount, Color);
                break;
        }
    }
}
