namespace QTK;

public static class SpriteSearch
{
    /// <summary>The name of the atlas or texture in which a picture is kept.</summary>
    public static string GetSpriteDepend(string spriteName)
    {
        var entry = AssetDatas.Instance.Find(spriteName, null, static data => data.AssetType == ResType.Sprite) ?? AssetDatas.Instance.GetAssetData(spriteName);
        return entry?.AssetType == ResType.Sprite ? entry.Depends[0] : entry?.AssetName;
    }
}
