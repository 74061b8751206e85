/*
 * Starts the game, holds what it needs while it runs, and turns failures into a message and an
 * exit code. Main calls Run, which claims the data folder and opens the log, and Run calls Play,
 * which builds the window and device and stays in the loop until the game ends. Each level
 * releases its resources on return, so a restart happens only in Main, after the claim is given
 * up. Refuse returns 1, and only code 0 can lead to a restart.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Desktop;

static class Program
{
    /// <summary>Milliseconds since the player started the game.</summary>
    static double Age => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;

    static int Main(string[] arguments)
    {
        PictureMemory.KeepReturnable();
        int code = Run(arguments);
        // By now the save is on the disk, and free for the next game to claim.
        return code == 0 && Device.Current.IsRestarting ? StartAgain() : code;
    }

    static int Run(string[] arguments)
    {
        try
        {
            // This has to come first, because the claim and the log both take their place from
            // DataFolder.
            if (PackConfigVO.OwnSave is { } folder)
                DataFolder.Path = DataFolder.File(folder);
            using var only = OnlyGame.Claim();
            if (only is null)
                return Refuse("Vornel Restaurant is already open.");
            // Declared after the claim and so disposed before it: the log is closed by the time
            // another game can claim the folder.
            using var log = new LogFile(DataFolder.File("log.txt"));
            return Play(arguments, log);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return Refuse($"The folder for your saved games can't be used: {fault.Message}");
        }
    }

    static int Play(string[] arguments, LogFile log)
    {
        try
        {
            if (ServerAddress.ReadSetting() is { Length: > 0 } address && !ServerAddress.Use(address))
                return Refuse($"The server's address must begin with https://, or with http:// for this computer: {address}");
            using var server = ServerAddress.IsInside ? Backend.InsideServer.Start(new() { File = DataFolder.File("server.db") }) : null;
            using var phone = Phone.Handset.Start(ServerAddress.Current);
            // The saved game and the first pictures are read while the window is made.
            int story = Array.IndexOf(arguments, "story");
            var saved = story < 0 ? Task.Run(Store.Open) : Task.CompletedTask;
            var read = Task.Run(Opening.Prepare);
            using var window = new GameWindow(arguments.Contains("--plain") ? false : null);
            // Set before the signal handlers are registered, since Leave calls Quit on it.
            Device.Current = new Computer(window);
            // Closing the terminal or the session ends the game like closing its window.
            using var end = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Leave);
            using var stop = PosixSignalRegistration.Create(PosixSignal.SIGINT, Leave);
            using var hangup = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Leave);
            // GetResult throws the task's own exception, not an AggregateException, so the catch
            // for StoreException and ContentException below can match it.
            saved.GetAwaiter().GetResult();
            read.GetAwaiter().GetResult();
            Opening.Ready += () => log.Note($"[Game] Play can be pressed after {Age:0} ms");
            if (story < 0)
                Opening.Begin(arguments.Contains("gallery"));
            else
                Opening.Preview(arguments.ElementAtOrDefault(story + 1));
            if (arguments.Contains("--touch-map"))
                TouchMap.Open();
            window.Open();
            log.Note($"[Window] first picture after {Age:0} ms");
            window.ShowIcon(Assets.Load<Sprite>("app_icon"));
            using var sound = new SoundDevice();
            new Loop(window).Run();
            // Closing comes before the look at IsFailing, so that a failure in this last step is
            // reported too.
            Store.Close();
            return Store.IsFailing ? Refuse($"Your latest progress could not be saved in {DataFolder.Path}. Is the disk full, or read-only?") : 0;
        }
        catch (Exception fault) when (fault is StoreException or ContentException)
        {
            Logger.Error(fault.Message);
            return Refuse(fault.Message);
        }
        catch (Exception fault)
        {
            Logger.Exception(fault);
            return Refuse($"The game had to stop: {fault.Message}");
        }
    }

    static int StartAgain()
    {
        // Where dotnet runs the game, it has to be told which.
        bool isHosted = Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet";
        try
        {
            // The first command line argument is the program itself. Under dotnet it names the
            // game's assembly and has to be passed on; otherwise ProcessPath already stands for it
            // and it is skipped.
            using var next = Process.Start(Environment.ProcessPath, Environment.GetCommandLineArgs().Skip(isHosted ? 0 : 1));
            return 0;
        }
        catch (System.ComponentModel.Win32Exception fault)
        {
            return Refuse($"Please start the game again yourself: {fault.Message}");
        }
    }

    static void Leave(PosixSignalContext signal)
    {
        // Cancel keeps the system from ending the process at once, so that the loop can finish and
        // Play can still close the store.
        signal.Cancel = true;
        Device.Current.Quit();
    }

    /// <summary>Says why there is no game, where the player will see it.</summary>
    static unsafe int Refuse(string reason)
    {
        Console.Error.WriteLine(reason);
        // Either sign is enough: an error stream that isn't redirected, or TERM being set. Only
        // without both does a message box appear.
        bool fromTerminal = !Console.IsErrorRedirected || Environment.GetEnvironmentVariable("TERM") is not null;
        if (!fromTerminal)
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, GameWindow.Title, reason, null);
        return 1;
    }
}
