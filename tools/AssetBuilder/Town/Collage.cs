using AssetBuilder.Art;
using SkiaSharp;

namespace AssetBuilder.Town;

/// <summary>Parts of any pieces in one picture, in the order in which the game would draw them.</summary>
sealed class Collage
{
    readonly List<(Part Part, SKPoint At)> parts = [];

    internal SKRect Bounds => parts.Select(item => SKRect.Create(item.Part.Picture.CullRect.Location + item.At, item.Part.Picture.CullRect.Size))
        .Where(box => !box.IsEmpty).DefaultIfEmpty(SKRect.Create(1, 1)).Aggregate(SKRect.Union);

    internal Collage Add(IEnumerable<Part> more, SKPoint at = default)
    {
        foreach (var part in more.Where(part => !part.IsCard).SelectMany(part => new[] { part.Shadow, part }).Where(part => part?.Picture is not null))
            parts.Add((part, at));
        return this;
    }

    internal void Draw(SKCanvas canvas)
    {
        foreach (var (part, at) in parts.OrderBy(item => item.Part.Layer).ThenBy(item => item.Part.Foot + item.At.Y))
            canvas.DrawPicture(part.Picture, at);
    }

    /// <summary>All of it at dusk, as one part that lies under whatever stands.</summary>
    internal Part Dimmed()
    {
        var whole = new Part("closed", Layer.Closed, default, Bounds.MidY);
        using var dusk = new SKPaint { ColorFilter = Tones.Dimming() };
        whole.Canvas.SaveLayer(Bounds, dusk);
        Draw(whole.Canvas);
        whole.Canvas.Restore();
        return whole;
    }

    /// <param name="area">In design units.</param>
    internal static SKBitmap Paint(SKRect area, float scale, Action<SKCanvas> draw)
    {
        var pixels = Brush.Blank(new(Math.Max(1, (int)MathF.Round(area.Width * scale)), Math.Max(1, (int)MathF.Round(area.Height * scale))));
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        canvas.Scale(scale);
        canvas.Translate(-area.Left, -area.Top);
        draw(canvas);
        return pixels;
    }
}
