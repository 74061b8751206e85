using System.Collections;

namespace QTK;

/// <summary>
/// Fetches what a base package has left out, and what has changed since. Files gather in a work folder and take their places only when all have
/// come with the right digest: until then the game stays the version that it was. Every failure ends in a log line and a false.
/// </summary>
public sealed class HotPatchManager : MonoSingleton<HotPatchManager>
{
    /// <summary>Who has asked, for the reports.</summary>
    public const int FromLoading = 1, FromBackground = 2;
    public const int ManifestSeconds = 15;
    /// <summary>The most passes over files that have failed.</summary>
    const int DOWNLOADCOUNT = 5;
    const int mMaxCoroutineCount = 1;
    const int VersionStep = 1, ProjectStep = 2, FilesStep = 3;

    /// <summary>Where the update's icon stands: its present comes out of it.</summary>
    public Vector3 MainUIHotButtonPosition;
    public bool IsStartDownload;
    public int LoadFileCount;
    /// <summary>Kilobytes to fetch, and those that have come and are right.</summary>
    public float LoadSumSize, EndSumSize;

    readonly List<FileData> mDownLoadList = [];
    readonly Dictionary<string, FileData> mDownLoadDic = [];
    readonly List<DownLoadAsset> mAwaitDownLoadList = [], mLoserDownLoadList = [];
    readonly Dictionary<string, DownLoadAsset> mAlreadyDownDic = [];
    string mDownLoadPath;
    bool mPersistentNewest, mManualDownloading;
    ProjectManifest mPackedPM, mServerPM;
    VersionManifest mPackedVM, mServerVM;
    Action<bool> LoadOver;
    int mTryDownCount;
    string mResVersions = "0";
    int fromType = -1;
    long startTimeStamp;

    public string ResVersions => mResVersions;

    protected override void OnCreate()
    {
        base.OnCreate();
        mDownLoadPath = ResMgr.Instance.GetDownloadPath();
    }

    public bool IsManualDownloading() => mManualDownloading;
    public bool IsDownloading() => mManualDownloading;

    /// <summary>Kilobytes so far, with those of the file that is on its way.</summary>
    public float GetEndSumSize()
    {
        float size = EndSumSize;
        foreach (var item in mAlreadyDownDic.Values)
            size += item.GetCurLength();
        return size;
    }

    /// <summary>How far the download beside the game is: -1 when there is none, not a number before its size is known.</summary>
    public float GetHotUpdateDownLoadData() => mManualDownloading ? GetEndSumSize() / LoadSumSize : -1;

    /// <summary>Looks for an update and fetches it while the player goes on.</summary>
    /// <param name="callBack">Hears how the download ended; it is not called when there was none.</param>
    public void ManualDownload(Action<bool> callBack)
    {
        if (mManualDownloading)
            return;
        ResetData();
        mManualDownloading = true;
        CheckVersion(isNeeded =>
        {
            mManualDownloading = isNeeded;
            if (!isNeeded)
                return;
            EventManager.Instance.DispatchEvent(UserEventType.BACK_HOT_DOWNLOAD, null);
            DownLoad(isDone =>
            {
                if (isDone)
                    EventManager.Instance.DispatchEvent(UserEventType.BACK_HOT_DOWNLOAD_SUCCEED, null);
                callBack?.Invoke(isDone);
                mManualDownloading = false;
            }, FromBackground);
        }, FromBackground, ManifestSeconds);
    }

    /// <summary>Makes the next check compare the server's files with those that the game came with.</summary>
    public void ResetVersionFile()
    {
        if (!mManualDownloading)
            UpdateFolder.Delete(DataFolder.File(ResMgr.VersionFile));
    }

