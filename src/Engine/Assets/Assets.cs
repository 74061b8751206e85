using Newtonsoft.Json;

namespace Engine;

/// <summary>One thing that the asset builder made: its name without folder and ending, what it is, and where it lies.</summary>
/// <param name="Atlas">For a sprite: the atlas it is a part of.</param>
/// <param name="Data">Whatever its reader needs besides the file, such as a sprite's place in the atlas.</param>
public sealed record AssetEntry(string Name, string Kind, string Path, string Atlas = null, Newtonsoft.Json.Linq.JObject Data = null);

/// <summary>Everything the game reads, by name. Each part of the engine says how its own kind is read.</summary>
public static class Assets
{
    const string Index = "index.json";

    static readonly Dictionary<(Type, string), AssetEntry> entries = [];
    static readonly Dictionary<(Type, string), object> loaded = [];
    static readonly Dictionary<string, (Type Type, Func<AssetEntry, object> Read)> readers = [];

    /// <summary>The folder that the asset builder wrote.</summary>
    public static string Folder { get; private set; } = "";
    public static IReadOnlyList<AssetEntry> Entries { get; private set; } = [];

    /// <summary>Says how assets of a kind become a T.</summary>
    public static void AddReader<T>(string kind, Func<AssetEntry, T> read) where T : class => readers[kind] = (typeof(T), read);

    /// <summary>Opens a built folder. Nothing is read yet but its index.</summary>
    public static void Open(string folder)
    {
        Folder = folder;
        entries.Clear();
        loaded.Clear();
        Entries = JsonConvert.DeserializeObject<List<AssetEntry>>(File.ReadAllText(System.IO.Path.Combine(folder, Index)));
        foreach (var entry in Entries)
            if (readers.TryGetValue(entry.Kind, out var reader))
                entries[(reader.Type, entry.Name.ToLowerInvariant())] = entry;
    }

    public static string PathOf(AssetEntry entry) => System.IO.Path.Combine(Folder, entry.Path);

    public static bool Has<T>(string name) => entries.ContainsKey((typeof(T), name.ToLowerInvariant()));

    /// <summary>An asset by name, in any spelling of case. Nothing and a warning when there is none.</summary>
    public static T Load<T>(string name) where T : class
    {
        var key = (typeof(T), name.ToLowerInvariant());
        if (loaded.TryGetValue(key, out var known))
            return (T)known;
        if (!entries.TryGetValue(key, out var entry))
        {
            Logger.Warning($"[Assets] no {typeof(T).Name} '{name}'");
            return null;
        }
        var made = readers[entry.Kind].Read(entry);
        loaded[key] = made;
        return (T)made;
    }

    /// <summary>Forgets a loaded asset; the next call reads it again.</summary>
    public static void Unload<T>(string name) => loaded.Remove((typeof(T), name.ToLowerInvariant()));
}
