using System.IO.Compression;

namespace QTK;

/// <summary>
/// Keeps one shared <see cref="IRes"/> for each asset that is held, and lets go of those that nobody holds. Owners load through a <see
/// cref="ResLoader"/>.
/// </summary>
public sealed partial class ResMgr : MonoSingleton<ResMgr>
{
    const int mMaxCoroutineCount = 8;

    readonly Dictionary<string, IRes> mResDictionary = [];
    readonly List<IRes> mResList = [];
    readonly Queue<IEnumeratorTask> mIEnumeratorTaskStack = [];
    int mCurrentCoroutineCount;
    bool mIsResMapDirty;

    /// <summary>Opens the asset tables.</summary>
    public void Init()
    {
        ClearGroupData();
        LoadGroupData("resourcesWrap", false);
        LoadGroupData("defaultWrap", false);
    }

    /// <summary>Null when there is no such file.</summary>
    public static Stream OpenReadStream(string absFilePath)
        => absFilePath?.Contains(".apk", StringComparison.Ordinal) == true ? OpenStreamInZip(absFilePath)
            : File.Exists(absFilePath) ? File.OpenRead(absFilePath) : null;

    /// <param name="absPath">The archive, then "!/assets/" and the file's name in it.</param>
    public static Stream OpenStreamInZip(string absPath)
    {
        if (absPath.Split("!/assets/", 2) is [var package, var name] && File.Exists(package))
        {
            using var archive = ZipFile.OpenRead(package);
            using var packed = archive.GetEntry("assets/" + name)?.Open();
            if (packed is not null)
            {
                var copy = new MemoryStream();
                packed.CopyTo(copy);
                copy.Position = 0;
                return copy;
            }
        }
        Log.E("Can't Find File {0}", absPath);
        return null;
    }

    public void ClearGroupData() => AssetDatas.Instance.Reset();

    public IRes GetRes(string assetName) => mResDictionary.GetValueOrDefault(assetName.ToLowerInvariant());
    public R GetRes<R>(string assetName) where R : class, IRes => GetRes(assetName) as R;
    public T GetAsset<T>(string name) where T : class => GetRes(name)?.Asset as T;

    /// <summary>The one resource of a name. Null when no table has it.</summary>
    public IRes CreateRes(string assetName)
    {
        string name = assetName.ToLowerInvariant();
        if (mResDictionary.TryGetValue(name, out var known))
            return known;
        var res = ResFactory.Create(name);
        if (res is null)
            return null;
        mResList.Add(res);
        return mResDictionary[name] = res;
    }

    public void PushIEnumeratorTask(IEnumeratorTask task)
    {
        if (task is null)
            return;
        mIEnumeratorTaskStack.Enqueue(task);
        TryStartNextIEnumeratorTask();
    }

    /// <summary>Something may have lost its last holder.</summary>
    public void ClearOnUpdate() => mIsResMapDirty = true;

    protected override void OnFrame()
    {
        if (mIsResMapDirty)
            RemoveUnusedRes();
    }

    void RemoveUnusedRes()
    {
        mIsResMapDirty = false;
        for (int i = mResList.Count - 1; i >= 0; i--)
        {
            var res = mResList[i];
            if (res.RefCount >= 1 || res.State == ResState.Loading || !res.ReleaseRes())
                continue;
            mResList.RemoveAt(i);
            mResDictionary.Remove(res.AssetName);
        }
    }

    void TryStartNextIEnumeratorTask()
    {
        if (mIEnumeratorTaskStack.Count == 0 || mCurrentCoroutineCount >= mMaxCoroutineCount)
            return;
        mCurrentCoroutineCount++;
        StartRoutine(mIEnumeratorTaskStack.Dequeue().DoLoadAsync(OnIEnumeratorTaskFinish));
    }

    void OnIEnumeratorTaskFinish()
    {
        mCurrentCoroutineCount--;
        TryStartNextIEnumeratorTask();
    }

    /// <summary>Tables called "resources…" come with the game alone; others may have been renewed since.</summary>
    static void LoadGroupData(string groupName, bool localRes)
    {
        bool isBuiltIn = localRes || groupName.StartsWith("resources", StringComparison.Ordinal);
        string renewed = DataFolder.File(groupName);
        if (!isBuiltIn && GameConst.RES_TYPE == ResConstType.BASE && File.Exists(renewed))
            AssetDatas.Instance.LoadAssetDataGroup(File.OpenRead(renewed));
        else if (Assets.Has<TextAsset>(groupName))
            AssetDatas.Instance.LoadAssetDataGroup(new MemoryStream(Assets.Load<TextAsset>(groupName).Bytes));
        else if (!isBuiltIn)
            Log.E("Failed Load AssetDataTable");
    }
}
