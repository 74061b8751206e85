namespace QTK;

/// <summary>An asset inside a bundle.</summary>
public class AssetRes(string assetName, string bundle, string path) : EngineRes(assetName, path)
{
    readonly string[] mAssetBundleArray = bundle is null ? [] : [bundle];

    public override string[] GetDependResList() => mAssetBundleArray;

    protected override bool IsInReach()
    {
        if (mAssetBundleArray is not [var name])
        {
            Log.E("Not Find AssetData For Asset:" + mAssetName);
            return false;
        }
        // Its bundle may have been asked for earlier, and stand behind it in the line.
        ResMgr.Instance.GetRes(name)?.LoadSync();
        if (IsDependResLoadFinish())
            return true;
        Log.E("Failed to Load Asset, Not Find AssetBundleImage:" + name);
        return false;
    }

    protected override string Fault(bool isSync) => "Failed Load Asset:" + mAssetName;

    public override string ToString() => $"Type:Asset\t {base.ToString()}\t FromAssetBundle:{mAssetBundleArray.FirstOrDefault()}";
}
