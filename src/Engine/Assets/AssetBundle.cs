using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// Built assets in one file, with their own piece of the index. It holds data only and is never unpacked. The file stays open, so what is read
/// from it stays the same when a newer one takes its place.
/// </summary>
public sealed class AssetBundle
{
    public const string Ending = ".bundle";
    const string Mark = "Vornel bundle 1";

    static int opened;

    readonly SafeFileHandle file;
    readonly Dictionary<string, (long Start, int Length)> parts = [];

    /// <exception cref="InvalidDataException">It is no bundle, or not all of one.</exception>
    public AssetBundle(string path)
    {
        Name = Path.GetFileName(path);
        Root = $"{path}~{Interlocked.Increment(ref opened)}/";
        file = File.OpenHandle(path, share: FileShare.Read | FileShare.Delete);
        try
        {
            ReadHead();
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or FormatException or IndexOutOfRangeException)
        {
            file.Dispose();
            throw new InvalidDataException($"{Name} is damaged: {fault.Message}");
        }
    }

    public string Name { get; }
    public List<AssetEntry> Entries { get; } = [];
    /// <summary>What the paths of its files begin with. No other bundle's do, not even those of a newer one at the same place.</summary>
    internal string Root { get; }

    /// <summary>Puts assets of a built folder together. The same assets always give the same bytes, and no two names do.</summary>
    public static void Write(string path, IReadOnlyCollection<AssetEntry> entries, string folder)
    {
        var files = entries.Select(static entry => entry.Path).Distinct().Where(name => File.Exists(Path.Combine(folder, name))).ToList();
        using var writer = new BinaryWriter(File.Create(path));
        writer.Write(Mark);
        writer.Write(Path.GetFileName(path));
        writer.Write(entries.Count);
        foreach (var entry in entries)
            writer.Write(entry.ToString());
        writer.Write(files.Count);
        foreach (string name in files)
        {
            writer.Write(name);
            writer.Write((int)new FileInfo(Path.Combine(folder, name)).Length);
        }
        foreach (string name in files)
            writer.Write(File.ReadAllBytes(Path.Combine(folder, name)));
    }

    internal Stream Open(string name)
        => parts.TryGetValue(name, out var part) ? new FilePart(file, part.Start, part.Length) : throw new FileNotFoundException($"{Name} has no {name}");

    void ReadHead()
    {
        long size = RandomAccess.GetLength(file);
        using var reader = new BinaryReader(new BufferedStream(new FilePart(file, 0, size)), Encoding.UTF8);
        if (reader.ReadString() != Mark)
            throw new InvalidDataException("it is no bundle");
        _ = reader.ReadString();
        for (int left = reader.ReadInt32(); left > 0; left--)
            Entries.Add(AssetEntry.Parse(reader.ReadString()) with { Bundle = this });
        var files = new List<(string Name, int Length)>();
        for (int left = reader.ReadInt32(); left > 0; left--)
            files.Add((reader.ReadString(), reader.ReadInt32()));
        long at = reader.BaseStream.Position;
        foreach (var (name, length) in files)
        {
            parts[name] = (at, length >= 0 ? length : throw new InvalidDataException($"{name} has no length"));
            at += length;
        }
        if (at != size)
            throw new InvalidDataException($"it has {size} bytes instead of {at}");
    }
}
