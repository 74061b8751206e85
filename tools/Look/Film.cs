using SkiaSharp;

namespace Look;

/// <summary>Takes the pictures.</summary>
sealed class Film(string folder)
{
    const int FrameWidth = 320;
    const int Gap = 8;

    /// <returns>The file.</returns>
    public string Picture(string name) => Save(name, Stage.Capture().ToPng());

    /// <summary>Several pictures side by side, each taken after a step.</summary>
    public string Row(string name, int count, Action<int> step)
    {
        int height = FrameWidth * Screen.Height / Screen.Width;
        using var row = SKSurface.Create(new SKImageInfo((FrameWidth + Gap) * count - Gap, height));
        row.Canvas.Clear(SKColors.Transparent);
        for (int i = 0; i < count; i++)
        {
            step(i);
            using var frame = SKImage.FromEncodedData(Stage.Capture().ToPng());
            row.Canvas.DrawImage(frame, SKRect.Create(i * (FrameWidth + Gap), 0, FrameWidth, height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        using var image = row.Snapshot();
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
