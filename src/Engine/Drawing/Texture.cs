using SkiaSharp;

namespace Engine;

/// <summary>A picture in memory.</summary>
public sealed class Texture(string name, SKImage image, float scale = 1)
{
    public string Name = name;

    internal SKImage Image { get; set; } = image;
    /// <summary>Pixels for each design unit: pictures are kept at twice the design size.</summary>
    internal float Scale { get; } = scale;

    public int PixelWidth => Image.Width;
    public int PixelHeight => Image.Height;
    /// <summary>Size in design units.</summary>
    public float Width => Image.Width / Scale;
    public float Height => Image.Height / Scale;

    public byte[] ToPng()
    {
        using var data = Image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>A part of the picture; x and y count pixels from the lower left.</summary>
    public Texture Crop(Rect pixels)
    {
        var area = SKRectI.Create((int)pixels.X, (int)(PixelHeight - pixels.YMax), (int)pixels.Width, (int)pixels.Height);
        return new Texture(Name, Image.Subset(area), Scale);
    }
}
