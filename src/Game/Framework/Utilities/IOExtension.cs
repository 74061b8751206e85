/*
 * Wraps file and folder calls and takes path strings apart. Most path helpers pass through
 * MakePathStandard, which trims blanks and turns backslashes into slashes, so a Windows path is
 * split alike on other systems. The lookups of folder and file names build on one another, and a
 * missing folder gives an empty list, not an exception.
 */
namespace QTK;

/// <summary>Files and folders, and paths taken apart. Paths come back with "/" on every system.</summary>
public static class IOExtension
{
    public static string CreateDirIfNotExists(this string dirFullPath)
    {
        Directory.CreateDirectory(dirFullPath);
        return dirFullPath;
    }

    public static void MakeDirectoryExist(string path) => Directory.CreateDirectory(path);
    /// <summary>
    /// GetFullPath comes first because a bare "a.txt" has no folder part, and CreateDirectory
    /// refuses an empty path.
    /// </summary>
    public static void MakeFileDirectoryExist(string path) => Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path)));

    public static void DeleteDirIfExists(this string dirFullPath)
    {
        if (Directory.Exists(dirFullPath))
            Directory.Delete(dirFullPath, true);
    }

    public static void EmptyDirIfExists(this string dirFullPath)
    {
        // A missing folder stays missing; only one that was there is deleted with all it holds and
        // made anew.
        if (!Directory.Exists(dirFullPath))
            return;
        Directory.Delete(dirFullPath, true);
        Directory.CreateDirectory(dirFullPath);
    }

    /// <returns>Whether there was one.</returns>
    public static bool DeleteFileIfExists(this string fileFullPath)
    {
        // Looked up before the deletion, because File.Delete does not tell whether there was a
        // file.
        bool existed = File.Exists(fileFullPath);
        if (existed)
            File.Delete(fileFullPath);
        return existed;
    }

    public static void SaveText(this string text, string path) => File.WriteAllText(path, text);
    public static string ReadText(this string path) => File.ReadAllText(path);

    /// <summary>
    /// Returns what Path.Combine gives, without the slash change that Combine makes.
    /// </summary>
    public static string CombinePath(this string selfPath, string toCombinePath) => Path.Combine(selfPath, toCombinePath);
    public static string Combine(params string[] paths) => MakePathStandard(Path.Combine(paths));
    public static string MakePathStandard(string path) => path.Trim().Replace('\\', '/');

    /// <summary>
    /// Standardized twice, as Path.GetDirectoryName puts backslashes back on Windows. A root has no
    /// folder, and its null becomes "".
    /// </summary>
    public static string GetDirectoryName(string fileName) => MakePathStandard(Path.GetDirectoryName(MakePathStandard(fileName)) ?? "");
    public static string GetFileName(string path) => Path.GetFileName(MakePathStandard(path));
    public static string GetFileNameWithoutExtention(string path) => Path.GetFileNameWithoutExtension(MakePathStandard(path));
    public static string GetFilePathWithoutExtention(string path) => Path.ChangeExtension(MakePathStandard(path), null);
    public static string GetFileExtendName(string path) => Path.GetExtension(path);
    /// <summary>The folder above the one that holds the file.</summary>
    public static string GetPathParentFolder(this string path) => GetDirectoryName(GetDirectoryName(path));
    /// <summary>The folder of a file, with a slash at its end.</summary>
    public static string GetDirPath(string path) => MakePathStandard(path)[..(path.Trim().LastIndexOfAny(['/', '\\']) + 1)];
    /// <summary>
    /// "a/b/c.txt" gives "a/b" first and then "b".
    /// </summary>
    public static string GetLastDirName(string path) => GetFileName(GetDirectoryName(path));

    public static List<string> GetDirSubFilePathList(this string dirABSPath, bool isRecursive = true, string suffix = "")
    {
        var depth = isRecursive ? SearchOption.AllDirectories : SearchOption.TopDirectoryOnly;
        return Directory.Exists(dirABSPath) ? [.. Directory.GetFiles(dirABSPath, "*" + suffix, depth).Select(MakePathStandard)] : [];
    }

    public static List<string> GetDirSubDirNameList(this string dirABSPath)
        => Directory.Exists(dirABSPath) ? [.. Directory.GetDirectories(dirABSPath).Select(Path.GetFileName)] : [];
}
