using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Backend;

/// <summary>Whatever opens a game is kept only as a hash: the file alone opens nothing.</summary>
static class Secrets
{
    const int TokenBytes = 16, SaltBytes = 16, HashBytes = 32;

    internal static string NewToken() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(TokenBytes));
    internal static bool IsToken(string text) => text is { Length: TokenBytes * 2 } && text.All(char.IsAsciiHexDigitLower);

    /// <summary>For what is too random to be guessed.</summary>
    internal static string Hash(string token) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(token)));

    /// <summary>"rounds:salt:hash", for what a person has thought of.</summary>
    internal static string SlowHash(string phrase, int rounds)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(SaltBytes);
        return $"{rounds}:{Convert.ToBase64String(salt)}:{Convert.ToBase64String(Stretch(phrase, salt, rounds))}";
    }

    internal static bool Matches(string phrase, string slowHash)
        => slowHash.Split(':') is [var rounds, var salt, var hash] && CryptographicOperations.FixedTimeEquals(
            Stretch(phrase, Convert.FromBase64String(salt), int.Parse(rounds, CultureInfo.InvariantCulture)), Convert.FromBase64String(hash));

    static byte[] Stretch(string phrase, byte[] salt, int rounds)
        => Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(phrase), salt, rounds, HashAlgorithmName.SHA256, HashBytes);
}
