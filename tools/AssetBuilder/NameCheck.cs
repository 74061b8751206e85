using Engine;

namespace AssetBuilder;

/// <summary>Things are found by name alone, so no two of a kind may share one.</summary>
sealed class NameCheck : ICheck
{
    public void Check(Sources assets, IReadOnlyList<AssetEntry> built, Faults faults)
    {
        var seen = new Dictionary<(string, string), AssetEntry>();
        foreach (var entry in built)
            if (!seen.TryAdd((entry.Kind, entry.Name.ToLowerInvariant()), entry))
                faults.Add(entry.Path, $"a second {entry.Kind} named '{entry.Name}'; the first is {seen[(entry.Kind, entry.Name.ToLowerInvariant())].Path}");
    }
}
