using System.Globalization;

namespace Desktop;

/// <summary>
/// The player's log. Every line is with the system before the game goes on, so a crash keeps them all. The log of the game before is kept beside it.
/// </summary>
sealed class LogFile : IDisposable
{
    const long MostBytes = 4 << 20;

    readonly Lock turn = new();
    readonly StreamWriter file;
    string last = "";
    int repeats;

    public LogFile(string path)
    {
        if (File.Exists(path))
            File.Move(path, Path.ChangeExtension(path, ".before.txt"), true);
        // Readable while the game runs.
        file = new(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
        Logger.Written += Write;
        AppDomain.CurrentDomain.UnhandledException += WriteCrash;
    }

    public void Dispose()
    {
        Logger.Written -= Write;
        AppDomain.CurrentDomain.UnhandledException -= WriteCrash;
        lock (turn)
        {
            Repeats();
            file.Dispose();
        }
    }

    /// <summary>A line of the program itself, which also quiet games write.</summary>
    public void Note(string text) => Write(text, "", LogKind.Log);

    void WriteCrash(object sender, UnhandledExceptionEventArgs e) => Write(e.ExceptionObject.ToString(), "", LogKind.Exception);

    void Write(string text, string trace, LogKind kind)
    {
        lock (turn)
        {
            // A fault that comes back in every frame must not fill the disk.
            if (text == last)
            {
                repeats++;
                return;
            }
            Repeats();
            last = text;
            if (file.BaseStream.Length > MostBytes)
                return;
            file.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {kind,-9} {text}"));
            if (trace.Length > 0)
                file.WriteLine(trace);
        }
    }

    void Repeats()
    {
        if (repeats > 0)
            file.WriteLine($"    … {repeats} more like this");
        repeats = 0;
    }
}
