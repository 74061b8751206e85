/*
 * Sells each offer through its own screen and checks when offers come up by themselves. Owned and
 * After compare the player's goods with what a product promises, so After has to be called before
 * the purchase. Other tests fill the gift centre or make the player short of something, come home,
 * and count or look for what pops up. Limits per day and closing times are tested by moving the
 * clock and by restarting.
 */
using QTK;
using static QTK.MainPopId;

namespace Tests;

/// <summary>Every offer's own screen, and the pop-ups that bring them.</summary>
public sealed class OfferTests : OfferWorld
{
    /// <summary>
    /// Owned and After both follow this order, which lets their arrays be compared directly.
    /// </summary>
    static readonly EItemID[] goods = [EItemID.Coin, EItemID.Star, EItemID.Money, EItemID.Lightning, EItemID.Hint, EItemID.Finger];

    static int[] Owned() => Array.ConvertAll(goods, Count);
    static int[] After(ShopVO product) => Array.ConvertAll(goods, item => Count(item) + product.GetItemNum((int)item));

    [Theory]
    [InlineData("ice", 101), InlineData("props", 63), InlineData("strategy", 56), InlineData("stars", 57)]
    [InlineData("no ads", NoAds), InlineData("quiet week", 32), InlineData("furniture", 58)]
    public void A_dialog_sells_its_own_product_and_takes_no_other_purchase_for_it(string offer, int productId)
    {
        // The settings for all cases are made together. OfferPack matters to "props" and
        // "strategy", which both end up in ShowPack.
        var options = new OfferOptions { IsStarGiftSold = true, OfferPack = offer == "props" ? OfferOptions.Pack.Props : OfferOptions.Pack.StrategyDiamonds };
        Action show = offer switch
        {
            "ice" => options.ShowIceGift,
            "stars" => options.ShowStarGift,
            "no ads" => options.ShowRemoveAds,
            "quiet week" => options.ShowNoAdsGift,
            "furniture" => options.ShowFurnitureGift,
            _ => options.ShowPack,
        };
        show();
        Frame.Run(1);
        var dialog = Find<OfferDialogLogic>();
        Assert.Equal(productId, dialog.productInfo.id);

        // A declined payment and the purchase of something else must both leave the dialog open,
        // since neither sold its product.
        PressBuy();
        PhoneSheets.Decline();
        Buy(Product(Coins500));
        Frame.Run(1);
        Collect();
        Assert.True(dialog.Exists());

        // Counted after the 500 coins were bought, so they are already part of the expected
        // amounts.
        var expected = After(dialog.productInfo);
        BuyWhatIsShown();
        Assert.False(dialog.Exists());
        Assert.Equal(expected, Owned());
        // Each offer remembers its sale in a different place. The last case serves both "no ads"
        // and "quiet week".
        Assert.True(offer switch
        {
            "ice" => Ice.iceSpecialGiftVO.isEnd,
            "props" => Models.commonPropGiftModel.SecondsLeft is null,
            "strategy" => Models.commonStrategyGiftDiamondModel.SecondsLeft is null,
            "stars" => Models.starGiftModel.GetTodayGiftNum(StarGiftType.StarGift_IAP) == 1,
            "furniture" => !Models.furnitureModel.JudgeFurnitureSysIsOpen() && !Models.cosplayDataModel.isCosplayLock(1207, 108),
            _ => Models.userADDataModel.IsADRemoved(),
        });
    }

