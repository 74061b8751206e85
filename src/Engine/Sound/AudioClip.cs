namespace Engine;

/// <summary>A sound or a tune. It stays packed in memory and is unpacked while it plays; its length is known at once and always.</summary>
public sealed class AudioClip
{
    const int SmallFile = 256 * 1024;

    volatile byte[] packed;

    public string Name { get; }
    /// <summary>Seconds.</summary>
    public float Length => (float)Samples / Rate;

    internal int Samples { get; }
    internal int Channels { get; }
    internal int Rate { get; }
    /// <summary>Null while a tune is still being read: it begins as soon as it is there.</summary>
    internal byte[] Packed => packed;

    public AudioClip(string name, byte[] qoa)
    {
        (Name, packed) = (name, qoa);
        (Samples, Channels, Rate) = Qoa.ReadHeader(qoa);
    }

    /// <summary>Opens a file. Effects are read at once, tunes in the background.</summary>
    internal AudioClip(string name, string path)
    {
        Name = name;
        using var file = AssetFile.Open(path);
        Span<byte> head = stackalloc byte[12];
        file.ReadExactly(head);
        (Samples, Channels, Rate) = Qoa.ReadHeader(head);
        if (file.Length <= SmallFile)
            packed = AssetFile.ReadBytes(path);
        else
            Assets.ReadBeside(() => Read(path));
    }

    void Read(string path)
    {
        try
        {
            packed = AssetFile.ReadBytes(path);
        }
        catch (Exception fault)
        {
            MainThread.Post(() => Logger.Error($"[Sound] '{Name}' cannot be read: {fault.Message}"));
        }
    }
}
