using System.IO.Compression;
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Reads what the asset builder drew.</summary>
static class PictureReader
{
    internal static Texture Texture(AssetEntry entry)
    {
        var size = Values.Numbers(entry.Data, 3);
        var info = new SKImageInfo((int)size[0], (int)size[1], SKColorType.Bgra8888, SKAlphaType.Premul);
        string path = Assets.PathOf(entry);
        return new Texture(entry.Name, info.Width, info.Height, size[2], () => Unpack(path, info));
    }

    internal static Sprite Sprite(AssetEntry entry)
    {
        var page = Assets.Load<Texture>(entry.Path);
        var n = Values.Numbers(entry.Data, 14);
        var whole = new Vector2(n[4], n[5]);
        var kept = SKRect.Create(n[6] / whole.X, n[7] / whole.Y, n[2] / whole.X, n[3] / whole.Y);
        return new Sprite(entry.Name, page, SKRect.Create(n[0], n[1], n[2], n[3]), new(n[8], n[9]), new(n[10], n[11], n[12], n[13]), kept: kept);
    }

    /// <summary>Pixels as they lie in memory, packed lightly: read five times as fast as a PNG. A sheet that can't be read stays clear.</summary>
    static SKImage Unpack(string path, SKImageInfo info)
    {
        using var pixels = SKData.Create(info.BytesSize);
        try
        {
            using var file = new DeflateStream(AssetFile.Open(path), CompressionMode.Decompress);
            file.ReadExactly(pixels.Span);
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            pixels.Span.Clear();
            Logger.Error($"[Assets] texture '{Path.GetFileName(path)}' cannot be read: {fault.Message}");
        }
        return SKImage.FromPixels(info, pixels);
    }
}
