/*
 * Shows a notice by starting a program that the system brings along. The program is looked up once
 * in PATH; without it IsThere is false and Show returns false.
 */
using System.ComponentModel;
using System.Diagnostics;

namespace Desktop;

/// <summary>The system's own program for notices. Title and text are handed over as values, never as part of a command.</summary>
static class Notifier
{
    const string MacScript = "display notification (system attribute \"NOTICE_TEXT\") with title (system attribute \"NOTICE_TITLE\")";
    /// <summary>
    /// The script sleeps as long as the balloon is to stay, since the icon vanishes once it is
    /// disposed.
    /// </summary>
    const string WindowsScript = "Add-Type -AssemblyName System.Windows.Forms, System.Drawing; $n = New-Object System.Windows.Forms.NotifyIcon; "
        + "$n.Icon = [System.Drawing.SystemIcons]::Information; $n.Visible = $true; "
        + "$n.ShowBalloonTip(8000, $env:NOTICE_TITLE, $env:NOTICE_TEXT, 'None'); Start-Sleep 8; $n.Dispose()";

    /// <summary>Null where there is none.</summary>
    static readonly string program = Find(OperatingSystem.IsWindows() ? "powershell.exe" : OperatingSystem.IsMacOS() ? "osascript" : "notify-send");

    public static bool IsThere => program is not null;

    public static bool Show(string title, string text)
    {
        if (!IsThere)
            return false;
        // The "--" ends the options of notify-send, so a title such as "-5 coins" is still read as
        // a title.
        string[] arguments = OperatingSystem.IsWindows() ? ["-NoProfile", "-NonInteractive", "-Command", WindowsScript]
            : OperatingSystem.IsMacOS() ? ["-e", MacScript]
            : ["--", title, text];
        var start = new ProcessStartInfo(program, arguments) { CreateNoWindow = true, Environment = { ["NOTICE_TITLE"] = title, ["NOTICE_TEXT"] = text } };
        try
        {
            // Dispose lets go of the handle, not of the program. True means that it was started,
            // not that a notice appeared.
            Process.Start(start)?.Dispose();
            return true;
        }
        catch (Win32Exception fault)
        {
            Logger.Warning($"[Notifier] {fault.Message}");
            return false;
        }
    }

    /// <summary>
    /// Relative entries of PATH are skipped, and the first folder that has the file wins.
    /// </summary>
    static string Find(string name) => (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator)
        .Where(Path.IsPathFullyQualified).Select(folder => Path.Combine(folder, name)).FirstOrDefault(File.Exists);
}
