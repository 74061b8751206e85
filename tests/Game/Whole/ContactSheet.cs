/*
 * Draws each captured stage picture into the next cell of a grid, with its title in up to two
 * lines below, and writes a numbered JPEG when the 24 cells are full. The caller has to call Save
 * once at the end, or the pictures of a sheet that is not full are lost.
 */
using SkiaSharp;

namespace Tests;

/// <summary>Lays small pictures of the stage side by side, with a line below each, and saves a sheet whenever it is full.</summary>
sealed class ContactSheet(string folder)
{
    const int Columns = 8, Rows = 3, Width = 320, Gap = 8, LineHeight = 18, LetterSize = 14, Quality = 88;

    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    readonly SKPaint ink = new() { Color = SKColors.White, IsAntialias = true };
    SKSurface surface;
    int count, number;

    static int Height => Width * Screen.Height / Screen.Width;
    static int RowHeight => Height + 2 * LineHeight + Gap;

    public void Add(string title)
    {
        surface ??= SKSurface.Create(new SKImageInfo((Width + Gap) * Columns, RowHeight * Rows));
        // Cells fill row by row: with count 10 the picture goes to column 2 of row 1, so x is 2 *
        // 328 = 656.
        var (x, y) = (count % Columns * (Width + Gap), count / Columns * RowHeight);
        var picture = Stage.Capture();
        surface.Canvas.DrawImage(picture.Image, SKRect.Create(x, y, Width, Height), smooth);
        picture.Release();
        var font = Fonts.Main("read", 800).At(LetterSize, false);
        // As many characters as fit the width go on the first line, the rest on the second.
        int fits = (int)font.BreakText(title, Width);
        surface.Canvas.DrawText(title[..fits], x, y + Height + LineHeight - 4, SKTextAlign.Left, font, ink);
        surface.Canvas.DrawText(title[fits..], x, y + Height + 2 * LineHeight - 4, SKTextAlign.Left, font, ink);
        if (++count == Columns * Rows)
            Save();
    }

    public void Save()
    {
        if (surface is null)
            return;
        // Only rows in use are saved, rounded up: 9 pictures give (9 + 7) / 8 = 2 rows.
        using (var image = surface.Snapshot(new(0, 0, (Width + Gap) * Columns, RowHeight * ((count + Columns - 1) / Columns))))
        using (var data = image.Encode(SKEncodedImageFormat.Jpeg, Quality))
            File.WriteAllBytes(Path.Combine(Directory.CreateDirectory(folder).FullName, $"sheet-{++number:000}.jpg"), data.ToArray());
        // The next Add makes a new surface. The number is kept, so a later sheet does not
        // overwrite this one.
        surface.Dispose();
        (surface, count) = (null, 0);
    }
}
