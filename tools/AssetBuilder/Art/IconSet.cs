using System.Text.Json;

namespace AssetBuilder.Art;

/// <summary>The colour icons. Their package is one file of a hundred megabytes, so each icon that is used is cut out of it once and kept.</summary>
static class IconSet
{
    /// <summary>Side of an icon's own drawing space.</summary>
    internal const int Side = 32;

    static readonly Lock gate = new();
    static Dictionary<string, string> all;

    /// <summary>The drawing of an icon, or null when there is none by that name.</summary>
    internal static string Find(string name, string cache)
    {
        var kept = Path.Combine(cache, "icons", name + ".svg");
        if (File.Exists(kept))
            return File.ReadAllText(kept);
        lock (gate)
            all ??= ReadAll(Packages.PathOf("@iconify-json/fluent-emoji/icons.json"));
        if (!all.TryGetValue(name, out var body))
            return null;
        Directory.CreateDirectory(Path.GetDirectoryName(kept));
        var draft = $"{kept}.{Environment.CurrentManagedThreadId}";
        File.WriteAllText(draft, body);
        File.Move(draft, kept, true);
        return body;
    }

    static Dictionary<string, string> ReadAll(string file)
    {
        using var set = JsonDocument.Parse(File.ReadAllBytes(file));
        return set.RootElement.GetProperty("icons").EnumerateObject().ToDictionary(icon => icon.Name, icon => icon.Value.GetProperty("body").GetString());
    }
}
