namespace QTK;

public static class ResFactory
{
    /// <summary>Makes what the asset tables say about a name. Bundles would join in here.</summary>
    public static IRes Create(string assetName)
    {
        if ((AssetDatas.Instance.Find(assetName, null, static data => data.AssetType != ResType.Sprite)
            ?? AssetDatas.Instance.GetAssetData(assetName)) is not { } data)
        {
            Log.W("Failed to Create Res. Not Find AssetData:" + assetName);
            return null;
        }
        if (data.AssetType == ResType.Internal)
            return new ResourcesRes(assetName, data.AssetPath);
        Log.W("Invalid assetType :" + data.AssetType);
        return null;
    }
}
