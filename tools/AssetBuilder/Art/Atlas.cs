/*
 * Packs pictures onto pages and writes each page as deflated pixels, with entries for its texture,
 * its sprites and the atlas. Write takes the pictures one scale at a time, has Twins merge the
 * identical ones, and lets Fill try page sizes until all fit or the largest is reached. WritePage
 * stores what was placed, and the loop goes on with the rest. Page numbers run on across scales,
 * so no two pages of an atlas share a name.
 */
using System.IO.Compression;
using SkiaSharp;

namespace AssetBuilder.Art;

/// <summary>Pictures that are used together, side by side on as few pages as they need.</summary>
static class Atlas
{
    const int MaxSide = 2048;
    /// <summary>Edge pixels are repeated this far, so that stretched and shrunk pictures take nothing from their neighbours.</summary>
    const int Rim = 2;

    /// <summary>
    /// Tried in this order, and the first that holds everything wins, so areas must not shrink
    /// along the list. The last must be MaxSide squared: it is the only size accepted when pictures
    /// are left over, and without it the loop in Write could go on for ever.
    /// </summary>
    static readonly SKSizeI[] sizes =
    [
        new(128, 128), new(256, 128), new(256, 256), new(512, 256), new(512, 512), new(1024, 512), new(1024, 1024),
        new(1536, 1024), new(2048, 1024), new(1536, 1536), new(2048, 1536), new(1536, 2048), new(MaxSide, MaxSide),
    ];

    internal static void Write(string name, IEnumerable<Drawn> pictures, Output output)
    {
        int number = 0;
        // A texture entry carries a single scale, so pictures of different scales can't share a
        // page.
        foreach (var alike in pictures.GroupBy(picture => picture.Scale).OrderBy(group => group.Key))
        {
            var rest = Twins(alike);
            while (rest.Count > 0)
                foreach (var size in sizes)
                    if (Fill(rest, size, out var places) || size.Width == MaxSide && size.Height == MaxSide)
                    {
                        WritePage(name, number++, Used(places), alike.Key, places, output);
                        rest.RemoveAll(places.ContainsKey);
                        break;
                    }
        }
        output.Add(new(name, "atlas", ""));
    }

    /// <summary>Pictures that look alike, such as a letter in two colour themes, are kept once. The highest come first.</summary>
    static List<List<Drawn>> Twins(IEnumerable<Drawn> pictures)
    {
        var all = new List<List<Drawn>>();
        var hashes = new Dictionary<string, List<Drawn>>();
        // Name settles ties in size, so the layout doesn't hang on the order in which the pictures
        // arrive.
        foreach (var picture in pictures.OrderByDescending(p => p.Kept.Height).ThenByDescending(p => p.Kept.Width).ThenBy(p => p.Name, StringComparer.Ordinal))
        {
            // With a rim on both sides the longest side allowed is 2048 - 4 = 2044. This check
            // also ensures that a picture can fit on an empty page of the largest size.
            if (Math.Max(picture.Kept.Width, picture.Kept.Height) + 2 * Rim > MaxSide)
                throw new InvalidDataException($"'{picture.Name}' is larger than a page: give it a smaller data-scale");
            var hash = picture.Hash();
            if (hashes.TryGetValue(hash, out var twins))
                twins.Add(picture);
            else
                all.Add(hashes[hash] = [picture]);
        }
        return all;
    }

    /// <summary>
    /// Says whether everything fitted. On false, places still holds those that did, and Write uses
    /// them when the page is already the largest.
    /// </summary>
    static bool Fill(List<List<Drawn>> rest, SKSizeI size, out Dictionary<List<Drawn>, SKPointI> places)
    {
        places = [];
        var packer = new Packer(size.Width, size.Height);
        foreach (var twins in rest)
            if (packer.Place(twins[0].Kept.Width + 2 * Rim, twins[0].Kept.Height + 2 * Rim, out var at))
                places[twins] = new(at.X + Rim, at.Y + Rim);
        return places.Count == rest.Count;
    }

    /// <summary>A page is no larger than what lies on it.</summary>
    static SKSizeI Used(Dictionary<List<Drawn>, SKPointI> places)
        => new(places.Max(place => place.Value.X + place.Key[0].Kept.Width) + Rim, places.Max(place => place.Value.Y + place.Key[0].Kept.Height) + Rim);

    /// <summary>
    /// Twins are copied once, but each gets a sprite entry of its own that points to the same spot.
    /// </summary>
    static void WritePage(string atlas, int number, SKSizeI size, float scale, Dictionary<List<Drawn>, SKPointI> places, Output output)
    {
        using var page = Brush.Blank(size);
        page.Erase(SKColors.Transparent);
        var name = $"{atlas}.{number}";
        foreach (var (twins, at) in places)
        {
            Copy(twins[0], page, at);
            foreach (var picture in twins)
                output.Add(new(picture.Name, "sprite", name, atlas, picture.Describe(at)));
        }
        using var packed = new MemoryStream();
        // The deflater must be closed before packed is read, or its last bytes are missing; true
        // keeps the stream open after that.
        using (var deflate = new DeflateStream(packed, CompressionLevel.Fastest, true))
            deflate.Write(page.GetPixelSpan());
        var path = $"art/{name}.pixels";
        // The buffer can be longer than what was written, so it is cut to Length.
        output.Write(path, packed.GetBuffer().AsSpan(0, (int)packed.Length));
        output.Add(new(name, "texture", path, Data: FormattableString.Invariant($"{size.Width} {size.Height} {scale}")));
    }

    /// <summary>
    /// Clamping the source position fills the rim: rows -2 and -1 repeat row 0, and the two rows
    /// past the end repeat the last. Pixels are addressed as row times width, so both bitmaps need
    /// four bytes a pixel and rows without padding.
    /// </summary>
    static unsafe void Copy(Drawn picture, SKBitmap page, SKPointI at)
    {
        var kept = picture.Kept;
        uint* from = (uint*)picture.Pixels.GetPixels(), to = (uint*)page.GetPixels();
        for (int y = -Rim; y < kept.Height + Rim; y++)
            for (int x = -Rim; x < kept.Width + Rim; x++)
                to[(at.Y + y) * page.Width + at.X + x]
                    = from[(kept.Top + Math.Clamp(y, 0, kept.Height - 1)) * picture.Pixels.Width + kept.Left + Math.Clamp(x, 0, kept.Width - 1)];
    }
}
