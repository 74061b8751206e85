using SkiaSharp;

namespace Engine;

/// <summary>A few rectangles, apart from each other, that together cover all that was added and not much else.</summary>
public sealed class Patches
{
    const int Most = 6;
    /// <summary>Pixels that are drawn as quickly as another patch is begun.</summary>
    const int Worth = 5000;

    readonly List<SKRectI> all = new(Most + 1);

    public int Count => all.Count;
    public SKRectI this[int index] => all[index];

    public void Clear() => all.Clear();

    public void Add(SKRectI part)
    {
        // What is joined with one may then touch others.
        for (int i = Partner(part); i >= 0; i = Partner(part))
        {
            part = SKRectI.Union(all[i], part);
            all.RemoveAt(i);
        }
        all.Add(part);
    }

    /// <summary>The patch with which a rectangle covers least that was not added. None when it had better stay alone.</summary>
    int Partner(SKRectI part)
    {
        int best = -1;
        long least = all.Count == Most ? long.MaxValue : Worth;
        for (int i = 0; i < all.Count; i++)
        {
            if (part.IntersectsWith(all[i]))
                return i;
            long waste = Area(SKRectI.Union(all[i], part)) - Area(all[i]) - Area(part);
            if (waste < least)
                (best, least) = (i, waste);
        }
        return best;
    }

    static long Area(SKRectI part) => (long)part.Width * part.Height;
}
