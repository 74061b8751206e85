/*
 * Computes MD5 digests of texts and files and writes them as hexadecimal text. Texts are hashed as
 * UTF-8 without a byte order mark, so a file with the same bytes gives the same digest.
 */
using System.Text;

namespace QTK;

/// <summary>Digests as 32 lower-case hexadecimal digits.</summary>
public static class MD5
{
    /// <summary>Null for null.</summary>
    public static string GetStringMd5(string input)
        => input is null ? null : FormatMD5(System.Security.Cryptography.MD5.HashData(Encoding.UTF8.GetBytes(input)));

    /// <summary>Null when the file can't be read.</summary>
    public static string BuildFileMd5(string fliePath)
    {
        try
        {
            // Hashed as a stream, so the file isn't loaded whole.
            using var file = File.OpenRead(fliePath);
            return FormatMD5(System.Security.Cryptography.MD5.HashData(file));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.E(fault.Message);
            return null;
        }
    }

    /// <summary>
    /// Two digits per byte, so the bytes 10 and 255 give 0aff.
    /// </summary>
    public static string FormatMD5(byte[] data) => Convert.ToHexStringLower(data);
}
