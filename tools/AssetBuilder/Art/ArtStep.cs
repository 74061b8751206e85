using System.Collections.Concurrent;
using System.Text;
using System.Text.Json;
using System.Xml.Linq;

namespace AssetBuilder.Art;

/// <summary>
/// Draws everything that is seen. A folder of art/ is an atlas, and each drawing in it a picture of its name; art/icons.json adds colour icons.
/// Drawings in art/pieces are only shown inside others. How a drawing says more about itself stands in art/README.md.
/// </summary>
sealed class ArtStep : IStep
{
    const string Icons = "art/icons.json";
    const string Pieces = "art/pieces";
    const float IconSize = 96;
    const float PixelsPerUnit = 2;

    public IEnumerable<Job> Plan(Sources assets)
    {
        var icons = ReadIcons(assets);
        var drawings = assets.In("art", ".svg").Where(file => file.Count(c => c == '/') == 2 && !file.StartsWith(Pieces + "/", StringComparison.Ordinal))
            .GroupBy(file => file.Split('/')[1]).ToDictionary(folder => folder.Key, folder => folder.ToList());
        var shared = assets.In(Pieces).Append(Variants.File).ToList();
        foreach (var atlas in icons.Keys.Union(drawings.Keys).Order(StringComparer.Ordinal))
        {
            var files = drawings.GetValueOrDefault(atlas, []);
            var list = icons.GetValueOrDefault(atlas, []);
            yield return new($"art/{atlas}", files.Count > 0 ? files.Concat(shared) : [], output => Make(atlas, files, list, output),
                string.Join('\n', list.Select(icon => $"{icon.Name} {icon.Value}")));
        }
    }

    static Dictionary<string, List<(string Name, string Value)>> ReadIcons(Sources assets)
    {
        if (!assets.Files.Contains(Icons))
            return [];
        using var json = JsonDocument.Parse(assets.Read(Icons), new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        return json.RootElement.EnumerateObject().ToDictionary(atlas => atlas.Name,
            atlas => atlas.Value.ValueKind == JsonValueKind.Array
                ? atlas.Value.EnumerateArray().Select(icon => (icon.GetString().Split(' ')[0], icon.GetString())).ToList()
                : atlas.Value.EnumerateObject().Select(icon => (icon.Name, icon.Value.GetString())).ToList());
    }

    static void Make(string atlas, List<string> files, List<(string Name, string Value)> icons, Output output)
    {
        var variants = files.Count > 0 ? new Variants(output.Assets) : null;
        var book = new Sketchbook(Path.Combine(output.Assets.Cache, "art", atlas), output.Assets.HashOf("code:Art/Brush.cs"));
        var pictures = new ConcurrentBag<(string Atlas, Drawn Picture)>();
        var work = icons.Select(icon => (Action)(() => pictures.Add((atlas, DrawIcon(icon.Name, icon.Value, book, output)))))
            .Concat(files.SelectMany(file => Draw(file, atlas, variants, book, pictures, output)));
        Parallel.ForEach(work, one => one());
        foreach (var page in pictures.Where(item => item.Picture is not null).GroupBy(item => item.Atlas))
            Atlas.Write(page.Key, page.Select(item => item.Picture), output);
        foreach (var (_, picture) in pictures)
            picture?.Pixels.Dispose();
        book.Tidy();
    }

    /// <param name="value">The icon's name and, if it isn't the usual one, its size: "coin 140".</param>
    static Drawn DrawIcon(string name, string value, Sketchbook book, Output output)
    {
        var part = value.Split(' ');
        try
        {
            var pixels = book.Paint(Drawing.Icon(part[0], output.Assets.Cache), (part.Length > 1 ? float.Parse(part[1]) : IconSize) / IconSet.Side * PixelsPerUnit);
            return new(name, pixels, Brush.Bounds(pixels), PixelsPerUnit);
        }
        catch (FileNotFoundException fault)
        {
            output.Faults.Add(Icons, 0, null, $"{name}: {fault.Message}");
            return null;
        }
    }

    /// <summary>The work of drawing a file once for each member of the sets that it names.</summary>
    static IEnumerable<Action> Draw(string file, string folder, Variants variants, Sketchbook book, ConcurrentBag<(string, Drawn)> pictures, Output output)
    {
        var root = XElement.Parse(output.Assets.Read(file)).Attributes().ToDictionary(a => a.Name.LocalName, a => a.Value);
        foreach (var values in variants.Of(root.GetValueOrDefault("data-each", "")))
            yield return () =>
            {
                try
                {
                    Draw(file, folder, root, values, book, pictures, output);
                }
                catch (Exception fault)
                {
                    output.Faults.Add(file, fault.Message);
                }
            };
    }

    static void Draw(string file, string folder, Dictionary<string, string> root, IReadOnlyDictionary<string, string> values,
        Sketchbook book, ConcurrentBag<(string, Drawn)> pictures, Output output)
    {
        var drawing = Drawing.Read(output.Assets, file, values);
        var name = Drawing.Fill(root.GetValueOrDefault("data-name", Path.GetFileNameWithoutExtension(file)), values);
        var atlas = Drawing.Fill(root.GetValueOrDefault("data-atlas", folder), values);
        float scale = root.TryGetValue("data-scale", out var given) ? Drawing.Numbers(given)[0] : PixelsPerUnit;
        if (Cutter.HasParts(drawing))
        {
            var cutter = new Cutter(drawing, name, Drawing.Fill(root.GetValueOrDefault("data-whole", name), values), scale, book);
            output.Write($"views/art/{name}.xml", Encoding.UTF8.GetBytes(cutter.Cut().ToString()));
            output.Add(new(name, "view", $"views/art/{name}.xml"));
            foreach (var part in cutter.Pictures)
                pictures.Add((atlas, part));
            return;
        }
        var pixels = book.Paint(drawing, scale);
        var border = root.TryGetValue("data-border", out var edges) ? Drawing.Numbers(edges) : [0, 0, 0, 0];
        // What is stretched or tiled keeps its transparent edges.
        bool isWhole = border.Any(edge => edge > 0) || root.ContainsKey("data-tile");
        var box = Drawing.Numbers(root["viewBox"]);
        var pivot = root.TryGetValue("data-pivot", out var at) && Drawing.Numbers(at) is var p ? new SkiaSharp.SKPoint((p[0] - box[0]) / box[2], 1 - (p[1] - box[1]) / box[3]) : new(0.5f, 0.5f);
        pictures.Add((atlas, new(name, pixels, isWhole ? new(0, 0, pixels.Width, pixels.Height) : Brush.Bounds(pixels), scale) { Border = border, Pivot = pivot }));
    }
}
