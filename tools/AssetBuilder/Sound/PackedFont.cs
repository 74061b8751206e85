/*
 * Rewrites a packed SoundFont as a plain one. Unpack finds the sample data and the tables behind
 * it, asks SamplesOf which samples the presets reach, decodes those in parallel and lays them end
 * to end. It then corrects the sample headers within its copy of the tables and writes the file
 * anew. The small helpers at the end read the chunks, whose numbers are little-endian.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text;
using NVorbis;

namespace AssetBuilder.Sound;

/// <summary>A SoundFont whose samples are packed as Vorbis streams. It becomes a plain one with only the presets that are played.</summary>
static class PackedFont
{
    /// <summary>Silence between two samples.</summary>
    const int Gap = 46;
    const int PackedFlag = 0x10;

    public static void Unpack(byte[] packed, List<(int Bank, int Program)> presets, string path)
    {
        int samples = Find(packed, "sdtasmpl", 0) + 4;
        // The search begins just before the end of the sample data, so that packed sound which
        // happens to hold these letters is passed over.
        int data = Find(packed, "pdta", samples + 4 + Size(packed, samples) - 2);
        var book = packed[data..];
        var needed = SamplesOf(presets, book);
        var headers = Chunk(book, "shdr", 46);
        // Samples that are not needed stay null, which is how the headers are told apart later.
        // Each task writes its own slot, so no lock is needed.
        var unpacked = new short[headers.Count][];
        Parallel.ForEach(needed, i =>
        {
            // In the packed font these two fields count bytes from the start of the sample data;
            // once rewritten below they count samples.
            int start = samples + 8 + Word(headers.Bytes, i * 46 + 20), end = samples + 8 + Word(headers.Bytes, i * 46 + 24);
            unpacked[i] = Decode(packed, start, end);
        });

        var sound = new MemoryStream();
        var places = new (int At, int Length)[headers.Count];
        foreach (int i in needed)
        {
            // Two bytes make a sample, so the stream's length is halved to get a place.
            places[i] = ((int)sound.Length / 2, unpacked[i].Length);
            sound.Write(MemoryMarshal.AsBytes(unpacked[i].AsSpan()));
            sound.Write(new byte[Gap * 2]);
        }
        for (int i = 0; i < headers.Count; i++)
        {
            // This points into the book itself, which is written out later; headers.Bytes is a
            // copy, and changes there would be lost.
            var header = book.AsSpan(headers.At + i * 46);
            // What nobody plays must still lie somewhere; its presets add large offsets, so in the middle.
            var (at, length) = unpacked[i] is null ? ((int)sound.Length / 4, Gap) : places[i];
            // In packed fonts loops count from the sample's own start.
            int loopStart = Math.Min(Word(header, 28), length), loopEnd = Math.Min(Word(header, 32), length);
            BinaryPrimitives.WriteInt32LittleEndian(header[20..], at);
            BinaryPrimitives.WriteInt32LittleEndian(header[24..], at + length);
            BinaryPrimitives.WriteInt32LittleEndian(header[28..], at + loopStart);
            BinaryPrimitives.WriteInt32LittleEndian(header[32..], at + loopEnd);
            // The samples are plain now, so the flag must go: 0x11 becomes 0x01.
            BinaryPrimitives.WriteUInt16LittleEndian(header[44..], (ushort)(Half(header, 44) & ~PackedFlag));
        }

        // Written under another name and moved when complete, because Instruments takes a file
        // that exists as finished.
        var draft = path + ".new";
        using (var file = new BinaryWriter(File.Create(draft)))
        {
            var info = packed.AsSpan(12, 8 + Size(packed, 12));
            int soundList = 4 + 8 + (int)sound.Length;
            file.Write("RIFF"u8);
            // The sizes leave out the 8 bytes of their own header: 4 for sfbk, the info with its
            // header, then both lists with 8 for each header. The book already begins with pdta,
            // so its length is the size of its list.
            file.Write(4 + info.Length + 8 + soundList + 8 + book.Length);
            file.Write("sfbk"u8);
            file.Write(info);
            file.Write("LIST"u8);
            file.Write(soundList);
            file.Write("sdtasmpl"u8);
            file.Write((int)sound.Length);
            file.Write(sound.GetBuffer(), 0, (int)sound.Length);
            file.Write("LIST"u8);
            file.Write(book.Length);
            file.Write(book);
        }
        File.Move(draft, path, true);
    }

    /// <summary>Follows presets to their instruments and those to their samples.</summary>
    static int[] SamplesOf(List<(int, int)> wanted, byte[] book)
    {
        const int instrument = 41, sample = 53;
        var presets = Chunk(book, "phdr", 38);
        var instruments = new HashSet<int>();
        // The last record is no preset; it marks where the zones of the one before end. That is
        // why offset 62, which is 38 + 24, reads the next record's first zone.
        for (int i = 0; i < presets.Count - 1; i++)
            if (wanted.Contains((Half(presets.Bytes, i * 38 + 22), Half(presets.Bytes, i * 38 + 20))))
                instruments.UnionWith(Generators("pbag", "pgen", instrument, Half(presets.Bytes, i * 38 + 24), Half(presets.Bytes, i * 38 + 62)));
        var names = Chunk(book, "inst", 22);
        return [.. instruments.SelectMany(i => Generators("ibag", "igen", sample, Half(names.Bytes, i * 22 + 20), Half(names.Bytes, i * 22 + 42))).Distinct()];

        IEnumerable<int> Generators(string zones, string generators, int kind, int from, int to)
        {
            var zone = Chunk(book, zones, 4).Bytes;
            var generator = Chunk(book, generators, 4).Bytes;
            // Zones hold the number of their first generator, so this runs through the generators
            // of all zones from the first up to, but not including, the last.
            for (int i = Half(zone, from * 4); i < Half(zone, to * 4); i++)
                if (Half(generator, i * 4) == kind)
                    yield return Half(generator, i * 4 + 2);
        }
    }

    static short[] Decode(byte[] packed, int start, int end)
    {
        using var reader = new VorbisReader(new MemoryStream(packed, start, end - start));
        var samples = new float[reader.TotalSamples * reader.Channels];
        int count = 0;
        // A read may bring fewer samples than asked for, so it goes on until nothing comes.
        for (int read; (read = reader.ReadSamples(samples, count, samples.Length - count)) > 0;)
            count += read;
        return [.. samples.Take(count).Select(sample => (short)Math.Clamp(MathF.Round(sample * 32767), short.MinValue, short.MaxValue))];
    }

    static int Find(byte[] data, string chunk, int from) => data.AsSpan(from).IndexOf(Encoding.ASCII.GetBytes(chunk)) + from;
    static int Size(byte[] data, int chunk) => Word(data, chunk + 4);
    static int Word(ReadOnlySpan<byte> data, int at) => BinaryPrimitives.ReadInt32LittleEndian(data[at..]);
    static int Half(ReadOnlySpan<byte> data, int at) => BinaryPrimitives.ReadUInt16LittleEndian(data[at..]);

    /// <summary>
    /// Walks the chunks from behind the 4 letters of pdta. It returns a copy of the content, its
    /// place in the book and the number of rows, counting the closing one.
    /// </summary>
    static (byte[] Bytes, int At, int Count) Chunk(byte[] book, string name, int row)
    {
        int chunk = 4;
        while (Encoding.ASCII.GetString(book, chunk, 4) != name)
            chunk += 8 + Size(book, chunk);
        int size = Size(book, chunk);
        return (book[(chunk + 8)..(chunk + 8 + size)], chunk + 8, size / row);
    }
}
