/*
 * Shows one offer, chosen by the RichmanGiftType in its view data, and sells it or plays its
 * video. OnEnter picks the product, and SetLocalization redraws texts and buttons from the models,
 * also after a video and when the golden road changes. Videos are credited here through
 * RichManGiftModel; purchases go to the shop model, and a bought road comes back as an event.
 */
using QTK;

/// <summary>One of the stall's three offers.</summary>
[PrefabPath("RichmanGiftItem")]
public sealed class RichmanGiftItemLogic : BaseViewLogic
{
    const string VideoPlacement = "21", TipSize = "22";

    /// <summary>One for each <see cref="RichmanGiftType"/>.</summary>
    public List<GameObject> Picture = [];
    public Text lbTitle, lbTips, lbVideoNum, lbPrice;
    public AniButton btnVideo, btnBuy;
    /// <summary>Stands in for a button that has nothing left to give.</summary>
    public GameObject Spent;
    public Text lbSpent;

    RichmanGiftType giftType;
    ShopVO giftShopVO;

    static RichManGiftModel Gifts => Player.richManGiftModel;
    /// <summary>They double what levels bring.</summary>
    static int VideosLeft => !MainLevel.IsLeft ? 0 : Math.Max(0, Gifts.GetDoubleDiceConfig()[0] - Gifts.GetTodayWatchVideoCount());

    bool IsRoad => giftType == RichmanGiftType.Gift_GoldRoad;
    /// <summary>
    /// At the picnic nothing is left to walk. Without a run to count for, a road would be paid and never laid, and without levels nobody gets far on it.
    /// </summary>
    bool IsForSale => giftShopVO is not null && !Player.richmanModel.IsAtPicnic
        && (!IsRoad || MainLevel.IsLeft && Gifts.HasPeriod && !Gifts.HasGoldRoad() && Player.richmanModel.IsPlaying());

    public override void OnEnter()
    {
        // Missing view data gives the first enum value, double dice.
        giftType = viewData as RichmanGiftType? ?? default;
        bool isVideo = giftType == RichmanGiftType.Gift_DoubleDice;
        // Stays null for the video, so IsForSale is false there and the buy button hides.
        giftShopVO = isVideo ? null : IsRoad ? Player.shopDataModel.GetRichManProduct_GoldRoad() : Player.shopDataModel.GetRichManProduct_GoldDice();
        Picture[(int)giftType].SetActive(true);
        AddEventListener(UserEventType.RICHMAN_GIFT_GOLDROAD_UPDATE, SetLocalization);
    }

    public override void SetLocalization(int tag, object data)
    {
        (string Name, List<string> Values) offer = giftType switch
        {
            RichmanGiftType.Gift_DoubleDice => ("doubleDice", [$"{Gifts.GetDoubleDiceConfig()[1]}"]),
            RichmanGiftType.Gift_GoldRoad => ("goldRoad", [TipSize]),
            _ => ("goldDice", [TipSize, $"{giftShopVO?.GetItemNum((int)EItemID.GoldDice) ?? 0}"]),
        };
        lbTitle.Value = LocalizedLang.GetUIValueByKey("Richman_Gift_Title_" + offer.Name);
        lbTips.Value = LocalizedLang.GetUIValueByKey("Richman_Gift_Content_" + offer.Name, offer.Values);
        (lbVideoNum.Value, lbPrice.Value) = ($"{VideosLeft}", giftShopVO?.PriceText ?? "");
        bool isVideo = giftType == RichmanGiftType.Gift_DoubleDice;
        btnVideo.SetSelfActive(isVideo && VideosLeft > 0);
        btnBuy.SetSelfActive(IsForSale);
        Spent.SetActive(isVideo ? VideosLeft == 0 : !IsForSale);
        // Spent videos promise tomorrow while levels are left, and otherwise say that the event
        // has ended. A road that is owned says so; other goods that can't be bought show their
        // price.
        lbSpent.Value = isVideo ? LocalizedLang.GetUIValueByKey(MainLevel.IsLeft ? "Energy_Tomorrow" : nameof(LangTypeKey.EventEnded))
            : IsRoad && Gifts.HasGoldRoad() ? LocalizedLang.GetUIValueByKey("Richman_Gift_Bought") : lbPrice.Value;
    }

    public void OnClickVideo()
    {
        // Tested again at the press, because the button shows the state of the last redraw.
        if (VideosLeft > 0)
            RewardVideo.Show(VideoPlacement, VideoReward, countsMiss: true);
    }

    public void OnClickBuy()
    {
        // The run may have ended or the road may have been granted since the button was drawn.
        if (!IsForSale)
            return;
        AnalyticInit.Send("g_gift_click", new { g_gift_type = IsRoad ? 16 : 17 });
        Player.shopDataModel.PurchaseProduct(giftShopVO);
    }

    void VideoReward()
    {
        Log.I("qwm--RichmanGiftItem:看完视频加时间 (a video has added time)");
        // Credited before the view is tested, so a stall that was closed during the video still
        // pays.
        Gifts.AddDoubleDiceEndtime();
        Gifts.SetTodayWatchVideoCount();
        RichmanReports.Video();
        if (this.Exists())
            SetLocalization(0, null);
    }
}
