using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Engine;

/// <summary>The store's file on disk. Only one running game can hold it.</summary>
sealed class StoreFile : IDisposable
{
    // Result codes of SQLite.
    const int Busy = 5, Locked = 6, Damaged = 11, NotOurs = 26;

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

    /// <summary>Opens the file and reads all of it. A damaged one is put aside; whatever could still be read is to be written anew.</summary>
    internal static StoreFile Open(string path, Dictionary<string, string> values, Dictionary<string, string> unsaved)
    {
        try
        {
            var store = new StoreFile(path);
            if (store.Read(values))
                return store;
            store.Dispose();
            PutAside(path);
            foreach (var (key, value) in values)
                unsaved[key] = value;
            store = new StoreFile(path);
            store.Read([]);
            return store;
        }
        catch (SqliteException fault) when (fault.SqliteErrorCode is Busy or Locked)
        {
            throw new StoreException("The game is already open. Please close it first.", fault);
        }
        catch (Exception fault) when (fault is SqliteException or IOException or UnauthorizedAccessException)
        {
            throw new StoreException($"Your progress can't be saved in {Path.GetDirectoryName(path)}: {fault.Message}", fault);
        }
    }

    /// <summary>Writes all changes or none. Runs beside the game.</summary>
    /// <returns>What went wrong, if anything did.</returns>
    internal Exception Write(Dictionary<string, string> changes)
    {
        try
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
            return null;
        }
        catch (Exception fault)
        {
            return fault;
        }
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
        catch (SqliteException fault) when (fault.SqliteErrorCode is Damaged or NotOurs)
        {
            return false;
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    static void PutAside(string path)
    {
        string aside = Path.ChangeExtension(path, $".damaged-{DateTime.Now.ToString("yyyyMMdd-HHmmss-fff", CultureInfo.InvariantCulture)}.db");
        File.Move(path, aside);
        if (File.Exists(path + "-journal"))
            File.Move(path + "-journal", aside + "-journal");
        Logger.Warning($"[Store] {path} was damaged and is now {aside}");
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
