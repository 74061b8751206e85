/*
 * Runs the home wheel's view from spin button to claimed prize. Both spin buttons end in
 * _InitToSpin, which draws the segment, counts the spin and saves the prize through WheelModel;
 * OnStopSpin then offers the claim buttons. Claim hands the prize over, clears the saved copy and
 * either closes the view or sets up the next spin. A prize still saved from an earlier visit is
 * shown again on entry, and while one waits no new spin can start.
 */
using QTK;

/// <summary>The lucky wheel at the fair. A spin is paid, drawn and saved before the wheel moves.</summary>
[PrefabPath("WheelView")]
public sealed class WheelViewLogic : BaseWheelViewLogic
{
    const string VideoPlacement = "9";
    const double FlightSeconds = 0.9, NextSpinSeconds = 1.2;

    public GameObject spinNode, FreeNode;
    public Image spinIcon;
    public Text lbSpinPrice, lbSpinProgressNum;

    SpinType _SpinType;

    protected override float FirstAngle => WheelDisc.SegmentAngle / 2;
    protected override InfoReportSource Source => InfoReportSource.UIWheel;
    protected override string OverClip => "WheelView_over";

    /// <summary>
    /// Asked again when a video ends, since things may have changed while it played.
    /// </summary>
    bool CanSpin => !Spining && !HasPrize && !isClosing && Model.HasSpinLeft;

