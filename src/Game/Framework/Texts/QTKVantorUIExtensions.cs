namespace QTK;

public static class QTKVantorUIExtensions
{
    /// <summary>Shows the text that a key has in a language.</summary>
    public static Text Language(this Text text, string langKey, string lang = null) => text.Show(langKey.Language(lang));
    public static Text Language(this Text text, string langKey, string lang, params object[] args) => text.Show(langKey.Language(lang, args));

    static Text Show(this Text text, string value)
    {
        if (text.Exists())
            text.Value = value;
        return text;
    }
}
