/*
 * Runs the wheel inside a level, from a weighted draw to the payment. OnEnter bars the level's
 * operation and fills the segments, and onClickSpin allows one spin. OnStopSpin then offers a
 * plain claim, a video or a shop product. Claim pays the first two, while a purchase comes back
 * through the receive-reward events. CloseView ends it once: it lifts the bar, reports, passes a
 * won prop to the level and pays a drawn item that wasn't taken.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The free spin that a level offers. A prop that it wins goes to work as soon as the wheel has closed.</summary>
[PrefabPath("UIGameWheelView")]
public sealed class UIGameWheelViewLogic : BaseWheelViewLogic
{
    const string VideoPlacement = "17";

    public GameObject NormalRewardNode, ShopRewardNode, ShopDiscountNode;
    public Text ShopDiscountText, ShopText, lbVideoSpin, lbRewardVideo;
    /// <summary>Beside what a video brings.</summary>
    public List<Image> PrizeIcon = [];
    /// <summary>Coins or diamonds first, then the other goods.</summary>
    public List<AwardItemLogic> ShopRewardItems = [];

    /// <summary>
    /// rewardStatus says that the player got something, which keeps KeepPrize from paying again.
    /// hasReported lets the closing work run only once.
    /// </summary>
    bool rewardStatus, isRewardRate, hasReported;

    protected override float FirstAngle => 0;
    protected override InfoReportSource Source => InfoReportSource.UIGameWheel;
    protected override string OverClip => "GameWheelView_over";

    /// <summary>
    /// Null before the spin, and for a segment without a shop product; many branches below turn on
    /// this.
    /// </summary>
    ShopVO Product => wheelVO is null ? null : itemList[wheelIndex].shopData;

    public override void OnEnter()
    {
        DispatchEvent(Level.BAN_OPERTION, true);
        AddEventListener(UserEventType.OPEN_RECEIVE_REWARD, OpenShopReward);
        AddEventListener(UserEventType.CLOSE_RECEIVE_REWARD, OnSucceeedBuyShop);
        AnalyticInit.Send("g_Turntable", new { g_Turntable_undo = "0" });
        base.OnEnter();
        initView(Model.LoadGameWheelItems());
        ChangeBtnState(BtnState.Spin);
    }

    public override void CloseView(bool isFromParent)
    {
        if (!hasReported)
        {
            hasReported = true;
            (WheelModel.LastShowGameWheelBtnTime, WheelModel.CanCheckWheel) = (TimeManager.Instance.GetTimeStamp(true), true);
            // Lifts the bar set in OnEnter, before UserItem sends a won prop to the level.
            DispatchEvent(Level.BAN_OPERTION, false);
            UserItem();
            KeepPrize();
        }
        base.CloseView(isFromParent);
    }

    public override void onClickSpin()
    {
        // SpinTo sets wheelVO, so a second press does nothing.
        if (wheelVO is null && !isClosing && wheelVOList.Count > 0)
            SpinTo(GetWheelIndex(), true);
    }

    public override void onClickClaim() => Claim(false, false);
    /// <summary>
    /// Pays without the rate: twice the count, or the rate itself if the count is 0.
    /// </summary>
    public override void onClickVideo() => RewardVideo.Show(VideoPlacement, () => Claim(true, false));
    /// <summary>
    /// Pays the count times the rate plus one.
    /// </summary>
    public override void OnClickVideoSpin() => RewardVideo.Show(VideoPlacement, () => Claim(true, true));
    /// <summary>
    /// Nothing is paid here; OpenShopReward does that when the event for this product arrives.
    /// </summary>
    public void OnClickShopItem() => Player.shopDataModel.PurchaseProduct(Product);

    public override void onClickClose()
    {
        Log.I("=====btn state:" + btnState);
        // Closing on these two still takes the plain prize. In the other states the wheel just
        // closes, unless it is turning.
        if (btnState is BtnState.VideoSpin or BtnState.Claim)
            onClickClaim();
        else if (!Spining)
            CloseAin();
    }

    /// <summary>The weights are percentages.</summary>
    public int GetWheelIndex()
    {
        if (WheelModel.DebugWheelIndex >= 0 && WheelModel.DebugWheelIndex < wheelVOList.Count)
            return WheelModel.DebugWheelIndex;
        // The upper bound is exclusive, so the draw runs from 1 to 100.
        int drawn = Rng.Shared.Next(1, 101), sum = 0;
        // Takes the first segment whose running sum reaches the draw. With weights of 50, 30 and
        // 20, a 50 gives index 0, a 51 index 1 and an 81 index 2.
        int index = wheelVOList.FindIndex(segment => (sum += segment.getRewardData().weight) >= drawn);
        if (index < 0)
            Log.E("GetWheelIndex Error:" + drawn);
        // If the weights add up to less than the draw, nothing is found; the error is logged and
        // the first segment is used.
        return Math.Max(0, index);
    }

    protected override void OnStopSpin()
    {
        // Must match GiveReward's sums: a count of 3 and a rate of 2 show "+9" and "+2".
        var prize = wheelVO.getRewardData();
        (lbVideoSpin.Value, lbRewardVideo.Value) = ($"+{prize.reward_num * (prize.ad_reward_rate + 1)}", $"+{prize.ad_reward_rate}");
        PrizeIcon.ForEach(icon => icon.Sprite = WheelItem.icon.Sprite);
        // A product comes first. Otherwise a count alone gives Claim and a rate alone VideoClaim;
        // the remaining cases, such as both above 0, give VideoSpin.
        ChangeBtnState(Product is not null ? BtnState.ShopItem : (prize.reward_num > 0, prize.ad_reward_rate > 0) switch
        {
            (true, false) => BtnState.Claim,
            (false, true) => BtnState.VideoClaim,
            _ => BtnState.VideoSpin,
        });
        NormalRewardNode.SetActive(Product is null);
        ShopRewardNode.SetActive(Product is not null);
        if (Product is not null)
            ShowProduct();
    }

    protected override void Fly(ItemVO item)
    {
        base.Fly(item);
        ItemDataModel.NotifyChanged(item.id);
    }

    List<ItemVO> Goods() => [.. Product.getRewardList(), .. Product.getSpecialRewardList()];

    void ShowProduct()
    {
        ShopDiscountNode.SetActive(Product.discount >= 1);
        (ShopDiscountText.Value, ShopText.Value) = ($"{Product.discount}%", "$ " + Product.price);
        // False sorts before true, so money leads; the sort is stable and keeps the order of the
        // rest.
        var goods = Goods().OrderBy(static good => !ChancePrizes.IsMoney(good.id)).ToList();
        for (int i = 0; i < ShopRewardItems.Count; i++)
        {
            // Spare slots are hidden. Goods beyond the last slot aren't shown, yet OpenShopReward
            // still gives them.
            ShopRewardItems[i].SetSelfActive(i < goods.Count);
            if (i < goods.Count)
                ShopRewardItems[i].InitView(goods[i], this);
        }
    }

    void Claim(bool isVideo, bool isVideoRate)
    {
        // A video may end after the view has gone or the prize was taken.
        if (!this.Exists() || !HasPrize)
            return;
        (rewardStatus, isRewardRate) = (GiveReward(isVideo, isVideoRate), isVideoRate);
        Model.SaveLevelWheelData();
        CloseAin(0.05);
    }

    /// <summary>The store has given the goods, and shows them.</summary>
    void OpenShopReward(int tag, object data)
    {
        // The event may concern another product, or carry other data; both are ignored.
        if (Product is null || (data as PayEventData)?.shopVO.id != Product.id)
            return;
        // Set before the reward view closes, since OnSucceeedBuyShop closes the wheel only when it
        // is true.
        rewardStatus = true;
        Goods().ForEach(good => Player.itemDataModel.GetItem(good.id, good.num, EItemChgReason.None, Source));
        Model.SaveLevelWheelData();
        // Hidden rather than closed, so the wheel still hears the event that ends the reward view.
        SetViewVisible(false);
    }

    void OnSucceeedBuyShop(int tag, object data)
    {
        if (rewardStatus)
            CloseView(false);
    }

    /// <summary>The level may end while the wheel turns. What it has drawn is the player's.</summary>
    void KeepPrize()
    {
        // Pays only a drawn item with a count above 0 that hasn't been given. A product still has
        // to be bought, and a prize with a count of 0 needs its video.
        if (rewardStatus || wheelVO is null || Product is not null || !wheelVO.IsItem() || wheelVO.getRewardData() is not { reward_num: > 0 } prize)
            return;
        // Pays the plain count, without any video's rate.
        ChancePrizes.GiveItem(new() { id = prize.reward_id, num = prize.reward_num }, Source);
        Model.SaveLevelWheelData();
    }

    void UserItem()
    {
        AnalyticInit.Send("g_Turntable", new
        {
            g_Turntable_begin = $"{wheelIndex + 1}", g_Turntable_end = Flag(clickStop), g_Turntable_claim = Flag(rewardStatus),
            g_turntable_win = Flag(isRewardRate),
        });
        // rewardStatus is checked first: it is true only after a spin, so wheelVO is set. A prize
        // paid by KeepPrize leaves it false and isn't put to use in the level.
        if (rewardStatus && wheelVO.IsItem() && wheelVO.getRewardData().reward_id is >= (int)EItemID.Lightning and <= (int)EItemID.Finger and var prop)
            DispatchEvent(Level.WheelUseItem, prop);

        static string Flag(bool isSo) => isSo ? "1" : "0";
    }
}
