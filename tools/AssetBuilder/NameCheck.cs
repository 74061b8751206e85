using Engine;

namespace AssetBuilder;

/// <summary>Things are found by name alone, so no two may share one. Pictures are looked for among pictures only.</summary>
sealed class NameCheck : ICheck
{
    public void Check(Sources assets, IReadOnlyList<AssetEntry> built, Faults faults)
    {
        var seen = new Dictionary<(bool, string), AssetEntry>();
        foreach (var entry in built)
            if (!seen.TryAdd((entry.Kind == "sprite", entry.Name.ToLowerInvariant()), entry)
                && seen[(entry.Kind == "sprite", entry.Name.ToLowerInvariant())] is var first)
                faults.Add(entry.Path, $"a {entry.Kind} named '{entry.Name}', but there is a {first.Kind} of that name: {first.Path}");
    }
}
