/*
 * Follows month cards from purchase through daily claims to their end. Buying pays at once and
 * counts as the first day's claim, then each later day can be claimed once. StateOf reads a card's
 * claim state and remaining days from the model, while the cells of the open view show which
 * button the player gets. Tests move the clock by whole days and restart the game to see that both
 * survive. Further tests cover costumes, the list of goods and orders that finish late.
 */
using Phone;
using QTK;

namespace Tests;

public sealed class MonthCardTests : StoreWorld
{
    static MonthCardModel Cards => Models.monthCardModel;

    /// <summary>
    /// Looks the card up anew each time, so the result stays right after a restart has replaced the
    /// models.
    /// </summary>
    static (int State, int Days) StateOf(int id)
    {
        var card = Cards.GetMonthCardItemDataByShopVO(Product(id));
        return (Cards.JudgeIntradayIsGetReward(card), Cards.GetMonthCardRemainDays(card));
    }

    static MonthCardViewLogic OpenCards()
    {
        MonthCardViewLogic.Open();
        Frame.Run(1);
        return Find<MonthCardViewLogic>();
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_card_pays_once_a_day_grows_when_bought_again_and_ends(int layout)
    {
        ABTestManager.Groups.MonthCard.Value = $"{layout}";
        int before = Coins;
        Buy(Product(LowCard));
        Collect();
        // The 700 coins include the first day's 100, hence the state is Claimed with 30 days to
        // go.
        Assert.Equal((before + 700, (MonthCardModel.Claimed, 30)), (Coins, StateOf(LowCard)));

        SkipDays(1);
        Assert.True(Cards.JudgeHaveCanCliamReward());
        var view = OpenCards();
        // A card that can be claimed moves to the front, so the low card is item 0 here.
        var cell = view.scrollView.GetItem(0).GetComponent<MonthCardViewItemLogic>();
        Assert.Equal(layout == 2, cell is MonthCardViewItem2Logic);
        cell.OnClickReceiveBtn();
        // The second press must pay nothing: 700 + 100 makes 800.
        cell.OnClickReceiveBtn();
        Collect();
        Assert.Equal(before + 800, Coins);
        // Once claimed, the card goes behind those that can still be bought.
        Assert.Equal([MiddleCard, HighCard, LowCard], view.proList.Select(static card => card.id));

        Buy(Product(LowCard));
        // Restarts without collecting, so the coins must have been saved with the purchase itself.
        Restart();
        Frame.Run(0.5);
        // Today's 100 were already claimed, so the second purchase adds 600: 800 + 600 = 1400. Its
        // 30 days are added to the 29 left, which makes 59.
        Assert.Equal((before + 1400, (MonthCardModel.Claimed, 59)), (Coins, StateOf(LowCard)));
        SkipDays(59);
        Assert.Equal((MonthCardModel.NotValid, 0), StateOf(LowCard));
    }

    [Fact]
    public void After_a_night_minimised_the_open_card_can_be_claimed()
    {
        Buy(Product(LowCard));
        Collect();
        // The card was claimed today and therefore lies last.
        var cell = OpenCards().scrollView.GetItem(2).GetComponent<MonthCardViewItemLogic>();
        Assert.True(cell.receivedBtn.ActiveInTree);
        WallClock.Skip(TimeSpan.FromDays(1));
        // The view stays open over the change of day and has to refresh and sort itself, moving
        // the card from item 2 to item 0.
        Frame.Run(3);
        Assert.Equal((MonthCardModel.Claimable, 29), StateOf(LowCard));
        Assert.True(Find<MonthCardViewLogic>().scrollView.GetItem(0).GetComponent<MonthCardViewItemLogic>().receiveBtn.ActiveInTree);
    }

    [Fact]
    public void A_card_with_a_costume_leads_to_the_town_and_dresses_its_slot()
    {
        var look = Product(MiddleCard).Costumes.Single();
        OpenCards().scrollView.GetItem(1).GetComponent<MonthCardViewItemLogic>().OnClickBuyBtn();
        PhoneSheets.Confirm();
        Collect();
        Frame.Run(8);
        Assert.False(Models.cosplayDataModel.isCosplayLock(look.id, look.itemValue));
        Assert.Null(Find<MonthCardViewLogic>());
        // The reveal in the town must give the screen back: no mask that blocks touches, and the
        // main screen's parts visible again.
        Assert.Equal((false, true), (ViewManager.Instance.GetTouchMaskVisible(), MainScreen.m_SubVisible));
    }

    [Fact]
    public void The_till_lists_only_what_the_player_does_not_own_for_good()
    {
        var card = Product(MiddleCard);
        var look = card.Costumes.Single();
        // Taken before anything is owned, to have the full list for comparison.
        string everything = GoodsText.Of(card);
        // The -1 stands for ads removed for good, not until a certain time.
        Models.userADDataModel.SetRemovedTimestamp(-1);
        Models.cosplayDataModel.Give(look.id, look.itemValue);
        Assert.Contains("No ads\u00a07 days", everything);
        // Two parts drop out, the days without ads and the costume.
        Assert.Equal(everything.Split(", ").Length - 2, GoodsText.Of(card).Split(", ").Length);
        Assert.DoesNotContain("No ads", GoodsText.Of(card));
    }

    [Fact]
    public void A_card_with_a_costume_bought_in_a_level_leaves_the_level_as_it_was()
    {
        MainScreen.DoPlayGame();
        WaitFor(static () => Find<GameViewLogic>() is not null);
        Frame.Run(4);
        // The bar's content is noted before the shop opens, since the shop may change it.
        var (look, bar) = (Product(MiddleCard).Costumes.Single(), Bar.m_Current_TopSub);
        Models.monthCardModel.SetBuyFromViewLogic(OpenShop());
        Buy(Product(MiddleCard));
        Collect();
        Frame.Run(8);
        Assert.False(Models.cosplayDataModel.isCosplayLock(look.id, look.itemValue));
        Assert.Equal((false, bar), (ViewManager.Instance.GetTouchMaskVisible(), Bar.m_Current_TopSub));
    }

    [Fact]
    public void A_late_order_of_a_card_that_is_no_longer_for_sale_still_starts_its_month()
    {
        int before = Coins;
        Till.Trouble = Trouble.Hang;
        Buy(Product(HighCard));
        // Takes the card off sale while its order is still open. The reload makes the shop notice.
        ConditionCtrl.Use([]);
        Shop.ResetReload();
        Till.Trouble = Trouble.None;
        Replenish();
        // The late order must give everything a normal one does: the coins, today's claim, 30 days
        // and a closed entry in the till's book.
        Assert.Equal((before + 3500, (MonthCardModel.Claimed, 30), 0), (Coins, StateOf(HighCard), Till.Book.Unfinished.Count));
        Assert.Equal(1, Cards.monthCardHeightItemData.totalBuyCount);
    }
}