    public void ResetData()
    {
        foreach (var item in mAwaitDownLoadList.Concat(mLoserDownLoadList))
            item.Destory();
        mAwaitDownLoadList.Clear();
        mLoserDownLoadList.Clear();
        mAlreadyDownDic.Clear();
        mDownLoadList.Clear();
        mDownLoadDic.Clear();
        (mPackedPM, mServerPM, mPackedVM, mServerVM, LoadOver) = (null, null, null, null, null);
        (mPersistentNewest, mManualDownloading, IsStartDownload) = (false, false, false);
        (mTryDownCount, LoadFileCount, LoadSumSize, EndSumSize) = (0, 0, 0, 0);
    }

    /// <param name="hotCallBack">Hears whether the server has something newer. One that can't be asked has not.</param>
    public void CheckVersion(Action<bool> hotCallBack, int from, int timeout)
    {
        if (hotCallBack is null)
            return;
        ReadVM();
        if (mPackedVM is null)
        {
            hotCallBack(false);
            return;
        }
        Begin(VersionStep, from);
        StartRoutine(ServerManifest<VersionManifest>(mPackedVM.versionManifestUrl, ResMgr.VersionFile, timeout, manifest =>
        {
            mServerVM = manifest;
            if (manifest is null)
            {
                Log.I("[HotPatchManager] 服务器版本 version.manifest 下载失败！ (the server's version.manifest didn't come)");
                hotCallBack(false);
                return;
            }
            Log.I("[HotPatchManager] 本地版本:{0}, 服务器版本:{1} (version here and on the server)", mPackedVM.Versions, manifest.Versions);
            Finish(VersionStep);
            hotCallBack(mPackedVM.Versions.ToInt() < manifest.Versions.ToInt());
        }));
    }

    /// <summary>After a check that has found an update.</summary>
    /// <param name="hotCallBack">Hears whether every file is in its place.</param>
    public void DownLoad(Action<bool> hotCallBack, int from)
    {
        if (hotCallBack is null)
            return;
        (LoadOver, IsStartDownload, mTryDownCount) = (hotCallBack, true, 0);
        ReadPM();
        if (mPackedPM is null || mServerVM is null)
        {
            End(false);
            return;
        }
        Begin(ProjectStep, from);
        StartRoutine(ServerManifest<ProjectManifest>(mServerVM.projectManifestUrl, ResMgr.ProjectFile, ManifestSeconds, manifest =>
        {
            mServerPM = manifest;
            if (manifest is null || !IsSound(manifest))
            {
                End(false);
                return;
            }
            Finish(ProjectStep);
            StartRoutine(PlanDownload());
        }));
    }

    /// <summary>Another series of passes, for whoever started the last. What has come stays, and is not fetched again.</summary>
    public void ReTryDownload() => DownLoad(LoadOver, fromType);

    void ReadVM()
    {
        Log.I("[HotPatchManager] 开始读取本地 version.manifest (reads the version.manifest here)");
        var persistent = ResMgr.Read<VersionManifest>(DataFolder.File(ResMgr.VersionFile));
        mPackedVM = ResMgr.ReadPacked<VersionManifest>("version");
        if (mPackedVM is null)
        {
            Log.I("[HotPatchManager] 未检查到热更新文件! (no list of updates here)");
            return;
        }
        mPersistentNewest = persistent is not null && persistent.NameVersion >= mPackedVM.NameVersion
            && persistent.Versions.ToInt() >= mPackedVM.Versions.ToInt();
        if (mPersistentNewest)
            mPackedVM = persistent;
        mResVersions = mPackedVM.Versions;
    }

    void ReadPM()
    {
        Log.I("[HotPatchManager] 开始读取本地 project.manifest (reads the project.manifest here)");
        mPackedPM = (mPersistentNewest ? ResMgr.Read<ProjectManifest>(DataFolder.File(ResMgr.ProjectFile)) : null)
            ?? ResMgr.ReadPacked<ProjectManifest>("project");
        if (mPackedPM is null)
            Log.E("[HotPatchManager] 未读取到本地 project.manifest (no project.manifest here)");
    }

