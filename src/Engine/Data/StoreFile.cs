using Microsoft.Data.Sqlite;

namespace Engine;

/// <summary>A file of the store on disk. Only one running game can hold it.</summary>
sealed class StoreFile : IDisposable
{
    // Result codes of SQLite. With our few statements, the general error means that the table is not ours.
    const int General = 1, Busy = 5, Locked = 6, Damaged = 11, NotOurs = 26;
    /// <summary>SQLite takes a file that was cut down to nothing for a new one.</summary>
    const int LeastBytes = 512;

    readonly SqliteConnection file;
    readonly SqliteCommand put;
    readonly SqliteCommand drop;

    StoreFile(string path)
    {
        var place = new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 2 };
        file = new SqliteConnection(place.ConnectionString);
        file.Open();
        put = Command("INSERT INTO item(key, value) VALUES($key, $value) ON CONFLICT(key) DO UPDATE SET value = excluded.value", "$key", "$value");
        drop = Command("DELETE FROM item WHERE key = $key", "$key");
    }

    /// <summary>Opens a file, or makes it, and reads all of it.</summary>
    /// <returns>Null when it is damaged; the values are then those that could still be read.</returns>
    internal static StoreFile Open(string path, Dictionary<string, string> values)
    {
        if (new FileInfo(path) is { Exists: true, Length: < LeastBytes })
            return null;
        var store = new StoreFile(path);
        bool isWhole = false;
        try
        {
            isWhole = store.Read(values);
            return isWhole ? store : null;
        }
        finally
        {
            if (!isWhole)
                store.Dispose();
        }
    }

    internal static bool IsHeldByAnother(Exception fault) => fault is SqliteException { SqliteErrorCode: Busy or Locked };
    internal static bool IsFileFault(Exception fault) => fault is SqliteException or IOException or UnauthorizedAccessException;

    /// <summary>Writes all changes or none. Null deletes a key.</summary>
    internal void Write(Dictionary<string, string> changes)
    {
        using var all = file.BeginTransaction();
        put.Transaction = drop.Transaction = all;
        foreach (var (key, value) in changes)
        {
            var command = value is null ? drop : put;
            command.Parameters[0].Value = key;
            if (value is not null)
                command.Parameters[1].Value = value;
            command.ExecuteNonQuery();
        }
        all.Commit();
    }

    /// <summary>Writes all that it holds to a file that doesn't exist yet.</summary>
    internal void CopyTo(string path)
    {
        using var copy = Command("VACUUM INTO $path", "$path");
        copy.Parameters[0].Value = path;
        copy.ExecuteNonQuery();
    }

    public void Dispose()
    {
        put.Dispose();
        drop.Dispose();
        file.Dispose();
    }

    /// <returns>False when the file is damaged.</returns>
    bool Read(Dictionary<string, string> values)
    {
        try
        {
            Run("PRAGMA locking_mode = EXCLUSIVE");
            Run("BEGIN EXCLUSIVE");
            Run("CREATE TABLE IF NOT EXISTS item(key TEXT PRIMARY KEY, value TEXT)");
            Run("COMMIT");
            using var all = Command("SELECT key, value FROM item");
            using var row = all.ExecuteReader();
            while (row.Read())
                if (!row.IsDBNull(0) && !row.IsDBNull(1))
                    values[row.GetString(0)] = row.GetString(1);
            using var check = Command("PRAGMA quick_check(1)");
            return (string)check.ExecuteScalar() == "ok";
        }
        catch (SqliteException fault) when (fault.SqliteErrorCode is General or Damaged or NotOurs)
        {
            return false;
        }
    }

    void Run(string sql)
    {
        using var command = Command(sql);
        command.ExecuteNonQuery();
    }

    SqliteCommand Command(string sql, params ReadOnlySpan<string> parameters)
    {
        var command = file.CreateCommand();
        command.CommandText = sql;
        foreach (string name in parameters)
            command.Parameters.Add(name, SqliteType.Text);
        return command;
    }
}
