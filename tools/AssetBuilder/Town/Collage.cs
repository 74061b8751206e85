/*
 * Holds parts with the offset of the piece each came from, and draws them sorted by layer and then
 * by how far down they meet the ground. Add fills the list; Bounds, Seen, Draw and Dimmed read it.
 * Adding a part asks for its picture, which ends its recording, so it must be fully drawn before.
 */
using AssetBuilder.Art;
using SkiaSharp;

namespace AssetBuilder.Town;

/// <summary>Parts of any pieces in one picture, in the order in which the game would draw them.</summary>
sealed class Collage
{
    /// <summary>
    /// Caps the outer lengths of a long part, which run to infinity, so that the clip has finite
    /// edges.
    /// </summary>
    const float Far = 1e5f;

    readonly List<(Part Part, SKPoint At)> parts = [];

    /// <summary>
    /// Empty pictures are skipped, and with nothing left the box is 1 by 1 at the origin, as
    /// Aggregate fails on an empty sequence.
    /// </summary>
    internal SKRect Bounds => parts.Select(item => SKRect.Create(item.Part.Picture.CullRect.Location + item.At, item.Part.Picture.CullRect.Size))
        .Where(box => !box.IsEmpty).DefaultIfEmpty(SKRect.Create(1, 1)).Aggregate(SKRect.Union);

    /// <summary>The bounds of what shows: those of the drawing also hold all that was clipped away.</summary>
    internal SKRect Seen()
    {
        // At scale 1 a pixel is a design unit, so the pixels' bounds need only be moved by the
        // rough corner: from -200, a first seen pixel at 30 lies at -170.
        var rough = Bounds;
        using var pixels = Paint(rough, 1, Draw);
        var seen = Brush.Bounds(pixels);
        return SKRect.Create(rough.Left + seen.Left, rough.Top + seen.Top, Math.Max(1, seen.Width), Math.Max(1, seen.Height));
    }

    internal Collage Add(IEnumerable<Part> more, SKPoint at = default)
    {
        // A card or hidden part takes its shadow with it.
        var seen = more.Where(part => part is { IsCard: false, IsHidden: false });
        foreach (var part in seen.SelectMany(part => new[] { part.Shadow, part }).Where(part => part?.Picture is not null))
            parts.Add((part, at));
        return this;
    }

    internal void Draw(SKCanvas canvas) => Draw(canvas, Layer.Ground, Layer.Over);

    /// <summary>All of it at dusk, as one part that lies under whatever stands.</summary>
    /// <param name="marks">What keeps its colours, on the floor.</param>
    internal Part Dimmed(Collage marks)
    {
        var whole = new Part("closed", Layer.Closed, default, Bounds.MidY);
        using var dusk = new SKPaint { ColorFilter = Tones.Dimming() };
        // The marks go on between two dimmed layers, so they keep their colours yet walls still
        // cover them. What lies on Layer.Closed is in neither range and is left out.
        AtDusk(Layer.Ground, Layer.Rug);
        marks.Draw(whole.Canvas);
        AtDusk(Layer.Wall, Layer.Over);
        return whole;

        void AtDusk(Layer from, Layer to)
        {
            // The filter works on the finished layer when it is restored, so overlapping parts are
            // dimmed once, together.
            whole.Canvas.SaveLayer(Bounds, dusk);
            Draw(whole.Canvas, from, to);
            whole.Canvas.Restore();
        }
    }

    /// <param name="area">In design units.</param>
    internal static SKBitmap Paint(SKRect area, float scale, Action<SKCanvas> draw)
    {
        // At least one pixel each way, however small the area. The caller owns the bitmap.
        var pixels = Brush.Blank(new(Math.Max(1, (int)MathF.Round(area.Width * scale)), Math.Max(1, (int)MathF.Round(area.Height * scale))));
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        canvas.Scale(scale);
        canvas.Translate(-area.Left, -area.Top);
        draw(canvas);
        return pixels;
    }

    void Draw(SKCanvas canvas, Layer from, Layer to)
    {
        // A long part comes once for each of its lengths, each with its own foot. With a foot of
        // 100 these are 52, 76, 100, 124 and 148, so a thing at 110 on the same layer is drawn
        // between the third and the fourth.
        var lengths = parts.Where(item => item.Part.Layer >= from && item.Part.Layer <= to)
            .SelectMany(item => item.Part.Lengths.Select(length => (item.Part, item.At, Length: length)));
        foreach (var (part, at, length) in lengths.OrderBy(item => item.Part.Layer).ThenBy(item => item.Length.Foot + item.At.Y))
            using (new SKAutoCanvasRestore(canvas))
            {
                // Lengths are measured from the pivot: with it at 10 and the piece at 200, the
                // middle one is clipped to 186 to 234.
                float middle = part.Pivot.X + at.X;
                if (part.IsLong)
                    canvas.ClipRect(new(Math.Max(-Far, middle + length.Left), -Far, Math.Min(Far, middle + length.Right), Far));
                canvas.DrawPicture(part.Picture, at);
            }
    }
}
