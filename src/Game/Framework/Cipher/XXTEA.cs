using System.Text;

namespace QTK;

/// <summary>
/// The game's cipher. Protected texts begin with a mark, so that a file may lie there plain or protected. The key is a setting of the build
/// (<c>CipherKey</c>): whoever exchanges protected data needs the same one.
/// </summary>
public static class XXTEA
{
    const string PRE = "JIAMI";

    static readonly UTF8Encoding utf8 = new(false);

    public static readonly string KEY = Cipher.Key;

    public static byte[] Encrypt(byte[] data, byte[] key) => Cipher.Encrypt(data, key);
    public static byte[] Encrypt(byte[] data, string key) => Encrypt(data, utf8.GetBytes(key));
    public static byte[] Encrypt(string data, byte[] key) => Encrypt(utf8.GetBytes(data), key);
    public static byte[] Encrypt(string data, string key) => Encrypt(utf8.GetBytes(data), utf8.GetBytes(key));

    public static string EncryptToBase64String(byte[] data, byte[] key) => Convert.ToBase64String(Encrypt(data, key));
    public static string EncryptToBase64String(byte[] data, string key) => Convert.ToBase64String(Encrypt(data, key));
    public static string EncryptToBase64String(string data, byte[] key) => Convert.ToBase64String(Encrypt(data, key));
    public static string EncryptToBase64String(string data, string key) => Convert.ToBase64String(Encrypt(data, key));

    /// <summary>Null when the data was not made with this key.</summary>
    public static byte[] Decrypt(byte[] data, byte[] key) => Cipher.Decrypt(data, key);
    public static byte[] Decrypt(byte[] data, string key) => Decrypt(data, utf8.GetBytes(key));
    public static byte[] DecryptBase64String(string data, string key) => DecryptBase64String(data, utf8.GetBytes(key));

    public static byte[] DecryptBase64String(string data, byte[] key)
    {
        byte[] bytes = new byte[data.Length];
        return Convert.TryFromBase64String(data, bytes, out int count) ? Decrypt(bytes[..count], key) : null;
    }

    /// <summary>An empty text when the data was not made with this key.</summary>
    public static string DecryptToString(byte[] data, byte[] key) => Text(Decrypt(data, key));
    public static string DecryptToString(byte[] data, string key) => Text(Decrypt(data, key));
    public static string DecryptBase64StringToString(string data, byte[] key) => Text(DecryptBase64String(data, key));
    public static string DecryptBase64StringToString(string data, string key) => Text(DecryptBase64String(data, key));

    public static bool IsQTKEncrypt(string data) => data.StartsWith(PRE, StringComparison.Ordinal);

    /// <summary>A text as it was before it was protected; a plain one as it is.</summary>
    public static string QTKDecrypt(string data) => IsQTKEncrypt(data) ? DecryptBase64StringToString(data[PRE.Length..], KEY) : data;

    public static string QTKEncrypt(string data) => IsQTKEncrypt(data) ? data : PRE + EncryptToBase64String(data, KEY);

    static string Text(byte[] data) => data is null ? "" : utf8.GetString(data);
}
