namespace QTK;

/// <summary>An asset's name, its <see cref="ResType"/>, where it lies and what it needs.</summary>
public sealed class AssetData
{
    public short mType;
    public string mAssetName;
    public string mAssetPath;
    public string[] mDepends;

    public AssetData() { }

    public AssetData(string assetName, short assetType, string[] depends, string assetPath)
        => (mAssetName, mType, mDepends, mAssetPath) = (assetName, assetType, depends, assetPath);

    public string AssetName => mAssetName;
    public string AssetPath => mAssetPath;
    public short AssetType => mType;
    public string[] Depends => mDepends;
}
