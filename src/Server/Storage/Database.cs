using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>The server's file. One change at a time, each whole or not at all. Values only ever reach a statement as its parameters.</summary>
sealed class Database : IDisposable
{
    const string Schema = """
        CREATE TABLE IF NOT EXISTS player(id INTEGER PRIMARY KEY, state TEXT NOT NULL, session TEXT UNIQUE, device TEXT);
        CREATE TABLE IF NOT EXISTS device(hash TEXT PRIMARY KEY, player INTEGER NOT NULL, account TEXT);
        CREATE TABLE IF NOT EXISTS account(id TEXT PRIMARY KEY, name TEXT NOT NULL UNIQUE, phrase TEXT NOT NULL, player INTEGER);
        CREATE TABLE IF NOT EXISTS token(hash TEXT PRIMARY KEY, account TEXT NOT NULL);
        CREATE INDEX IF NOT EXISTS account_player ON account(player);
        CREATE INDEX IF NOT EXISTS device_account ON device(account);
        CREATE INDEX IF NOT EXISTS token_account ON token(account);
        """;

    readonly Lock turn = new();
    readonly SqliteConnection file;
    SqliteTransaction change;

    internal Database(string path, bool waitsForDisk)
    {
        file = new(new SqliteConnectionStringBuilder { DataSource = path ?? ":memory:", Pooling = false, DefaultTimeout = 5 }.ConnectionString);
        try
        {
            file.Open();
            Run("PRAGMA journal_mode = WAL");
            Run(waitsForDisk ? "PRAGMA synchronous = FULL" : "PRAGMA synchronous = NORMAL");
            Change(() => Run(Schema));
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    public void Dispose()
    {
        lock (turn)
            file.Dispose();
    }

    /// <summary>Reads every page.</summary>
    internal bool IsWhole() => Change(() => Find("PRAGMA quick_check(1)")) is "ok";

    /// <inheritdoc cref="GameServer.WriteThrough"/>
    internal void WriteThrough()
    {
        lock (turn)
        {
            // The last one is over.
            change = null;
            Run("PRAGMA wal_checkpoint");
        }
    }

    /// <summary>An exception takes back all that the work has done.</summary>
    internal T Change<T>(Func<T> work)
    {
        lock (turn)
        {
            using var all = change = file.BeginTransaction();
            var result = work();
            all.Commit();
            return result;
        }
    }

    /// <param name="values">For $1, $2 and so on.</param>
    /// <returns>How many rows have changed.</returns>
    internal int Run(string sql, params ReadOnlySpan<object> values)
    {
        using var command = Command(sql, values);
        return command.ExecuteNonQuery();
    }

    /// <summary>The first value of the first row; null when there is none.</summary>
    internal object Find(string sql, params ReadOnlySpan<object> values)
    {
        using var command = Command(sql, values);
        return command.ExecuteScalar() is not DBNull and var found ? found : null;
    }

    SqliteCommand Command(string sql, ReadOnlySpan<object> values)
    {
        var command = file.CreateCommand();
        (command.CommandText, command.Transaction) = (sql, change);
        for (int i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"${i + 1}", values[i] ?? DBNull.Value);
        return command;
    }
}
