/*
 * Paints the icons and drawings of one folder in parallel, then packs them into atlases. Plan
 * turns a file into one job for each set of values, and the jobs, AddIcon and Add, paint through
 * the sketchbook and put their results into a shared bag. Make waits for them all before it writes
 * the atlases, frees the pixels and tidies the book. Jobs run inside Try, so a faulty drawing is
 * reported while the others go on.
 */
using System.Collections.Concurrent;
using System.Text;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace AssetBuilder.Art;

/// <summary>Draws one folder's pictures, side by side, and puts them into their atlases.</summary>
sealed class AtlasDrawer(string folder, Output output)
{
    const float IconSize = 96;
    const float PixelsPerUnit = 2;

    readonly Variants variants = new(output.Assets);
    readonly Sketchbook book = new(Path.Combine(output.Assets.Cache, "art", folder), output.Assets.HashOf("code:Art/Brush.cs"));
    /// <summary>
    /// Filled from several threads and in no fixed order. The atlas is kept with each picture
    /// because data-atlas can send a drawing to another one than its folder's.
    /// </summary>
    readonly ConcurrentBag<(string Atlas, Drawn Picture)> pictures = [];

    internal void Make(IEnumerable<string> files, IEnumerable<(string Name, string Icon)> icons)
    {
        var work = icons.Select(icon => (IconLists.Folder, (Action)(() => AddIcon(icon.Name, icon.Icon)))).Concat(files.SelectMany(Plan));
        Parallel.ForEach(work, one => Try(one.Item1, one.Item2));
        foreach (var atlas in pictures.GroupBy(item => item.Atlas))
            Atlas.Write(atlas.Key, atlas.Select(item => item.Picture), output);
        // Only now, since writing the atlases still copies from these bitmaps.
        foreach (var (_, picture) in pictures)
            picture.Pixels.Dispose();
        book.Tidy();
    }

    /// <summary>
    /// Turns the expected kinds of failure into faults of the file, with line and column where the
    /// XML is malformed. Any other exception gets through and ends the run.
    /// </summary>
    void Try(string file, Action draw)
    {
        try
        {
            draw();
        }
        catch (XmlException fault)
        {
            output.Faults.Add(file, fault.LineNumber, fault.LinePosition, fault.Message);
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or FormatException)
        {
            output.Faults.Add(file, fault.Message);
        }
    }

    /// <param name="icon">The icon's name and, if it isn't the usual one, its size: "coin 140".</param>
    void AddIcon(string name, string icon)
    {
        var part = icon.Split(' ');
        float size = part.Length > 1 ? Drawing.Numbers(part[1])[0] : IconSize;
        // The scale makes the icon's square the wanted size: "coin 140" comes out about 280 pixels
        // wide, and the usual 96 about 192.
        var pixels = book.Paint(Drawing.Icon(part[0], output.Assets.Cache), size / IconSet.Side * PixelsPerUnit);
        pictures.Add((folder, new(name, pixels, Seen(pixels), PixelsPerUnit)));
    }

    /// <summary>A drawing is made once for each member of the sets that it names.</summary>
    IEnumerable<(string, Action)> Plan(string file)
    {
        // Stays empty when the file can't be read or parsed; that fault is already noted, so no
        // job is made for it.
        var says = new Dictionary<string, string>();
        Try(file, () => says = XElement.Parse(output.Assets.Read(file)).Attributes().ToDictionary(a => a.Name.LocalName, a => a.Value));
        return says.Count == 0 ? [] : variants.Of(says.GetValueOrDefault("data-each", "")).Select(values => (file, (Action)(() => Add(file, says, values))));
    }

    /// <summary>
    /// Runs on several threads at once, so whatever it shares with other jobs (the bag, the book,
    /// the output) is used concurrently.
    /// </summary>
    void Add(string file, Dictionary<string, string> says, IReadOnlyDictionary<string, string> values)
    {
        var drawing = Drawing.Read(output.Assets, file, values);
        // Name and atlas are filled with this job's values: data-name="flag_{tone}" with tone
        // "red" gives flag_red. Without a placeholder, each member of a set would get the same
        // name.
        var name = Drawing.Fill(says.GetValueOrDefault("data-name", Path.GetFileNameWithoutExtension(file)), values);
        var atlas = Drawing.Fill(says.GetValueOrDefault("data-atlas", folder), values);
        float scale = says.TryGetValue("data-scale", out var given) ? Drawing.Numbers(given)[0] : PixelsPerUnit;
        if (Cutter.HasParts(drawing))
        {
            var cutter = new Cutter(drawing, name, Drawing.Fill(says.GetValueOrDefault("data-whole", name), values), scale, book);
            // Cut must run before Pictures is read below, because cutting is what fills that list.
            output.Write($"views/art/{name}.xml", Encoding.UTF8.GetBytes(cutter.Cut().ToString()));
            output.Add(new(name, "view", $"views/art/{name}.xml"));
            foreach (var part in cutter.Pictures)
                pictures.Add((atlas, part));
            return;
        }
        var pixels = book.Paint(drawing, scale);
        var border = says.TryGetValue("data-border", out var edges) ? Drawing.Numbers(edges) : [0, 0, 0, 0];
        // What is stretched or tiled keeps its transparent edges.
        bool isWhole = border.Any(edge => edge > 0) || says.ContainsKey("data-tile");
        pictures.Add((atlas, new(name, pixels, isWhole ? new(0, 0, pixels.Width, pixels.Height)
            : Seen(pixels), scale) { Border = border, Pivot = Pivot(says) }));
    }

    /// <summary>
    /// Gives the pivot as fractions of the whole view box, the centre if none is given. Drawings
    /// count y downwards and pivots upwards, hence the 1 minus: in a box "0 0 200 100", the pivot
    /// "50 100" becomes 0.25 and 0, on the bottom edge.
    /// </summary>
    static SKPoint Pivot(Dictionary<string, string> says)
    {
        if (!says.TryGetValue("data-pivot", out var given))
            return new(0.5f, 0.5f);
        var (at, box) = (Drawing.Numbers(given), Drawing.Numbers(says["viewBox"]));
        return new((at[0] - box[0]) / box[2], 1 - (at[1] - box[1]) / box[3]);
    }

    /// <summary>Even a picture of nothing has a pixel.</summary>
    static SKRectI Seen(SKBitmap pixels) => Brush.Bounds(pixels) is { IsEmpty: false } seen ? seen : SKRectI.Create(1, 1);
}
