namespace QTK;

/// <summary>
/// An owner's hold on assets: it loads them by name, without folder and in any spelling of case, and keeps them until it is disposed of.
/// Loads templates (<see cref="GameObject"/>), sprites, atlases, sounds, clips, materials, texts and textures. A name that isn't there gives null.
/// </summary>
public class ResLoader : IDisposable
{
    readonly List<IRes> mResList = [];
    readonly LinkedList<IRes> mWaitLoadList = [];
    readonly Dictionary<string, Sprite> mSpriteDict = [];
    Action mListener;
    int mLoadingCount;
    /// <summary>Bundles that were started and have not ended: what lies in them has to wait.</summary>
    int mLoadingBundleCount;

    /// <summary>How much of what was asked for is there, from 0 to 1.</summary>
    public float Progress
    {
        get
        {
            if (mLoadingCount == 0)
                return 1;
            float loaded = mResList.Count - mLoadingCount;
            foreach (var res in mResList)
                if (res.State == ResState.Loading)
                    loaded += res.Progress;
            return Math.Min(1, loaded / mResList.Count);
        }
    }

    public T LoadSync<T>(string assetName) where T : class
        => typeof(T) == typeof(Sprite) ? LoadSprite(assetName) as T : LoadSync(assetName) as T;

    public object LoadSync(string assetName) => DoLoadSync(assetName.ToLowerInvariant());

    /// <summary>Loads what was asked for and is not there yet.</summary>
    public void LoadSync()
    {
        while (mWaitLoadList.First is { } next)
        {
            mWaitLoadList.RemoveFirst();
            mLoadingCount--;
            next.Value.LoadSync();
        }
        DoLoadAsync();
    }

    public Sprite LoadSprite(string spriteName)
    {
        string key = spriteName.ToLowerInvariant();
        if (mSpriteDict.TryGetValue(key, out var sprite))
            return sprite;
        string holder = SpriteSearch.GetSpriteDepend(spriteName);
        if (holder.IsNullOrEmpty())
        {
            Log.W("Not Find Sprite Name:" + spriteName);
            return null;
        }
        if (LoadSync(holder) is not { } asset)
            return null;
        sprite = asset switch
        {
            Texture texture => Sprite.Whole(texture),
            Atlas atlas => atlas.GetSprite(spriteName),
            _ => null,
        };
        if (sprite is null)
            Log.E("Not Find Sprite Name:" + spriteName);
        else
            mSpriteDict[key] = sprite;
        return sprite;
    }

    /// <summary>The text of a file that may be protected.</summary>
    public string LoadJsonSync(string fileName) => LoadSync<TextAsset>(fileName) is { } file ? XXTEA.QTKDecrypt(file.Text) : null;

    /// <summary>Asks for an asset and what it needs; <see cref="LoadSync()"/> or <see cref="LoadAsync"/> loads them.</summary>
    public void Add2Load(string assetName)
    {
        var held = Find(assetName);
        // One that has failed gets another try: its bundle may have come since.
        if (held is not null && (held.State != ResState.Waiting || mWaitLoadList.Contains(held)))
            return;
        if ((held ?? ResMgr.Instance.CreateRes(assetName)) is not { } res)
            return;
        if (held is null)
            AddRes2Array(res);
        else
            Enqueue(res);
        foreach (string needed in res.GetDependResList() ?? [])
            Add2Load(needed);
    }

    public void Add2Load(List<string> list)
    {
        for (int i = list.Count - 1; i >= 0; i--)
            Add2Load(list[i]);
    }

    /// <summary>Loads everything asked for beside the game, and calls back once when all has ended, well or not.</summary>
    public void LoadAsync(Action listener = null)
    {
        mListener = listener;
        DoLoadAsync();
    }

