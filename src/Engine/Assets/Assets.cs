namespace Engine;

/// <summary>
/// Everything the game reads, by name. Nothing is read before it is asked for; an asset is read once, on whichever thread asks first,
/// and others that want it meanwhile wait for that reading.
/// </summary>
public static class Assets
{
    public const string Index = "index.tsv";

    static readonly Dictionary<(Type, string), Slot> slots = [];
    static readonly Dictionary<string, (Type Type, Func<AssetEntry, object> Read, Action<AssetEntry> Prepare)> readers = [];

    /// <summary>The folder that the asset builder wrote.</summary>
    public static string Folder { get; private set; } = "";
    public static IReadOnlyList<AssetEntry> Entries { get; private set; } = [];

    /// <summary>Says how assets of a kind become a T. The engine's own kinds stand in <see cref="AssetReaders"/>.</summary>
    /// <param name="prepare">For what can only be made on the main thread: the part of the work that any thread can do before.</param>
    public static void AddReader<T>(string kind, Func<AssetEntry, T> read, Action<AssetEntry> prepare = null) where T : class
        => readers[kind] = (typeof(T), read, prepare);

    /// <summary>Opens a built folder. Nothing is read yet but its index.</summary>
    public static void Open(string folder)
    {
        AssetReaders.AddAll();
        Folder = folder;
        slots.Clear();
        var lines = File.ReadAllLines(Path.Combine(folder, Index));
        var entries = new List<AssetEntry>(lines.Length);
        foreach (var line in lines)
        {
            var entry = AssetEntry.Parse(line);
            entries.Add(entry);
            if (readers.TryGetValue(entry.Kind, out var reader))
                slots[(reader.Type, entry.Name.ToLowerInvariant())] = new Slot(entry, reader.Read, reader.Prepare);
        }
        Entries = entries;
    }

    public static string PathOf(AssetEntry entry) => Path.Combine(Folder, entry.Path);

    public static bool Has<T>(string name) => slots.ContainsKey((typeof(T), name.ToLowerInvariant()));

    /// <summary>An asset by name, in any spelling of case. Nothing and a warning when there is none.</summary>
    public static T Load<T>(string name) where T : class => Find<T>(name)?.Value as T;

    /// <summary>Reads on another thread and hands over at the start of a tick; at once when it is already there.</summary>
    public static void LoadAsync<T>(string name, Action<T> done) where T : class
    {
        var slot = Find<T>(name);
        if (slot is null || slot.IsRead)
        {
            done(slot?.Value as T);
            return;
        }
        Task.Run(() =>
        {
            slot.Prepare();
            MainThread.Post(() => done(slot.Value as T));
        });
    }

    /// <summary>Reads in the background what will be wanted soon.</summary>
    public static void WarmUp<T>(IEnumerable<string> names) where T : class
    {
        var soon = names.Select(Find<T>).Where(slot => slot is { IsRead: false }).ToArray();
        Task.Run(() => Array.ForEach(soon, static slot => slot.Prepare()));
    }

    /// <summary>Forgets a loaded asset; the next call reads it again. Whoever still shows it keeps it.</summary>
    public static void Unload<T>(string name)
    {
        if (slots.TryGetValue((typeof(T), name.ToLowerInvariant()), out var slot))
            slot.Forget();
    }

    static Slot Find<T>(string name)
    {
        if (slots.TryGetValue((typeof(T), name.ToLowerInvariant()), out var slot))
            return slot;
        Logger.Warning($"[Assets] no {typeof(T).Name} '{name}'");
        return null;
    }

    sealed class Slot(AssetEntry entry, Func<AssetEntry, object> read, Action<AssetEntry> prepare)
    {
        Lazy<object> value = new(() => Read(entry, read));

        internal bool IsRead => value.IsValueCreated;
        internal object Value => value.Value;

        /// <summary>Does what can be done on any thread.</summary>
        internal void Prepare()
        {
            if (prepare is null)
                _ = Value;
            else
                prepare(entry);
        }

        internal void Forget() => value = new(() => Read(entry, read));

        static object Read(AssetEntry entry, Func<AssetEntry, object> read)
        {
            try
            {
                return read(entry);
            }
            catch (Exception fault)
            {
                Logger.Error($"[Assets] {entry.Kind} '{entry.Name}' cannot be read: {fault.Message}");
                return null;
            }
        }
    }
}
