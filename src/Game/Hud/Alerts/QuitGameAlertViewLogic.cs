/*
 * Asks before the game is left, with wording that depends on the package. Ask shows the dialog
 * with the data from Question, OnEnter puts it into the labels and covers the top bar and main
 * buttons until closing, and either button ends in Answer, which lets only the first press
 * through. Confirming starts closing and then quits the device's application.
 */
using QTK;

/// <summary>Asks whether the player really wants to leave.</summary>
[PrefabPath("QuitGameAlertView")]
public sealed class QuitGameAlertViewLogic : QuestionLogic
{
    /// <summary>The top bar shows nothing meanwhile.</summary>
    public static readonly TopUIInfoType[] TopSub = [];

    public Text ContentLb;
    public AniButton ConfirmBtn;
    public AniButton CancelBtn;
    public Text ConfirmText;
    public Text CancelText;

    [NotCopied] public QuitGameAlertViewData Data;

    /// <summary>Whether the player really wants to leave the game.</summary>
    public static QuitGameAlertViewData Question => new()
    {
        content = LocalizedLang.GetUIValueByKey(GameConst.GAME_TYPE == GameConstType.MAIN ? "exit_Context" : "Sub_Exit"),
        SureBtnStr = LocalizedLang.GetUIValueByKey(LangTypeKey.Facebook_Confirm_Button),
        CancelBtnStr = LocalizedLang.GetUIValueByKey(LangTypeKey.Facebook_Cancel_Button),
        SureCallback = Device.Current.Quit,
    };

    /// <summary>
    /// Question builds new data on each call, so its texts are looked up afresh. It sets no
    /// CancelCallback, so cancelling only closes the dialog.
    /// </summary>
    public static void Ask() => ViewManager.Instance.ShowView<QuitGameAlertViewLogic>(Question, ViewManager.ViewLayer.MESSAGE, true);

    public override void OnEnter()
    {
        this.CoverHud(TopSub);
        Data = DataOrNew<QuitGameAlertViewData>();
        ContentLb.Value = Data.content;
        // Only null brings the standard label; an empty string would leave the button blank.
        ConfirmText.Value = Data.SureBtnStr ?? LocalizedLang.GetUIValueByKey("Confirm");
        CancelText.Value = Data.CancelBtnStr ?? LocalizedLang.GetUIValueByKey("Confirm");
        ConfirmBtn.Click.Add(OnConfirm);
        CancelBtn.Click.Add(OnCancel);
    }

    public void OnConfirm() => Answer(Data.SureCallback);
    public void OnCancel() => Answer(Data.CancelCallback);
}
