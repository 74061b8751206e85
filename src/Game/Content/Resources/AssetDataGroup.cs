namespace QTK;

/// <summary>An asset table: entries by name, in any spelling of case.</summary>
public sealed class AssetDataGroup
{
    const string Mark = "assets";

    public string mKey;
    public List<AssetData> mAssetDataArray = [];
    [NonSerialized] public Dictionary<string, AssetData> assetData = [];
    /// <summary>A picture may be called like a screen or a sound: the second entry of such a name.</summary>
    [NonSerialized] readonly Dictionary<string, AssetData> namesakes = [];

    public AssetDataGroup(string key) => mKey = key;

    public string Key => mKey;
    public List<AssetData> AssetDataArray => mAssetDataArray;

    public AssetData GetAssetData(string assetName) => assetData.GetValueOrDefault(assetName.ToLowerInvariant());

    /// <summary>The first entry of a name stays. Pictures that look alike may come twice without a word.</summary>
    public void AddAssetData(string assetName, short assetType, string[] depends, string assetPath)
    {
        if (assetData.TryGetValue(assetName.ToLowerInvariant(), out var known))
        {
            if (known.AssetType != ResType.Sprite)
                Log.W("Asset Repetition of Name :{0} Key : {1} \n path1: {2} \n path2: {3}", assetName, mKey, assetPath, known.AssetPath);
            return;
        }
        var entry = new AssetData(assetName, assetType, depends, assetPath);
        mAssetDataArray.Add(entry);
        assetData[assetName.ToLowerInvariant()] = entry;
    }

    public void refreshDictionary()
    {
        assetData = new(mAssetDataArray.Count);
        namesakes.Clear();
        foreach (var entry in mAssetDataArray)
            if (entry.AssetName.ToLowerInvariant() is var key && !assetData.TryAdd(key, entry))
                namesakes.TryAdd(key, entry);
    }

    internal AssetData Find(string assetName, Predicate<AssetData> fits)
    {
        if (GetAssetData(assetName) is not { } first)
            return null;
        return fits(first) ? first : namesakes.GetValueOrDefault(assetName.ToLowerInvariant()) is { } second && fits(second) ? second : null;
    }

    /// <summary>A line with the table's name, then a line for each entry.</summary>
    internal void Write(TextWriter to)
    {
        to.Write($"{Mark}\t{mKey}\n");
        foreach (var entry in mAssetDataArray)
            to.Write($"{entry.mAssetName}\t{entry.mType}\t{entry.mAssetPath}\t{string.Join('\t', entry.mDepends ?? [])}\n");
    }

    /// <returns>Null when the text is no asset table.</returns>
    internal static AssetDataGroup Read(TextReader from)
    {
        if (from.ReadLine()?.Split('\t') is not [Mark, var key])
            return null;
        var group = new AssetDataGroup(key);
        while (from.ReadLine() is { } line)
        {
            if (line.Split('\t') is not [var name, var type, var path, .. var depends] || !short.TryParse(type, out short kind))
                return null;
            group.mAssetDataArray.Add(new(name, kind, depends is [""] ? [] : depends, path));
        }
        return group;
    }
}
