namespace AssetBuilder.Art;

/// <summary>
/// Draws everything that is seen. A folder of art/ is an atlas, and each drawing in it a picture of its name; art/icons adds colour icons.
/// Drawings in art/pieces are only shown inside others. How a drawing says more about itself stands in art/README.md.
/// </summary>
sealed class ArtStep : IStep
{
    const string Pieces = "art/pieces";

    public IEnumerable<Job> Plan(Sources assets)
    {
        yield return new(IconLists.Folder + "/", assets.In(IconLists.Folder), output => IconLists.Read(assets, output.Faults));
        var icons = IconLists.Read(assets, new()).GroupBy(icon => icon.Atlas)
            .ToDictionary(atlas => atlas.Key, atlas => atlas.Select(icon => (icon.Name, icon.Icon)).ToList());
        var drawings = assets.In("art", ".svg").Where(file => file.Count(c => c == '/') == 2 && !file.StartsWith(Pieces + "/", StringComparison.Ordinal))
            .GroupBy(file => file.Split('/')[1]).ToDictionary(folder => folder.Key, folder => folder.ToList());
        var shared = assets.In(Pieces).Append(Variants.File).ToList();
        foreach (var atlas in icons.Keys.Union(drawings.Keys).Order(StringComparer.Ordinal))
        {
            var files = drawings.GetValueOrDefault(atlas, []);
            var list = icons.GetValueOrDefault(atlas, []);
            yield return new($"art/{atlas}", files.Count > 0 ? files.Concat(shared) : [],
                output => new AtlasDrawer(atlas, output).Make(files, list), string.Join('\n', list));
        }
    }
}
