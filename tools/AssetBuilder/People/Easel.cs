/*
 * Paints drawings into bitmaps and holds them, tagged with an atlas name, until Finish. AddPart
 * and Add both go through Paint, then Finish writes each atlas. Finish comes last, since it
 * disposes the bitmaps yet leaves them in the bag.
 */
using System.Collections.Concurrent;
using System.Xml.Linq;
using AssetBuilder.Art;
using SkiaSharp;

namespace AssetBuilder.People;

/// <summary>Paints the pictures of one job and puts them into their atlases.</summary>
sealed class Easel(string job, Output output)
{
    readonly Sketchbook book = new(Path.Combine(output.Assets.Cache, "people", job), output.Assets.HashOf("code:Art/Brush.cs"));
    readonly ConcurrentBag<(string Atlas, Drawn Picture)> pictures = [];

    /// <summary>A picture with its pivot on the drawing's origin.</summary>
    /// <returns>The top of what was drawn.</returns>
    internal float AddPart(string atlas, string name, SKRect box, string art, float scale)
    {
        var picture = Paint(name, Pen.Sheet(box, art), scale);
        // The pivot is a fraction of the picture, with y counted from the bottom. A 40 by 60 box
        // from (-20, -30), painted at scale 2 as 80 by 120, gives (0.5, 0.5).
        var pivot = new SKPoint(-box.Left * scale / picture.Size.Width, 1 + box.Top * scale / picture.Size.Height);
        pictures.Add((atlas, picture with { Pivot = pivot }));
        return art == "" ? 0 : box.Top + picture.Kept.Top / scale;
    }

    internal void Add(string atlas, string name, XElement drawing, float scale) => pictures.Add((atlas, Paint(name, drawing, scale)));

    internal void Finish()
    {
        foreach (var atlas in pictures.GroupBy(item => item.Atlas))
            Atlas.Write(atlas.Key, atlas.Select(item => item.Picture), output);
        // Disposal must wait until the atlases are written from these pixels.
        foreach (var (_, picture) in pictures)
            picture.Pixels.Dispose();
        book.Tidy();
    }

    Drawn Paint(string name, XElement drawing, float scale)
    {
        var pixels = book.Paint(drawing, scale);
        // A blank picture keeps one pixel, so its bounds are not empty.
        return new(name.ToLowerInvariant(), pixels, Brush.Bounds(pixels) is { IsEmpty: false } seen ? seen : SKRectI.Create(1, 1), scale);
    }
}
