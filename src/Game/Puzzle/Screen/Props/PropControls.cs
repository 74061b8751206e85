using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The props' buttons: what they show, and what pressing them does.</summary>
public sealed class PropControls(GameUIViewLogic view) : ScreenPart(view)
{
    const string VideoOfProps = "6";
    const int LettersOfLightning = 5;

    public float lastClickHintTime, lastClickLightTime, lastClickFingerTime;

    public override void Listen()
    {
        Hear(Level.AutoPressLighting, AutoPressLighting);
        Hear(Level.RefreshTimeLimitedProps, RefreshTimeLimitedProps);
        Hear(Level.UPDATE_COMBOBTN, OnUpdateComboBtn);
        Hear(Level.UPDATE_FINGERBTN, OnUpdateFingerBtn);
        Hear(Level.UPDATE_ADITEM, UpdateADItemView);
        Hear(UserEventType.ITEM_UPDATE, OnItemChange);
    }

    public void onClickHint()
    {
        if (!BeginPress(ref lastClickHintTime, 0.3f))
            return;
        screen.Effects.Flash(screen.Tishi, 0.5f);
        if (ShowsVideo(screen.Tishi, HintByVideo) || !Pay(EItemID.Hint))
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
        if (ShowsVideo(screen.Shandian, LightningByVideo) || !Pay(EItemID.Lightning))
            return;
        _lightningLogic();
    }

    /// <summary>The rocket is paid for when the player picks a cell.</summary>
    public void onClickFinger()
    {
        if (!BeginPress(ref lastClickFingerTime, 0.3f))
            return;
        screen.Stroke.TouchStart = false;
        if (ShowsVideo(screen.Shouzhi, FingerByVideo))
            return;
        if (!PropPayment.CanPay(EItemID.Finger))
        {
            onCoinNotEnoughLogic();
            return;
        }
        PlaySound("sound_button_click");
        Dispatch(Level.ON_CLICK_FINGER, false);
    }

    public void onClickCombo()
    {
        if (screen.IsBusy)
            return;
        Notice();
        if (WithdrawRecovery())
            return;
        if (PropPayment.PayRecovery())
            DoClickCombo();
        else
            onCoinNotEnoughLogic();
    }

    /// <summary>Too few words are left for a lost combo to earn anything: it is no longer for sale.</summary>
    public bool WithdrawRecovery()
    {
        if (!screen.ComboBtn.GameObject.ActiveSelf || Stage.IsRecoveryOfUse)
            return false;
        screen.ComboBtn.Hide();
        screen.ComboView.ComboBarGray.Hide();
        screen.ComboView.UpdateComboBubble(0, true);
        return true;
    }

    public void DoClickCombo()
    {
        PlaySound("sound_special_button_click_3");
        screen.Moods.ComfortDog();
        screen.ComboBtn.Hide();
        if (Line == GameCSVType.Challenge)
        {
            Stage.IsResumeCombo = true;
            Dispatch(Level.CLICK_COMBOBTN);
            Stage.IsResumeCombo = false;
            return;
        }
        var from = screen.ComboBtn.Transform.Position + Vector3.UnitX * 0.5f;
        screen.ComboView.UpdateComboBubble(Record.comboCountCache - 1, false);
        Dispatch(Level.CLICK_COMBOBTN);
        screen.Effects.FlyTrail(from, screen.ComboView.ComboTextImage.Transform.Position, () => screen.Combo.ComboTipSMoveEffect(0));
    }

    /// <summary>Five letters at once. The lucky wheel gives this away as well.</summary>
    public void _lightningLogic()
    {
        screen.Effects.Flash(screen.Shandian, 0.55f);
        PlaySound("sound_button_lightning_2");
        Dispatch(Level.ON_CLICK_LIGHTNING, LettersOfLightning);
    }

    /// <summary>The robot that tries out levels presses the lightning until the board is solved.</summary>
    void AutoPressLighting(int tag, object data)
    {
        screen.UnSchedule(DoAutoPressLighting);
        screen.Schedule(DoAutoPressLighting, 1, 100, -1);
    }

    void DoAutoPressLighting(float dt)
    {
        if (Board is { m_isWin: false } && !screen.Labels.m_isLock)
            _lightningLogic();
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
        if (screen.IsBusy || Clock.SinceScene - last < pause)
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
        if (!SDKManager.Instance.ShowRewardVdeo(VideoOfProps, watched))
            showNoADFill();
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

    public void showNoADFill() => TipViewLogic.Show(LocalizedLang.GetUIValueByKey(LangTypeKey.Tip_NoADFill));

    public GameButtonLogic[] PropButtons => field ??= [screen.Shandian, screen.Shouzhi, screen.Tishi];

    /// <summary>New players get the props one after another.</summary>
    public void ShowOpenProps()
    {
        screen.ComboBtn.Hide();
        foreach (var button in PropButtons)
        {
            button.OnEnter();
            button.SetSelfActive(GuideManager.Instance.GetOpenState(((int)PropOf(button)).ToString())
                || button == screen.Shandian && RobotPassLevelController.IsAutoPassLevel);
        }
        screen.ComboBtn.OnEnter();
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

    public void UpdateADItemView(int tag, object data)
    {
        var offer = Player.userADDataModel.GetADItemStatus();
        screen.Shandian.SetVideo(offer == ADItemStatus.Lightning);
        screen.Shouzhi.SetVideo(offer == ADItemStatus.Finger);
        screen.Tishi.SetVideo(offer == ADItemStatus.Hint);
    }

    public void UpdateComboBtnView() => screen.ComboBtn.SetPrice(PropPayment.IsFirstRecovery ? 0 : PropPayment.PriceOf(EItemID.Combo));

    void OnUpdateComboBtn(int tag, object data)
    {
        bool canRecover = data is true;
        Offer(screen.ComboBtn, canRecover);
        if (!canRecover)
            return;
        UpdateComboBtnView();
        Dispatch(UserEventType.GUIDE_OPEN_NEW_FUNCTION, ComboDisplay.ComboRecover);
    }

    void OnUpdateFingerBtn(int tag, object data) => Offer(screen.Shouzhi, data is true);

    /// <summary>Shows a button, which pops up, or hides it.</summary>
    public static void Offer(GameButtonLogic button, bool isOffered)
    {
        bool isNew = isOffered && !button.GameObject.ActiveSelf;
        button.SetSelfActive(isOffered);
        if (!isNew)
            return;
        button.Transform.LocalScale = new(0.3f);
        button.Transform.ScaleTo(1, 0.35).SetEase(Ease.OutBack);
    }

    /// <summary>Shows how long a prop lasts that was given for some hours.</summary>
    public void RefreshTimeLimitedProps(int tag, object data)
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
            if (button == screen.Tishi)
                screen.Tishi.Show();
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
        EItemID.Lightning => screen.Shandian,
        EItemID.Hint => screen.Tishi,
        EItemID.Finger => screen.Shouzhi,
        _ => null,
    };

    EItemID PropOf(GameButtonLogic button)
        => button == screen.Shandian ? EItemID.Lightning : button == screen.Tishi ? EItemID.Hint : EItemID.Finger;
}
