/*
 * Lets the player gain doubled pizzas by a video or doubled tips by a purchase. OnEnter looks up
 * the pack and fills both offers, and each tick of UPDATE_TIMER asks the model again whether they
 * can still be had. A watched video ends in AfterVideo, which books the time and animates the
 * clock. A purchase comes back as an event to OnPurchaseComplete, which books it, runs the
 * opener's callBack and closes the dialog. The tick and the animation both write the clock, and
 * m_TimerAction decides whose turn it is.
 */
using QTK;

/// <summary>The takeaway's two offers: double pizzas for a while, for a video; and double tips for the whole run, for sale.</summary>
[PrefabPath("TakeawayShopView")]
public sealed class TakeawayShopViewLogic : CountedDialogLogic
{
    const string DoublingVideo = "20";
    const int ReportedScene = 6, ReportedKind = 15;

    public Button BtnVideo, BtnBuy;
    public GameObject ImgBtnVideoBgGray, ImgBtnBuyBgGray, VideoTipBg;
    public Text VideoLabInfo1, VideoLabTips, LabBtnBuy, TopLabTimer;
    public Transform RewardOtherNode;
    public GameObject RewardBaseNode, FlyNode;
    public Animation TopIconAnim;
    public ParticleSystem TopIconFanKui;

    ShopVO productInfo;
    /// <summary>Running while the clock has yet to show what a video has added.</summary>
    Tween m_TimerAction;

    static TakeawayModel Model => Player.takeawayModel;

    public override void OnEnter()
    {
        this.CoverHud();
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) =>
        {
            UpdateVideoOffer();
            UpdatePackOffer();
        });
        AddEventListener(UserEventType.OPEN_RECEIVE_REWARD, OnPurchaseComplete);
        // Must come before ShowPack, which reads it. It may be null: the pack then shows no price
        // or rewards and cannot be bought.
        productInfo = Player.shopDataModel.GetShopVOById(Model.GetTakeawayGiftShopId());
        UpdateVideoOffer();
        ShowPack();
        VideoLabInfo1.Value = LocalizedLang.GetUIValueByKey("DoublePizza_test1")
            .Replace("{#1}", OrderScreenLogic.Digits(Model.GetTakeawayDoubleTimerBuff(false)));
        Report(GiftReport.Opened);
    }

    public void OnClickClose()
    {
        Report(GiftReport.Closed);
        CloseViewAin();
    }

    public void OnClickDoubleItem()
    {
        // Asked again here, as the button's look can be as old as the last tick.
        if (Model.CheckDoubleItemState())
            RewardVideo.Show(DoublingVideo, AfterVideo, countsMiss: true);
    }

    public void OnClickDoubleReward()
    {
        GiftReports.Click(ReportedKind);
        // The click is reported in any case, but a purchase starts only with a known product,
        // during the run and while tips are still single, so the doubling is not sold a second
        // time.
        if (productInfo is not null && Model.IsPlaying && Model.GetDoubleRewardMultiple() == 1)
            Player.shopDataModel.PurchaseProduct(productInfo);
    }

    static void Report(GiftReport what) => GiftReports.EventDotMethod(what, ReportedScene, ReportedKind);

    void UpdateVideoOffer()
    {
        BtnVideo.Interactable = Model.CheckDoubleItemState();
        ImgBtnVideoBgGray.SetActive(!BtnVideo.Interactable);
        VideoTipBg.SetActive(BtnVideo.Interactable);
        VideoLabTips.Value = OrderScreenLogic.Digits(Model.GetTakeawayCanVideoCount());
        // While the tween waits or counts, the tick leaves the clock alone; otherwise the new
        // total would appear before the pizza has landed.
        if (m_TimerAction is null)
            ShowTime(Model.BuffSecondsLeft);
    }

    void ShowTime(float seconds) => TopLabTimer.Value = TimeManager.Instance.GetTimeFormatString3((long)seconds, 2);

    /// <summary>Asked every second, since a late order is booked without a word to the screens.</summary>
    void UpdatePackOffer()
    {
        BtnBuy.Interactable = Model.GetDoubleRewardMultiple() == 1;
        ImgBtnBuyBgGray.SetActive(!BtnBuy.Interactable);
    }

    void ShowPack()
    {
        UpdatePackOffer();
        if (productInfo is null)
            return;
        LabBtnBuy.Value = OfferText.Buy(productInfo);
        foreach (var good in productInfo.getRewardList())
            CloneGamemObject(RewardBaseNode, RewardOtherNode, default).GetComponent<TakeawayAwardItemLogic>().InitAwardItemData(good, false);
    }

    /// <summary>The time is booked first; the flight only shows it.</summary>
    void AfterVideo()
    {
        // Must be read before the video's time is booked, as the clock counts up from it: with 100
        // seconds left and 600 added, it runs from 100 to 700.
        float before = Model.BuffSecondsLeft;
        Model.UpdateDoubleItemTiemr();
        // The dialog may have been closed during the video. The time is booked by then, and only
        // the animation is dropped.
        if (!this.Exists())
            return;
        var (pizza, clock) = (CloneGamemObject(FlyNode, Transform, default).Transform, TopIconAnim.Transform.Position);
        (pizza.Position, pizza.LocalScale) = (BtnVideo.Transform.Position, Vector3.Zero);
        new Sequence().Append(pizza.ScaleTo(1.5f, 0.5)).Append(pizza.ScaleTo(1, 0.5)).SetTarget(pizza);
        // Needs the position set above, as the curve starts at the video button. It is bent by a
        // point 2.6 to the right of that start and 1 below the clock.
        var curve = UIAnimationExtend.GetBeizerList(pizza.Position, new(pizza.Position.X + 2.6f, clock.Y - 1, clock.Z), clock, 15);
        pizza.MoveAlong(curve, 1).SetEase(Ease.InOutSine).OnComplete(() =>
        {
            Destroy(pizza.GameObject);
            this.PlayClip(TopIconAnim, "SuccessView_huobi_ani");
            TopIconFanKui.Play();
        });
        m_TimerAction?.Kill();
        // The delay of 1 second equals the length of the flight, so the clock starts to count as
        // the pizza arrives. The field is set before UpdateVideoOffer, which therefore refreshes
        // the button and the count but not the clock. Its return to null hands the clock back to
        // the tick.
        m_TimerAction = Tween.To(() => before, ShowTime, (float)Model.BuffSecondsLeft, 0.5).SetDelay(1).SetTarget(this).OnComplete(() => m_TimerAction = null);
        UpdateVideoOffer();
    }

    void OnPurchaseComplete(int tag, object data)
    {
        // The event tells of other purchases too, so the ids are compared. Without a productInfo
        // the right side is null, which equals no id, and the method returns.
        if (data is not PayEventData { shopVO: { } product } payment || product.id != productInfo?.id)
            return;
        // A failed payment is reported as well, but the dialog stays open and another try is
        // possible.
        Report(payment.isSuccess ? GiftReport.Bought : GiftReport.Unpaid);
        if (!payment.isSuccess)
            return;
        // Screens hear of it before the model does, and the order slip must show the doubled tips.
        Model.VerifyOrderCallback(product);
        DataOrNew<TakeawayShopViewData>().callBack?.Invoke();
        CloseView(false);
    }
}
