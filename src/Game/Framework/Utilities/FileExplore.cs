/// <summary>Files and folders of this computer, for those who write stories and guides.</summary>
public static class FileExplore
{
    public static void SaveFile(string filePath, string data)
    {
        File.Delete(filePath);
        File.WriteAllText(filePath, data);
    }

    /// <summary>Null when there is no such file.</summary>
    public static string ReadFile(string filePath) => isFileExist(filePath) ? File.ReadAllText(filePath) : null;

    public static bool isFileExist(string filePath) => File.Exists(filePath);
    public static bool isDirExist(string dirPath) => Directory.Exists(dirPath);

    /// <summary>With all that is in it.</summary>
    public static void deleteDir(string dirPath) => Directory.Delete(dirPath, true);

    /// <summary>A folder that is there already is emptied.</summary>
    public static void createDir(string dirPath)
    {
        if (isDirExist(dirPath))
            deleteDir(dirPath);
        Directory.CreateDirectory(dirPath);
    }

    /// <summary>Null when there is no such folder.</summary>
    public static string[] getFiles(string dir, bool recurse) => isDirExist(dir) ? Directory.GetFiles(dir, "*", Depth(recurse)) : null;

    /// <inheritdoc cref="getFiles"/>
    public static string[] GetDirs(string dir, bool recurse) => isDirExist(dir) ? Directory.GetDirectories(dir, "*", Depth(recurse)) : null;

    static SearchOption Depth(bool recurse) => recurse ? SearchOption.AllDirectories : SearchOption.TopDirectoryOnly;
}
