/*
 * Pins down the text encryption, its byte and Base64 forms, and the MD5 helpers. Texts make a
 * round trip, fixed samples guard the stored format, and wrong keys or malformed input must give
 * null or an empty text instead of throwing.
 */
using QTK;

namespace Tests;

public sealed class CipherTests : World
{
    [Theory]
    [InlineData("")]
    [InlineData("a")]
    [InlineData("abcd")]
    [InlineData("Crème brûlée für Zoë 🍮, and then some more of it")]
    public void Texts_come_back_as_they_were(string text)
    {
        string hidden = XXTEA.QTKEncrypt(text);
        Assert.StartsWith("JIAMI", hidden);
        // The prefix marks a text as hidden: encrypting it again changes nothing, and decrypting a
        // text without the prefix returns it as it is.
        Assert.Equal(hidden, XXTEA.QTKEncrypt(hidden));
        Assert.Equal(text, XXTEA.QTKDecrypt(hidden));
        Assert.Equal(text, XXTEA.QTKDecrypt(text));
    }

    /// <summary>Written by an earlier build: files and peers depend on it.</summary>
    [Fact]
    public void Protected_data_stays_readable()
        => Assert.Equal("Guten Appetit!", XXTEA.DecryptBase64StringToString("gO/b1OzbxRjF/zq7WELHPXLeUm0=", "0123456789abcdef"));

    [Fact]
    public void Blocks_are_whole_words_and_a_wrong_key_gives_nothing()
    {
        // Lengths round up to four-byte words, plus one more word: 5 bytes become 8, and 8 + 4 =
        // 12.
        Assert.Equal([8, 8, 12], new[] { 3, 4, 5 }.Select(n => XXTEA.Encrypt(new byte[n], "key").Length));
        // Only the first 16 key characters count; a shorter key is filled up with zero bytes, as
        // the next line shows.
        Assert.Equal(XXTEA.Encrypt("text", "0123456789abcdef0123"), XXTEA.Encrypt("text", "0123456789abcdef"));
        Assert.Equal(XXTEA.Encrypt("text", "0123456789"u8.ToArray()), XXTEA.Encrypt("text", "0123456789\0\0\0\0\0\0"));
        string hidden = XXTEA.EncryptToBase64String("some text", "right");
        Assert.Null(XXTEA.DecryptBase64String(hidden, "wrong"));
        Assert.Equal("", XXTEA.DecryptBase64StringToString(hidden, "wrong"));
        Assert.Equal("", XXTEA.QTKDecrypt("JIAMI no base64"));
    }

    [Fact]
    public void Digests_are_lower_case()
    {
        Assert.Equal(["900150983cd24fb0d6963f7d28e17f72", "d41d8cd98f00b204e9800998ecf8427e", null], new[] { "abc", "", null }.Select(MD5.GetStringMd5));
        Assert.Equal("", StringTools.Md5(""));
        Assert.Null(MD5.BuildFileMd5("no such file"));
        // The missing file is reported as one fault besides returning null.
        Assert.Single(Faults);
        Faults.Clear();
    }
}
