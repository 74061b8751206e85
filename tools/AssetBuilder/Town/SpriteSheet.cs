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
    /// <summary>Dishes are drawn for the recipe book and are too large for a menu board.</summary>
    const float DishScale = .5f;

    readonly List<Drawn> pictures = [];

    /// <summary>The nodes of these parts; the sheet is on disk afterwards.</summary>
    internal List<XElement> Write(IEnumerable<Part> parts, Output output, bool isTappable)
    {
        var nodes = parts.Select(part => Node(part, isTappable)).ToList();
        if (pictures.Count > 0)
            Art.Atlas.Write(atlas + "_atlas", pictures, output);
        pictures.ForEach(picture => picture.Pixels.Dispose());
        return nodes;
    }

    XElement Node(Part part, bool isTappable)
    {
        var picture = Paint(part);
        if (part.IsCard)
            return Element("object", ("name", "town_1_out_mask"), ("at", Offset(part.Pivot, part.Foot))).With(
                Element("SpriteMask", ("sprite", picture?.Name)),
                Enumerable.Range(1, 2).Select(i => Element("sprite", ("name", $"dish{i}"), ("masking", "Inside"), ("scale", DishScale))));
        var node = Element("sprite", ("name", part.Name), ("sprite", picture?.Name), ("at", Offset(part.Pivot, part.Foot)),
            ("sortingOrder", (int)part.Layer), ("clip", part.Clip));
        if (part.Script is not null)
            node.Add(Element(part.Script));
        if (part.Cue?.Split(':') is [var name, var shared])
            node.Add(Element("Animation", ("playAutomatically", "false")).With(Element("clip", ("name", name), ("use", shared))));
        if (isTappable && picture is not null && Outline(picture) is { Count: > 2 } outline)
            node.Add(Polygon(outline));
        if (part.Shadow is not null && Paint(part.Shadow) is { } shadow)
            node.Add(Element("sprite", ("name", "shadow"), ("sprite", shadow.Name), ("sortingOrder", (int)Layer.Shadow)));
        return node;
    }

    Drawn Paint(Part part)
    {
        var box = part.Picture.CullRect;
        float scale = part.Layer is Layer.Floor or Layer.Closed ? Soft : Sharp;
        // Whole pixels of one grid, so that the lengths of a wall meet without a seam.
        var area = new SKRect(Snap(box.Left) - 1 / scale, Snap(box.Top) - 1 / scale, Snap(box.Right) + 2 / scale, Snap(box.Bottom) + 2 / scale);
        var pixels = Collage.Paint(area, scale, canvas => canvas.DrawPicture(part.Picture));
        if (Brush.Bounds(pixels) is not { IsEmpty: false } kept)
        {
            pixels.Dispose();
            return null;
        }
        // A clear rim keeps the edges soft where the atlas repeats them.
        kept = SKRectI.Intersect(SKRectI.Inflate(kept, 1, 1), pixels.Info.Rect);
        var pivot = new SKPoint(((part.Pivot.X - area.Left) * scale - kept.Left) / kept.Width, (kept.Bottom - (part.Pivot.Y - area.Top) * scale) / kept.Height);
        pictures.Add(new($"{atlas}_{pictures.Count}", pixels, kept, scale) { Pivot = pivot, Size = kept.Size, Inset = default });
        return pictures[^1];

        float Snap(float x) => MathF.Floor(x * scale) / scale;
    }

    /// <summary>A few corners around what is solid, counted from the pivot.</summary>
    static List<SKPoint> Outline(Drawn picture)
    {
        const int Step = 5;
        var (kept, scale, ends) = (picture.Kept, picture.Scale, new List<SKPoint>());
        var origin = new SKPoint(kept.Left + picture.Pivot.X * kept.Width, kept.Bottom - picture.Pivot.Y * kept.Height);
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
