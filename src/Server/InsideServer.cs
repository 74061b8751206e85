using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>The server inside the game: no port, and nothing is opened before the first request, which runs beside the frames.</summary>
public sealed class InsideServer : IDisposable
{
    // Result codes of SQLite.
    const int Damaged = 11, NotOurs = 26;

    readonly Lock turn = new();
    readonly ServerOptions options;
    GameServer server;
    bool isStopped;

    InsideServer(ServerOptions options) => this.options = options;

    /// <summary>Answers the game's requests until it is disposed or the world is reset.</summary>
    public static InsideServer Start(ServerOptions options)
    {
        options.TrustsPlayers = true;
        var inside = new InsideServer(options);
        WebRequest.Inside = inside.Answer;
        Frame.Resetting += inside.Dispose;
        return inside;
    }

    public void Dispose()
    {
        Frame.Resetting -= Dispose;
        WebRequest.Inside = null;
        lock (turn)
        {
            isStopped = true;
            Close();
        }
    }

    WebReply Answer(WebCall call)
    {
        lock (turn)
        {
            ObjectDisposedException.ThrowIf(isStopped, this);
            try
            {
                return (server ??= new(options)).Answer(call);
            }
            catch (SqliteException fault) when (fault.SqliteErrorCode is Damaged or NotOurs && options.File is not null)
            {
                // The game holds the same progress and uploads all of it to a server that has none.
                Close();
                PutAside(options.File);
                return (server = new(options)).Answer(call);
            }
        }
    }

    void Close()
    {
        server?.Dispose();
        server = null;
    }

    static void PutAside(string file)
    {
        string aside = Path.ChangeExtension(file, ".damaged.db");
        foreach (string ending in (string[])["", "-wal", "-shm"])
            if (File.Exists(file + ending))
                File.Move(file + ending, aside + ending, true);
        MainThread.Post(() => Logger.Warning($"[Server] {file} was damaged and is now {aside}"));
    }
}
