/*
 * Shows one star gift, either for a video or for sale, as StarGiftViewData says. OnEnter fills the
 * matching half, and a watched video or a successful purchase ends in Take, which counts the gift
 * in the model and closes the dialog. The close button instead starts the rest of the screen that
 * opened it. Reports go through StarGiftEvent with the kind and the screen.
 */
using QTK;

/// <summary>Stars for a video, or for sale. Closing it takes two presses: the first one warns.</summary>
[PrefabPath("StarGiftView")]
public sealed class StarGiftViewLogic : OfferDialogLogic
{
    const string AdScene = "22";

    public Text lbTitle, lbADStarNum, lbIAPStarNum, lbPrice;
    public GameObject giftVideo, giftIAP, bubbleTips;

    [NotCopied] public StarGiftViewData Data;
    /// <summary>
    /// Set once on entering, so a video pays the number that was shown.
    /// </summary>
    [NotCopied] public int rewardStarNum;
    /// <summary>
    /// isClickClose stays true until a gift is taken, so OnExit reports a close just for a dialog
    /// left without one.
    /// </summary>
    [NotCopied] public bool wantClose, isClickClose = true;

    protected override TopUIInfoType[] TopSub => [TopUIInfoType.COIN, TopUIInfoType.MONEY, TopUIInfoType.STAR];

    bool IsVideo => Data.giftType == StarGiftType.StarGift_Video;

    public static void StarGiftEvent(StarGiftType giftType, StarGiftScene giftScene, string action)
    {
        if (giftType == StarGiftType.NONE)
            return;
        // The screen is sent one higher than its number: StarGift_MainUI, which is 0, goes out as
        // 1.
        var values = new Dictionary<string, int> { ["g_starGift_type"] = (int)giftType, ["g_starGift_sense"] = (int)giftScene + 1, [action] = 1 };
        AnalyticInit.Send("g_starGift", values);
    }

    public override void OnEnter()
    {
        Data = DataOrNew<StarGiftViewData>();
        // What follows reads productInfo, so it must not run when the product is not accepted.
        if (!Offer(Player.shopDataModel.GetStarGiftProduct()))
            return;
        rewardStarNum = IsVideo ? StarGiftModel.StarsForVideo : productInfo.GetItemNum((int)EItemID.Star);
        giftVideo.SetActive(IsVideo);
        giftIAP.SetActive(!IsVideo);
        (IsVideo ? lbADStarNum : lbIAPStarNum).Value = $"+{rewardStarNum}";
        lbPrice.Value = productInfo.PriceText;
        Report("g_starGift_open");
    }

    public override void SetLocalization(int tag, object data)
        => LocalizedLang.SetUITextLocalization(lbTitle, IsVideo ? "StarGift_Ad_title" : "StarGift_shop_title");

    public void OnClickVideo() => RewardVideo.Show(AdScene, VideoReward);

    public override void OnClickBuyBtn()
    {
        // Reports the press, not the sale; the result arrives in OnOwnPurchase, where a failure
        // counts nothing and leaves the dialog open.
        base.OnClickBuyBtn();
        Report("g_starGift_buy");
    }

    public override void OnClickCloseBtn()
    {
        if (!wantClose)
        {
            wantClose = true;
            bubbleTips.SetActive(true);
            return;
        }
        Player.starGiftModel.CancleGift(Data.giftScene, false);
        CloseViewAin();
    }

    public override void OnExit()
    {
        if (isClickClose)
            Report("g_starGift_close");
    }

    /// <summary>The player opened it, so no pop-up follows it.</summary>
    public override void CloseCountCallBack() { }

    protected override void OnOwnPurchase(bool isSuccess)
    {
        if (isSuccess)
            Take(StarGiftType.StarGift_IAP);
    }

    /// <summary>The list pays when it opens, so it opens in the tick in which the gift is counted.</summary>
    void VideoReward()
    {
        Take(StarGiftType.StarGift_Video);
        ViewManager.Instance.ShowView<CommonReceiveRewardsViewLogic>(new CommonReceiveRewardsViewData
        {
            from = InfoReportSource.StarGift_Video, rewardList = [new() { id = (int)EItemID.Star, num = rewardStarNum }],
            isAddExtendReward = false, isGOUnLockSlot = false,
        }, ViewManager.ViewLayer.POP, false);
    }

    void Take(StarGiftType type)
    {
        // Counting comes first and does not depend on the dialog, which may be gone when the
        // callback arrives; just the closing needs it.
        Player.starGiftModel.AddGiftCount(type);
        isClickClose = false;
        if (this.Exists())
            CloseViewAin();
    }

    void Report(string action) => StarGiftEvent(Data.giftType, Data.giftScene, action);
}
