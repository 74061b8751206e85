namespace Engine;

/// <summary>
/// Everything the game reads, by name. Nothing is read before it is asked for; an asset is read once, on whichever thread asks first,
/// and others that want it meanwhile wait for that reading.
/// </summary>
public static class Assets
{
    public const string Index = "index.tsv";

    static readonly Dictionary<string, AssetBundle> bundles = [];
    static readonly Dictionary<string, (Type Type, Func<AssetEntry, object> Read, Action<AssetEntry> Prepare)> readers = [];
    static Dictionary<(Type, string), Slot> slots = [];
    static int reading;
    static int warming;
    static DateTime openedAt;

    /// <summary>The folder that the asset builder wrote.</summary>
    public static string Folder { get; private set; } = "";
    public static IReadOnlyList<AssetEntry> Entries { get; private set; } = [];

    /// <summary>Says how assets of a kind become a T. The engine's own kinds stand in <see cref="AssetReaders"/>.</summary>
    /// <param name="prepare">The slow part of the work, which any thread can do before; without it, the reading itself.</param>
    public static void AddReader<T>(string kind, Func<AssetEntry, T> read, Action<AssetEntry> prepare = null) where T : class
        => readers[kind] = (typeof(T), read, prepare);

    /// <summary>Opens a built folder. Nothing is read yet but its index.</summary>
    public static void Open(string folder)
    {
        AssetReaders.AddAll();
        // What is still being read belongs to the folder of before.
        Entries = [];
        AwaitQuiet();
        // Unpacking sheets takes longest: those whose files are still the same stay.
        var sheets = slots.Values.Where(static slot => slot is { IsRead: true, Value: Texture } && File.GetLastWriteTimeUtc(PathOf(slot.Entry)) < openedAt)
            .ToDictionary(static slot => PathOf(slot.Entry), static slot => slot.Value);
        // What is on the screen may still read from the bundles that this folder had.
        if (folder != Folder)
            AssetFile.ForgetBundles();
        bundles.Clear();
        (Folder, openedAt) = (folder, DateTime.UtcNow);
        slots.Clear();
        var lines = File.ReadAllLines(Path.Combine(folder, Index));
        var entries = new List<AssetEntry>(lines.Length);
        foreach (var line in lines)
        {
            var entry = AssetEntry.Parse(line);
            entries.Add(entry);
            if (readers.TryGetValue(entry.Kind, out var reader))
                slots[(reader.Type, entry.Name.ToLowerInvariant())] = new Slot(entry, reader.Read, reader.Prepare, sheets.GetValueOrDefault(PathOf(entry)));
        }
        Entries = entries;
    }

    /// <summary>Makes the assets of bundles known by name, until a folder is opened again. A name that is known already stays what it is.</summary>
    public static void Mount(IEnumerable<AssetBundle> more)
    {
        AwaitQuiet();
        var (known, entries) = (new Dictionary<(Type, string), Slot>(slots), Entries.ToList());
        foreach (var bundle in more)
        {
            if (!bundles.TryAdd(bundle.Name, bundle))
                continue;
            AssetFile.Add(bundle);
            foreach (var entry in bundle.Entries)
                if (!readers.TryGetValue(entry.Kind, out var reader)
                    || known.TryAdd((reader.Type, entry.Name.ToLowerInvariant()), new Slot(entry, reader.Read, reader.Prepare, null)))
                    entries.Add(entry);
        }
        (slots, Entries) = (known, entries);
    }

    /// <summary>The mounted bundle of a name, or null.</summary>
    public static AssetBundle Mounted(string name) => bundles.GetValueOrDefault(name);

    public static string PathOf(AssetEntry entry) => entry.Bundle is null ? Path.Combine(Folder, entry.Path) : entry.Bundle.Root + entry.Path;

    /// <summary>What the builder made of a name; null when there is no such T.</summary>
    public static AssetEntry EntryOf<T>(string name) => slots.GetValueOrDefault((typeof(T), name.ToLowerInvariant()))?.Entry;

    public static bool Has<T>(string name) => slots.ContainsKey((typeof(T), name.ToLowerInvariant()));

    /// <summary>An asset by name, in any spelling of case. Null and a warning when there is none.</summary>
    public static T Load<T>(string name) where T : class => Find<T>(name)?.Value as T;

