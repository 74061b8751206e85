using System.Collections.Concurrent;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Xml.Linq;
using SkiaSharp;

namespace AssetBuilder.Art;

/// <summary>Keeps what was painted for an atlas, so that a change to one drawing does not paint all its neighbours again.</summary>
/// <param name="hand">Something that changes when drawings would come out differently.</param>
sealed class Sketchbook(string folder, string hand)
{
    readonly ConcurrentDictionary<string, bool> used = [];

    internal SKBitmap Paint(XElement drawing, float scale)
    {
        var name = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{hand} {scale} {drawing.ToString(SaveOptions.DisableFormatting)}")), 0, 12);
        var path = Path.Combine(folder, name);
        // Two parts of a set may be alike: the second waits for none and paints for itself.
        bool isFirst = used.TryAdd(name, true);
        if (File.Exists(path) && Read(path) is { } kept)
            return kept;
        var pixels = Brush.Paint(drawing, scale);
        if (isFirst)
            Write(path, pixels);
        return pixels;
    }

    /// <summary>Throws away what was not wanted this time.</summary>
    internal void Tidy()
    {
        foreach (var path in Directory.EnumerateFiles(folder))
            if (!used.ContainsKey(Path.GetFileName(path)))
                File.Delete(path);
    }

    static unsafe SKBitmap Read(string path)
    {
        using var file = new BinaryReader(File.OpenRead(path));
        var pixels = Brush.Blank(new(file.ReadInt32(), file.ReadInt32()));
        using var packed = new DeflateStream(file.BaseStream, CompressionMode.Decompress);
        packed.ReadExactly(new Span<byte>((void*)pixels.GetPixels(), pixels.ByteCount));
        return pixels;
    }

    void Write(string path, SKBitmap pixels)
    {
        Directory.CreateDirectory(folder);
        using (var file = new BinaryWriter(File.Create(path + ".new")))
        {
            file.Write(pixels.Width);
            file.Write(pixels.Height);
            file.Flush();
            using var packed = new DeflateStream(file.BaseStream, CompressionLevel.Fastest);
            packed.Write(pixels.GetPixelSpan());
        }
        File.Move(path + ".new", path, true);
    }
}
