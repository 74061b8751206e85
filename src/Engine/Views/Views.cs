using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>Templates of screens, cells, effects and world objects, by name. Each is read when it is first wanted.</summary>
public static class Views
{
    static readonly Dictionary<string, string> paths = new(StringComparer.OrdinalIgnoreCase);
    static readonly Dictionary<string, XElement> sources = new(StringComparer.OrdinalIgnoreCase);
    static readonly Dictionary<string, GameObject> templates = new(StringComparer.OrdinalIgnoreCase);
    static IReadOnlyList<AssetEntry> built;

    /// <summary>All names, in order.</summary>
    public static IEnumerable<string> Names => Paths.Keys.Order();

    /// <summary>What the asset builder made, unless a folder was opened after it.</summary>
    static Dictionary<string, string> Paths
    {
        get
        {
            lock (paths)
            {
                if (built != Assets.Entries)
                    Open(Assets.Entries.Where(e => e.Kind == "view").Select(Assets.PathOf));
                return paths;
            }
        }
    }

    /// <summary>Opens a folder of views; folders in it only keep them apart.</summary>
    public static void Open(string folder) => Open(Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories));

    static void Open(IEnumerable<string> files)
    {
        built = Assets.Entries;
        paths.Clear();
        sources.Clear();
        templates.Clear();
        var byStyles = files.ToLookup(Styles.AreIn);
        foreach (var path in byStyles[false])
            paths[Path.GetFileNameWithoutExtension(path)] = path;
        Styles.Read(byStyles[true]);
    }

    public static bool Has(string name) => Paths.ContainsKey(name);

    /// <summary>The prototype of a view; null and a warning when there is none. Copy it with <see cref="EngineObject.Instantiate"/>.</summary>
    public static GameObject Template(string name)
    {
        if (!Has(name))
        {
            Logger.Warning($"[Views] there is no view '{name}'");
            return null;
        }
        if (templates.TryGetValue(name, out var known))
            return known;
        var faults = new List<ViewFault>();
        Read(name, faults);
        foreach (var fault in faults)
            Logger.Warning($"[Views] {fault}");
        return templates.GetValueOrDefault(name);
    }

    /// <summary>A copy of a view, awake, under its parent or in the active scene.</summary>
    public static GameObject Create(string name, Transform parent = null)
        => Template(name) is { } template ? EngineObject.Instantiate(template, parent) : null;

    /// <summary>Writes every text that has a key anew: those on the screen and those of views still to come.</summary>
    public static void Reword()
    {
        foreach (var top in Scenes.Loaded.SelectMany(scene => scene.Roots).Concat(templates.Values))
            foreach (var text in top.GetComponentsInChildren<Text>(true))
                if (text.Key is { } key)
                    text.Key = key;
    }

    /// <summary>Builds a template anew and says what is wrong with its file.</summary>
    internal static ViewReader Read(string name, List<ViewFault> faults)
    {
        var reader = new ViewReader(faults);
        try
        {
            reader.Read(Source(name), top =>
            {
                top.Name = name;
                templates[name] = top;
            });
        }
        catch (XmlException fault)
        {
            faults.Add(new(Path.GetFileName(fault.SourceUri), fault.LineNumber, fault.Message));
        }
        return reader;
    }

    /// <summary>A view as it is written; null when there is none.</summary>
    internal static XElement Source(string name)
    {
        if (!Has(name))
            return null;
        lock (sources)
        {
            if (!sources.TryGetValue(name, out var source))
                sources[name] = source = ViewFile.Read(paths[name]);
            return source;
        }
    }

    /// <summary>The sheets of all pictures that a view names, itself or through the views that it includes or refers to.</summary>
    public static HashSet<string> SheetsOf(string name)
    {
        var (sheets, seen) = (new HashSet<string>(), new HashSet<string>(StringComparer.OrdinalIgnoreCase));
        Visit(name);
        return sheets;

        void Visit(string view)
        {
            if (!seen.Add(view))
                return;
            foreach (var attribute in Source(view)?.DescendantsAndSelf().Attributes() ?? [])
                if (attribute.Name.LocalName is not ("text" or "name" or "class" or "path" or "style" or "look" or "field"))
                    foreach (string word in attribute.Value.Split(',', StringSplitOptions.TrimEntries))
                    {
                        if (Assets.EntryOf<Sprite>(word) is { } sprite)
                            sheets.Add(sprite.Path);
                        if (Has(word))
                            Visit(word);
                    }
        }
    }

    /// <summary>Reads a view's files and unpacks its sheets: the slow part, on any thread.</summary>
    internal static void Prepare(string name)
    {
        try
        {
            Parallel.ForEach(SheetsOf(name), static sheet => Sheets.ReadAhead(Assets.Load<Texture>(sheet)));
        }
        catch (XmlException)
        {
            // The main thread will read it again and say what is wrong.
        }
    }
}
