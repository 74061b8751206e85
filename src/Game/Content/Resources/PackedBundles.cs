namespace QTK;

/// <summary>
/// Opens a package's content with its bundles: for a base package those that were downloaded come before those it came with. All are mounted
/// together, so that one run sees one version. A developer's content has no bundles.
/// </summary>
public static class PackedBundles
{
    /// <summary>For any thread: it runs while the window is made, before <see cref="ResMgr.CheckResource"/> has tidied up.</summary>
    public static void Open(string folder)
    {
        UpdateFolder.FinishInstall(ResMgr.DownloadPath);
        Assets.Open(folder);
        MountNew();
    }

    /// <summary>Mounts what has come since. A bundle that is mounted stays as it is until the content is opened again.</summary>
    /// <exception cref="ContentException">Something that the package came with is lost.</exception>
    public static void MountNew()
    {
        if (ResMgr.ReadPacked<ProjectManifest>("project") is not { } packed)
            return;
        var found = new List<AssetBundle>();
        foreach (string path in Paths(packed).Where(static path => Assets.Mounted(Path.GetFileName(path)) is null && File.Exists(path)))
        {
            if (Read(path) is { } bundle)
                found.Add(bundle);
            else if (Path.GetDirectoryName(path) == DataFolder.Path)
            {
                // Without the manifest the game falls back on what it came with, and fetches the rest again.
                File.Delete(DataFolder.File(ResMgr.VersionFile));
                File.Delete(path);
                MountNew();
                return;
            }
        }
        if (BundlesOf(packed).Find(name => Assets.Mounted(name) is null && !found.Exists(bundle => bundle.Name == name)) is { } lost)
            throw new ContentException($"{lost} is missing or damaged");
        if (found.Count > 0)
            Assets.Mount(found);
    }

    /// <summary>A bundle by its name; null when it isn't there or is damaged.</summary>
    internal static AssetBundle Load(string name)
    {
        if (Assets.Mounted(name) is null && ResPathUtil.IsContentName(name) && ResPathUtil.AssetBundleName2Url(name) is var path && File.Exists(path)
            && Read(path) is { } bundle)
            Assets.Mount([bundle]);
        return Assets.Mounted(name);
    }

    static IEnumerable<string> Paths(ProjectManifest packed)
    {
        var own = BundlesOf(packed);
        if (!PackConfigVO.Load().ResMode.Equals("base", StringComparison.OrdinalIgnoreCase))
            return own.Select(Packed);
        var later = PackConfigCheckVO.Load().LeftOut();
        if (ResMgr.ReadPacked<VersionManifest>("version")?.Replaces(ResMgr.Read<VersionManifest>(DataFolder.File(ResMgr.VersionFile))) is not false)
            return own.Select(Packed).Concat(later.Select(DataFolder.File));
        return BundlesOf(ResMgr.Read<ProjectManifest>(DataFolder.File(ResMgr.ProjectFile))).Union(own).Union(later)
            .Select(static name => File.Exists(DataFolder.File(name)) ? DataFolder.File(name) : Packed(name));
    }

    static string Packed(string name) => Path.Combine(Assets.Folder, name);

    static List<string> BundlesOf(ProjectManifest project) =>
    [
        .. (project?.DataList ?? []).Select(static file => file?.Name)
            .Where(static name => ResPathUtil.IsContentName(name) && name.EndsWith(AssetBundle.Ending, StringComparison.Ordinal)),
    ];

    static AssetBundle Read(string path)
    {
        try
        {
            return new(path);
        }
        catch (InvalidDataException fault)
        {
            Log.W($"[ResMgr] {fault.Message}");
            return null;
        }
    }
}
