using System.Collections;

namespace QTK;

/// <summary>An asset that the engine reads, wherever its file lies.</summary>
/// <param name="path">Its kind and name among the built assets: "view/GameStageSettingView".</param>
public abstract class EngineRes(string assetName, string path) : Res(assetName)
{
    readonly string mKind = path.Split('/')[0];
    readonly string mName = path[(path.IndexOf('/') + 1)..];

    /// <summary>Also ends a load that is under way for somebody else: who asks now needs it now.</summary>
    public override bool LoadSync()
    {
        if (mResState == ResState.Ready)
            return false;
        mResState = ResState.Loading;
        if (!IsInReach())
        {
            OnResLoadFaild();
            return false;
        }
        if (LogsLoads)
            LogHelper.Log("Load Asset:" + mAssetName);
        return End(Assets.Load(mKind, mName), true);
    }

    public override IEnumerator DoLoadAsync(Action finishCallback)
    {
        if (mResState == ResState.Loading && (mRefCount <= 0 || !IsInReach()))
            OnResLoadFaild();
        if (mResState == ResState.Loading)
        {
            bool isRead = false;
            object asset = null;
            HoldDependRes();
            Assets.LoadAsync(mKind, mName, read => (isRead, asset) = (true, read));
            while (!isRead)
                yield return null;
            UnHoldDependRes();
            ResMgr.Instance.ClearOnUpdate();
            if (mResState == ResState.Loading)
                End(asset, false);
        }
        finishCallback();
    }

    /// <summary>Whether its file can be read now. If not, it has said why.</summary>
    protected virtual bool IsInReach() => true;

    /// <summary>What the log says when the engine has no such asset.</summary>
    protected abstract string Fault(bool isSync);

    protected override void OnReleaseRes()
    {
        // The next opening of a screen is quicker with its template still there.
        if (mAsset is not (null or GameObject))
            Assets.Unload(mKind, mName);
        base.OnReleaseRes();
    }

    bool End(object asset, bool isSync)
    {
        mAsset = asset;
        if (asset is not null)
        {
            State = ResState.Ready;
            return true;
        }
        Log.E(Fault(isSync));
        OnResLoadFaild();
        return false;
    }
}
