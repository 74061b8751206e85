using QTK;

/// <summary>Nothing more to do for now: every level is won, or every task done.</summary>
[PrefabPath("CommonCompleteView")]
public sealed class CommonCompleteViewLogic : DialogLogic
{
    public Text TitleLb;
    public Text ContentLb;
    public Text ConfirmButtonText;
    /// <summary>With a button that only closes, and with one that leads into a level.</summary>
    public GameObject ConfirmButtonIcon1, ConfirmButtonIcon2;

    [NotCopied] public CommonCompleteViewData Data;

    /// <summary>Every level has been won.</summary>
    public static void showLevelOver() => Show(new()
    {
        title = LocalizedLang.GetUIValueByKey(LangTypeKey.Tip_NoLevelTitle),
        content = GameConst.GetLanguage(false) == LANGUAGE_ENUM.en
            ? LocalizedLang.GetUIValueByKey(LangTypeKey.Task_Complete_Tips_1)
            : LocalizedLang.GetUIValueByKey("Task_Complete_Tips_3"),
        btnStr = LocalizedLang.GetUIValueByKey(LangTypeKey.Currency_OK),
    });

    /// <summary>Every task is done, but there are levels left.</summary>
    public static void showLevelNotOver(Action callback) => Show(new()
    {
        title = LocalizedLang.GetUIValueByKey(LangTypeKey.Tip_NoLevelTitle),
        content = LocalizedLang.GetUIValueByKey(LangTypeKey.Task_Complete_Tips_2),
        btnStr = LocalizedLang.GetUIValueByKey(LangTypeKey.Play),
        btnType = CommonCompleteBtnType.PLAY,
        callback = callback,
    });

    public override void OnEnter()
    {
        Data = DataOrNew<CommonCompleteViewData>();
        this.CoverHud();
        if (Data.title is not null)
            TitleLb.Value = Data.title;
        if (Data.content is not null)
            ContentLb.Value = Data.content;
        ConfirmButtonText.Value = Data.btnStr ?? LocalizedLang.GetUIValueByKey(LangTypeKey.Play);
        ConfirmButtonIcon1.SetActive(Data.btnType == CommonCompleteBtnType.OK);
        ConfirmButtonIcon2.SetActive(Data.btnType == CommonCompleteBtnType.PLAY);
    }

    public void onClickClose() => CloseViewAin();

    public void onClickPlay()
    {
        Data.callback?.Invoke();
        CloseViewAin();
    }

    static void Show(CommonCompleteViewData data) => ViewManager.Instance.ShowView<CommonCompleteViewLogic>(data, ViewManager.ViewLayer.NORMAL, true);
}
