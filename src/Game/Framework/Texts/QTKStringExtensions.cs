namespace QTK;

public static class QTKStringExtensions
{
    /// <summary>The text that this key has in a language.</summary>
    public static string Language(this string langKey, string lang = null) => Localization.LocalString(langKey, lang);
    public static string Language(this string langKey, string lang, params object[] args) => langKey.Language(lang).FillFormat(args);
}
