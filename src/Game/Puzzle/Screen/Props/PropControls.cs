using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The props' buttons: what they show, and what pressing them does.</summary>
public sealed class PropControls : ScreenPart
{
    const string VideoOfProps = "6";
    const int LettersOfLightning = 5;

    /// <summary>Hint, lightning and rocket.</summary>
    public GameButtonLogic Tishi, Shandian, Shouzhi;

    public float lastClickHintTime;
    float lastClickLightTime, lastClickFingerTime;

    /// <summary>The hint button makes itself noticed when nothing happens.</summary>
    public StateMachine m_tishiStateMachine { get; private set; }

    GameButtonLogic[] PropButtons => field ??= [Shandian, Shouzhi, Tishi];

    public override void Begin()
    {
        Hear(Level.AutoPressLighting, AutoPressLighting);
        Hear(Level.RefreshTimeLimitedProps, RefreshTimeLimitedProps);
        Hear(Level.UPDATE_FINGERBTN, OnUpdateFingerBtn);
        Hear(Level.UPDATE_ADITEM, UpdateADItemView);
        Hear(Level.ShakeTishiBtn, ShakeTishiBtn);
        Hear(UserEventType.ITEM_UPDATE, OnItemChange);
        m_tishiStateMachine = new(Tishi.GameObject);
        m_tishiStateMachine.AddState(new TishiShakeState(m_tishiStateMachine));
        m_tishiStateMachine.AddState(new TishiIdleState(m_tishiStateMachine));
        Screen.Closing += m_tishiStateMachine.OnDestroy;
        ShowOpenProps();
    }

    public override void AfterEnter() => m_tishiStateMachine.ChangeState(StateType.TiShiIdleState);

    public override void ShowBoard(GameCsvData board)
    {
        UpdateADItemView(0, null);
        Player.itemDataModel.CheckLimitItem();
        foreach (var button in PropButtons)
            RefreshTimeLimitedProps(0, (int)PropOf(button));
    }

    public override void Leave()
    {
        foreach (var button in PropButtons)
            button.CountBg.Hide();
    }

    protected override void OnFrame()
    {
        if (!Screen.IsOver)
            m_tishiStateMachine.OnUpdate();
    }

    public void onClickHint()
    {
        if (!BeginPress(ref lastClickHintTime, 0.5f))
            return;
        Tishi.Flash(0.5f);
        if (ShowsVideo(Tishi, HintByVideo) || !Pay(EItemID.Hint))
            return;
        PlaySound("sound_special_button_click_3");
        Dispatch(Level.ON_CLICK_TIP, 1);
    }

    public void onClickLightning()
    {
        if (!BeginPress(ref lastClickLightTime, 0.5f))
            return;
        if (RobotPassLevelController.IsAutoPassLevel)
        {
            _lightningLogic();
            return;
        }
        if (ShowsVideo(Shandian, LightningByVideo) || !Pay(EItemID.Lightning))
            return;
        _lightningLogic();
    }

    /// <summary>The rocket is paid for when the player picks a cell.</summary>
    public void onClickFinger()
    {
        if (!BeginPress(ref lastClickFingerTime, 0.3f))
            return;
        GetComponent<WheelStroke>().Cancel();
        if (ShowsVideo(Shouzhi, FingerByVideo))
            return;
        if (!PropPayment.CanPay(EItemID.Finger))
        {
            onCoinNotEnoughLogic();
            return;
        }
        PlaySound("sound_button_click");
        Dispatch(Level.ON_CLICK_FINGER, false);
    }

    /// <summary>Five letters at once. The lucky wheel gives this away as well.</summary>
    public void _lightningLogic()
    {
        Shandian.Flash(0.55f);
        PlaySound("sound_button_lightning_2");
        Dispatch(Level.ON_CLICK_LIGHTNING, LettersOfLightning);
    }

    /// <summary>The robot that tries out levels presses the lightning until the board is solved.</summary>
    void AutoPressLighting(int tag, object data)
    {
        Screen.UnSchedule(DoAutoPressLighting);
        Screen.Schedule(DoAutoPressLighting, 1, 100, -1);
    }

    void DoAutoPressLighting(float dt)
    {
        if (Board is { m_isWin: false } && !GetComponent<BoardLabels>().m_isLock)
            _lightningLogic();
    }

    void OnUpdateFingerBtn(int tag, object data) => Shouzhi.Offer(data is true);

    void ShakeTishiBtn(int tag, object data)
    {
        if (m_tishiStateMachine.GetCurStateType() == StateType.TiShiIdleState)
            m_tishiStateMachine.ChangeState(StateType.TiShiShakeState);
    }

    /// <summary>Points to the prop that the player has most of, or to any.</summary>
    public void NudgeProp()
    {
        Plane.PropContinueErrorTimes = 0;
        int most = PropButtons.Max(static button => button.count);
        var button = most > 0 ? Array.Find(PropButtons, button => button.count == most) : PropButtons[Rng.Shared.Next(PropButtons.Length)];
        if (button.GetComponent<Animation>() is { IsPlaying: false } nudge)
            nudge.Play().WrapMode = WrapMode.Once;
    }

