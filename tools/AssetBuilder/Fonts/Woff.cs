/*
 * Turns a WOFF file back into plain TrueType bytes, all in one buffer. Unpack writes the head,
 * then copies the table entries in their order while noting where the packed data lie, and last
 * unpacks each table and enters its new place. A file without the signature is refused.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace AssetBuilder.Fonts;

/// <summary>The form in which lettering comes from the web: TrueType with each table packed. Only Linux can draw with it as it is.</summary>
static class Woff
{
    const int HeadLength = 44, EntryLength = 20;
    const int PlainHeadLength = 12, PlainEntryLength = 16;

    /// <summary>The plain TrueType file that it was made of.</summary>
    internal static byte[] Unpack(string path)
    {
        var packed = File.ReadAllBytes(path).AsSpan();
        if (!packed.StartsWith("wOFF"u8))
            throw new FormatException($"'{path}' is no WOFF file");
        int count = BinaryPrimitives.ReadUInt16BigEndian(packed[12..]);
        var plain = new byte[Number(packed, 16)];

        packed.Slice(4, 4).CopyTo(plain);
        // Readers use these numbers for a binary search of the entries: 10 tables give 3, 16 << 3
        // = 128, and 160 - 128 = 32 left over.
        int powerOfTwo = int.Log2(count);
        int searched = PlainEntryLength << powerOfTwo;
        foreach (var (i, value) in new[] { count, searched, powerOfTwo, PlainEntryLength * count - searched }.Index())
            BinaryPrimitives.WriteUInt16BigEndian(plain.AsSpan(4 + 2 * i), (ushort)value);

        var tables = new (int From, int PackedLength, int Length, int Entry)[count];
        for (int i = 0; i < count; i++)
        {
            var entry = packed.Slice(HeadLength + EntryLength * i, EntryLength);
            int own = PlainHeadLength + PlainEntryLength * i;
            tables[i] = (Number(entry, 4), Number(entry, 8), Number(entry, 12), own);
            // Name and checksum are known now; place and length follow once the tables are laid
            // out.
            entry[..4].CopyTo(plain.AsSpan(own));
            entry[16..].CopyTo(plain.AsSpan(own + 4));
        }

        int at = PlainHeadLength + PlainEntryLength * count;
        // Data keep the order they had in the packed file, which may differ from that of the
        // entries, so each table carries its entry's position along.
        foreach (var (from, packedLength, length, entry) in tables.OrderBy(static table => table.From))
        {
            BinaryPrimitives.WriteInt32BigEndian(plain.AsSpan(entry + 8), at);
            BinaryPrimitives.WriteInt32BigEndian(plain.AsSpan(entry + 12), length);
            var table = packed.Slice(from, packedLength).ToArray();
            // What packing would not make smaller is kept as it is.
            using Stream bytes = packedLength < length ? new ZLibStream(new MemoryStream(table), CompressionMode.Decompress) : new MemoryStream(table);
            bytes.ReadExactly(plain, at, length);
            // The sum comes before the mask, so each table starts at a multiple of four: a length
            // of 13 moves on by 16, and the gap stays zero.
            at += length + 3 & ~3;
        }
        return plain;
    }

    static int Number(ReadOnlySpan<byte> bytes, int at) => BinaryPrimitives.ReadInt32BigEndian(bytes[at..]);
}
