using System.Globalization;

namespace QTK;

/// <summary>What the framework and the game have to say. Messages begin with the sender in square brackets.</summary>
public static class Log
{
    public static LogLevel Level { get; set; } = LogLevel.Normal;

    public static void I(object msg, params object[] args)
    {
        if (Level >= LogLevel.Normal)
            Logger.Log(Fill(msg, args));
    }

    public static void Yellow(string msg, params object[] args) => I($"<color=#ffff00>{msg}</color>", args);

    public static void W(object msg)
    {
        if (Level >= LogLevel.Warning)
            Logger.Warning(Fill(msg, null));
    }

    public static void W(string msg, params object[] args)
    {
        if (Level >= LogLevel.Warning)
            Logger.Warning(Fill(msg, args));
    }

    public static void E(object msg, params object[] args)
    {
        if (Level >= LogLevel.Error)
            Logger.Error(Fill(msg, args));
    }

    public static void E(Exception e) => E(e, (EngineObject)null);

    /// <summary>Names the object in which it happened too.</summary>
    public static void E(Exception e, EngineObject where)
    {
        if (Level >= LogLevel.Exception)
            Logger.Exception(e, where);
    }

    public static void LogInfo(object msg) => I(msg);
    public static void LogWarning(object msg) => W(msg);
    public static void LogError(object msg) => E(msg);
    public static void LogException(Exception e) => E(e);

    /// <summary>Without arguments a message stays as it is, braces and all. A message that does not fit its arguments is still written.</summary>
    internal static string Fill(object msg, object[] args)
    {
        string text = msg?.ToString() ?? "";
        if (args is null or [])
            return text;
        try
        {
            return string.Format(CultureInfo.InvariantCulture, text, args);
        }
        catch (FormatException)
        {
            return $"{text} ({string.Join(", ", args)})";
        }
    }
}
