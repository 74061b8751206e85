using System.Globalization;

namespace Engine;

/// <summary>
/// What the game remembers: texts under keys. A value counts as soon as it is set; once a second, when the game is paused and at its end
/// all changes go to the file together, so a game that is killed loses a second at most and never half a step.
/// A write that fails is tried again every second, and a last good copy stands in for a file or a record that has been damaged.
/// Without <see cref="Open"/> it lives in memory only, which is what tests want.
/// </summary>
public static class Store
{
    const int MillisecondsBetweenWrites = 1000;
    const int MillisecondsBetweenCopies = 10000;

    static readonly Dictionary<string, string> values = [];
    // Keys changed since the last write, with null for deleted ones, and those that are being written.
    static Dictionary<string, string> changed = [];
    static Dictionary<string, string> leaving = [];
    static readonly Task<Exception> idle = Task.FromResult<Exception>(null);
    static Task<Exception> writing = idle;
    // Who waits for the next write, and who for the one that is under way.
    static Flush asked, flushing;
    static StoreDisk disk;
    static long writtenAt;
    static long copiedAt;

    /// <summary>The last write has failed: what the player has done since is only in memory.</summary>
    public static bool IsFailing { get; private set; }
    /// <summary>What was found wrong since the store was opened. Whoever tells the player sets it back.</summary>
    public static StoreDamage Damage { get; set; }

    static Store()
    {
        Frame.Resetting += Reset;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Close();
    }

    /// <summary>Reads the player's file and keeps it from now on.</summary>
    /// <exception cref="StoreException">The game already runs, or the folder can't be written. The message is for the player.</exception>
    public static void Open()
    {
        Reset();
        var opened = new StoreDisk(DataFolder.File("store.db"));
        opened.Open(values, changed);
        (disk, Damage, copiedAt) = (opened, opened.Damage, Environment.TickCount64);
    }

    /// <summary>The text under a key: "" when there is none, null for no key.</summary>
    public static string Get(string key) => key is null ? null : values.GetValueOrDefault(key, "");

    public static bool Has(string key) => key is not null && values.ContainsKey(key);

    public static void Set(string key, string value)
    {
        if (key is null || value is null || values.TryGetValue(key, out string old) && old == value)
            return;
        values[key] = value;
        changed[key] = value;
    }

    public static int GetInt(string key, int otherwise = 0)
        => int.TryParse(Get(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number : otherwise;

    public static void SetInt(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Delete(string key)
    {
        if (key is not null && values.Remove(key))
            changed[key] = null;
    }

    public static void DeleteAll()
    {
        foreach (string key in values.Keys)
            changed[key] = null;
        values.Clear();
    }

    /// <summary>Writes what has changed before the call returns. <see cref="IsFailing"/> says whether it could.</summary>
    public static void Save() => WriteNow(false);

    /// <summary>Has all changes up to the end of this tick written without delay, beside the game. A routine can wait for it.</summary>
    public static Flush Flush() => asked ??= new();

    /// <summary>Saves and lets go of the file.</summary>
    public static void Close()
    {
        WriteNow(true);
        disk?.Dispose();
        disk = null;
    }

    internal static void EndTick()
    {
        if (asked is not null && BackgroundWork.IsImmediate)
            WriteNow(false);
        if (!writing.IsCompleted)
            return;
        FinishWrite();
        if (asked is not null && (disk is null || changed.Count == 0))
        {
            asked.Finish(true);
            asked = null;
        }
        if (disk is null)
            return;
        long now = Environment.TickCount64;
        bool withCopy = now - copiedAt >= MillisecondsBetweenCopies;
        if (asked is null && (now - writtenAt < MillisecondsBetweenWrites || changed.Count == 0 && !(withCopy && disk.IsCopyBehind)))
            return;
        BeginWrite();
        if (withCopy)
            copiedAt = now;
        writing = withCopy ? Task.Run(static () => disk.Write(leaving, true)) : Task.Run(static () => disk.Write(leaving, false));
    }

    static void WriteNow(bool withCopy)
    {
        if (disk is null)
            return;
        FinishWrite();
        if (changed.Count == 0 && !withCopy)
            return;
        BeginWrite();
        writing = Task.FromResult(disk.Write(leaving, withCopy));
        FinishWrite();
    }

    static void BeginWrite()
    {
        (changed, leaving, flushing, asked) = (leaving, changed, asked, null);
        writtenAt = Environment.TickCount64;
    }

    /// <summary>Waits for the file. When it has failed nothing is known of it, and the next write brings everything.</summary>
    static void FinishWrite()
    {
        var fault = writing.Result;
        writing = idle;
        flushing?.Finish(fault is null);
        flushing = null;
        if (leaving.Count == 0)
            return;
        if (fault is not null)
        {
            if (!IsFailing)
                Logger.Error($"[Store] progress could not be saved: {fault.Message}");
            foreach (string key in leaving.Keys.Concat(values.Keys))
                changed[key] = values.GetValueOrDefault(key);
        }
        else if (IsFailing)
            Logger.Warning("[Store] progress is saved again");
        IsFailing = fault is not null;
        leaving.Clear();
    }

    static void Reset()
    {
        Close();
        values.Clear();
        changed.Clear();
        (IsFailing, Damage, asked) = (false, StoreDamage.None, null);
    }
}
