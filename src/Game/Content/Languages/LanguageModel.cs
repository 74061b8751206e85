using Newtonsoft.Json.Linq;
using QTK;

/// <summary>The language of the game and its texts.</summary>
public sealed class LanguageModel : BaseModel
{
    public const string LanguageKey_Local = "pack_bundle_config_language";

    /// <summary>The package's own language, and those it can change to.</summary>
    public static string PackageLanguageConfig = "";
    public static List<string> PackageLanguageList = [];

    public readonly Dictionary<string, string> uiLangDic = [];

    static LanguageModel() => Frame.Resetting += static () => (PackageLanguageConfig, PackageLanguageList) = ("", []);

    public LanguageModel() => InitModel();

    /// <summary>Chooses the language to start in: the player's choice, at the very first start the computer's.</summary>
    public static void SetDefaultLanguage(PackConfigVO packConfigVO)
        => SetDefaultLanguage(packConfigVO, LanguagesOf(packConfigVO.Language.IsNullOrEmpty() ? "en" : packConfigVO.Language));

    internal static void SetDefaultLanguage(PackConfigVO packConfigVO, List<string> offered)
    {
        PackageLanguageConfig = packConfigVO.Language.IsNullOrEmpty() ? "en" : packConfigVO.Language;
        PackageLanguageList = offered;
        string language = packConfigVO.Language;
        if (language == "en")
        {
            language = Store.Get(LanguageKey_Local);
            if (!IsLanguage(language))
            {
                // American English is the only language that goes by its country.
                string system = Device.Current is { Language: "en", Country: "US" } ? "us" : Device.Current.Language;
                language = Store.Get("USER_DATA").IsNullOrEmpty() && PackageLanguageList.Contains(system) && IsLanguage(system) ? system : "en";
                Store.Set(LanguageKey_Local, language);
            }
        }
        GameConst.GAME_LANGUAGE = Enum.TryParse(language, out LANGUAGE_ENUM chosen) ? chosen : LANGUAGE_ENUM.en;
        if (GameConst.GAME_MODE == GameConstMode.DEBUG && GameConst.GAME_LANGUAGE == LANGUAGE_ENUM.all)
            GameConst.GAME_LANGUAGE = LANGUAGE_ENUM.en;
    }

    public override void InitModel()
    {
        base.InitModel();
        SetUILang();
    }

    public void SetUILang()
    {
        uiLangDic.Clear();
        foreach (var row in StaticDataManager.instance.UILangMap.list)
            if (!uiLangDic.TryAdd(row.key, row.value))
                Log.E("多语言key值重复：" + row.key + " (two texts with one key)");
    }

    /// <summary>A text of the interface; the key itself when there is none.</summary>
    public string GetUIValueByKey(string key) => key is not null && uiLangDic.TryGetValue(key, out string text) ? text : key;

    public string GetStoryValueByKey(string key)
    {
        if (StaticDataManager.instance.LanguageStory.GetItem(key) is { } row)
            return row.value;
        Log.W("pkt->GetStoryValueByKey:多语言配置没有找到相关的key:" + key + " (no story text with this key)");
        return key;
    }

    public INpcAiLangVO GetNpcAiLangVoById(int id) => StaticDataManager.instance.NpcAiLangMap.GetItem(id);

    /// <summary>Japanese reads from the left wherever other languages are centred.</summary>
    public static void JapanTextAlignLeft(Text[] textList)
    {
        if (GameConst.GetLanguage(true) != LANGUAGE_ENUM.ja || textList is null)
            return;
        foreach (var text in textList)
            if (text.Exists())
                text.Align = text.Align switch
                {
                    TextAlign.UpperCenter or TextAlign.UpperRight => TextAlign.UpperLeft,
                    TextAlign.MiddleCenter or TextAlign.MiddleRight => TextAlign.MiddleLeft,
                    TextAlign.LowerCenter or TextAlign.LowerRight => TextAlign.LowerLeft,
                    var left => left,
                };
    }

    public static string GetLanguageColon() => GameConst.GetLanguage(true) == LANGUAGE_ENUM.ja ? "：" : ":";

    /// <summary>The languages that a package offers. Read before the first picture, so without the help that takes long to wake up.</summary>
    internal static List<string> LanguagesOf(string package)
        => [.. JObject.Parse(GameConst.GetPackageConfigJson())[package]?["language"]?.Values<string>() ?? []];

    /// <summary>A number would pass for a language too.</summary>
    internal static bool IsLanguage(string name) => Enum.IsDefined(typeof(LANGUAGE_ENUM), name ?? "");
}
