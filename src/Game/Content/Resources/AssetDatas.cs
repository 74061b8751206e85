/*
 * Keeps the asset tables of a run and finds the entry that belongs to a name. Load reads a table
 * from a stream and hands it to AddAssetDataGroup, which enters it in a dictionary by key and in a
 * list by order of adding; the two must stay in step. Lookups go through each table's own name
 * dictionary, so a table that was read is found empty until refreshDictionary has run.
 */
namespace QTK;

/// <summary>All asset tables. Of two entries with one name, the one in the table added last is found.</summary>
public sealed class AssetDatas
{
    static AssetDatas instance;

    readonly Dictionary<string, AssetDataGroup> mAllAssetDataGroup = [];
    readonly List<AssetDataGroup> mListAssetDataGroup = [];

    static AssetDatas() => Frame.Resetting += ResetR;

    public static AssetDatas Instance => instance ??= new();
    /// <summary>
    /// Puts a new object in place, so a reference kept from before still shows the old tables;
    /// Reset empties the present object instead.
    /// </summary>
    public static void ResetR() => instance = new();

    public Dictionary<string, AssetDataGroup> AllAssetDataGroup => mAllAssetDataGroup;

    public AssetData GetAssetData(string assetName, string groupName = null) => Find(assetName, groupName, static _ => true);

    public string[] GetDepends(string assetName, string groupName = null) => GetAssetData(assetName, groupName)?.Depends;

    public void AddAssetDataGroup(AssetDataGroup group)
    {
        // The first table with a key stays; a later one enters neither collection.
        if (mAllAssetDataGroup.TryAdd(group.Key, group))
            mListAssetDataGroup.Add(group);
    }

    public void LoadAssetDataGroup(Stream stream) => Load(stream, "")?.refreshDictionary();

    /// <summary>For tools. A missing file adds nothing; the table's dictionary is left for the caller to refresh.</summary>
    public void LoadAssetDataGroup(string path)
    {
        try
        {
            if (ResMgr.OpenReadStream(path) is { } file)
                Load(file, ":" + path);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.W("DeserializeBinary Failed!");
        }
    }

    public void SaveAssetDataGroup(string outPath, string key) => SaveAssetDataGroup(outPath, mAllAssetDataGroup.GetValueOrDefault(key));

    public void SaveAssetDataGroup(string outPath, AssetDataGroup group)
    {
        if (outPath.IsNullOrEmpty())
        {
            Log.W("SerializeBinary Without Valid Path.");
            return;
        }
        // The full path is taken first so that a bare file name has a folder too, the current one.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(outPath)));
        using var text = new StreamWriter(outPath);
        group.Write(text);
    }

    public void Reset()
    {
        mAllAssetDataGroup.Clear();
        mListAssetDataGroup.Clear();
    }

    /// <summary>A picture may be called like a screen or a sound: each is found for its own purpose.</summary>
    internal AssetData Find(string assetName, string groupName, Predicate<AssetData> fits)
    {
        // With a group named, only that table is asked and fits plays no part; an unknown group
        // gives null.
        if (!groupName.IsNullOrEmpty())
            return mAllAssetDataGroup.GetValueOrDefault(groupName)?.GetAssetData(assetName);
        // Runs from the newest table back. If A and then B were added and both have "icon", B's
        // entry wins, unless it doesn't fit: then A is asked.
        for (int i = mListAssetDataGroup.Count - 1; i >= 0; i--)
            if (mListAssetDataGroup[i].Find(assetName, fits) is { } entry)
                return entry;
        return null;
    }

    AssetDataGroup Load(Stream stream, string where)
    {
        // Disposing the reader also closes the caller's stream.
        using var text = new StreamReader(stream);
        if (AssetDataGroup.Read(text) is not { } group)
        {
            Log.E("Failed Load AssetDataTable" + where);
            return null;
        }
        AddAssetDataGroup(group);
        Log.I("Load AssetConfig From File" + where);
        return group;
    }
}
