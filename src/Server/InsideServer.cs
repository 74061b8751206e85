using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>The server inside the game: no port, and nothing is opened before the first request, which runs beside the frames.</summary>
public sealed class InsideServer : IDisposable
{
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
            catch (SqliteException fault) when (options.File is { } file && DamagedFile.IsCauseOf(fault))
            {
                Close();
                string aside = DamagedFile.PutAside(file);
                MainThread.Post(() => Logger.Warning($"[Server] {file} was damaged and is now {aside}"));
                return (server = new(options)).Answer(call);
            }
        }
    }

    void Close()
    {
        server?.Dispose();
        server = null;
    }
}