    /// <summary>Fetches a manifest into the work folder.</summary>
    /// <param name="callBack">Gets null when that has failed.</param>
    IEnumerator ServerManifest<T>(string url, string fileName, int timeout, Action<T> callBack) where T : class
    {
        Log.I("[HotPatchManager] 开始读取服务器 {0}/{1} (reads from the server)", url, fileName);
        // The digests are all that vouches for the files, so nobody on the way may be able to change them.
        if (url != WebRequest.InsideAddress && !WebRequest.IsProtected(url))
        {
            Log.W("[HotPatchManager] Updates come over https://, or over http:// from this computer: {0}", url);
            callBack(null);
            yield break;
        }
        var request = new WebRequest($"{url}/{fileName}") { Timeout = timeout }.Send();
        yield return request;
        if (!request.IsSuccess)
        {
            Log.I("[HotPatchManager] 下载错误{0} (download failed)", request.Error);
            callBack(null);
            yield break;
        }
        string path = Path.Combine(mDownLoadPath, fileName);
        var manifest = UpdateFolder.Write(path, request.Data) ? ResMgr.Read<T>(path) : null;
        if (manifest is null)
            Log.W("[HotPatchManager]热更配置读取错误！ (the list of updates can't be read)");
        callBack(manifest);
    }

    static bool IsSound(ProjectManifest project)
    {
        var names = new HashSet<string>();
        if (project.DataList?.TrueForAll(file => file is { Md5.Length: > 0, Size: >= 0 } && ResPathUtil.IsContentName(file.Name)
            && names.Add(file.Name)) is true)
            return true;
        Log.W("[HotPatchManager] The update is refused: its list names something that is no content of the game.");
        return false;
    }

    /// <summary>Finds out what is missing. Digests are worked out beside the frames.</summary>
    IEnumerator PlanDownload()
    {
        Log.I("[HotPatchManager] 开始去除重复MD5文件 (leaves out files that are here already)");
        var comparing = BackgroundWork.Run(() => ComputeDownload()
            .ConvertAll(file => (file, UpdateFolder.Holds(Path.Combine(mDownLoadPath, file.Name), file))));
        while (!comparing.IsCompleted)
            yield return null;
        CheckDownload(comparing.Result);
        if (mAwaitDownLoadList.Count > 0)
        {
            StartDownload();
            yield break;
        }
        if (LoadFileCount == 0)
            Log.I("[HotPatchManager] 本地文件和服务器文件一致无需热更新,但是版本不一样 (another version, but the same files: nothing to download)");
        MoveFile();
    }

    List<FileData> ComputeDownload()
    {
        var known = (mPackedPM.DataList ?? []).Select(static file => file.Md5).ToHashSet();
        return mServerPM.DataList.FindAll(file => !known.Contains(file.Md5) || IsCovered(file));

        // The package has it, but an earlier update has left another in front of it.
        bool IsCovered(FileData file) => !mPersistentNewest && File.Exists(DataFolder.File(file.Name)) && !UpdateFolder.Holds(DataFolder.File(file.Name), file);
    }

    void CheckDownload(List<(FileData File, bool HasCome)> files)
    {
        Log.I("[HotPatchManager] 去重后需要下载{0}个文件 (files left to download)", files.Count);
        Log.I("[HotPatchManager] 开始对比本地之前下载的文件 (looks at what was downloaded before)");
        mDownLoadList.Clear();
        mDownLoadDic.Clear();
        mAwaitDownLoadList.Clear();
        (LoadFileCount, LoadSumSize, EndSumSize) = (files.Count, 0, 0);
        foreach (var (file, hasCome) in files)
        {
            mDownLoadList.Add(mDownLoadDic[file.Name] = file);
            LoadSumSize += file.Size;
            if (hasCome)
            {
                EndSumSize += file.Size;
                Log.I("[HotPatchManager] 重复文件有:{0} (here already)", file.Name);
                continue;
            }
            var item = new DownLoadAsset(mServerVM.projectManifestUrl, file.Name, mDownLoadPath);
            item.setVersion(mServerVM.Versions.ToInt());
            item.setForm(fromType);
            item.setFileLength((long)file.Size);
            mAwaitDownLoadList.Add(item);
        }
    }

