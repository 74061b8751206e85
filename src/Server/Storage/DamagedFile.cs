using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>A database that can't be read makes way for a new one: the games hold the same progress, and upload all of it to a server that has none.</summary>
static class DamagedFile
{
    // Result codes of SQLite.
    const int Damaged = 11, NotOurs = 26;

    internal static bool IsCauseOf(SqliteException fault) => fault.SqliteErrorCode is Damaged or NotOurs;

    /// <returns>Where it lies now.</returns>
    internal static string PutAside(string file)
    {
        string aside = Path.ChangeExtension(file, ".damaged.db");
        foreach (string ending in (string[])["", "-wal", "-shm"])
            if (File.Exists(file + ending))
                File.Move(file + ending, aside + ending, true);
        return aside;
    }
}
