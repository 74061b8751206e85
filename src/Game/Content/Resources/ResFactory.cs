/*
 * Turns a table entry into the matching kind of resource, still unloaded; ResMgr.CreateRes calls
 * it for names it doesn't hold yet.
 */
namespace QTK;

public static class ResFactory
{
    /// <summary>Makes what the asset tables say about a name.</summary>
    public static IRes Create(string assetName)
    {
        // A picture may share its name with the texture that holds it, so entries of other types
        // win.
        if ((AssetDatas.Instance.Find(assetName, null, static data => data.AssetType != ResType.Sprite)
            ?? AssetDatas.Instance.GetAssetData(assetName)) is not { } data)
        {
            Log.W("Failed to Create Res. Not Find AssetData:" + assetName);
            return null;
        }
        IRes res = data.AssetType switch
        {
            ResType.AssetBundle => new AssetBundleRes(assetName, data.Depends),
            ResType.ABAsset => new AssetRes(assetName, data.Depends?.FirstOrDefault(), data.AssetPath),
            ResType.ABScene => new SceneRes(assetName, data.Depends?.FirstOrDefault()),
            ResType.Internal => new ResourcesRes(assetName, data.AssetPath),
            _ => null,
        };
        // A name with only a Sprite entry ends here with null.
        if (res is null)
            Log.W("Invalid assetType :" + data.AssetType);
        return res;
    }
}
