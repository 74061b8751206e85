using System.Xml.Linq;
using AssetBuilder.Art;
using SkiaSharp;
using static AssetBuilder.Town.Markup;

namespace AssetBuilder.Town;

/// <summary>Turns the parts of one look into nodes and an atlas of their own, so that a look that is not shown costs no memory.</summary>
sealed class SpriteSheet(string atlas)
{
    /// <summary>Pixels for a design unit: enough for the closest zoom in a window as high as a desktop.</summary>
    internal const float Sharp = 1.5f;
    /// <summary>For what covers much and is seen little.</summary>
    internal const float Soft = 1.25f;
    const int SolidAlpha = 150;
    /// <summary>A floor or a wall fills half of its box at most. Cut into strips of this many pixels, little that is clear is kept and drawn.</summary>
    const int StripWidth = 160;
    /// <summary>Strips overlap by this many pixels, so that no zoom shows a seam.</summary>
    const int Lap = 2;
    /// <summary>Dishes are drawn for the recipe book and are too large for a menu board.</summary>
    const float DishScale = .75f;

    readonly List<Drawn> pictures = [];
    readonly List<SKBitmap> painted = [];

    /// <summary>The nodes of these parts; the sheet is on disk afterwards.</summary>
    internal List<XElement> Write(IEnumerable<Part> parts, Output output, bool isTappable)
    {
        var nodes = parts.Select(part => Node(part, isTappable)).ToList();
        if (pictures.Count > 0)
            Art.Atlas.Write(atlas + "_atlas", pictures, output);
        painted.ForEach(pixels => pixels.Dispose());
        return nodes;
    }

    /// <summary>Only pictures, under names of their own, for views that are written by hand.</summary>
    internal void WriteNamed(IEnumerable<(string Name, Part Part)> parts, Output output)
    {
        foreach (var (name, part) in parts)
        {
            pictures.Add(Paint(part) with { Name = name });
            if (part.Shadow is not null && Paint(part.Shadow) is { } shadow)
                pictures.Add(shadow with { Name = name + "_shadow" });
        }
        Write([], output, false);
    }

    XElement Node(Part part, bool isTappable)
    {
        var picture = Paint(part);
        if (part.IsCard)
            return Element("object", ("name", "town_1_out_mask"), ("at", Offset(part.Pivot, part.Foot))).With(
                Element("SpriteMask", ("sprite", Keep(picture))),
                Enumerable.Range(1, 2).Select(i => Element("sprite", ("name", $"dish{i}"), ("masking", "Inside"), ("scale", DishScale))));
        var strips = Strips(part, picture).Select(strip => (Name: Keep(strip.Picture), strip.Foot)).ToList();
        float foot = strips.Count > 0 ? strips[0].Foot : part.Foot;
        var node = Element("sprite", ("name", part.Name), ("sprite", strips.FirstOrDefault().Name), ("at", Offset(part.Pivot, foot)),
            ("sortingOrder", (int)part.Layer), ("clip", part.Clip), ("active", part.IsHidden ? "false" : null));
        node.Add(strips.Skip(1).Select(strip => Element("sprite", ("name", "strip"), ("sprite", strip.Name),
            ("at", part.IsLong ? Offset(default, strip.Foot - foot) : null), ("sortingOrder", (int)part.Layer))));
        if (part.Script is not null)
            node.Add(Element(part.Script));
        node.Add(WaitingClip(part.Cue));
        if (isTappable && picture is not null && Outline(picture) is { Count: > 2 } outline)
            node.Add(Polygon(outline));
        if (part.Shadow is not null && Paint(part.Shadow) is { } shadow)
            node.Add(Element("sprite", ("name", "shadow"), ("sprite", Keep(shadow)), ("sortingOrder", (int)Layer.Shadow)));
        return node;
    }