    public void ReleaseRes(string resName)
    {
        if (resName.IsNullOrEmpty() || Find(resName) is not { } res)
            return;
        bool wasWaiting = mWaitLoadList.Remove(res);
        if ((wasWaiting || res.State == ResState.Loading) && --mLoadingCount == 0)
            mListener = null;
        if (!wasWaiting && res is AssetBundleRes { State: ResState.Loading })
            mLoadingBundleCount--;
        mResList.Remove(res);
        LetGo(res);
        ResMgr.Instance.ClearOnUpdate();
    }

    public void ReleaseRes(string[] names)
    {
        for (int i = names.Length - 1; i >= 0; i--)
            ReleaseRes(names[i]);
    }

    /// <summary>Lets go of what can be unloaded while the things made from it live on: bundles.</summary>
    /// <param name="flag">Whether those things go with it.</param>
    public void UnloadAllInstantiateRes(bool flag)
    {
        for (int i = mResList.Count - 1; i >= 0; i--)
            if (mResList[i].UnloadImage(flag))
                ReleaseRes(mResList[i].AssetName);
    }

    public void ReleaseAllSprite() => mSpriteDict.Clear();

    public void ReleaseAllRes()
    {
        mListener = null;
        mLoadingCount = mLoadingBundleCount = 0;
        mWaitLoadList.Clear();
        if (mResList.Count == 0)
            return;
        foreach (var res in mResList)
            LetGo(res);
        mResList.Clear();
        ResMgr.Instance.ClearOnUpdate();
    }

    /// <summary>Lets go of everything. The handle may be used again.</summary>
    public virtual void Dispose()
    {
        ReleaseAllRes();
        ReleaseAllSprite();
        GC.SuppressFinalize(this);
    }

    public void Dump()
    {
        foreach (var res in mResList)
            Log.I(res.AssetName);
    }

    object DoLoadSync(string assetName)
    {
        Add2Load(assetName);
        LoadSync();
        if (ResMgr.Instance.GetRes(assetName) is not { } res)
        {
            Log.W("Failed to Load ResName:" + assetName);
            return null;
        }
        // It may still be on its way, for this handle or another.
        if (res.State == ResState.Loading)
            res.LoadSync();
        return res.Asset;
    }

    void AddRes2Array(IRes res)
    {
        res.Retain();
        mResList.Insert(res is AssetBundleRes ? 0 : mResList.Count, res);
        if (res.State != ResState.Ready)
            Enqueue(res);
    }

    void Enqueue(IRes res)
    {
        mLoadingCount++;
        // What is asked for later is needed by what was asked for before.
        mWaitLoadList.AddFirst(res);
    }

    /// <summary>Starts whatever can start. A load that ends at once comes back here before it returns.</summary>
    void DoLoadAsync()
    {
        while (NextToLoad() is { } res)
        {
            mWaitLoadList.Remove(res);
            if (res.State == ResState.Ready)
            {
                mLoadingCount--;
                continue;
            }
            if (res is AssetBundleRes)
                mLoadingBundleCount++;
            res.RegisteResListener(OnResLoadFinish);
            res.LoadAsync();
        }
        if (mLoadingCount > 0)
            return;
        var listener = mListener;
        mListener = null;
        listener?.Invoke();
    }

    /// <summary>Bundles first. An asset whose bundle has failed starts too, and fails: the batch has to end.</summary>
    IRes NextToLoad()
    {
        foreach (var res in mWaitLoadList)
            if (res is AssetBundleRes)
                return res;
        return mLoadingBundleCount > 0 ? null : mWaitLoadList.First?.Value;
    }

    void OnResLoadFinish(bool result, IRes res)
    {
        mLoadingCount--;
        if (res is AssetBundleRes)
            mLoadingBundleCount--;
        DoLoadAsync();
    }

    void LetGo(IRes res)
    {
        res.UnRegisteResListener(OnResLoadFinish);
        res.Release();
    }

    IRes Find(string resName)
    {
        foreach (var res in mResList)
            if (res.AssetName.Equals(resName, StringComparison.OrdinalIgnoreCase))
                return res;
        return null;
    }
}
