using QTK;

/// <summary>Asks whether the player really wants to leave.</summary>
[PrefabPath("QuitGameAlertView")]
public sealed class QuitGameAlertViewLogic : BaseViewLogic, IBaseViewAnimation
{
    /// <summary>The top bar shows nothing meanwhile.</summary>
    public static readonly TopUIInfoType[] TopSub = [];

    public Transform GrayBg;
    public Transform ContentBg;
    public Text ContentLb;
    public AniButton ConfirmBtn;
    public AniButton CancelBtn;
    public Text ConfirmText;
    public Text CancelText;

    [NotCopied] public QuitGameAlertViewData Data;
    [NotCopied] public bool isClick;

    /// <summary>Whether the player really wants to leave the game.</summary>
    public static void Ask() => ViewManager.Instance.ShowView<QuitGameAlertViewLogic>(new QuitGameAlertViewData
    {
        content = LocalizedLang.GetUIValueByKey("exit_Context"),
        SureBtnStr = LocalizedLang.GetUIValueByKey(LangTypeKey.Facebook_Confirm_Button),
        CancelBtnStr = LocalizedLang.GetUIValueByKey(LangTypeKey.Facebook_Cancel_Button),
        SureCallback = Device.Current.Quit,
    }, ViewManager.ViewLayer.MESSAGE, true);

    public override void OnEnter()
    {
        DispatchEvent(UserEventType.MAIN_PUSH_SUB_UPDATE, MainUIInfoType.EMPTY);
        TopUIViewLogic.PushSub(new() { cKey = GameObject, uiList = TopSub }, false);
        Data = DataOrNew<QuitGameAlertViewData>();
        ContentLb.Value = Data.content;
        ConfirmText.Value = Data.SureBtnStr ?? LocalizedLang.GetUIValueByKey("Confirm");
        CancelText.Value = Data.CancelBtnStr ?? LocalizedLang.GetUIValueByKey("Confirm");
        ConfirmBtn.Click.Add(OnConfirm);
        CancelBtn.Click.Add(OnCancel);
    }

    public override void OnExit()
    {
        DispatchEvent(UserEventType.MAIN_POP_SUB_UPDATE, null);
        TopUIViewLogic.PopSub(GameObject);
        ConfirmBtn.Click.Remove(OnConfirm);
        CancelBtn.Click.Remove(OnCancel);
        isClick = false;
    }

    public void OnConfirm() => Answer(Data.SureCallback);
    public void OnCancel() => Answer(Data.CancelCallback);

    public void EnterAnimation(Action onComplete) => MotionUITools.DoEnterPopUIAnimation(ContentBg, GrayBg, null, onComplete);
    public void ExitAnimation(Action onComplete) => MotionUITools.DoExitPopUIAnimation(ContentBg, GrayBg, onComplete);

    /// <summary>Only the first press counts.</summary>
    void Answer(Action callback)
    {
        if (isClick)
            return;
        isClick = true;
        CloseViewAin();
        callback?.Invoke();
    }
}
