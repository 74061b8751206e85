using SkiaSharp;

namespace Engine;

/// <summary>A picture in memory: read from a file, or drawn by a camera.</summary>
public sealed class Texture
{
    public string Name;

    /// <summary>The tick after which <see cref="Sheets"/> may free the pixels.</summary>
    internal long KeptUntil;

    readonly Func<SKImage> unpack;
    readonly Lock unpacking = new();
    volatile SKImage image;
    volatile bool isQueued;
    readonly DrawnPicture drawn;
    SKShader fill;
    /// <summary>Bytes that hang on this object unseen by the collector.</summary>
    readonly long weight;

    internal Texture(string name, SKImage image, float scale = 1)
    {
        (Name, this.image, Scale) = (name, image, scale);
        (PixelWidth, PixelHeight) = (image?.Width ?? 0, image?.Height ?? 0);
        weight = image?.Info.BytesSize64 ?? 0;
        if (weight > 0)
            GC.AddMemoryPressure(weight);
    }

    /// <summary>A built sheet, whose pixels come and go as <see cref="Sheets"/> decides.</summary>
    internal Texture(string name, int pixelWidth, int pixelHeight, float scale, Func<SKImage> unpack)
        => (Name, PixelWidth, PixelHeight, Scale, this.unpack) = (name, pixelWidth, pixelHeight, scale, unpack);

    /// <summary>An empty picture for a camera to draw in.</summary>
    public Texture(string name, int pixelWidth, int pixelHeight)
    {
        (Name, Scale, PixelWidth, PixelHeight) = (name, 1, pixelWidth, pixelHeight);
        drawn = new DrawnPicture(pixelWidth, pixelHeight);
    }

    ~Texture()
    {
        if (drawn is not null)
            MainThread.Post(drawn.Release);
        if (weight > 0)
            GC.RemoveMemoryPressure(weight);
    }

    public static Texture FromFile(string path)
        => new(Path.GetFileNameWithoutExtension(path), SKImage.FromEncodedData(path) ?? throw new FormatException($"'{path}' is no picture"));

    internal bool IsSheet => unpack is not null;
    internal bool IsUnpacked => image is not null;

    internal SKImage Image
    {
        get
        {
            if (!IsSheet)
                return drawn is null ? image : drawn.Image;
            Sheets.Use(this);
            return image ?? Unpack();
        }
    }

    /// <summary>The picture as paint for any shape, in its own pixels.</summary>
    internal SKShader Fill => drawn is null ? fill ??= MakeFill() : MakeFill();
    /// <summary>Pixels for each design unit: pictures are kept at twice the design size.</summary>
    internal float Scale { get; }

    public int PixelWidth { get; }
    public int PixelHeight { get; }
    /// <summary>Size in design units.</summary>
    public float Width => PixelWidth / Scale;
    public float Height => PixelHeight / Scale;

    public byte[] ToPng()
    {
        using var data = Image.ToRasterImage(true).Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>A part of the picture; x and y count pixels from the lower left.</summary>
    public Texture Crop(Rect pixels)
    {
        var area = SKRectI.Create((int)pixels.X, (int)(PixelHeight - pixels.YMax), (int)pixels.Width, (int)pixels.Height);
        return new Texture(Name, Image.Subset(area), Scale);
    }

    /// <summary>Frees the memory at once instead of when the picture is forgotten.</summary>
    public void Release()
    {
        // A built sheet is shared, and goes by itself.
        if (!IsSheet)
            image?.Dispose();
        drawn?.Release();
    }

    /// <summary>For any thread; one that comes second waits for the first.</summary>
    internal SKImage Unpack()
    {
        lock (unpacking)
        {
            if (image is null)
            {
                image = unpack();
                Sheets.Add(this);
            }
            isQueued = false;
            return image;
        }
    }

    internal void UnpackSoon()
    {
        if (IsUnpacked || isQueued)
            return;
        isQueued = true;
        Assets.ReadBeside(() => Unpack());
    }

    /// <returns>False while another thread is busy with it.</returns>
    internal bool TryFree()
    {
        if (!unpacking.TryEnter())
            return false;
        FittedPictures.Forget(image);
        fill?.Dispose();
        image.Dispose();
        (fill, image) = (null, null);
        unpacking.Exit();
        return true;
    }

    SKShader MakeFill() => Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest));

    /// <summary>Where a camera draws. The picture of before is gone.</summary>
    internal SKCanvas Redraw() => drawn.Clear();
}
