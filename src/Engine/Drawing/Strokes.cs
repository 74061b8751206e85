using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Notes of all that a frame was painted with, in its order: how each stroke looks, as a number, and which pixels it can touch.
/// The notes of two frames tell where they differ.
/// </summary>
sealed class Strokes
{
    /// <summary>A stroke is looked for so far ahead in the other frame; then it counts as a new one.</summary>
    const int Farthest = 40;

    readonly record struct Stroke(int Look, SKRectI Pixels);

    /// <summary>What is cut off around a stroke. In a layer that cuts a shape out of others, each stroke decides about the whole layer.</summary>
    readonly record struct Place(int Cuts, SKRectI? Layer);

    readonly Stack<Place> places = new();
    List<Stroke> now = [];
    List<Stroke> before = [];
    Place place;

    internal void Begin()
    {
        (now, before) = (before, now);
        now.Clear();
        places.Clear();
        place = default;
    }

    internal void Save() => places.Push(place);
    internal void Restore() => place = places.Pop();
    internal void Cut(SKCanvas on, int shape) => place = place with { Cuts = HashCode.Combine(place.Cuts, on.TotalMatrix, shape) };

    internal void BeginLayer(SKCanvas on, SKRect area, int look, bool isShape)
    {
        Save();
        Cut(on, HashCode.Combine(area, look));
        if (!isShape)
            return;
        place = place with { Layer = place.Layer ?? Touched(on, area) };
        Add(on, area, look);
    }

    internal void Add(SKCanvas on, SKRect area, int look)
    {
        var pixels = place.Layer ?? Touched(on, area);
        if (pixels.Width > 0 && pixels.Height > 0)
            now.Add(new(HashCode.Combine(look, area, on.TotalMatrix, place.Cuts), pixels));
    }

    /// <summary>Many pieces, painted at once. Each counts by itself: together they may reach over the whole screen.</summary>
    internal void Crowd(SKCanvas on, SKRect[] parts, SKRotationScaleMatrix[] places, SKColor[] colors, int look)
    {
        for (int i = 0; i < parts.Length; i++)
        {
            var (p, width, height) = (places[i], parts[i].Width, parts[i].Height);
            if (p.SCos == 0 && p.SSin == 0)
                continue;
            var (across, down) = (new SKPoint(width * p.SCos, width * p.SSin), new SKPoint(-height * p.SSin, height * p.SCos));
            float left = p.TX + MathF.Min(0, across.X) + MathF.Min(0, down.X);
            float top = p.TY + MathF.Min(0, across.Y) + MathF.Min(0, down.Y);
            var area = SKRect.Create(left, top, MathF.Abs(across.X) + MathF.Abs(down.X), MathF.Abs(across.Y) + MathF.Abs(down.Y));
            Add(on, area, HashCode.Combine(look, parts[i], p, colors[i]));
        }
    }

    internal static int Trace<T>(ReadOnlySpan<T> values) where T : struct
    {
        var hash = new HashCode();
        hash.AddBytes(MemoryMarshal.AsBytes(values));
        return hash.ToHashCode();
    }

    /// <summary>Adds the pixels in which this frame differs from the one before.</summary>
    internal void Compare(SKRegion changed)
    {
        int i = 0, j = 0;
        while (i < before.Count || j < now.Count)
        {
            int gone = Ahead(before, i, now, j);
            int added = Ahead(now, j, before, i);
            if (gone == 0)
            {
                i++;
                j++;
                continue;
            }
            if (gone <= added && i < before.Count)
                changed.Op(before[i++].Pixels, SKRegionOperation.Union);
            if (added <= gone && j < now.Count)
                changed.Op(now[j++].Pixels, SKRegionOperation.Union);
        }
    }

    /// <summary>How many strokes come before the one that the other frame has here.</summary>
    static int Ahead(List<Stroke> strokes, int from, List<Stroke> others, int other)
    {
        int end = other < others.Count ? Math.Min(strokes.Count, from + Farthest) : from;
        for (int i = from; i < end; i++)
            if (strokes[i] == others[other])
                return i - from;
        return int.MaxValue;
    }

    /// <summary>The pixels on which a shape can leave a trace.</summary>
    static SKRectI Touched(SKCanvas on, SKRect area)
    {
        var seen = on.DeviceClipBounds;
        var box = on.TotalMatrix.MapRect(area);
        // Soft edges spread over the neighbours. What reaches far out of the picture would be too large for whole numbers.
        return new(
            (int)MathF.Max(seen.Left, MathF.Floor(box.Left) - 1), (int)MathF.Max(seen.Top, MathF.Floor(box.Top) - 1),
            (int)MathF.Min(seen.Right, MathF.Ceiling(box.Right) + 1), (int)MathF.Min(seen.Bottom, MathF.Ceiling(box.Bottom) + 1));
    }
}
