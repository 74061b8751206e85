namespace Engine;

public enum LogKind { Log, Warning, Error, Exception, Assertion }

/// <summary>What went on, for the player's log file and for whoever listens.</summary>
public static class Logger
{
    /// <summary>Release games are quiet: only warnings and worse come through.</summary>
    public static bool IsEnabled = true;

    /// <summary>Text, stack trace (empty unless there is one) and kind.</summary>
    public static event Action<string, string, LogKind> Written;

    public static void Log(string text) => Write(text, "", LogKind.Log);
    public static void Warning(string text, string trace = "") => Write(text, trace ?? "", LogKind.Warning);
    public static void Error(string text) => Write(text, "", LogKind.Error);

    public static void Exception(Exception fault, EngineObject where = null)
        => Write(where is null ? $"{fault.GetType().Name}: {fault.Message}" : $"[{where}] {fault.GetType().Name}: {fault.Message}", fault.StackTrace
            ?? "", LogKind.Exception);

    static void Write(string text, string trace, LogKind kind)
    {
        if (kind == LogKind.Log && !IsEnabled)
            return;
        Written?.Invoke(text, trace, kind);
    }
}
