using Engine;

namespace AssetBuilder;

/// <summary>Where a job leaves what it made. Any of its methods may be called from several threads.</summary>
public sealed class Output(Sources assets, string folder, Faults faults)
{
    internal readonly List<string> Files = [];
    internal readonly List<AssetEntry> Entries = [];

    public Sources Assets => assets;
    /// <summary>Faults reported here fail the build and bring the job back next time.</summary>
    public Faults Faults => faults;

    /// <summary>Writes a file of the built folder, such as "sounds/click.ogg".</summary>
    public void Write(string path, ReadOnlySpan<byte> bytes)
    {
        var full = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(full));
        // A running game never sees half a file.
        var draft = full + ".new";
        File.WriteAllBytes(draft, bytes);
        File.Move(draft, full, true);
        lock (Files)
            Files.Add(path);
    }

    public void Add(AssetEntry entry)
    {
        lock (Entries)
            Entries.Add(entry);
    }
}
