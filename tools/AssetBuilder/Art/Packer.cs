/*
 * Gives out places on a page of fixed size, one rectangle at a time, and never moves an earlier
 * one, so the order of calls shapes the result. Place chooses a free area, Take cuts the used part
 * out of each area it touches, and Add keeps areas that lie within another off the list.
 */
using SkiaSharp;

namespace AssetBuilder.Art;

/// <summary>Finds places for rectangles on one page. It knows the largest free areas, which may overlap, and takes the one that fits most closely.</summary>
sealed class Packer(int width, int height)
{
    readonly List<SKRectI> free = [SKRectI.Create(width, height)];

    internal bool Place(int w, int h, out SKPointI at)
    {
        int best = -1, tightest = int.MaxValue;
        for (int i = 0; i < free.Count; i++)
            if (free[i].Width >= w && free[i].Height >= h && Math.Min(free[i].Width - w, free[i].Height - h) is var left && left < tightest)
                (best, tightest) = (i, left);
        at = best < 0 ? default : free[best].Location;
        if (best >= 0)
            Take(SKRectI.Create(at.X, at.Y, w, h));
        return best >= 0;
    }

    void Take(SKRectI used)
    {
        // Backwards, so that the strips which Add appends are not visited.
        for (int i = free.Count - 1; i >= 0; i--)
        {
            var area = free[i];
            if (!area.IntersectsWith(used))
                continue;
            free.RemoveAt(i);
            // The strips overlap at the corners, and empty ones are dropped: 4x3 taken at the
            // corner of a 10x10 page leaves 6x10 and 10x7.
            Add(new(area.Left, area.Top, used.Left, area.Bottom));
            Add(new(used.Right, area.Top, area.Right, area.Bottom));
            Add(new(area.Left, area.Top, area.Right, used.Top));
            Add(new(area.Left, used.Bottom, area.Right, area.Bottom));
        }
    }

    void Add(SKRectI area)
    {
        if (area.Width <= 0 || area.Height <= 0 || free.Exists(other => other.Contains(area)))
            return;
        free.RemoveAll(area.Contains);
        free.Add(area);
    }
}
