/*
 * Opens the store as different players and checks what stands on its shelf and banner, what leaves
 * after a purchase, and how other dialogs lead into the store and back. The shelf depends on the
 * player's tag, which tests set through switchTag, followed by ResetReload so that the lists are
 * made anew. Views open and close over several frames, so a test waits for a view to be gone
 * before it goes on.
 */
using Phone;
using QTK;

namespace Tests;

public sealed class ShopTests : StoreWorld
{
    /// <summary>
    /// The banner is the first cell of the store's scroll list. It is looked up on every read, and
    /// only while the store is open.
    /// </summary>
    static ShopItemLogic Banner => GameObject.FindComponent<ShopViewLogic>().scrollView.GetItem(0).GetComponent<ShopItemLogic>();

    [Fact]
    public void Every_kind_of_player_finds_two_full_pages_a_piggy_bank_and_ice_gifts()
    {
        // Without videos the pages have to be full from products alone.
        Handset.Current.Videos.Trouble = Trouble.Absent;
        var firstPages = new HashSet<string>();
        foreach (var tag in Enum.GetValues<UserTag>().Where(static tag => tag is >= UserTag.natural and <= UserTag.whale))
        {
            Models.userTagModel.userTagVO.switchTag = tag.ToString();
            Shop.ResetReload();
            var view = OpenShop();
            // The joined ids serve as a key for the page, so the set counts how many different
            // first pages the kinds of player get; more than three are required at the end.
            firstPages.Add(string.Join(' ', view.shopList.Select(static entry => entry.id)));
            AssertFull(view);
            view.ShowMoreProduct();
            Frame.Run(1.6);
            AssertFull(view);
            view.shopCloseView();
            // The old view must be gone before the next round, or Banner could still find it.
            WaitFor(() => !view.Exists());
            Assert.Equal((2, true), (Shop.GetShopListByProductType(ProductType.LIMITEDTIME).Count, Bank.GetPiggyBankVo(2) is not null));
        }
        Assert.True(firstPages.Count > 3);
        Assert.False(ViewManager.Instance.GetTouchMaskVisible());
    }

    [Fact]
    public void An_open_ice_gift_stays_for_sale_whatever_kind_of_player_its_buyer_becomes()
    {
        // Opened before the tag changes. Its id is kept, since this very gift has to stay in both
        // lists under each tag.
        Models.specialGiftModel.OpenIceActivity();
        int gift = Models.specialGiftModel.iceGiftShopVO.id;
        foreach (var tag in Enum.GetValues<UserTag>().Where(static tag => tag is >= UserTag.natural and <= UserTag.whale))
        {
            Models.userTagModel.userTagVO.switchTag = tag.ToString();
            Shop.ResetReload();
            Assert.Contains(Shop.GetTopBannerList(false, null), product => product.id == gift);
            Assert.Contains(Shop.GetShopShowList(false), product => product.id == gift);
        }
    }

    [Fact]
    public void The_banner_turns_by_itself_but_not_under_a_finger()
    {
        OpenShop();
        var pager = Banner.pageListView;
        // Waiting for a turn first gives the timing below a known start.
        WaitFor(() => pager.GetCurPageIndex() == 1);
        Frame.Run(4.5);
        Assert.Equal(1, pager.GetCurPageIndex());
        pager.m_IsDrag = true;
        Frame.Run(6);
        pager.m_IsDrag = false;
        // Counts from the release of the finger: 4.5 seconds before the drag and 3.5 after it
        // would be enough for a turn if they were added up. The turn comes within the next two
        // seconds.
        Frame.Run(3.5);
        Assert.Equal(1, pager.GetCurPageIndex());
        Frame.Run(2);
        Assert.Equal(2, pager.GetCurPageIndex());
        WaitFor(() => pager.GetCurPageIndex() == 0);
    }

    [Fact]
    public void What_is_sold_once_leaves_the_shelf_and_the_daily_pack_is_back_next_day()
    {
        var view = OpenShop();
        // Either product may stand on the banner or on the shelf, so both lists are joined, and
        // read again after the purchase.
        foreach (int id in (int[])[DailyPack, NoAds])
        {
            Assert.Contains(Banner.topBannerList.Concat(view.shopList), product => product.id == id);
            Buy(Product(id));
            Collect();
            Assert.DoesNotContain(Banner.topBannerList.Concat(view.shopList), product => product.id == id);
        }
        view.shopCloseView();
        WaitFor(() => !view.Exists());
        // Someone who has bought leaves without the offer of a video, unlike in the next test.
        Assert.Null(Find<AlertViewLogic>());
        SkipDays(1);
        Assert.Equal([DailyPack], Shop.GetShopList().Select(static product => product.id).Intersect([DailyPack, NoAds]));
    }

