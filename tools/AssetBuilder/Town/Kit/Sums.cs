using SkiaSharp;
using static AssetBuilder.Town.Expression;

namespace AssetBuilder.Town;

/// <summary>The arithmetic and the outlines that pieces can ask for. Angles are degrees.</summary>
static class Sums
{
    public static float Sin(float angle) => MathF.Sin(float.DegreesToRadians(angle));
    public static float Cos(float angle) => MathF.Cos(float.DegreesToRadians(angle));
    public static float Abs(float x) => MathF.Abs(x);
    public static float Floor(float x) => MathF.Floor(x);
    public static float Round(float x) => MathF.Round(x);
    public static float Min(float a, float b) => MathF.Min(a, b);
    public static float Max(float a, float b) => MathF.Max(a, b);
    public static float Count(List<object> list) => list.Count;

    /// <summary>From the first number to below the second; with one number, from 0 to below it.</summary>
    public static List<object> Range(float from, float? to = null, float step = 1)
    {
        var (start, end) = to is null ? (0, from) : (from, to.Value);
        if (step == 0)
            throw new FormatException("a range needs a step");
        return [.. Enumerable.Range(0, Math.Max(0, (int)MathF.Ceiling((end - start) / step))).Select(i => (object)(start + i * step))];
    }

    /// <summary>A point above the ground as "x y", for the text of a path.</summary>
    public static string Xy(float u, float v, float z = 0) => Text(Ground.ToScreen(u, v, z));

    /// <summary>A closed outline through points [x y] of the picture or [u v z] above the ground.</summary>
    public static string Poly(params object[] points) => Outline(points.Select(Point));

    public static string Frame(float x, float y, float w, float h) => FormattableString.Invariant($"M{x} {y}h{w}v{h}h{-w}Z");

    /// <summary>A round-topped opening that stands on (x, y).</summary>
    public static string Arch(float x, float y, float w, float h)
        => FormattableString.Invariant($"M{x - w / 2} {y}v{w / 2 - h}a{w / 2} {w / 2} 0 0 1 {w} 0V{y}Z");

    public static string Ring(float x, float y, float r) => FormattableString.Invariant($"M{x + r} {y}a{r} {r} 0 0 1 {-2 * r} 0a{r} {r} 0 0 1 {2 * r} 0Z");

    internal static string Outline(IEnumerable<SKPoint> points, string end = "Z") => $"M{string.Join('L', points.Select(Text))}{end}";

    internal static SKPoint Point(object value) => List(value) switch
    {
        [float x, float y] => new(x, y),
        [float u, float v, float z] => Ground.ToScreen(u, v, z),
        _ => throw new FormatException("a point is [x y] or [u v z]"),
    };

    static string Text(SKPoint point) => FormattableString.Invariant($"{point.X:0.##} {point.Y:0.##}");
}
