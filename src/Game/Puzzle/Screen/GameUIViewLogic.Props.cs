using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>What pressing a prop does, and what it is paid with: a video on offer, one that is owned, or coins.</summary>
public sealed partial class GameUIViewLogic
{
    const string FirstComboKey = "ClickCombo";
    const string VideoOfProps = "6";
    const int LettersOfLightning = 5;

    [NotCopied] public float lastClickHintTime, lastClickLightTime, lastClickFingerTime;

    public void onClickHint()
    {
        if (!BeginPress(ref lastClickHintTime, 0.3f))
            return;
        Flash(Tishi, 0.5f);
        if (ShowsVideo(Tishi, HintByVideo) || !Pay(EItemID.Hint, out bool isOwned))
            return;
        Book(EItemID.Hint, isOwned);
        PlaySound("sound_special_button_click_3");
        Player.userADDataModel.useItemID = EItemID.Hint;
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
        if (ShowsVideo(Shandian, LightningByVideo) || !Pay(EItemID.Lightning, out bool isOwned))
            return;
        Book(EItemID.Lightning, isOwned);
        Player.userADDataModel.useItemID = EItemID.Lightning;
        _lightningLogic();
    }

    /// <summary>The rocket is paid for when the player picks a cell.</summary>
    public void onClickFinger()
    {
        if (!BeginPress(ref lastClickFingerTime, 0.3f))
            return;
        TouchStart = false;
        if (ShowsVideo(Shouzhi, FingerByVideo))
            return;
        var items = Player.itemDataModel;
        if (!items.judgeItemEnough((int)EItemID.Finger, -1) && !items.judgeItemEnough((int)EItemID.Coin, -PriceOf(EItemID.Finger)))
        {
            onCoinNotEnoughLogic();
            return;
        }
        PlaySound("sound_button_click");
        Dispatch(Level.ON_CLICK_FINGER, false);
    }

    /// <summary>The very first recovery is a gift.</summary>
    public void onClickCombo()
    {
        if (IsBusy)
            return;
        Notice();
        if (IsFirstRecovery)
        {
            Player.itemDataModel.UseItem((int)EItemID.Combo, 1, EItemChgReason.CutStock, InfoReportSource.UIGame);
            Store.Set(FirstComboKey, "Click");
        }
        else if (Pay(EItemID.Combo, out bool isOwned))
            Book(EItemID.Combo, isOwned);
        else
            return;
        DoClickCombo();
    }

    public void DoClickCombo()
    {
        PlaySound("sound_special_button_click_3");
        ComfortDog();
        ComboBtn.Hide();
        if (Line == GameCSVType.Challenge)
        {
            m_stageData.IsResumeCombo = true;
            Dispatch(Level.CLICK_COMBOBTN);
            m_stageData.IsResumeCombo = false;
            return;
        }
        var from = ComboBtn.Transform.Position + Vector3.UnitX * 0.5f;
        ComboView.UpdateComboBubble(curGameVO.comboCountCache - 1, false);
        Dispatch(Level.CLICK_COMBOBTN);
        FlyTrail(from, ComboView.ComboTextImage.Transform.Position, () => ComboTipSMoveEffect(0));
    }

    /// <summary>Five letters at once. The lucky wheel gives this away as well.</summary>
    public void _lightningLogic()
    {
        Flash(Shandian, 0.55f);
        PlaySound("sound_button_lightning_2");
        Dispatch(Level.ON_CLICK_LIGHTNING, LettersOfLightning);
    }

    /// <summary>The robot that tries out levels presses the lightning until the board is solved.</summary>
    void AutoPressLighting(int tag, object data)
    {
        UnSchedule(DoAutoPressLighting);
        Schedule(DoAutoPressLighting, 1, 100, -1);
    }

    void DoAutoPressLighting(float dt)
    {
        if (Board is { m_isWin: false })
            _lightningLogic();
    }

    /// <summary>Points to the prop that the player has most of, or to any.</summary>
    void NudgeProp()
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
        if (IsBusy || Clock.SinceScene - last < pause)
            return false;
        last = Clock.SinceScene;
        Notice();
        return true;
    }

    /// <summary>The player has done something: the dog wakes, and what was waiting on the board goes ahead.</summary>
    static void Notice()
    {
        Dispatch(Level.AwakeDog);
        Dispatch(Level.UnScheduleLastWord);
    }

    /// <summary>Takes one that the player owns, else its price in coins, else leads to where there are more.</summary>
    bool Pay(EItemID prop, out bool isOwned)
    {
        var items = Player.itemDataModel;
        isOwned = items.ChangeItemNum((int)prop, -1) >= 0;
        if (isOwned)
            RefreshTimeLimitedProps(0, (int)prop);
        else if (items.ChangeItemNum((int)EItemID.Coin, -PriceOf(prop)) < 0)
        {
            onCoinNotEnoughLogic();
            return false;
        }
        return true;
    }

    /// <summary>Owned props are booked as they are taken.</summary>
    static void Book(EItemID prop, bool isOwned)
    {
        if (!isOwned)
            Player.itemDataModel.UseItem((int)EItemID.Coin, PriceOf(prop), EItemChgReason.CutCoin, InfoReportSource.UIGame);
        else if (prop == EItemID.Combo)
            Player.itemDataModel.UseItem((int)prop, 1, EItemChgReason.CutStock, InfoReportSource.UIGame);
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
        Player.itemDataModel.GetItem((int)prop, 1, EItemChgReason.WatchAD, InfoReportSource.UIGame);
        Player.itemDataModel.UseItem((int)prop, 1, EItemChgReason.WatchAD, InfoReportSource.UIGame);
        Player.userADDataModel.ChangeADItemStatus(ADItemStatus.Done);
        UpdateADItemView(0, null);
    }

    /// <summary>There is no shop yet to send the player to.</summary>
    public void onCoinNotEnoughLogic() => TipViewLogic.Show(LocalizedLang.GetUIValueByKey(LangTypeKey.Title_NotCoin));
    public void showNoADFill() => TipViewLogic.Show(LocalizedLang.GetUIValueByKey(LangTypeKey.Tip_NoADFill));
}
