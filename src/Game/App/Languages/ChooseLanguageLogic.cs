/*
 * Fills a dialog with one button per offered language. OnEnter clones the template LangItem under
 * Content for each language and ties the copy's click to Choose, which changes the language and
 * closes the dialog.
 */
using QTK;

/// <summary>The short way: a tap on a language changes to it.</summary>
[PrefabPath("ChooseLanguage")]
public sealed class ChooseLanguageLogic : DialogLogic
{
    public Text TitleLb;
    public Button CloseBtn;
    public Transform Content;
    public Button LangItem;
    [NotCopied] public ChooseLanguageData Data;

    public override void OnEnter()
    {
        Data = DataOrNew<ChooseLanguageData>();
        foreach (string language in ChooseLanguageViewLogic.Offered)
        {
            var item = CreateObj();
            item.InitView(ChooseLanguageItemLogic.NameOf(language), ChooseLanguageItemLogic.FlagOf(language), resLoader ??= new());
            item.GetComponent<Button>().Click.Add(() => Choose(language));
        }
    }

    public override void SetLocalization(int tag, object data) => LocalizedLang.SetUITextLocalization(TitleLb, nameof(LangTypeKey.ChooseLanguage));

    public LangItemLogic CreateObj()
    {
        var copy = GameObject.Instantiate(LangItem.GameObject, Content);
        // The copy is switched on here, so the template itself may stay inactive.
        copy.SetActive(true);
        return copy.GetComponent<LangItemLogic>();
    }

    public void OnClickClose() => CloseViewAin();

    void Choose(string language)
    {
        // Tapping the language already in use only closes the dialog, without reloading texts.
        if (language != GameConst.GetLanguage(true).ToString())
            LanguageModel.ChangeLanguage(language);
        CloseViewAin();
    }
}