    public override void OnEnter()
    {
        base.OnEnter();
        Player.mainPopModel.SavePopSign((int)MainPopId.WHEEL);
        _SpinType = StaticDataManager.instance.getConfigConstant("SpinType", "") == "1" ? SpinType.Type_Coin : SpinType.Type_Video;
        _InitSpinBtnState();
        // Comes after the spin buttons are set up, so that a waiting prize is shown over them.
        LastRewardDeal();
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => LeaveWithTheFair());
        AnalyticInit.Send("g_spin_open", new { g_level_id = StoreReports.Level, g_task_id = StoreReports.DoingTask });
    }

    public override void onClickSpin()
    {
        if (!CanSpin)
            return;
        var price = Model.getPriceItemVO();
        bool isDiamonds = price.id == (int)EItemID.Money;
        if (Player.itemDataModel.GetItemNum(price.id) < price.num)
        {
            if (ChancePrizes.IsMoney(price.id))
                ShopViewLogic.Open(isDiamonds ? EnterShopViewWay.MoneyNotEnough : EnterShopViewWay.CoinNotEnough, this);
            return;
        }
        // Reported kinds: 1 for a free spin or a price that is not money, 2 for coins, 3 for
        // diamonds; a video spin reports 4.
        int kind = price.num < 1 || !ChancePrizes.IsMoney(price.id) ? 1 : isDiamonds ? 3 : 2;
        AnalyticInit.Send("g_spin_click", new { g_spin_type = kind, g_spin_cost = Math.Max(0, price.num) });
        // The price is taken before _InitToSpin, because that call moves the model on to the next
        // spin's price.
        if (price.num > 0)
            Player.itemDataModel.Spend(price.id, price.num, Source);
        _InitToSpin();
    }

    public override void OnClickVideoSpin()
    {
        if (!CanSpin)
            return;
        AnalyticInit.Send("g_spin_click", new { g_spin_type = 4 });
        RewardVideo.Show(VideoPlacement, () =>
        {
            AnalyticInit.Send("g_spin_ad", new { g_spin_ad_result = 1 });
            // The view may have closed or the last spin gone by the time the video ends. A video
            // spin costs nothing but still counts towards the day's spins.
            if (this.Exists() && CanSpin)
                _InitToSpin();
        }, static () => AnalyticInit.Send("g_spin_ad", new { g_spin_ad_result = 0 }));
    }

    public override void onClickClaim()
    {
        if (!HasPrize)
            return;
        ReportClaim("g_claim_click", false);
        Claim(false);
    }

    public override void onClickVideo()
    {
        if (!HasPrize)
            return;
        ReportClaim("g_claim_click", true);
        RewardVideo.Show(VideoPlacement, () => Claim(true));
    }

    /// <summary>Nobody leaves a prize behind.</summary>
    public override void onClickClose()
    {
        if (Spining)
            return;
        // Read before the claim, which may change HasPrize; the delay leaves the prize 0.9 seconds
        // to fly.
        double delay = HasPrize ? FlightSeconds : 0;
        onClickClaim();
        CloseAin(delay);
    }

    /// <summary>
    /// The video claim is offered only when spins are of the coin type and the prize is no costume.
    /// </summary>
    protected override void OnStopSpin()
        => ChangeBtnState(_SpinType == SpinType.Type_Video || wheelVO.IsCostume() ? BtnState.Claim : BtnState.VideoClaim);

    protected override void Fly(ItemVO item)
    {
        base.Fly(item);
        if (ChancePrizes.IsMoney(item.id))
            return;
        ChancePrizes.FlyToPlay(this, WheelItem.icon.Transform);
        this.After(FlightSeconds, static () => AudioManager.Instance.PlayEffect("sound_close_star_fly2"));
    }

    /// <summary>When its days end under the player's eyes the wheel turns no more. A prize that waits is still taken first.</summary>
    void LeaveWithTheFair()
    {
        // Checks the event's status alone: having no spins left does not close the view here.
        if (!Spining && !HasPrize && Model.GetStatus(true) is not (ActivityStatus.PLAYING or ActivityStatus.SHOW))
            CloseAin();
    }

    void _InitSpinBtnState()
    {
        ShowTodaysWheel();
        wheelLightAni.Play("WheelView_light_2_idle");
        var price = Model.getPriceItemVO();
        // With no price left both comparisons are false, so neither the price nor the free sign
        // shows. A price of 0 shows the free sign.
        bool costs = price?.num > 0;
        ChangeBtnState(costs && _SpinType == SpinType.Type_Video ? BtnState.VideoSpin : BtnState.Spin);
        spinNode.SetActive(costs);
        FreeNode.SetActive(price?.num <= 0);
        if (costs)
            (spinIcon.Sprite, lbSpinPrice.Value) = (Load<Sprite>(price.id == (int)EItemID.Money ? "ui_commo_big_diamond" : "ui_small_coin"), $"{price.num}");
        updateSpinProgressNum();
    }

    /// <summary>Midnight may bring another wheel while this one is open.</summary>
    void ShowTodaysWheel()
    {
        // Compares the list itself, not its contents: the segments are rebuilt only when the model
        // has taken another list.
        if (wheelVOList == Model.wheelItemVOList)
            return;
        initView(Model.wheelItemVOList);
        // The last segment is dressed as the top prize because of its place; its worth is not
        // compared.
        itemList.LastOrDefault()?.ShowMaxReward();
    }

    void LastRewardDeal()
    {
        if (Model.getLastWheelReward() is not { } waiting)
            return;
        wheelVO = waiting;
        ShowPrize();
    }

    void _InitToSpin()
    {
        // The draw returns an index into the model's current list, so the segments on screen must
        // match that list first.
        ShowTodaysWheel();
        // The draw must come before the count goes up, as the spin number picks the row of
        // weights. wheelVO is read for saving only after SpinTo.
        SpinTo(Model.randomWheelItemVO(), false);
        Model.changeCurSpinNum();
        Model.saveLastGetWheelReward(wheelVO);
        updateSpinProgressNum();
    }

    /// <summary>
    /// With 5 spins a day and 2 used it reads "3/5". The floor of 0 matters when a new run allows
    /// fewer spins than were already used today.
    /// </summary>
    void updateSpinProgressNum() => lbSpinProgressNum.Value = $"{Math.Max(0, Model.getMaxSpinNum() - Model.getCurSpinNum())}/{Model.getMaxSpinNum()}";

    void Claim(bool isVideo)
    {
        // Guards the video's callback, which can arrive after the view is gone or the prize was
        // claimed.
        if (!this.Exists() || !HasPrize)
            return;
        bool isGiven = GiveReward(isVideo, false);
        // Cleared only after GiveReward, so the saved prize outlasts the handing over; left in
        // place, it would be offered again on the next entry.
        Model.saveLastGetWheelReward(null);
        Player.analyticsModel.StandardEvent_wheelClaim();
        Player.analyticsModel.OnFirebaseEvent(FirebaseEventType.turntableReward_h_reward, Player.analyticsModel.analyticsVO.WheelClaimNum);
        ReportClaim("g_claim_result", isVideo);
        // A costume that was given leads to its chooser even if spins remain; otherwise the view
        // closes after the last spin or readies the next one.
        if (isGiven && wheelVO.IsCostume())
            LeadToCostume(wheelVO.getRewardData());
        else if (!Model.HasSpinLeft)
            CloseAin(FlightSeconds);
        else
            this.After(NextSpinSeconds, _InitSpinBtnState);
    }

    void LeadToCostume(AMoreRewardData costume)
    {
        // The chooser opens from the closing callback, not beside this view.
        CloseAin(0, () =>
        {
            TownSlotManager.Instance.PlaySlotAllCmd(costume.reward_id, null);
            // For a costume the reward's id is the slot and its count is the index of the costume
            // within that slot.
            var choice = new CosplayChoseViewData { isFocus = true, slotId = costume.reward_id, selectCosplayIndex = costume.reward_num };
            ViewManager.Instance.ShowView<CosplayChoseViewLogic>(choice, ViewManager.ViewLayer.NORMAL, false);
        });
    }

    void ReportClaim(string name, bool isVideo) => AnalyticInit.Send(name, new { g_claim_type = isVideo ? 2 : 1, g_spin_gift = wheelVO.RewardObtain });
}
