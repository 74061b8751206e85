/*
 * Buys through shopDataModel, answers the phone's pay sheet, and compares coins, paid totals and
 * the till's order book. Till.Trouble sets how the purchase goes wrong. An order stays in
 * Till.Book.Unfinished until the game has granted it, which lets a purchase survive a restart and
 * still be granted only once.
 */
using Phone;
using QTK;

namespace Tests;

public sealed class PayingTests : HomeWorld
{
    static Till Till => Handset.Current.Till;
    static ShopVO Product => Models.shopDataModel.GetAllShopList().Find(static product => product.shopItemId == "coins_1");
    static int Coins => Count(EItemID.Coin);
    static AnalyticsVO Totals => Models.analyticsModel.analyticsVO;

    /// <summary>
    /// A null in the second place means that no pay sheet is expected, so none is awaited or
    /// answered.
    /// </summary>
    [Theory]
    [InlineData(Trouble.None, true, 1)]
    [InlineData(Trouble.Twice, true, 1)]
    [InlineData(Trouble.None, false, 0)]
    [InlineData(Trouble.Fail, null, 0)]
    public void A_purchase_is_granted_once_and_only_when_it_was_confirmed(Trouble trouble, bool? confirms, int bought)
    {
        int before = Coins;
        Till.Trouble = trouble;
        Models.shopDataModel.PurchaseProduct(Product);
        if (confirms is not null)
            Assert.Equal((Product.name, "$" + Product.price), (PhoneSheets.WaitFor<PaySheet>().Goods.Value, PhoneSheets.WaitFor<PaySheet>().Price.Value));
        if (confirms is true)
            PhoneSheets.Confirm();
        else if (confirms is false)
            PhoneSheets.Decline();
        Frame.Run(1);
        Assert.Null(Find<NetLoadingViewLogic>());
        // Counted after a restart, so the coins and totals must have been saved, and a second
        // grant at start would show.
        Restart();
        Assert.Equal((before + bought * Product.GetItemNum((int)EItemID.Coin), bought), (Coins, Totals.IAP_count));
        Assert.Empty(Till.Book.Unfinished);
    }

    [Fact]
    public void A_second_tap_on_Buy_leaves_the_first_purchase_alone()
    {
        Models.shopDataModel.PurchaseProduct(Product);
        var sheet = PhoneSheets.WaitFor<PaySheet>();
        Models.shopDataModel.PurchaseProduct(Product);
        Frame.Run(1);
        Assert.Same(sheet, Handset.Current.Sheet);
    }

    [Fact]
    public void An_order_outlives_a_game_that_was_killed_before_it_heard_of_it()
    {
        int before = Coins;
        // The order is paid but the game doesn't hear of it: after the restart the coins are
        // unchanged and one order is unfinished.
        Till.Trouble = Trouble.Hang;
        Models.shopDataModel.PurchaseProduct(Product);
        PhoneSheets.Confirm();
        Restart();
        Frame.Run(1);
        Assert.Equal((before, 1), (Coins, Till.Book.Unfinished.Count));
        // Four calls in two rounds, twice in a row each time, must grant the one order a single
        // time.
        for (int opening = 0; opening < 2; opening++)
        {
            SDKManager.Instance.payManager.ReplenishOrderLogic();
            SDKManager.Instance.payManager.ReplenishOrderLogic();
            Frame.Run(1);
        }
        Assert.Equal((before + Product.GetItemNum((int)EItemID.Coin), 1, 0), (Coins, Totals.IAP_count, Till.Book.Unfinished.Count));
    }

    [Fact]
    public void Nothing_is_sold_that_the_order_book_can_not_keep()
    {
        int before = Coins;
        // A folder of this name keeps a file of the same name from being written, so the order
        // can't be stored and no coins may come.
        Directory.CreateDirectory(DataFolder.File("orders.json.new"));
        Models.shopDataModel.PurchaseProduct(Product);
        PhoneSheets.Confirm();
        Assert.Equal((before, 0), (Coins, Till.Book.Unfinished.Count));
    }

    [Fact]
    public void The_paid_totals_count_an_order_once_and_never_fall()
    {
        // The repeated "a" counts once and the restored "old" not at all, which leaves a, b and c:
        // 3 orders, 3 * 4.99 = 14.97.
        foreach (var (order, restored) in new[] { ("a", "0"), ("a", "0"), ("b", "0"), ("old", "1"), ("c", "0") })
            Models.analyticsModel.PurchaseSuccess(0, new PayEventData
            {
                isSuccess = true, shopVO = new() { price = "4.99" }, payCallbackData = new() { orderId = order, reStored = restored },
            });
        // The server's 2 and 1.5 are below the game's own totals and change nothing; the later 7
        // and 20.5 are higher and replace them. The amount is accepted both as text and as a
        // number.
        Models.analyticsModel.SyncServerIAPData("""{"paid":2,"amount":"1.5"}""");
        Assert.Equal((3, 14.97m), (Totals.IAP_count, Totals.IAP_amount));
        Assert.Single(Handset.Current.Reports.Named("fb_mobile_complete_registration"));
        Models.analyticsModel.SyncServerIAPData("""{"paid":7,"amount":20.5}""");
        Assert.Equal((7, 20.5m), (Totals.IAP_count, Totals.IAP_amount));
    }
}
