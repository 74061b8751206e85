/*
 * Shows one page at a time in a single scrolling text, and the buttons swap the page without
 * opening another view. OnEnter takes the first page from the view data, and each later choice
 * goes through Show, which sets title and text, then measures the text and resizes the scroll area
 * to it.
 */
using QTK;
using static GameSettingNewHelpViewData;

/// <summary>Pages to read: about the game, how it is played, what it keeps, and its terms. All of them come with the game.</summary>
[PrefabPath("GameSettingNewHelpView")]
public sealed class GameSettingNewHelpViewLogic : CountedDialogLogic
{
    const float Margin = 15;

    public Text TitleText;
    public ScrollView ScrollView;
    public Text LabContent;
    public AniButton ConfirmButton;
    public Text ConfirmButtonText;
    public AniButton termsButton;
    public Text termsButtonText;

    public override void OnEnter() => Show(DataOrNew<GameSettingNewHelpViewData>().page);

    public override void SetLocalization(int tag, object data)
    {
        LocalizedLang.SetUITextLocalization(ConfirmButtonText, LangTypeKey.Privacy);
        LocalizedLang.SetUITextLocalization(termsButtonText, LangTypeKey.Terms);
    }

    public void OnClickClose() => CloseViewAin();
    public void OnClickPrivacy() => Show(Page.Privacy);
    public void onClickTermsService() => Show(Page.Terms);

    void Show(Page page)
    {
        TitleText.Value = LocalizedLang.GetUIValueByKey(page switch
        {
            Page.Help => LangTypeKey.Help,
            Page.Privacy => LangTypeKey.Privacy,
            Page.Terms => LangTypeKey.Terms,
            _ => LangTypeKey.About_Setting_Title,
        });
        // Only About takes the version code. The other keys come from the enum names, Page.Help
        // giving "Page_Help", so renaming a member changes the key looked up.
        LabContent.Value = page == Page.About
            ? LocalizedLang.GetUIValueByKey(LangTypeKey.About_Setting, SDKManager.Instance.nativeManager.GetVersionCode())
            : LocalizedLang.GetUIValueByKey("Page_" + page);
        float height = LabContent.Measure(LabContent.Value, LabContent.RectTransform.Width).Y;
        LabContent.RectTransform.SetSize(1, height);
        var content = ScrollView.Content;
        // The margin counts towards scrolling: a text 600 high makes content of 615, which scrolls
        // in a viewport of 610.
        content.SetSize(1, height + Margin);
        // A page that fits doesn't move under the finger.
        ScrollView.Vertical = content.Height > ScrollView.Viewport.Height;
        // Set for each page, so that a new one doesn't open at the place reached in the last.
        ScrollView.VerticalPosition = 1;
    }
}