    /// <summary>Reads on another thread and hands over at the start of a tick; at once when it is already there.</summary>
    public static void LoadAsync<T>(string name, Action<T> done) where T : class => Read(Find<T>(name), asset => done(asset as T));

    /// <summary>An asset by its kind in the index, for lists that hold assets of all kinds.</summary>
    public static object Load(string kind, string name) => Find(kind, name)?.Value;

    /// <inheritdoc cref="LoadAsync{T}"/>
    public static void LoadAsync(string kind, string name, Action<object> done) => Read(Find(kind, name), done);

    /// <summary>Waits until all that was asked for can be handed over with the next tick: tools run faster than files come.</summary>
    public static void AwaitReading() => SpinWait.SpinUntil(static () => Volatile.Read(ref reading) == 0);

    /// <summary>Reads in the background what will be wanted soon.</summary>
    public static void WarmUp<T>(IEnumerable<string> names) where T : class
    {
        var soon = names.Select(Find<T>).Where(slot => slot is not null).ToArray();
        var opened = Entries;
        ReadBeside(() =>
        {
            foreach (var slot in soon)
                if (opened == Entries)
                    slot.Prepare();
        });
    }

    /// <summary>Waits until no file of the folder is being read any more, not even ahead of time.</summary>
    public static void AwaitQuiet() => SpinWait.SpinUntil(static () => Volatile.Read(ref reading) + Volatile.Read(ref warming) == 0);

    /// <summary>Reads on another thread, in a way that <see cref="AwaitQuiet"/> knows of.</summary>
    internal static void ReadBeside(Action read)
    {
        Interlocked.Increment(ref warming);
        Task.Run(() =>
        {
            try
            {
                read();
            }
            finally
            {
                Interlocked.Decrement(ref warming);
            }
        });
    }

    /// <summary>What has been read and is still there.</summary>
    public static IEnumerable<T> Loaded<T>() where T : class
        => slots.Where(slot => slot.Key.Item1 == typeof(T) && slot.Value.IsRead).Select(slot => slot.Value.Value).OfType<T>();

    /// <summary>Lets go of a loaded asset. Whoever still shows it keeps it, and until it is gone the next call gets the same one.</summary>
    public static void Unload<T>(string name) => Unload(typeof(T), name);

    /// <inheritdoc cref="Unload{T}"/>
    public static void Unload(string kind, string name)
    {
        if (readers.TryGetValue(kind, out var reader))
            Unload(reader.Type, name);
    }

    static void Unload(Type type, string name)
    {
        if (!slots.TryGetValue((type, name.ToLowerInvariant()), out var slot))
            return;
        slot.Forget();
        if (type != typeof(Atlas))
            return;
        foreach (var entry in Entries)
            if (entry.Atlas == slot.Entry.Name)
            {
                Unload(typeof(Sprite), entry.Name);
                Unload(typeof(Texture), entry.Path);
            }
    }

    static void Read(Slot slot, Action<object> done)
    {
        if (slot is null || slot.IsRead)
        {
            done(slot?.Value);
            return;
        }
        Interlocked.Increment(ref reading);
        if (BackgroundWork.IsImmediate)
            Work();
        else
            Task.Run(Work);

        void Work()
        {
            try
            {
                slot.Prepare();
                MainThread.Post(() => done(slot.Value));
            }
            finally
            {
                Interlocked.Decrement(ref reading);
            }
        }
    }

    static Slot Find<T>(string name) => Find(typeof(T), name);

    static Slot Find(string kind, string name) => readers.TryGetValue(kind, out var reader) ? Find(reader.Type, name) : null;

    static Slot Find(Type type, string name)
    {
        if (slots.TryGetValue((type, name.ToLowerInvariant()), out var slot))
            return slot;
        Logger.Warning($"[Assets] no {type.Name} '{name}'");
        return null;
    }

    sealed class Slot(AssetEntry entry, Func<AssetEntry, object> read, Action<AssetEntry> prepare, object known)
    {
        Lazy<object> value = known is null ? new(() => Read(entry, read)) : new(known);
        WeakReference<object> last;

        internal AssetEntry Entry => entry;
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

        internal void Forget()
        {
            if (!IsRead)
                return;
            last = new(Value);
            value = new(() => last.TryGetTarget(out var still) && still is not null ? still : Read(entry, read));
        }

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
