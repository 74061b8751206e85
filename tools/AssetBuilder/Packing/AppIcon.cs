/*
 * Paints one drawing at several sizes as PNG and packs the pictures into an icon file.
 * WriteForWindows makes an ICO, whose entries all stand before the first picture; WriteForMac
 * makes an ICNS, a block that holds one smaller block per picture, each framed by Add.
 */
using System.Buffers.Binary;
using System.Text;
using AssetBuilder.Art;
using SkiaSharp;

namespace AssetBuilder.Packing;

/// <summary>The game's icon as files for Windows and macOS: the same drawing as the window's, painted for each size.</summary>
static class AppIcon
{
    const string Art = "art/app/app_icon.svg";
    const int HeadLength = 6, EntryLength = 16;

    static readonly int[] forWindows = [16, 24, 32, 48, 64, 128, 256];
    static readonly (string Kind, int Size)[] forMac = [("icp4", 16), ("icp5", 32), ("ic07", 128), ("ic08", 256), ("ic09", 512), ("ic10", 1024)];

    internal static void WriteForWindows(string path)
    {
        var pictures = Array.ConvertAll(forWindows, Paint);
        using var file = new BinaryWriter(File.Create(path));
        file.Write([0, 0, 1, 0, (byte)pictures.Length, 0]);
        // Pictures begin after the head and all entries: 6 + 16 * 7 = 118 for seven sizes. Each
        // entry then names the place where the one before it ends.
        int at = HeadLength + EntryLength * pictures.Length;
        foreach (var (size, picture) in forWindows.Zip(pictures))
        {
            // 0 stands for 256.
            file.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);
            file.Write(picture.Length);
            file.Write(at);
            at += picture.Length;
        }
        foreach (var picture in pictures)
            file.Write(picture);
    }

    internal static void WriteForMac(string path)
    {
        // Gathered in memory first, because the outer block states its length ahead of its
        // content.
        using var all = new MemoryStream();
        foreach (var (kind, size) in forMac)
            Add(all, kind, Paint(size));
        using var file = File.Create(path);
        Add(file, "icns", all.ToArray());
    }

    static void Add(Stream to, string kind, byte[] bytes)
    {
        var length = new byte[4];
        // The length counts its own four bytes and the kind's four: 100 bytes of picture give 108.
        BinaryPrimitives.WriteInt32BigEndian(length, bytes.Length + 8);
        to.Write(Encoding.ASCII.GetBytes(kind));
        to.Write(length);
        to.Write(bytes);
    }

    static byte[] Paint(int size)
    {
        var drawing = Drawing.Read(Builder.ListSources(), Art, new Dictionary<string, string>());
        // The third viewBox number is the width: size 64 for a width of 32 gives scale 2. The
        // height gets the same scale, so the drawing must be square to match the sizes in the
        // entries.
        using var pixels = Brush.Paint(drawing, size / Drawing.Numbers((string)drawing.Attribute("viewBox"))[2]);
        using var png = pixels.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
