/*
 * Listens to the game's log, sends errors to the phone's crash calls and raises an event that
 * shows them to the player. InitCrashReport starts the listening; from then on each entry runs
 * through Hear, Report and HandleMessage, until Frame.Resetting unhooks it.
 */
using System.Security.Cryptography;
using System.Text;

namespace QTK;

/// <summary>Passes what goes wrong on to the phone, which keeps it for the developers.</summary>
public sealed class CrashReporter : Singleton<CrashReporter>
{
    const int IdBytes = 6;

    int mainThread;
    bool isReporting;

    CrashReporter() { }

    static NativeManager Native => SDKManager.Instance.nativeManager;

    public static CrashReporter GetInstance() => Instance;

    public void InitCrashReport()
    {
        // The device's id is a secret; the start of its hash tells devices apart as well.
        Native.setCrashUserId(Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Native.GetDeviceID())), 0, IdBytes));
        Native.setCrashBool("DEBUG", GameConst.GAME_MODE == GameConstMode.DEBUG);
        // Hear takes the thread that runs this as the main one, so call it from there.
        mainThread = Environment.CurrentManagedThreadId;
        // Removing the handlers first keeps a second call from reporting each entry twice.
        Unhook();
        Logger.Written += Hear;
        Frame.Resetting += Unhook;
    }

    public void HandleMessage(string logString, string logStackTrace, LogKind logType)
    {
        if (logType is LogKind.Error or LogKind.Exception)
            Native.reportCrash($"Vantor Err: {logString}\nStack: {logStackTrace}", logStackTrace);
        else if (logType == LogKind.Warning && logString.StartsWith(Tween.FaultPrefix, StringComparison.Ordinal))
            Native.reportCrash(logString, logStackTrace);
        // Assertions are shown but not sent to the phone; tween warnings are sent but not shown.
        if (logType is LogKind.Error or LogKind.Exception or LogKind.Assertion)
            EventManager.Instance.DispatchEvent(EventManager.EVENT_SHOW_ERROR_POP, logString);
    }

    void Hear(string text, string trace, LogKind kind)
    {
        if (kind == LogKind.Log)
            return;
        // Other threads post their entry, so events and the isReporting flag stay on one thread.
        if (Environment.CurrentManagedThreadId == mainThread)
            Report(text, trace, kind);
        else
            MainThread.Post(() => Report(text, trace, kind));
    }

    /// <summary>A fault in reporting a fault stays in the log.</summary>
    void Report(string text, string trace, LogKind kind)
    {
        // An error logged while HandleMessage runs comes back here through Hear; without this
        // check it could go round forever.
        if (isReporting)
            return;
        isReporting = true;
        try
        {
            HandleMessage(text, trace, kind);
        }
        finally
        {
            isReporting = false;
        }
    }

    void Unhook()
    {
        Logger.Written -= Hear;
        Frame.Resetting -= Unhook;
    }
}
