using System.Globalization;
using System.Security.Cryptography;
using System.Text;

/// <summary>Texts of tables taken apart, and their digests.</summary>
public static class StringTools
{
    /// <summary>Blanks count as nothing.</summary>
    public static bool isNull(string str) => string.IsNullOrWhiteSpace(str);

    /// <summary>The parts that are not empty.</summary>
    public static string[] SplitString(string str, string separator) => str.Split(separator, StringSplitOptions.RemoveEmptyEntries);

    /// <exception cref="FormatException">A part is no number.</exception>
    public static List<int> SplitInt(string str, string separator)
        => isNull(str) ? [] : [.. SplitString(str, separator).Select(part => int.Parse(part, CultureInfo.InvariantCulture))];

    /// <exception cref="FormatException">A part is no number.</exception>
    public static List<float> SplitFloat(string str, string separator)
        => isNull(str) ? [] : [.. SplitString(str, separator).Select(part => float.Parse(part, CultureInfo.InvariantCulture))];

    public static string Md5(string value) => string.IsNullOrEmpty(value) ? "" : QTK.MD5.GetStringMd5(value);

    public static string GetMd5Hash(HashAlgorithm md5Hash, string input)
        => QTK.MD5.FormatMD5(md5Hash.ComputeHash(Encoding.UTF8.GetBytes(input)));

    public static bool VerifyMd5Hash(HashAlgorithm md5Hash, string input, string hash)
        => GetMd5Hash(md5Hash, input).Equals(hash, StringComparison.OrdinalIgnoreCase);
}
