using Engine;
using QTK;

namespace AssetBuilder;

/// <summary>Writes the game's own asset tables: one with the pictures, by the atlas that holds them, and one with everything else.</summary>
static class Wraps
{
    internal static readonly string[] Names = ["resourcesWrap", "defaultWrap"];

    /// <summary>These are pieces of others and never asked for by name.</summary>
    static readonly string[] hidden = ["font", "texture"];

    /// <summary>Whether handles load it by its own name. Pictures come through their atlas.</summary>
    internal static bool IsAskedFor(AssetEntry entry) => entry.Kind != "sprite" && !hidden.Contains(entry.Kind);

    internal static IEnumerable<AssetEntry> Write(string content, IReadOnlyList<AssetEntry> built)
    {
        var pictures = new AssetDataGroup(Names[1]);
        var others = new AssetDataGroup(Names[0]);
        foreach (var entry in built)
            if (entry.Kind == "sprite")
                pictures.AddAssetData(entry.Name, ResType.Sprite, [entry.Atlas], "");
            else if (IsAskedFor(entry))
                others.AddAssetData(entry.Name, ResType.Internal, [], $"{entry.Kind}/{entry.Name}");
        return [.. new[] { others, pictures }.Select(group =>
        {
            new AssetDatas().SaveAssetDataGroup(Path.Combine(content, group.Key), group);
            return new AssetEntry(group.Key, "text", group.Key);
        })];
    }
}
