using System.Globalization;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Families of letters by name. A family has files for several weights and alphabets; what none of them has comes from
/// another family, and last from the system.
/// </summary>
public static class Fonts
{
    /// <summary>The weight that asks for the heaviest letters of a family.</summary>
    internal const int Heaviest = 1000;

    sealed record Part(string Family, int Weight, Func<FontFile> Open)
    {
        FontFile file;
        internal FontFile File => file ??= Open();
    }

    static readonly List<Part> added = [];
    static readonly List<Part> built = [];
    static readonly Dictionary<(string, int), Part[]> chosen = [];
    static readonly Dictionary<int, FontFile> strangers = [];
    static IReadOnlyList<AssetEntry> seen;

    /// <summary>Adds letters to a family. Files that are asked first come first.</summary>
    public static void Add(string family, int weight, FontFile file)
    {
        added.Add(new(family, weight, () => file));
        chosen.Clear();
    }

    /// <summary>The file that gives a family its line height.</summary>
    internal static FontFile Main(string family, int weight) => Choose(family, weight)[0].File;

    internal static FontFile For(int character, string family, int weight)
    {
        var parts = Choose(family, weight);
        foreach (var part in parts)
            if (part.File.Has(character))
                return part.File;
        return strangers.TryGetValue(character, out var file) ? file : strangers[character] = Elsewhere(character) ?? parts[0].File;
    }

    static FontFile Elsewhere(int character)
    {
        foreach (var part in added.Concat(built).OrderByDescending(p => p.Weight))
            if (part.File.Has(character))
                return part.File;
        return SystemFonts.Find(character);
    }

    /// <summary>The files of a family in the weight that is nearest to the wanted one.</summary>
    static Part[] Choose(string family, int weight)
    {
        if (seen != Assets.Entries)
            ListBuilt();
        if (chosen.TryGetValue((family, weight), out var parts))
            return parts;
        var all = added.Concat(built).Where(p => p.Family == family).ToArray();
        if (all.Length > 0)
        {
            int nearest = all.MinBy(p => Math.Abs(p.Weight - weight)).Weight;
            parts = [.. all.Where(p => p.Weight == nearest)];
        }
        else
        {
            Logger.Warning($"[Fonts] there are no letters '{family}'");
            parts = [new(family, weight, () => new FontFile(SKTypeface.Default))];
        }
        return chosen[(family, weight)] = parts;
    }

    /// <summary>Takes in what the asset builder made.</summary>
    static void ListBuilt()
    {
        seen = Assets.Entries;
        built.Clear();
        chosen.Clear();
        strangers.Clear();
        foreach (var entry in seen)
        {
            if (entry.Kind != "font")
                continue;
            var data = entry.Data.Split(';');
            built.Add(new(data[0], int.Parse(data[1], CultureInfo.InvariantCulture), () => Assets.Load<FontFile>(entry.Name)));
        }
    }
}
