/*
 * Lists the offered languages; a tap only marks one, and the select button applies it. OnEnter
 * creates the entries and marks the current language. Taps come back through TapLanguageItem,
 * which repaints the entries. Selecting and closing share the closeing flag, so whichever comes
 * first wins and later presses do nothing.
 */
using QTK;

/// <summary>Lets the player mark a language and change to it.</summary>
[PrefabPath("ChooseLanguageView")]
public sealed class ChooseLanguageViewLogic : DialogLogic, IBaseViewCounter
{
    /// <summary>
    /// Filters and sorts what is offered when the package's setting is "en"; with other settings
    /// the package's list keeps its own order.
    /// </summary>
    static readonly string[] order = ["en", "us", "ja", "es", "fr", "de", "ru", "pt", "it", "no", "cs", "da", "nl", "pl", "sv", "id"];

    public Text lbTitle, lbContent, lbSelect;
    public Transform Table;
    public GameObject languageItemGO;

    readonly List<ChooseLanguageItemLogic> itemLogicList = [];
    bool closeing;

    /// <summary>The marked one.</summary>
    public string ChooseLanguage { get; private set; }

    /// <summary>What this package offers, in the order in which it is shown.</summary>
    public static List<string> Offered => LanguageModel.PackageLanguageConfig == "en"
        ? [.. order.Where(LanguageModel.PackageLanguageList.Contains)] : [.. LanguageModel.PackageLanguageList];

    public override void OnEnter()
    {
        InitTable();
        Report("g_language_open", 1);
    }

    public override void SetLocalization(int tag, object data)
    {
        LocalizedLang.SetUITextLocalization(lbTitle, "ChooseLanguage_Title");
        LocalizedLang.SetUITextLocalization(lbContent, "ChooseLanguage_Tips");
        LocalizedLang.SetUITextLocalization(lbSelect, "ChooseLanguage_btnSelect");
    }

    public void TapLanguageItem(string tapLan)
    {
        ChooseLanguage = tapLan;
        itemLogicList.ForEach(item => item.TapLanguageUpdate(tapLan));
    }

    public void OnClickSelectLanguage()
    {
        if (closeing)
            return;
        closeing = true;
        // Null when the list was empty, as InitTable then returns before marking; the dialog just
        // closes.
        if (ChooseLanguage is not null)
        {
            Report("g_language_select", ChooseLanguage);
            // Runs even if the mark never moved; the level then stays unless its stage differs
            // from the recorded one.
            LanguageModel.ChangeLanguage(ChooseLanguage);
        }
        if (DataOrNew<ChooseLanguageViewData>().mainMenuLogic is { IsDestroyed: false } menu)
            menu.CloseView(false);
        CloseViewAin();
    }

    public void OnClickClose()
    {
        if (closeing)
            return;
        closeing = true;
        Report("g_language_close", 1);
        CloseViewAin();
    }

    public override bool OnBackPressed()
    {
        // While the animation plays the press is swallowed: true is returned, but nothing closes.
        if (!isPlayAnimation)
            OnClickClose();
        return true;
    }

    public void CloseCountCallBack() { }

    void InitTable()
    {
        var languages = Offered;
        if (languages.Count == 0)
        {
            Log.E("UI支持语言列表为空！ (no language to choose from)");
            return;
        }
        foreach (string language in languages)
        {
            var item = GameObject.Instantiate(languageItemGO, Table).GetComponent<ChooseLanguageItemLogic>();
            item.Init(new() { language = language, resLoader = resLoader ??= new(), parentViewLogic = this });
            itemLogicList.Add(item);
        }
        // Comes after the loop, because only entries already in itemLogicList are repainted.
        TapLanguageItem(GameConst.GetLanguage(true).ToString());
    }

    static void Report(string what, object value)
        => AnalyticInit.OnEvent("g_language", SerializeHelper.ToJson(new Dictionary<string, object> { [what] = value }));
}