    [Fact]
    public void Buying_a_page_of_the_gift_centre_removes_that_page_only()
    {
        OfferSamples.Centre();
        // The centre stays open for a day, 86400 seconds, less up to 10 that may have passed since
        // it was filled.
        Assert.InRange(Centre.CheckGiftIntegrationOpen().timer, 86390, 86400);
        // Takes pages from the middle: index 3 of six, then 2, 2, 1, 1 and 0. A removal that just
        // drops the first or last page would be noticed.
        for (int pages = 6; pages > 0; pages--)
        {
            var pack = (ActivityTypeID)Centre.giftActivityTypeList[pages / 2];
            GiftIntegrationViewLogic.Show(pack, 0);
            Frame.Run(1);
            if (pages == 6)
            {
                // An unrelated purchase must not remove a page, which would upset the count
                // checked below. Once is enough, so it happens in the first round.
                Buy(Product(Coins500));
                Collect();
            }
            // The ice gift has no pack of its own kind, so its product is taken from the ice
            // model.
            var expected = After(GiftIntegrationModel.PackOf(pack)?.curComGiftProduct ?? Ice.iceGiftShopVO);
            BuyWhatIsShown();
            Assert.Null(Find<GiftIntegrationViewLogic>());
            Assert.Equal(expected, Owned());
            // The centre closes together with its last page and not before.
            Assert.Equal((pages > 1, pages - 1), (Centre.CheckGiftIntegrationOpen().isOpen, Centre.giftActivityTypeList.Count));
            Assert.DoesNotContain((int)pack, Centre.giftActivityTypeList);
        }
        // Six pages were sold. The coins bought in between must not be reported as a sale of the
        // centre.
        Assert.Equal(6, Reported("g_giftcenter_buy"));
    }

    [Fact]
    public void The_gift_centre_opens_a_page_further_for_each_minute_that_it_was_closed()
    {
        OfferSamples.Centre();
        var list = Centre.giftActivityTypeList;
        // Full minutes count, and each step goes on from the last. From page 0, 150 seconds lead
        // to 2, 30 seconds change nothing, and 250 seconds add 4, which passes the sixth page and
        // returns to 0.
        foreach (var (seconds, first) in new[] { (150, 2), (30, 2), (250, 0) })
        {
            // The time of closing must be noted before the clock moves, as the minutes are counted
            // from it.
            Centre.MarkSeqencingCloseTimeStamp();
            WallClock.Skip(TimeSpan.FromSeconds(seconds));
            Assert.Equal(list[first], (int)Centre.GetGiftIntegrationOpenData(false)[0]);
        }
    }

    [Fact]
    public void Coming_home_brings_one_offer_each_time_and_none_twice_a_day()
    {
        Own(EItemID.Coin, 5000);
        Own(EItemID.Money, 500);
        OfferSamples.Centre();
        OfferSamples.Furniture();
        OfferSamples.Props();
        MainPopId[] offers = [FURNITURE, ICE_GIFT, COMMON_GOLD_GIFT, COMMON_DIAMOND_GIFT, COMMON_PROP_GIFT];
        // Three visits bring one offer each, although five kinds were asked for. The fourth finds
        // nothing left for today.
        foreach (int expected in new[] { 1, 1, 1, 0 })
        {
            ComeHome(offers);
            int shown = 0;
            // Closes and counts until nothing is open, so two offers on one visit would give 2 and
            // fail.
            while (CloseWhatIsShown())
                shown++;
            Assert.Equal(expected, shown);
            AssertHomeIsFree();
        }
        // Closing the pop-ups does not end the offers: their icons stay at home until the time
        // runs out, which the five days below bring about.
        Assert.NotNull(Find<GiftIntegrationIconUIViewLogic>());
        Assert.NotNull(Find<CommonGiftIconUIViewLogic>());
        SkipDays(5);
        Frame.Run(2);
        Assert.Null(Find<GiftIntegrationIconUIViewLogic>());
        Assert.Null(Find<CommonGiftIconUIViewLogic>());
    }

