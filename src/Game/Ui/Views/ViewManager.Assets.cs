/*
 * Keeps a use count per asset: retaining adds one, releasing takes one away, and an entry that
 * reaches zero stays until ReleaseUnusedAssets drops it, which does not itself unload the asset.
 * CollectStaticAssets takes a snapshot of the loaded sprites, textures and atlases that have no
 * entry, and RetainAsset skips whatever is in it. So what is loaded but not yet retained at that
 * moment stays uncounted until the next snapshot. The listing and searching methods write to the
 * log, and only in debug mode.
 */
namespace QTK;

/// <summary>Counts who uses which asset, and lists what is loaded for whoever looks for what is left over.</summary>
public sealed partial class ViewManager
{
    public readonly Dictionary<object, int> assetCache = [];
    /// <summary>Was there before any view was and is not counted.</summary>
    public readonly List<object> staticAssetCache = [];

    /// <summary>On from the opening of the results until they close, to see what they have to load.</summary>
    public static bool LogAssets { get => Res.LogsLoads; set => Res.LogsLoads = value; }

    public void RetainAsset(object asset)
    {
        if (asset is not null && !IsStaticAsset(asset))
            assetCache[asset] = assetCache.GetValueOrDefault(asset) + 1;
    }

    public void RetainAssetList(IEnumerable<object> list)
    {
        foreach (var asset in list)
            RetainAsset(asset);
    }

    public void ReleaseAsset(object asset)
    {
        // The pattern fails for a missing entry as well as for zero, so two retains and three
        // releases leave 0, not -1.
        if (asset is not null && assetCache.GetValueOrDefault(asset) is > 0 and var count)
            assetCache[asset] = count - 1;
    }

    public void ReleaseAssetList(IEnumerable<object> list)
    {
        foreach (var asset in list)
            ReleaseAsset(asset);
    }

    public void ReleaseUnusedAssets()
    {
        // A Dictionary allows removal during its own enumeration; adding an entry here would
        // throw.
        foreach (var (asset, count) in assetCache)
            if (count == 0)
                assetCache.Remove(asset);
    }

    public void CollectStaticAssets()
    {
        staticAssetCache.Clear();
        // An entry at zero also keeps an asset out of the snapshot.
        foreach (var asset in Assets.Loaded<Sprite>().Concat<object>(Assets.Loaded<Texture>()).Concat(Assets.Loaded<Atlas>()))
            if (!assetCache.ContainsKey(asset))
                staticAssetCache.Add(asset);
    }

    public bool IsStaticAsset(object asset) => staticAssetCache.Contains(asset);

    public void ShowSpriteAtlasInfo() => Dump("Atlas", "atlas", Assets.Loaded<Atlas>().Select(atlas => atlas.Name));
    public void ShowSpriteInfo() => Dump("Sprite", "sprite", Assets.Loaded<Sprite>().Select(sprite => sprite.Name));
    public void ShowTextureInfo() => Dump("Texture", "Texture", Assets.Loaded<Texture>().Select(texture => texture.Name));

    /// <param name="id">Its hash code.</param>
    public bool TestFindObjectByName(string name, int id)
    {
        if (!Display.isDebug)
            return false;
        // The hash code tells apart objects that share a name.
        bool isThere = Scenes.Loaded.SelectMany(scene => scene.RootObjects)
            .Any(root => root.Transform.FindChildRecursion(t => t.Name == name && t.GameObject.GetHashCode() == id) is not null);
        LogHelper.Log($"--------- Test {(isThere ? "Find" : "not Find")} Object # {name}, id : {id}");
        return isThere;
    }

    static void Dump(string kind, string word, IEnumerable<string> names)
    {
        if (!Display.isDebug)
            return;
        var all = names.ToList();
        LogHelper.Log($"------------------- {kind} count {all.Count}");
        foreach (string name in all)
            LogHelper.LogFormat("------ " + word + " name {0} ---------", name);
        LogHelper.Log($"------------------- {kind} end {all.Count}");
    }
}