    [Theory]
    [InlineData(EnterShopViewWay.CoinNotEnough, EItemID.Coin, 20)]
    [InlineData(EnterShopViewWay.MoneyNotEnough, EItemID.Money, 2)]
    public void Who_leaves_without_buying_is_offered_a_video(EnterShopViewWay way, EItemID item, int reward)
    {
        // Starts at -1 so that a callback that never came differs from the value 1 that it should
        // pass on.
        var (before, told) = (Count(item), -1);
        OpenShop(new() { enterWay = way, closeViewParamsCallback = follows => told = follows }).shopCloseView();
        // The alert is used only after its opening animation has ended.
        WaitFor(static () => Find<AlertViewLogic>() is { isPlayAnimation: false });
        Find<AlertViewLogic>().onClickAD();
        PhoneSheets.Confirm();
        Assert.Equal((before + reward, 1), (Count(item), told));
    }

    [Fact]
    public void Energy_costs_the_last_tier_from_then_on_and_lack_of_diamonds_leads_to_the_store_and_back()
    {
        // Takes the tiers from the fifth entry on. In each, index 1 is the energy gained and index
        // 3 the price in diamonds.
        var tiers = Models.userDataModel.GetEnergyConfig()[4..].Select(static tier => tier.Split(';').Select(int.Parse).ToArray()).ToList();
        // The last tier stands twice, as one more purchase has to cost the same again.
        List<int[]> bought = [.. tiers, tiers[^1]];
        // Sets the balance to exactly the sum of the prices, so it must end at zero.
        Models.itemDataModel.ChangeItemNum((int)EItemID.Money, bought.Sum(static tier => tier[3]) - Count(EItemID.Money));
        int before = Count(EItemID.Energy), closed = 0;
        foreach (int[] tier in bought)
        {
            var dialog = Open<EnergyViewLogic>(new EnergyViewData { CallBackClose = () => closed++ });
            Assert.Equal(tier[3], dialog.buyNeedItem.num);
            dialog.OnClickBuy();
            Frame.Run(2);
        }
        Assert.Equal((before + bought.Sum(static tier => tier[1]), 0, bought.Count), (Count(EItemID.Energy), Count(EItemID.Money), closed));

        var last = Open<EnergyViewLogic>();
        last.OnClickBuy();
        Frame.Run(1);
        Buy(Product(21));
        Collect();
        // The dialog is only hidden while the store is open, and comes back by itself when the
        // store closes.
        Assert.True(last.isHide);
        Find<ShopViewLogic>().shopCloseView();
        WaitFor(() => !last.isHide);
        before = Count(EItemID.Energy);
        last.OnClickSeeVideo();
        PhoneSheets.Confirm();
        Assert.Equal((before + 5, 1), (Count(EItemID.Energy), Models.userDataModel.GetEnergyRecoveryNum()));
    }

    [Fact]
    public void A_hint_that_can_not_be_paid_for_opens_the_store_and_the_level_goes_on_afterwards()
    {
        // No videos, coins or hints are left, so a press on the hint can only lead to the store.
        Handset.Current.Videos.Trouble = Trouble.Absent;
        Models.itemDataModel.ChangeItemNum((int)EItemID.Coin, -Coins);
        Models.itemDataModel.ChangeItemNum((int)EItemID.Hint, -Count(EItemID.Hint));
        LevelStage.PlayLevel(61);
        WaitFor(static () => IsPlaying);
        Find<PropControls>().onClickHint();
        Frame.Run(1);
        var view = Find<ShopViewLogic>();
        Assert.Equal(EnterShopViewWay.CoinNotEnough, view.Data.enterWay);
        view.OnBackPressed();
        WaitFor(() => !view.Exists());
        // Winning proves that the level behind the store can still be played.
        Assert.NotNull(Win());
    }

    /// <summary>
    /// A page is full with at least four real products, those with a positive id, with every cell's
    /// background visible and something on the banner. The count matters, since Assert.All also
    /// passes on an empty list.
    /// </summary>
    static void AssertFull(ShopViewLogic view)
    {
        Assert.True(view.shopList.Count(static entry => entry.id > 0) >= 4);
        Assert.All(view.scrollView.items, static cell => Assert.True(cell.GetComponent<ShopItemLogic>().curBgNode.ActiveInTree));
        Assert.NotEmpty(Banner.topBannerList);
    }
}
