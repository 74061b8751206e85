using System.Collections;

namespace QTK;

/// <summary>A bundle. Templates name their pictures without a handle, so it stays mounted when its last holder goes; its assets go one by one.</summary>
public sealed class AssetBundleRes(string assetName, string[] depends) : Res(assetName)
{
    readonly string[] mDependResList = [.. depends ?? []];

    public override string[] GetDependResList() => mDependResList;

    public override bool LoadSync()
    {
        if (mResState == ResState.Ready)
            return false;
        mAsset = PackedBundles.Load(mAssetName);
        if (mAsset is not null)
        {
            State = ResState.Ready;
            return true;
        }
        Log.E("Failed Load AssetBundle:" + mAssetName);
        OnResLoadFaild();
        return false;
    }

    /// <summary>Only its index is read, which takes no time worth waiting for.</summary>
    public override IEnumerator DoLoadAsync(Action finishCallback)
    {
        if (mResState == ResState.Loading && mRefCount <= 0)
            OnResLoadFaild();
        if (mResState == ResState.Loading)
            LoadSync();
        finishCallback();
        yield break;
    }

    public override bool UnloadImage(bool flag) => true;

    public override string ToString() => $"Type:AssetBundle\t {base.ToString()}";
}
