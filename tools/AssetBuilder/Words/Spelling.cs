namespace AssetBuilder.Words;

/// <summary>Words as the letters of a wheel spell them.</summary>
public static class Spelling
{
    const string accented = "àáâäåçèéêïñóöûü", plain = "aaaaaceeeinoouu";

    public static string WithoutAccents(string word)
        => string.Concat(word.Select(static letter => accented.IndexOf(letter) is >= 0 and var at ? plain[at] : letter));
}
