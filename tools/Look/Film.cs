using SkiaSharp;

namespace Look;

/// <summary>Takes the pictures.</summary>
sealed class Film(string folder)
{
    const int FrameWidth = 240;
    const int Gap = 4;

    /// <returns>The file.</returns>
    public string Picture(string name) => Save(name, Stage.Capture().ToPng());

    /// <summary>What happens in some seconds, in pictures side by side.</summary>
    public string Strip(string name, float seconds, int count)
    {
        int height = FrameWidth * Screen.Height / Screen.Width;
        using var strip = SKSurface.Create(new SKImageInfo((FrameWidth + Gap) * count - Gap, height));
        strip.Canvas.Clear(SKColors.White);
        for (int i = 0; i < count; i++)
        {
            using var frame = SKImage.FromEncodedData(Stage.Capture().ToPng());
            strip.Canvas.DrawImage(frame, SKRect.Create(i * (FrameWidth + Gap), 0, FrameWidth, height), new SKSamplingOptions(SKCubicResampler.Mitchell));
            Frame.Run(seconds / Math.Max(1, count - 1));
        }
        using var image = strip.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return Save(name, data.ToArray());
    }

    string Save(string name, byte[] png)
    {
        Directory.CreateDirectory(folder);
        var file = Path.Combine(folder, name + ".png");
        File.WriteAllBytes(file, png);
        var near = Path.GetRelativePath(".", file);
        return near.StartsWith("..") ? file : near;
    }
}
