using System.Globalization;
using System.Text;

namespace Desktop;

/// <summary>
/// The player's log. Every line is with the system before the game goes on, so a crash keeps them all. The log of the game before is kept beside it.
/// </summary>
sealed class LogFile : IDisposable
{
    const long MostBytes = 4 << 20;

    readonly Lock turn = new();
    readonly FileStream file;
    string last = "";
    int repeats;

    public LogFile(string path)
    {
        if (File.Exists(path))
            File.Move(path, Path.ChangeExtension(path, ".before.txt"), true);
        // Readable while the game runs, and without a buffer.
        file = new(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite, 0);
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
            if (file.Length > MostBytes)
                return;
            WriteLine(string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {kind,-9} {text}"));
            if (trace.Length > 0)
                WriteLine(trace);
        }
    }

    void Repeats()
    {
        if (repeats > 0)
            WriteLine($"    … {repeats} more like this");
        repeats = 0;
    }

    /// <summary>A full disk must not end the game: the line goes to the terminal instead.</summary>
    void WriteLine(string line)
    {
        try
        {
            file.Write(Encoding.UTF8.GetBytes(line + Environment.NewLine));
        }
        catch (IOException)
        {
            Console.Error.WriteLine(line);
        }
    }
}
