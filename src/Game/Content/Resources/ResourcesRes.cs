using System.Collections;

namespace QTK;

/// <summary>An asset that comes with the game.</summary>
/// <param name="path">Its kind and name among the built assets: "view/SettingsView".</param>
public sealed class ResourcesRes(string assetName, string path) : Res(assetName)
{
    readonly string mKind = path.Split('/')[0];
    readonly string mName = path[(path.IndexOf('/') + 1)..];

    /// <summary>Also ends a load that is under way for somebody else: who asks now needs it now.</summary>
    public override bool LoadSync()
    {
        if (mResState == ResState.Ready)
            return false;
        mResState = ResState.Loading;
        if (LogsLoads)
            LogHelper.Log("Load Asset:" + mAssetName);
        return End(Assets.Load(mKind, mName), "Failed to Load Asset From Resources:" + path);
    }

    public override void LoadAsync()
    {
        if (!CheckLoadAble())
            return;
        mResState = ResState.Loading;
        ResMgr.Instance.PushIEnumeratorTask(this);
    }

    public override IEnumerator DoLoadAsync(Action finishCallback)
    {
        if (mResState == ResState.Loading && mRefCount <= 0)
            OnResLoadFaild();
        if (mResState == ResState.Loading)
        {
            bool isRead = false;
            object asset = null;
            Assets.LoadAsync(mKind, mName, read => (isRead, asset) = (true, read));
            while (!isRead)
                yield return null;
            if (mResState == ResState.Loading)
                End(asset, "Failed to Load Resources:" + mAssetName);
        }
        finishCallback();
    }

    protected override void OnReleaseRes()
    {
        // The next opening of a screen is quicker with its template still there.
        if (mAsset is not GameObject)
            Assets.Unload(mKind, mName);
        base.OnReleaseRes();
    }

    bool End(object asset, string fault)
    {
        mAsset = asset;
        if (asset is not null)
        {
            State = ResState.Ready;
            return true;
        }
        Log.E(fault);
        OnResLoadFaild();
        return false;
    }

    public override string ToString() => $"Type:Resources {base.ToString()}";
}