    void StartDownload()
    {
        Begin(FilesStep, fromType);
        Log.I("[HotPatchManager] 第{0}次下载 (attempt)", ++mTryDownCount);
        mAlreadyDownDic.Clear();
        for (int i = Math.Min(mMaxCoroutineCount, mAwaitDownLoadList.Count); i > 0; i--)
            StartNext();
    }

    void StartNext()
    {
        var item = mAlreadyDownDic[mAwaitDownLoadList[0].FileName] = mAwaitDownLoadList[0];
        mAwaitDownLoadList.RemoveAt(0);
        StartRoutine(item.Download(_ => DownloadCallback(item)));
    }

    void DownloadCallback(DownLoadAsset item)
    {
        // It belongs to a download that has been reset.
        if (mAlreadyDownDic.GetValueOrDefault(item.FileName) != item)
            return;
        mAlreadyDownDic.Remove(item.FileName);
        item.Destory();
        var file = mDownLoadDic[item.FileName];
        bool hasCome = item.Md5 == file.Md5;
        Log.I("[HotPatchManager] {0}{1}", file.Name, hasCome ? "下载成功 (downloaded)" : "下载失败 (download failed)");
        if (hasCome)
            EndSumSize += file.Size;
        else
            mLoserDownLoadList.Add(item);
        if (mAwaitDownLoadList.Count > 0)
            StartNext();
        else if (mAlreadyDownDic.Count == 0)
            EndPass();
    }

    void EndPass()
    {
        if (mLoserDownLoadList.Count == 0)
        {
            Log.I("[HotPatchManager] 下载成功 (downloaded)");
            Finish(FilesStep);
            MoveFile();
        }
        else if (mTryDownCount < DOWNLOADCOUNT)
            ReTryDownloadLogic();
        else
        {
            Log.I("[HotPatchManager] 下载失败 (download failed)");
            mLoserDownLoadList.Clear();
            End(false);
        }
    }

    void ReTryDownloadLogic()
    {
        mAwaitDownLoadList.AddRange(mLoserDownLoadList);
        mLoserDownLoadList.Clear();
        StartDownload();
    }

    /// <summary>The manifests go last: they say that the rest is there.</summary>
    void MoveFile()
    {
        Log.I("[HotPatchManager] 开始移动文件 (moves the files to their folder)");
        if (!UpdateFolder.Install(mDownLoadPath, [.. mDownLoadList.Select(static file => file.Name), ResMgr.ProjectFile, ResMgr.VersionFile]))
        {
            End(false);
            return;
        }
        UpdateFolder.Delete(Path.Combine(mDownLoadPath, ResMgr.DownloadLockFileName));
        Log.I("[HotPatchManager] 文件移动完毕 (all files moved)");
        PackedBundles.MountNew();
        Log.I("[HotPatchManager] 检测热更资源完整性:{0} (whether all updates are complete)", StaticDataManager.instance.IsLoadFinish(true));
        mResVersions = mServerVM.Versions;
        End(true);
        StaticDataManager.instance.ResetLoadCheck();
    }

    void End(bool isDone)
    {
        IsStartDownload = false;
        LoadOver?.Invoke(isDone);
    }

    void Begin(int step, int from)
    {
        (fromType, startTimeStamp) = (from, UpdateReport.Now);
        Report("g_update_start", step, -1, -1);
    }

    void Finish(int step) => Report("g_update_finish", step, UpdateReport.Now - startTimeStamp, step == VersionStep ? mPackedVM.Versions.ToInt() : -1);

    void Report(string name, int step, long duration, int localVersion) => UpdateReport.Send(nameof(HotPatchManager), name, new()
    {
        ["g_update_step"] = step,
        ["g_update_from"] = fromType,
        ["g_update_version"] = mServerVM?.Versions.ToInt() ?? -1,
        ["g_update_dur"] = (int)duration,
        ["g_update_loacal_version"] = localVersion,
    });
}