    /// <summary>Presses during a stroke, after the win or right after the last one don't count.</summary>
    bool BeginPress(ref float last, float pause)
    {
        if (Screen.IsBusy || Clock.SinceScene - last < pause)
            return false;
        last = Clock.SinceScene;
        Notice();
        return true;
    }

    /// <summary>Whoever has neither the prop nor its price is led to where there are more.</summary>
    bool Pay(EItemID prop)
    {
        if (!PropPayment.Pay(prop))
        {
            onCoinNotEnoughLogic();
            return false;
        }
        RefreshTimeLimitedProps(0, (int)prop);
        return true;
    }

    /// <returns>Whether the prop is on offer for a video; then nothing else pays for it.</returns>
    bool ShowsVideo(GameButtonLogic button, Action watched)
    {
        if (button.status != GameButtonStatus.GBS_VIDEO)
            return false;
        RewardVideo.Show(VideoOfProps, watched);
        return true;
    }

    void HintByVideo()
    {
        TakeOffer(EItemID.Hint);
        PlaySound("sound_special_button_click_3");
        Dispatch(Level.ON_CLICK_TIP, 1);
    }

    void LightningByVideo()
    {
        TakeOffer(EItemID.Lightning);
        _lightningLogic();
    }

    void FingerByVideo()
    {
        TakeOffer(EItemID.Finger);
        PlaySound("sound_button_click");
        Dispatch(Level.ON_CLICK_FINGER, true);
    }

    void TakeOffer(EItemID prop)
    {
        PropPayment.PayByVideo(prop);
        UpdateADItemView(0, null);
    }

    public static void onCoinNotEnoughLogic() => ShopViewLogic.Open(EnterShopViewWay.CoinNotEnough);
    public static void onMoneyNotEnoughLogic() => ShopViewLogic.Open(EnterShopViewWay.MoneyNotEnough);

    /// <summary>Offers lightning for diamonds. Whoever takes the price closes the dialog.</summary>
    public static BuyPropViewLogic ShowBuyPropView(Action onClickConfirm, Action closeCallback, int price) => ViewManager.Instance.ShowView<BuyPropViewLogic>(
        new BuyPropViewData
        {
            tips = LocalizedLang.GetUIValueByKey("Lightning_Buy_description"), content = LocalizedLang.GetUIValueByKey("Lightning_Buy_Confirm"),
            btnStr = $"{price}", confirmCallback = onClickConfirm, closeCallback = closeCallback,
        }, ViewManager.ViewLayer.DIALOG, true).GetComponent<BuyPropViewLogic>();

    public static void showNoADFill() => RewardVideo.TellNone();

    /// <summary>New players get the props one after another.</summary>
    void ShowOpenProps()
    {
        foreach (var button in PropButtons)
        {
            button.OnEnter();
            button.SetSelfActive(GuideManager.Instance.GetOpenState(((int)PropOf(button)).ToString())
                || button == Shandian && RobotPassLevelController.IsAutoPassLevel);
        }
    }

    void OnItemChange(int tag, object data)
    {
        if (ButtonOf(Convert.ToInt32(data)) is { } button)
            UpdatePropBtnView(button);
    }

    void UpdatePropBtnView(GameButtonLogic button)
    {
        var prop = PropOf(button);
        button.SetCount(Player.itemDataModel.GetItemNum((int)prop, true));
        button.SetPrice(PropPayment.PriceOf(prop));
    }

    void UpdateADItemView(int tag, object data)
    {
        var offer = Player.userADDataModel.GetADItemStatus();
        Shandian.SetVideo(offer == ADItemStatus.Lightning);
        Shouzhi.SetVideo(offer == ADItemStatus.Finger);
        Tishi.SetVideo(offer == ADItemStatus.Hint);
    }

    /// <summary>Shows how long a prop lasts that was given for some hours.</summary>
    void RefreshTimeLimitedProps(int tag, object data)
    {
        int prop = data?.ToString().ToInt() ?? 0;
        if (ButtonOf(prop) is not { } button)
            return;
        var (time, shake) = (button.TimePropItem, button.GetComponent<Animation>());
        if (Player.itemDataModel.GetItemByID(prop) is { startTime: > 0 } stack)
        {
            if (time.TimeLab.Value.Length > 0)
                time.animation?.Play();
            time.Show();
            // Hints for some hours may come before hints are open to the player.
            if (button == Tishi)
                Tishi.Show();
            time.UpdateTimeLimitedProp(stack, Player.itemDataModel.GetIItemVOById(stack.id), shake);
        }
        else
        {
            time.Hide();
            // It comes to rest by itself: stopped on its way, the picture would stay crooked.
            shake.WrapMode = WrapMode.Once;
        }
        UpdatePropBtnView(button);
    }

    GameButtonLogic ButtonOf(int prop) => (EItemID)prop switch
    {
        EItemID.Lightning => Shandian,
        EItemID.Hint => Tishi,
        EItemID.Finger => Shouzhi,
        _ => null,
    };

    EItemID PropOf(GameButtonLogic button)
        => button == Shandian ? EItemID.Lightning : button == Tishi ? EItemID.Hint : EItemID.Finger;
}
