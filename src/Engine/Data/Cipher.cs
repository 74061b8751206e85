using System.Reflection;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The block cipher that the game, its server and its files share.</summary>
public static class Cipher
{
    const int KeyLength = 16;
    // Ours alone: they differ from the published ones on purpose, and all protected data depends on them.
    const uint delta = 0x7F4A7C15;
    const int fewestRounds = 8;

    /// <summary>A setting of the build (<c>CipherKey</c>).</summary>
    public static readonly string Key
        = typeof(Cipher).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(static setting => setting.Key == "CipherKey").Value;

    public static byte[] Encrypt(byte[] data, byte[] key)
    {
        if (data.Length == 0)
            return data;
        uint[] v = new uint[(data.Length + 3) / 4 + 1];
        data.CopyTo(MemoryMarshal.AsBytes(v.AsSpan()));
        v[^1] = (uint)data.Length;
        Encipher(v, FixKey(key));
        return MemoryMarshal.AsBytes(v.AsSpan()).ToArray();
    }

    /// <summary>Null when the data was not made with this key.</summary>
    public static byte[] Decrypt(byte[] data, byte[] key)
    {
        if (data is null or [])
            return data;
        uint[] v = new uint[(data.Length + 3) / 4];
        data.CopyTo(MemoryMarshal.AsBytes(v.AsSpan()));
        Decipher(v, FixKey(key));
        int most = 4 * (v.Length - 1);
        uint length = v[^1];
        return length <= most && length + 3 >= most ? MemoryMarshal.AsBytes(v.AsSpan())[..(int)length].ToArray() : null;
    }

    /// <summary>Four words, whatever the key's length.</summary>
    static uint[] FixKey(byte[] key)
    {
        uint[] words = new uint[KeyLength / 4];
        key.AsSpan(0, Math.Min(key.Length, KeyLength)).CopyTo(MemoryMarshal.AsBytes(words.AsSpan()));
        return words;
    }

    static void Encipher(uint[] v, uint[] k)
    {
        int last = v.Length - 1;
        if (last < 1)
            return;
        uint z = v[last], sum = 0;
        for (int q = fewestRounds + 52 / v.Length; q > 0; q--)
        {
            sum += delta;
            uint e = sum >> 2 & 3;
            for (int p = 0; p < last; p++)
                z = v[p] += Mix(sum, v[p + 1], z, p, e, k);
            z = v[last] += Mix(sum, v[0], z, last, e, k);
        }
    }

    static void Decipher(uint[] v, uint[] k)
    {
        int last = v.Length - 1;
        if (last < 1)
            return;
        uint y = v[0];
        for (uint sum = (uint)(fewestRounds + 52 / v.Length) * delta; sum != 0; sum -= delta)
        {
            uint e = sum >> 2 & 3;
            for (int p = last; p > 0; p--)
                y = v[p] -= Mix(sum, y, v[p - 1], p, e, k);
            y = v[0] -= Mix(sum, y, v[last], 0, e, k);
        }
    }

    static uint Mix(uint sum, uint y, uint z, int p, uint e, uint[] k)
        => (z >> 5 ^ y << 2) + (y >> 3 ^ z << 4) ^ (sum ^ y) + (k[p & 3 ^ e] ^ z);
}
