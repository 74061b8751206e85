/*
 * Shows one of two layouts, chosen by AlertType, and closes with the player's answer. OnEnter
 * covers the top bar and the main screen's buttons through CoverHud, which gives them back on
 * closing, and then fills the layouts from Data. The buttons lead to Answer in QuestionLogic,
 * which starts closing before it calls the callback; without a callback the dialog just closes.
 */
using QTK;

/// <summary>A message or a question that must be answered: the back key doesn't help.</summary>
[PrefabPath("CommonAlertView")]
public sealed class CommonAlertViewLogic : QuestionLogic
{
    const int Message = 1;

    /// <summary>The top bar shows nothing meanwhile.</summary>
    public static readonly TopUIInfoType[] TopSub = [];

    public GameObject Type1Go, Type2Go;
    public Text ContentLb;
    public AniButton ConfirmButton;
    public Text Confirmtext;
    public GameObject T2_TitleGo;
    public Text T2_TitleLb, T2_ContentLb;
    public AniButton T2_ConfirmBtn, T2_CancelBtn;
    public Text T2_ConfirmText, T2_CancelText;

    [NotCopied] public CommonAlertViewData Data;

    public override void OnEnter()
    {
        this.CoverHud(TopSub);
        Data = DataOrNew<CommonAlertViewData>();
        bool isMessage = Data.AlertType == Message;
        Type1Go.SetActive(isMessage);
        Type2Go.SetActive(!isMessage);
        // Both layouts get the text, though only one is active, so nothing here depends on the
        // type.
        ContentLb.Value = T2_ContentLb.Value = Data.content;
        // An empty title hides its whole object, not just the words.
        T2_TitleGo.SetActive(Data.title.IsNotNullAndEmpty());
        T2_TitleLb.Value = Data.title;
        string ok = LocalizedLang.GetUIValueByKey("Confirm");
        Confirmtext.Value = T2_ConfirmText.Value = Data.SureBtnStr ?? ok;
        T2_CancelText.Value = Data.CancelBtnStr ?? ok;
        ConfirmButton.Click.Add(OnConfirm);
        T2_ConfirmBtn.Click.Add(OnConfirm);
        T2_CancelBtn.Click.Add(OnCancel);
    }

    public override void SetLocalization(int tag, object data) => LanguageModel.JapanTextAlignLeft([ContentLb, T2_ContentLb]);

    public override bool OnBackPressed() => true;

    public void OnConfirm() => Answer(Data.SureCallback);
    public void OnCancel() => Answer(Data.CancelCallback);
}
