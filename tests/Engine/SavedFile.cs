using Microsoft.Data.Sqlite;

namespace Tests;

/// <summary>What disks and people do to the player's file while the game doesn't hold it.</summary>
static class SavedFile
{
    static string Path => DataFolder.File("store.db");

    /// <param name="how">"half", "empty", "head" or "gone".</param>
    public static void Damage(string how)
    {
        byte[] bytes = File.ReadAllBytes(Path);
        File.Delete(Path);
        if (how != "gone")
            File.WriteAllBytes(Path, how switch { "half" => bytes[..(bytes.Length / 2)], "head" => [.. new byte[100], .. bytes[100..]], _ => [] });
    }

    public static void Edit(string key, string old, string text)
        => Assert.Equal(1, Run($"UPDATE item SET value = replace(value, '{old}', '{text}') WHERE key = '{key}' AND instr(value, '{old}')"));

    /// <summary>Like a full disk, also for a test that runs with the right to write anything.</summary>
    public static void RefuseWrites() => Run("CREATE TRIGGER refuse BEFORE INSERT ON item BEGIN SELECT RAISE(FAIL, 'the disk is full'); END");
    public static void AllowWrites() => Run("DROP TRIGGER refuse");

    static int Run(string sql)
    {
        using var file = new SqliteConnection($"Data Source={Path};Pooling=false");
        file.Open();
        using var command = new SqliteCommand(sql, file);
        return command.ExecuteNonQuery();
    }
}
