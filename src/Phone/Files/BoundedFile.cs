using System.Text;

namespace Phone;

/// <summary>Lines beside the save. A full file becomes the one "before", so the two never hold more than twice the limit.</summary>
public sealed class BoundedFile(string name, int mostBytes) : IDisposable
{
    FileStream file;
    bool hasFailed;

    string Path => DataFolder.File(name);
    string Before => System.IO.Path.ChangeExtension(Path, ".before" + System.IO.Path.GetExtension(name));

    public void Add(JObject entry)
    {
        if (hasFailed)
            return;
        byte[] line = Encoding.UTF8.GetBytes(entry.ToString(Newtonsoft.Json.Formatting.None) + "\n");
        Try(() =>
        {
            if (Open().Position + line.Length > mostBytes)
            {
                Dispose();
                File.Move(Path, Before, true);
            }
            if (line.Length <= mostBytes)
                Open().Write(line);
        });
    }

    /// <summary>What the present file holds, oldest first.</summary>
    public List<JObject> Read()
    {
        Dispose();
        return File.Exists(Path) ? [.. File.ReadLines(Path).Select(Json.Read<JObject>)] : [];
    }

    public void Delete() => Try(() =>
    {
        Dispose();
        File.Delete(Path);
        File.Delete(Before);
    });

    public void Dispose()
    {
        file?.Dispose();
        file = null;
    }

    /// <summary>Without a buffer: a crash keeps every line.</summary>
    FileStream Open() => file ??= new(Path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete, 0);

    /// <summary>A warning, once: an error would be reported, and come back here.</summary>
    void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            hasFailed = true;
            Logger.Warning($"[Phone] {name} is no longer written: {fault.Message}");
        }
    }
}
