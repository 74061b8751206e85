/*
 * Carries an asset through waiting, loading and ready, while subclasses do the actual loading.
 * LoadAsync queues the object with ResMgr, which runs DoLoadAsync; the outcome reaches listeners
 * through the State setter or OnResLoadFaild. Holders only move a count here: after ClearOnUpdate,
 * ResMgr reads it on a frame and calls ReleaseRes if it is below one.
 */
using System.Collections;

namespace QTK;

/// <summary>What all kinds of assets share: their state, who waits for them, and how many hold them.</summary>
public abstract class Res(string assetName) : IRes
{
    /// <summary>Names every asset that is loaded at once, in the log of a developer's game.</summary>
    internal static bool LogsLoads;

    protected int mRefCount;
    protected string mAssetName = assetName;
    protected ResState mResState;
    protected object mAsset;
    Action<bool, IRes> mResListener;

    static Res() => Frame.Resetting += static () => LogsLoads = false;

    public string AssetName => mAssetName;

    public ResState State
    {
        get => mResState;
        // Ready informs the listeners within this call, so mAsset has to be set before it.
        set
        {
            mResState = value;
            if (value == ResState.Ready)
                NotifyResEvent(true);
        }
    }

    public object Asset => mAsset;
    public float Progress => mResState switch { ResState.Loading => CalculateProgress(), ResState.Ready => 1, _ => 0 };
    public int RefCount => mRefCount;

    public void Retain(object refOwner = null) => mRefCount++;
    public void Release(object refOwner = null) => mRefCount--;

    public void RegisteResListener(Action<bool, IRes> listener)
    {
        if (mResState == ResState.Ready)
            listener?.Invoke(true, this);
        else
            mResListener += listener;
    }

    public void UnRegisteResListener(Action<bool, IRes> listener) => mResListener -= listener;

    /// <summary>
    /// A dependency that ResMgr doesn't hold gives null, which differs from Ready and counts as
    /// unfinished; without dependencies the answer is true.
    /// </summary>
    public bool IsDependResLoadFinish()
    {
        foreach (string name in GetDependResList() ?? [])
            if (ResMgr.Instance.GetRes(name)?.State != ResState.Ready)
                return false;
        return true;
    }

    public void HoldDependRes()
    {
        foreach (string name in GetDependResList() ?? [])
            ResMgr.Instance.GetRes(name)?.Retain();
    }

    public void UnHoldDependRes()
    {
        foreach (string name in GetDependResList() ?? [])
            ResMgr.Instance.GetRes(name)?.Release();
    }

    /// <summary>
    /// False only during a load. While Waiting there is nothing to drop, and listeners stay
    /// registered.
    /// </summary>
    public bool ReleaseRes()
    {
        if (mResState == ResState.Loading)
            return false;
        if (mResState == ResState.Waiting)
            return true;
        OnReleaseRes();
        mResState = ResState.Waiting;
        mResListener = null;
        return true;
    }

    protected virtual float CalculateProgress() => 0;
    public abstract bool LoadSync();

    public virtual void LoadAsync()
    {
        if (!CheckLoadAble())
            return;
        // Set before queueing: the task may wait for one of ResMgr's eight slots, and a second
        // call must find it Loading.
        mResState = ResState.Loading;
        ResMgr.Instance.PushIEnumeratorTask(this);
    }

    public virtual string[] GetDependResList() => null;
    public virtual bool UnloadImage(bool flag) => false;
    protected virtual void OnReleaseRes() => mAsset = null;

    /// <summary>
    /// An override has to call finishCallback once, or its slot in ResMgr stays taken.
    /// </summary>
    public virtual IEnumerator DoLoadAsync(Action finishCallback)
    {
        finishCallback();
        yield break;
    }

    protected bool CheckLoadAble() => mResState == ResState.Waiting;

    protected void OnResLoadFaild()
    {
        mResState = ResState.Waiting;
        NotifyResEvent(false);
    }

    void NotifyResEvent(bool result)
    {
        // Emptied before the call, because a listener may start a retry and register again; a
        // registration hears one result.
        var listeners = mResListener;
        mResListener = null;
        listeners?.Invoke(result, this);
    }

    public override string ToString() => $"Name:{mAssetName}\t State:{mResState}\t RefCount:{mRefCount}";
}
