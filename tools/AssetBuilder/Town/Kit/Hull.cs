/*
 * Sorts the points by x, then y, and walks them forwards and backwards, each walk giving one side
 * of the outline.
 */
using SkiaSharp;

namespace AssetBuilder.Town;

/// <summary>The convex outline of a heap of points.</summary>
static class Hull
{
    internal static List<SKPoint> Around(IEnumerable<SKPoint> points)
    {
        var sorted = points.OrderBy(point => point.X).ThenBy(point => point.Y).ToList();
        return [.. Half(sorted), .. Half(Enumerable.Reverse(sorted))];
    }

    static IEnumerable<SKPoint> Half(IEnumerable<SKPoint> ordered)
    {
        var half = new List<SKPoint>();
        foreach (var next in ordered)
        {
            // Drops the middle point while the last three run straight or turn inwards.
            while (half is [.., var a, var b] && (b.X - a.X) * (next.Y - a.Y) <= (b.Y - a.Y) * (next.X - a.X))
                half.RemoveAt(half.Count - 1);
            half.Add(next);
        }
        // The other half begins with this point.
        return half.SkipLast(1);
    }
}
