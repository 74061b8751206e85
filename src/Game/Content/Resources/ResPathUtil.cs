namespace QTK;

public static class ResPathUtil
{
    /// <summary>Where a bundle is read: a package that loads more later prefers what it has loaded.</summary>
    public static string AssetBundleName2Url(string name)
    {
        string later = Path.Combine(DataFolder.Path, name);
        return GameConst.RES_TYPE == ResConstType.BASE && File.Exists(later) ? later : Path.Combine(Assets.Folder, name);
    }

    /// <summary>Names from a list of files may not lead out of the folder that the files belong in.</summary>
    public static bool IsPlainName(string name) => name is not (null or "" or "." or "..") && name.IndexOfAny(['/', '\\', ':']) < 0;
}