    [Fact]
    public void Nothing_is_offered_before_level_25()
    {
        LevelOptions.JumpTo(24);
        // Having nothing at all is the best reason to be offered something, so the level alone
        // must hold the offers back.
        foreach (var item in goods)
            Own(item, 0);
        ServerManager.Instance.StartActivity("1007");
        Pops.ExitUpdatePopList();
        // Lets the list of pop-ups be filled without any of them opening, so that it can be read.
        Pops.CanPop = false;
        Frame.Run(0.3);
        Pops.EnterUpdatePopList();
        Pops.EnterUpdatePreferentialGiftPopList();
        Assert.DoesNotContain(Pops.popDic.Keys, id => Pops.Pops[id] is GiftCentrePop or PropGiftPop or RemoveAdsPop or RemoveAdsGiftPop or FurniturePop);
        Assert.Equal(StarGiftType.NONE, Models.starGiftModel.GetStarGiftType(StarGiftScene.StarGift_TaskView));
        Assert.True(Ice.minLevelLimit >= 25);
    }

    [Fact]
    public void The_cloud_comes_to_a_player_short_of_stars_first_with_a_video_and_then_with_a_pack()
    {
        var gifts = Models.starGiftModel;
        // Three stars are enough to keep the cloud away. With one it appears within 11 seconds.
        Own(EItemID.Star, 3);
        Frame.Run(11);
        Assert.Null(Find<StarGiftCloudLogic>());
        Own(EItemID.Star, 1);
        Frame.Run(11);
        Find<StarGiftCloudLogic>().OnClickStar();
        Frame.Run(1);
        var view = Find<StarGiftViewLogic>();
        view.OnClickCloseBtn();
        view.OnClickVideo();
        PhoneSheets.Decline();
        // The declined video gives no star, but a tip shows and the view still accepts another
        // try.
        Assert.Equal((1, true), (Count(EItemID.Star), view.bubbleTips.ActiveSelf));
        view.OnClickVideo();
        PhoneSheets.Confirm();
        Assert.Equal(2, Count(EItemID.Star));
        // The video was today's gift, and the pack does not follow at once. It is offered after
        // the restart below.
        Assert.Equal(StarGiftType.NONE, gifts.GetStarGiftType(StarGiftScene.StarGift_TaskView));

        Restart();
        Frame.Run(1);
        // The restart builds new models, so the old reference would show the state of the ended
        // game.
        gifts = Models.starGiftModel;
        Assert.Equal(StarGiftType.StarGift_IAP, gifts.GetStarGiftType(StarGiftScene.StarGift_TaskView));
        // Records the pack as received without buying it, which uses up the day. The next day
        // starts with the video again.
        gifts.SetTodayGiftNum(StarGiftType.StarGift_IAP);
        Assert.Equal(StarGiftType.NONE, gifts.GetStarGiftType(StarGiftScene.StarGift_TaskView));
        SkipDays(1);
        Assert.Equal(StarGiftType.StarGift_Video, gifts.GetStarGiftType(StarGiftScene.StarGift_TaskView));
    }

    [Fact]
    public void The_quiet_week_pops_up_once_a_day_and_closes_when_its_time_is_over()
    {
        var ads = Models.userADDataModel;
        // Five full-screen ads on one day come before the limited offer is opened.
        for (int i = 0; i < 5; i++)
            ads.SetCurDayInterstitialCount();
        ads.OpenNoAdsLimitedGiftView();
        ComeHome(REMOVE_ADS_LimitedGift, REMOVE_ADS);
        Assert.NotNull(Find<RemoveADsGiftViewLogic>());
        // It has just been shown, so it may not pop up again today.
        Assert.False(ads.CanPopLimitedNoAdsView(false));
        // Moves the end to 2 seconds from now. The open view must notice this by itself within the
        // 5 seconds that follow.
        ads.userADDataVO.noAdsLimitedGiftCloseTime = WallClock.UnixSeconds + 2;
        Frame.Run(5);
        Assert.Null(Find<RemoveADsGiftViewLogic>());
        // With the quiet week over, the next visit brings the lasting removal of ads instead.
        ComeHome(REMOVE_ADS_LimitedGift, REMOVE_ADS);
        Assert.NotNull(Find<RemoveADsViewLogic>());
    }
}
