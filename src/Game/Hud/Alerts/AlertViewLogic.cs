/*
 * Shows a picture of a currency with a text and either a plain button or a video button, and
 * reports through callbacks how it ended. OnEnter fills the view from Data, pushes an entry on the
 * top bar and sends events to the main screen; OnExit sends their counterparts, so a new hold
 * taken in one must be released in the other. Cross, back key, plain button and video button all
 * end in doCloseAin, each with the callback that belongs to it.
 */
using QTK;
using static TopUIInfoType;

/// <summary>A large picture of coins or diamonds with a word about them: a notice, or an offer to watch a video.</summary>
[PrefabPath("AlertView")]
public sealed class AlertViewLogic : BaseViewLogic, IBaseViewAnimation
{
    const string AnyPlace = "5";
    const int VideoCoins = 25;
    /// <summary>So near that sparks lie behind it.</summary>
    const float InFrontOfSparks = -40;

    /// <summary>How the last one was closed: 1 by its cross, 2 for a video.</summary>
    public static int closeType = 1;

    public Graphic GrayBg, ContentBg;
    public Image ContentIcon;
    public Text TitleLb, ContentLb;
    public AniButton CloseBtn, ConfirmButton, ADButton;
    public Text ADRewardLb;
    public Image MoneyIcon;

    [NotCopied] public AlertViewData Data;

    /// <summary>
    /// closeType is static and outlives the dialog, so a reset of the frame has to put it back to
    /// 1.
    /// </summary>
    static AlertViewLogic() => Frame.Resetting += static () => closeType = 1;

    bool IsMoney => Data.iconItemId == EItemID.Money;
    bool ShowsCurrency => Data.iconItemId is EItemID.Coin or EItemID.Money;

    public override void OnEnter()
    {
        Data = DataOrNew<AlertViewData>();
        CloseBtn.Click.Add(onClickClose);
        ConfirmButton.Click.Add(onClickConfirm);
        ADButton.Click.Add(onClickAD);
        TitleLb.Value = Data.title ?? TitleLb.Value;
        ContentLb.Value = Data.content ?? ContentLb.Value;
        // An item other than coins and diamonds gives an empty name, and then the picture already
        // in the view stays.
        if (getIconFileName((int)Data.iconItemId) is { Length: > 0 } icon)
            Show(ContentIcon, icon);
        if (Data.btnStr is not null)
            ConfirmButton.GetComponentInChildren<Text>(true).Value = Data.btnStr;
        ConfirmButton.SetSelfActive(!Data.judgeAD);
        ADButton.SetSelfActive(Data.judgeAD);
        ADRewardLb.Value = "+" + (Data.adVideoRewardBtnStr.IsNotNullAndEmpty()
            ? Data.adVideoRewardBtnStr
            : StaticDataManager.instance.getConfigConstant("ADVideoRewardCoinNum", null).ToInt(VideoCoins));
        if (Data.needParticleCover && ContentBg.GetComponent<UIParticleDepthObject>() is { } cover)
        {
            cover.Enabled = true;
            ContentBg.Transform.LocalPosition = ContentBg.Transform.LocalPosition with { Z = InFrontOfSparks };
        }
        DispatchEvent(CustomEvent.EventTypeVal.BAN_OPERTION, true);
        if (ShowsCurrency)
        {
            var counter = IsMoney ? MONEY : COIN;
            TopUIViewLogic.PushSub(new() { cKey = GameObject, uiList = Data.showTopCoinMoney ? [COIN, MONEY] : [counter] }, false);
            // The 0 takes the plus from this counter only. With diamonds and showTopCoinMoney the
            // bar shows COIN and MONEY, but just MONEY is sent here.
            DispatchEvent(UserEventType.TOP_ADD_SUB_UPDATE, new[] { (counter, 0) });
        }
        DispatchEvent(UserEventType.MAIN_PUSH_SUB_UPDATE, MainUIInfoType.EMPTY);
        DispatchEvent(UserEventType.CHANGE_SUCCESS_VIEW_STAR, false);
        // Everything but diamonds gets the gold picture, also an item for which the top bar got no
        // entry.
        Show(MoneyIcon, IsMoney ? "ui_commo_small_diamond" : "common_gold_small_new");
    }

    public override void OnExit()
    {
        base.OnExit();
        DispatchEvent(CustomEvent.EventTypeVal.BAN_OPERTION, false);
        // Must come out as it did in OnEnter: if Data.iconItemId changed while the dialog is open,
        // the pushed entry would stay or one would be popped that was never pushed.
        if (ShowsCurrency)
            TopUIViewLogic.PopSub(GameObject);
        DispatchEvent(UserEventType.MAIN_POP_SUB_UPDATE, null);
        DispatchEvent(UserEventType.CHANGE_SUCCESS_VIEW_STAR, true);
    }

    public void onClickClose()
    {
        // Set before closing, so that closeCallback can already read how the dialog was closed.
        closeType = 1;
        doCloseAin(Data.closeCallback);
    }

    public override bool OnBackPressed()
    {
        // During the animation the key does nothing, but it still counts as handled.
        if (!isPlayAnimation)
            onClickClose();
        return true;
    }

    public void onClickConfirm() => doCloseAin(Data.callback);

    public void onClickAD()
    {
        // When no video starts, the dialog stays open and closeType keeps its value. When one
        // does, closeCallback runs on closing here too, and ADCallback comes separately from the
        // video, so closeCallback must check closeType to tell a video from the cross.
        if (!RewardVideo.Show(Data.eventFrom.IsNullOrEmpty() ? AnyPlace : Data.eventFrom, () => Data.ADCallback?.Invoke()))
            return;
        closeType = 2;
        doCloseAin(Data.closeCallback);
    }

    public void doCloseAin(Action callback) => CloseViewAin(callback, false);

    public string getIconFileName(int iconType) => (EItemID)iconType switch
    {
        EItemID.Coin => "ui_common_BigGoldMore",
        EItemID.Money => "ui_common_BigGemMore",
        _ => "",
    };

    public void EnterAnimation(Action onComplete) => MotionUITools.DoEnterPopUIAnimation(ContentBg.Transform, GrayBg.Transform, null, onComplete);
    public void ExitAnimation(Action onComplete) => MotionUITools.DoExitPopUIAnimation(ContentBg.Transform, GrayBg.Transform, onComplete);

    void Show(Image image, string sprite)
    {
        // The sprite comes first, because the native size is taken from it.
        image.Sprite = Load<Sprite>(sprite);
        image.SetNativeSize();
    }
}
