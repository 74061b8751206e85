namespace QTK;

public static class ResPathUtil
{
    /// <summary>Where a bundle is read: a package that loads more later prefers what it has loaded.</summary>
    public static string AssetBundleName2Url(string name)
    {
        string later = Path.Combine(DataFolder.Path, name);
        return GameConst.RES_TYPE == ResConstType.BASE && File.Exists(later) ? later : Path.Combine(Assets.Folder, name);
    }

    /// <summary>The name of the bundle at a path, in whichever of the two folders it lies. Any other path stays as it is.</summary>
    public static string AssetBundleUrl2Name(string url)
    {
        foreach (string folder in new[] { Assets.Folder, DataFolder.Path })
            if (folder.Length > 0 && url.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal))
                return url[(folder.Length + 1)..];
        return url;
    }

    /// <summary>Names from a list of files may not lead out of the folder that the files belong in.</summary>
    public static bool IsPlainName(string name) => name is not (null or "" or "." or "..") && name.IndexOfAny(['/', '\\', ':']) < 0;

    /// <summary>All that an update may bring: bundles and their table. The save lies in the same folder, and no download may take its place.</summary>
    public static bool IsContentName(string name)
        => name == "defaultWrap" || name is not null && name.Length > AssetBundle.Ending.Length && name.EndsWith(AssetBundle.Ending, StringComparison.Ordinal)
            && name[..^AssetBundle.Ending.Length].All(static c => c is '_' or >= 'a' and <= 'z' or >= '0' and <= '9');
}
