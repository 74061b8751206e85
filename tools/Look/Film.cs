/*
 * Captures the stage and writes PNG files into one folder. A single picture goes straight from the
 * capture to the file, while rows and sheets scale their captures to frames 320 pixels wide and
 * draw them onto one surface first. All ways end in the Save that takes bytes, which makes the
 * folder if needed and returns the path to report.
 */
using SkiaSharp;

namespace Look;

/// <summary>Takes the pictures.</summary>
public sealed class Film(string folder)
{
    const int FrameWidth = 320;
    const int Gap = 8;

    /// <returns>The file.</returns>
    public string Picture(string name) => Save(name, Stage.Capture().ToPng());

    /// <summary>Several pictures side by side, each taken after a step.</summary>
    public string Row(string name, int count, Action<int> step)
    {
        // Whole pixels in the shape of the screen: 640x1136 gives 320 * 1136 / 640 = 568.
        int height = FrameWidth * Screen.Height / Screen.Width;
        using var row = SKSurface.Create(new SKImageInfo((FrameWidth + Gap) * count - Gap, height));
        row.Canvas.Clear(SKColors.Transparent);
        for (int i = 0; i < count; i++)
        {
            step(i);
            Draw(row, Stage.Capture().ToPng(), i * (FrameWidth + Gap), 0, height);
        }
        return Save(name, row);
    }

    /// <summary>A picture at each moment, twelve on a sheet.</summary>
    public IEnumerable<string> Sheets(string name, IEnumerable<int> moments)
    {
        const int Columns = 6;
        int height = FrameWidth * Screen.Height / Screen.Width, number = 0;
        // The moments' values are ignored. Asking for the next one is what moves the game on, and
        // the capture follows at once, before the next is asked for.
        foreach (byte[][] pictures in moments.Select(_ => Stage.Capture().ToPng()).Chunk(2 * Columns))
        {
            // Rounds up, so 7 pictures take (7 + 5) / 6 = 2 rows.
            int rows = (pictures.Length + Columns - 1) / Columns;
            using var sheet = SKSurface.Create(new SKImageInfo((FrameWidth + Gap) * Math.Min(Columns, pictures.Length) - Gap, (height + Gap) * rows - Gap));
            for (int i = 0; i < pictures.Length; i++)
                Draw(sheet, pictures[i], i % Columns * (FrameWidth + Gap), i / Columns * (height + Gap), height);
            yield return Save($"{name}-{++number}", sheet);
        }
    }

    static void Draw(SKSurface on, byte[] png, int x, int y, int height)
    {
        using var frame = SKImage.FromEncodedData(png);
        on.Canvas.DrawImage(frame, SKRect.Create(x, y, FrameWidth, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    string Save(string name, SKSurface surface)
    {
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return Save(name, data.ToArray());
    }

    /// <returns>The file.</returns>
    public string Save(string name, byte[] png)
    {
        Directory.CreateDirectory(folder);
        var file = Path.Combine(folder, name + ".png");
        File.WriteAllBytes(file, png);
        var near = Path.GetRelativePath(".", file);
        return near.StartsWith("..") ? file : near;
    }
}
