using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A shape of lines and curves, x right, y down.</summary>
public sealed class VectorPath
{
    internal readonly SKPath Path;

    VectorPath(SKPath path) => Path = path;

    /// <summary>From the path text of an SVG picture, such as "M0 0 L10 0 L5 8Z".</summary>
    public static VectorPath Parse(string path) => new(SKPath.ParseSvgPathData(path) ?? throw new FormatException($"'{path}' is no path"));

    public static VectorPath Polygon(params ReadOnlySpan<Vector2> points)
    {
        using var builder = new SKPathBuilder();
        Add(builder, points, true);
        return new(builder.Detach());
    }

    public Rect Bounds => new(Path.Bounds.Left, Path.Bounds.Top, Path.Bounds.Width, Path.Bounds.Height);
    public bool Contains(Vector2 point) => Path.Contains(point.X, point.Y);

    internal static void Add(SKPathBuilder builder, ReadOnlySpan<Vector2> points, bool close)
    {
        for (int i = 0; i < points.Length; i++)
            if (i == 0)
                builder.MoveTo(points[i].X, points[i].Y);
            else
                builder.LineTo(points[i].X, points[i].Y);
        if (close)
            builder.Close();
    }
}
