namespace Engine;

/// <summary>Where this player's things lie: the store, the log, pictures taken. Made when it is first asked for.</summary>
public static class DataFolder
{
    static string path;

    /// <summary>Unless told otherwise, a folder with the program's name where the system keeps such data (on Linux <c>XDG_DATA_HOME</c>).</summary>
    public static string Path
    {
        get => Directory.CreateDirectory(path ?? OfSystem).FullName;
        set => path = value;
    }

    static string OfSystem => System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        AppDomain.CurrentDomain.FriendlyName);

    public static string File(string name) => System.IO.Path.Combine(Path, name);
}
