using System.Text.Json;

namespace AssetBuilder.Art;

/// <summary>
/// Draws everything that is seen. A folder of art/ is an atlas, and each drawing in it a picture of its name; art/icons.json adds colour icons.
/// Drawings in art/pieces are only shown inside others. How a drawing says more about itself stands in art/README.md.
/// </summary>
sealed class ArtStep : IStep
{
    internal const string Icons = "art/icons.json";
    const string Pieces = "art/pieces";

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
            yield return new($"art/{atlas}", files.Count > 0 ? files.Concat(shared) : [], output => new Studio(atlas, output).Make(files, list), string.Join('\n', list));
        }
    }

    /// <summary>For each atlas the names and what they show. In a list, icons keep their own names.</summary>
    static Dictionary<string, List<(string Name, string Icon)>> ReadIcons(Sources assets)
    {
        if (!assets.Files.Contains(Icons))
            return [];
        using var json = JsonDocument.Parse(assets.Read(Icons), new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        return json.RootElement.EnumerateObject().ToDictionary(atlas => atlas.Name, atlas => atlas.Value.ValueKind == JsonValueKind.Array
            ? atlas.Value.EnumerateArray().Select(icon => (icon.GetString().Split(' ')[0], icon.GetString())).ToList()
            : atlas.Value.EnumerateObject().Select(icon => (icon.Name, icon.Value.GetString())).ToList());
    }
}
