/*
 * Resolves a text key in two steps: mLangKeyMap gives the key's index, and the list that mLangMap
 * holds for a language gives the text at that index. Init fills both from the LangKeys and Lang_
 * assets, and TextAt loads further languages on demand. Release, which also runs on
 * Frame.Resetting, unloads the language assets and empties the maps, so the keys must be read
 * again before texts resolve.
 */
using System.Globalization;

namespace QTK;

/// <summary>
/// The framework's own texts, by key and language, from files that may be protected. Unless <see cref="Init"/> was called every key stands for itself.
/// </summary>
public static class Localization
{
    const string mDefaultLang = "en";

    static readonly Dictionary<string, List<string>> mLangMap = [];
    static Dictionary<string, int> mLangKeyMap = [];
    static List<string> mSupportLanList = [];
    static SerializableDataMap<string, LangVO> langMap;

    static Localization() => Frame.Resetting += Release;

    /// <summary>Reads the keys, and the texts of the player's language and of the one that fills its gaps.</summary>
    public static void Init()
    {
        string language = UserDefault.Instance.GetLanguage();
        if (language.IsNullOrEmpty())
            Log.E("多语言初始化失败 (the texts can't be loaded)");
        else
        {
            if (Assets.Load<TextAsset>("LangKeys") is { } keys)
                InitLangKey(keys.Text);
            AddLang(language);
        }
        AddLang(mDefaultLang);
    }

    /// <summary>
    /// Replaces the whole key map. Keys and texts are joined by position only, so the indices must
    /// match the order in each language's list.
    /// </summary>
    public static void InitLangKey(string keyListJson) => mLangKeyMap = Json.Read<LangKeyVO>(XXTEA.QTKDecrypt(keyListJson)).LangKeys;

    public static void AddLang(string lang, string langItemJson) => mLangMap[lang] = Json.Read<LangItemVO>(XXTEA.QTKDecrypt(langItemJson)).Lang;

    public static void AddLang(string lang)
    {
        if (Assets.Load<TextAsset>("Lang_" + lang) is { } texts)
            AddLang(lang, texts.Text);
    }

    /// <summary>
    /// Has to come before InitLanguage, which picks English for a language that is not in this
    /// list; the list starts empty.
    /// </summary>
    public static void SetSupporLanList(List<string> supportLanList) => mSupportLanList = supportLanList;

    /// <summary>Sets the player's language at the first start.</summary>
    public static void InitLanguage(string lan) => UserDefault.Instance.InitLanguage(mSupportLanList.Contains(lan) ? lan : mDefaultLang);

    public static void SetLanguage(string lan) => UserDefault.Instance.SetLanguage(lan);

    public static string GetLanguage()
    {
        string language = UserDefault.Instance.GetLanguage();
        if (language.IsNullOrEmpty())
            Log.E("没有初始化多语言 (the texts are not loaded yet)");
        return language;
    }

    /// <summary>
    /// Leaves the key map alone, so the next lookup reads the language's asset again through
    /// TextAt.
    /// </summary>
    public static void RemoveAllLangCache() => mLangMap.Clear();

    public static void Release()
    {
        // Unloading comes before the clearing, because the keys of mLangMap tell which assets to
        // unload.
        foreach (string language in mLangMap.Keys)
            Assets.Unload<TextAsset>("Lang_" + language);
        RemoveAllLangCache();
        (mLangKeyMap, langMap) = ([], null);
    }

    public static void SetLangMap(SerializableDataMap<string, LangVO> map) => langMap = map;
    public static LangVO GetLangVO(string key) => langMap?.GetItem(key);

    /// <summary>The text in a language, by default the player's; else the English one, else the key.</summary>
    public static string LocalString(string key, string lang = null)
    {
        if (key is null || !mLangKeyMap.TryGetValue(key, out int place))
            return key;
        if (lang.IsNullOrEmpty())
            lang = GetLanguage();
        // With a place of 7 and only 5 texts in the language, TextAt gives null; English is tried
        // next, and then the key itself is returned.
        string text = TextAt(lang, place);
        if (text.IsNullOrEmpty())
            text = TextAt(mDefaultLang, place);
        return text.IsNullOrEmpty() ? key : text;
    }

    public static void SetLabelText(Text label, string key)
    {
        if (label.Exists())
            label.Value = LocalString(key);
    }

    public static void SetLabelText(Text label, string key, params object[] args)
    {
        // The text serves as a format string here, so a placeholder without a matching argument
        // throws a FormatException.
        if (label.Exists())
            label.Value = string.Format(CultureInfo.InvariantCulture, LocalString(key), args);
    }

    static string TextAt(string lang, int place)
    {
        if (!mLangMap.ContainsKey(lang))
            AddLang(lang);
        return mLangMap.TryGetValue(lang, out var texts) && place < texts.Count ? texts[place] : null;
    }
}
