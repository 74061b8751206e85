using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>
/// The store's file, and beside it the last good copy, from which a damaged file or value is restored. Either is only ever replaced by a whole
/// file, so a game that is killed at any moment leaves one to go on from. One thread at a time.
/// </summary>
sealed class StoreDisk(string path) : IDisposable
{
    readonly string copyPath = Path.ChangeExtension(path, ".good.db");
    /// <summary>Null after a failed write: a file that was opened read-only, or has been replaced, only works again when it is opened anew.</summary>
    StoreFile file;

    internal StoreDamage Damage { get; private set; }
    /// <summary>The file holds something that the copy lacks.</summary>
    internal bool IsCopyBehind { get; private set; }

    /// <summary>Reads all values.</summary>
    /// <param name="unsaved">Gets those that the file doesn't have yet.</param>
    /// <exception cref="StoreException">The game already runs, or the folder can't be used.</exception>
    internal void Open(Dictionary<string, string> values, Dictionary<string, string> unsaved)
    {
        try
        {
            if (File.Exists(path))
                file = StoreFile.Open(path, values);
            var good = ReadCopy();
            if (file is not null)
                RestoreValues(values, good ?? [], unsaved);
            else if (good is not null)
                RestoreFile(values);
            else
                BeginAnew(values, unsaved);
            IsCopyBehind = good?.Count != values.Count || values.Any(pair => good.GetValueOrDefault(pair.Key) != pair.Value);
        }
        catch (Exception fault) when (StoreFile.IsFileFault(fault))
        {
            Dispose();
            throw new StoreException(StoreFile.IsHeldByAnother(fault)
                ? "The game is already open. Please close it first."
                : $"Your progress can't be saved in {Path.GetDirectoryName(path)}: {fault.Message}", fault);
        }
    }

    /// <summary>Writes all changes or none. After a failure it must be given all values, for the file may be a new one.</summary>
    /// <param name="withCopy">Brings the copy up to date as well.</param>
    /// <returns>What went wrong, if anything did.</returns>
    internal Exception Write(Dictionary<string, string> changes, bool withCopy)
    {
        try
        {
            if (changes.Count > 0)
            {
                file ??= StoreFile.Open(path, []) ?? OpenNew();
                file.Write(changes);
                IsCopyBehind = true;
            }
        }
        catch (Exception fault)
        {
            Dispose();
            return fault;
        }
        if (withCopy && IsCopyBehind)
            WriteCopy();
        return null;
    }

    public void Dispose()
    {
        file?.Dispose();
        file = null;
    }

    /// <returns>Null when there is no good one.</returns>
    Dictionary<string, string> ReadCopy()
    {
        if (!File.Exists(copyPath))
            return null;
        var values = new Dictionary<string, string>();
        try
        {
            using var copy = StoreFile.Open(copyPath, values);
            if (copy is not null)
                return values;
            Logger.Warning($"[Store] {copyPath} is damaged and will be made anew");
        }
        // Without the file itself, a copy that is merely out of reach must not be given up for lost.
        catch (Exception fault) when (file is not null && StoreFile.IsFileFault(fault))
        {
            Logger.Warning($"[Store] {copyPath} can't be read: {fault.Message}");
        }
        return null;
    }

    void WriteCopy()
    {
        string begun = copyPath + ".new";
        try
        {
            File.Delete(begun);
            file.CopyTo(begun);
            File.Move(begun, copyPath, true);
            IsCopyBehind = false;
        }
        catch (Exception fault) when (StoreFile.IsFileFault(fault))
        {
            Logger.Warning($"[Store] the copy stays as it was: {fault.Message}");
        }
    }

    void RestoreFile(Dictionary<string, string> values)
    {
        string begun = path + ".new";
        File.Copy(copyPath, begun, true);
        PutAside();
        File.Move(begun, path);
        values.Clear();
        file = StoreFile.Open(path, values) ?? throw new IOException("Its copy can't be read either.");
        Damage = StoreDamage.Restored;
        Logger.Warning($"[Store] going on from {copyPath}");
    }

    /// <summary>A new player, or one of whose file only these values could be read.</summary>
    void BeginAnew(Dictionary<string, string> values, Dictionary<string, string> unsaved)
    {
        if (File.Exists(path) || File.Exists(copyPath))
            Damage = StoreDamage.Lost;
        foreach (var (key, value) in values)
            unsaved[key] = value;
        file = OpenNew();
    }

    /// <summary>What was a record in the copy and is no longer one has been damaged. It is kept under another name.</summary>
    void RestoreValues(Dictionary<string, string> values, Dictionary<string, string> good, Dictionary<string, string> unsaved)
    {
        foreach (var (key, before) in good)
        {
            if (values.GetValueOrDefault(key, "") is not { Length: > 0 } now || now == before || KindOf(now) == KindOf(before)
                || KindOf(before) is not (JsonTokenType.StartObject or JsonTokenType.StartArray))
                continue;
            values[key + ".unreadable"] = unsaved[key + ".unreadable"] = now;
            values[key] = unsaved[key] = before;
            Damage = StoreDamage.Restored;
            Logger.Warning($"[Store] {key} can't be read and was taken from the last good copy");
        }
    }

    /// <summary>Of the first value, as a text may hold several, one behind the other; none if any of them is damaged.</summary>
    static JsonTokenType KindOf(string text)
    {
        try
        {
            var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text), new JsonReaderOptions { AllowMultipleValues = true });
            var first = JsonTokenType.None;
            while (reader.Read())
                if (first == JsonTokenType.None)
                    first = reader.TokenType;
            return first;
        }
        catch (JsonException)
        {
            return JsonTokenType.None;
        }
    }

    StoreFile OpenNew()
    {
        PutAside();
        return StoreFile.Open(path, []) ?? throw new IOException("A new file can't be made.");
    }

    void PutAside()
    {
        string aside = Path.ChangeExtension(path, $".damaged-{DateTime.Now.ToString("yyyyMMdd-HHmmss-fff", CultureInfo.InvariantCulture)}.db");
        // The journal first: it must never meet another file than its own.
        if (File.Exists(path + "-journal"))
            File.Move(path + "-journal", aside + "-journal");
        if (!File.Exists(path))
            return;
        File.Move(path, aside);
        Logger.Warning($"[Store] {path} was damaged and is now {aside}");
    }
}
