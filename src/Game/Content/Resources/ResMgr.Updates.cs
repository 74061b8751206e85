namespace QTK;

/// <summary>Files that came after the game: where they lie, and whether those that came with it are newer.</summary>
public sealed partial class ResMgr
{
    public const string DownloadLockFileName = "downloading.txt";
    public const string NeedAddResFileName = "needaddres.txt";

    internal const string VersionFile = "version.manifest";
    internal const string ProjectFile = "project.manifest";

    /// <summary>What the game came with.</summary>
    VersionManifest resVM;

    /// <summary>Where files are loaded to before they take their places.</summary>
    internal static string DownloadPath => DataFolder.File("DownLoad");
    public string GetDownloadPath() => DownloadPath;

    /// <summary>The next start has to load files.</summary>
    public bool CheckNeedDownloading() => File.Exists(Path.Combine(GetDownloadPath(), DownloadLockFileName));

    public void CreatDownloadingTag()
    {
        Directory.CreateDirectory(GetDownloadPath());
        File.WriteAllText(Path.Combine(GetDownloadPath(), DownloadLockFileName), "");
    }

    /// <summary>The player has come so far that the files left out are needed.</summary>
    public bool CheckNeedAddResource() => File.Exists(DataFolder.File(NeedAddResFileName));

    public void CreatNeedAddResTag()
    {
        if (!CheckNeedAddResource())
            File.WriteAllText(DataFolder.File(NeedAddResFileName), "");
    }

    /// <summary>After the game itself was renewed, its files come before those loaded for the old one.</summary>
    public void CheckResource()
    {
        try
        {
            if (GameConst.RES_TYPE != ResConstType.BASE || !IsLocalVersionHigher())
                return;
            Log.I("[ResMgr] CheckResource 需要进行本地目录和下载目录合并！ (bundles are read from both folders, packed and downloaded)");
            CombineStreamingWithPersistent();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // A full disk must not keep the game from starting. The next start tries again.
            Log.W($"[ResMgr] The manifests can't be written: {fault.Message}");
        }
    }

    public bool IsLocalVersionHigher()
    {
        var persistent = Read<VersionManifest>(DataFolder.File(VersionFile));
        resVM = ReadPacked<VersionManifest>("version");
        if (resVM is null)
            return false;
        if (CheckLockLoad(persistent))
            CreatDownloadingTag();
        return resVM.Replaces(persistent);
    }

    /// <summary>Whether files have to be loaded before the game goes on.</summary>
    public bool CheckLockLoad(VersionManifest persistentVM)
    {
        if (resVM is null)
            return false;
        if (persistentVM is null)
            return CheckNeedAddResource();
        return resVM.Versions.ToInt() >= persistentVM.Versions.ToInt() && persistentVM.versionManifestUrl != resVM.versionManifestUrl;
    }

    public void CombineStreamingWithPersistent()
    {
        var packed = ReadPacked<ProjectManifest>("project");
        foreach (var file in packed?.DataList ?? [])
            if (ResPathUtil.IsPlainName(file.Name))
                File.Delete(DataFolder.File(file.Name));
        if (packed is not null && Read<ProjectManifest>(DataFolder.File(ProjectFile)) is { } persistent)
            foreach (var file in persistent.DataList ?? [])
                if (ResPathUtil.IsPlainName(file.Name) && !packed.DataList.Exists(known => known.Name == file.Name) && File.Exists(DataFolder.File(file.Name)))
                    packed.DataList.Add(file);
        if (packed is not null)
            SerializeHelper.SaveJson(packed, DataFolder.File(ProjectFile));
        SerializeHelper.SaveJson(resVM, DataFolder.File(VersionFile));
    }

    /// <summary>What the update on its way, or the last one, has to tell.</summary>
    public HotData GetHotDataBy(VersionInfoType status)
    {
        var manifest = Read<VersionManifest>(status == VersionInfoType.DOING ? Path.Combine(GetDownloadPath(), VersionFile) : DataFolder.File(VersionFile));
        try
        {
            return manifest is null || manifest.hot.IsNullOrEmpty() ? null : RecordJson.Read<HotData>(manifest.hot);
        }
        catch (Newtonsoft.Json.JsonException fault)
        {
            Log.W($"[ResMgr] The update's notice can't be read: {fault.Message}");
            return null;
        }
    }

    internal static T ReadPacked<T>(string name) where T : class
        => Assets.Has<TextAsset>(name) ? Json.Read<T>(Assets.Load<TextAsset>(name).Text) : null;

    /// <summary>Null when there is no such file, or none that can be read.</summary>
    internal static T Read<T>(string path) where T : class
    {
        try
        {
            return File.Exists(path) ? SerializeHelper.LoadJson<T>(path) : null;
        }
        catch (Exception fault) when (fault is Newtonsoft.Json.JsonException or IOException or UnauthorizedAccessException)
        {
            Log.W($"[ResMgr] {Path.GetFileName(path)} can't be read: {fault.Message}");
            return null;
        }
    }
}