    Drawn Paint(Part part)
    {
        var box = part.Picture.CullRect;
        float scale = part.Layer is Layer.Floor or Layer.Closed ? Soft : Sharp;
        // Whole pixels of one grid, so that the lengths of a wall meet without a seam.
        var area = new SKRect(Snap(box.Left) - 1 / scale, Snap(box.Top) - 1 / scale, Snap(box.Right) + 2 / scale, Snap(box.Bottom) + 2 / scale);
        var pixels = Collage.Paint(area, scale, canvas => canvas.DrawPicture(part.Picture));
        painted.Add(pixels);
        var origin = new SKPoint((part.Pivot.X - area.Left) * scale, (part.Pivot.Y - area.Top) * scale);
        return Brush.Bounds(pixels) is { IsEmpty: false } seen ? Cut(pixels, SKRectI.Inflate(seen, 1, 1), origin, scale) : null;

        float Snap(float x) => MathF.Floor(x * scale) / scale;
    }

    /// <summary>Gives a picture its name and its place on the sheet.</summary>
    string Keep(Drawn picture)
    {
        pictures.Add(picture with { Name = $"{atlas}_{pictures.Count}" });
        return pictures[^1].Name;
    }

    static IEnumerable<(Drawn Picture, float Foot)> Strips(Part part, Drawn whole)
    {
        if (whole is null)
            yield break;
        if (part.IsLong)
        {
            float middle = OriginOf(whole).X;
            foreach (var (from, to, foot) in part.Lengths)
                if (Pixel(from) is var left && Pixel(to) is var right && left < right)
                    yield return (Strip(whole, left, right), foot);
            int Pixel(float x) => (int)Math.Clamp(MathF.Round(middle + x * whole.Scale), whole.Kept.Left, whole.Kept.Right);
        }
        else if (whole.Kept.Width < 3 * StripWidth)
            yield return (whole, part.Foot);
        else
            for (int left = whole.Kept.Left; left < whole.Kept.Right; left += StripWidth)
                yield return (Strip(whole, left, left + StripWidth), part.Foot);
    }

    /// <summary>All that shows between two columns.</summary>
    static Drawn Strip(Drawn whole, int left, int right)
    {
        var strip = new SKRectI(left, whole.Kept.Top, Math.Min(right + Lap, whole.Kept.Right), whole.Kept.Bottom);
        while (strip.Height > 2 && IsClear(whole.Pixels, strip, strip.Top + 1))
            strip.Top++;
        while (strip.Height > 2 && IsClear(whole.Pixels, strip, strip.Bottom - 2))
            strip.Bottom--;
        return Cut(whole.Pixels, strip, OriginOf(whole), whole.Scale);
    }

    static bool IsClear(SKBitmap pixels, SKRectI strip, int y)
        => !pixels.GetPixelSpan().Slice(y * pixels.RowBytes + strip.Left * 4, strip.Width * 4).ContainsAnyExcept((byte)0);

    /// <param name="origin">The pixel that stands on the object's position; it may lie outside.</param>
    static Drawn Cut(SKBitmap pixels, SKRectI kept, SKPoint origin, float scale)
    {
        kept.Intersect(pixels.Info.Rect);
        var pivot = new SKPoint((origin.X - kept.Left) / kept.Width, (kept.Bottom - origin.Y) / kept.Height);
        return new("", pixels, kept, scale) { Pivot = pivot, Size = kept.Size, Inset = default };
    }

    static SKPoint OriginOf(Drawn picture)
        => new(picture.Kept.Left + picture.Pivot.X * picture.Kept.Width, picture.Kept.Bottom - picture.Pivot.Y * picture.Kept.Height);

    /// <summary>A few corners around what is solid, counted from the pivot.</summary>
    static List<SKPoint> Outline(Drawn picture)
    {
        const int Step = 5;
        var (kept, scale, ends) = (picture.Kept, picture.Scale, new List<SKPoint>());
        var origin = OriginOf(picture);
        var bytes = picture.Pixels.GetPixelSpan();
        for (int y = kept.Top; y < kept.Bottom; y += Step)
        {
            var row = bytes.Slice(y * picture.Pixels.RowBytes, picture.Pixels.RowBytes);
            int first = kept.Left, last = kept.Right - 1;
            while (first <= last && row[first * 4 + 3] < SolidAlpha)
                first++;
            while (last > first && row[last * 4 + 3] < SolidAlpha)
                last--;
            if (first <= last)
                ends.AddRange([new(first, y), new(last, y)]);
        }
        return Hull.Around(ends.Select(end => new SKPoint(MathF.Round((end.X - origin.X) / scale / 4) * 4, MathF.Round((end.Y - origin.Y) / scale / 4) * 4)));
    }
}
