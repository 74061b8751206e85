using System.Globalization;

namespace Engine;

/// <summary>
/// What the game remembers: texts under keys. A value counts as soon as it is set; once a second, when the game is paused and at its end
/// all changes go to the file together, so a game that is killed loses a second at most and never half a step.
/// Without <see cref="Open"/> it lives in memory only, which is what tests want.
/// </summary>
public static class Store
{
    const int MillisecondsBetweenWrites = 1000;

    static readonly Dictionary<string, string> values = [];
    // Keys changed since the last write, with nothing for deleted ones, and those that are being written.
    static Dictionary<string, string> changed = [];
    static Dictionary<string, string> leaving = [];
    static readonly Task<Exception> idle = Task.FromResult<Exception>(null);
    static Task<Exception> writing = idle;
    static StoreFile file;
    static long writtenAt;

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
        file = StoreFile.Open(DataFolder.File("store.db"), values, changed);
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

    /// <summary>Writes what has changed before the call returns.</summary>
    public static void Save()
    {
        if (file is null)
            return;
        FinishWrite();
        if (changed.Count == 0)
            return;
        BeginWrite();
        writing = Task.FromResult(file.Write(leaving));
        FinishWrite();
    }

    /// <summary>Saves and lets go of the file.</summary>
    public static void Close()
    {
        Save();
        file?.Dispose();
        file = null;
    }

    internal static void EndTick()
    {
        if (file is null || !writing.IsCompleted || Environment.TickCount64 - writtenAt < MillisecondsBetweenWrites)
            return;
        FinishWrite();
        if (changed.Count == 0)
            return;
        BeginWrite();
        writing = Task.Run(static () => file.Write(leaving));
    }

    static void BeginWrite()
    {
        (changed, leaving) = (leaving, changed);
        writtenAt = Environment.TickCount64;
    }

    /// <summary>Waits for the file. What it did not take goes with the next write.</summary>
    static void FinishWrite()
    {
        if (writing.Result is { } fault)
        {
            Logger.Error($"[Store] progress could not be saved: {fault.Message}");
            foreach (var (key, value) in leaving)
                changed.TryAdd(key, value);
        }
        writing = idle;
        leaving.Clear();
    }

    static void Reset()
    {
        Close();
        values.Clear();
        changed.Clear();
    }
}
