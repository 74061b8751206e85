/// <summary>Lists and traces that would drown the rest of the log: silent until <see cref="QTK.Display.isDebug"/>.</summary>
public static class LogHelper
{
    /// <summary>Messages that were to be kept.</summary>
    public static readonly List<string> logCache = [];

    /// <summary>
    /// Say checks this switch before it builds a text. It starts as false, so messages are dropped
    /// until it is set.
    /// </summary>
    internal static bool IsOn;

    public static bool IslogEnable() => IsOn;

    public static void Log(object msg) => Say(Logger.Log, msg);
    public static void LogWarning(object msg) => Say(text => Logger.Warning(text), msg);
    public static void LogError(object msg) => Say(Logger.Error, msg);
    public static void LogFormat(string msg, params object[] args) => Say(Logger.Log, msg, args);
    public static void LogWarningFormat(string msg, params object[] args) => Say(text => Logger.Warning(text), msg, args);
    public static void LogErrorFormat(string msg, params object[] args) => Say(Logger.Error, msg, args);
    public static void LogToCache(object msg) => Say(Keep, msg);
    public static void LogToCahceFormat(string msg, params object[] args) => Say(Keep, msg, args);

    /// <summary>Starts a log of its own in an empty folder.</summary>
    public static void CreateLogFile()
    {
        // The check comes first because deleting a missing folder throws. The delete is recursive,
        // so whatever else lies in the folder goes too.
        if (Directory.Exists(Folder))
            Directory.Delete(Folder, true);
        // Appending nothing still creates the folder and an empty Log.txt. This does not pass
        // through Say, so it happens whatever IsOn is.
        Append("");
    }

    /// <summary>
    /// The line break is added here because Append writes the text exactly as it gets it.
    /// </summary>
    public static void LogToFile(object msg) => Say(text => Append(text + "\n"), msg);

    static string Folder => DataFolder.File("VantorLog");

    static void Append(string text)
    {
        // Does nothing when the folder exists, but is needed when it does not: AppendAllText
        // creates a missing file, not a missing folder.
        Directory.CreateDirectory(Folder);
        File.AppendAllText(Path.Combine(Folder, "Log.txt"), text);
    }

    static void Keep(string text)
    {
        // The list grows with each kept message; nothing in this class empties it.
        logCache.Add(text);
        Logger.Log(text);
    }

    /// <summary>
    /// The text is filled in only when IsOn is true. Callers without args pass null, so Fill leaves
    /// braces in their message alone.
    /// </summary>
    static void Say(Action<string> how, object msg, object[] args = null)
    {
        if (IsOn)
            how(QTK.Log.Fill(msg, args));
    }
}
