using Phone;
using QTK;

namespace Tests;

/// <summary>A player at home who has come far enough for every offer, and whom nothing interrupts.</summary>
public abstract class StoreWorld : HomeWorld
{
    protected const int DailyPack = 1, Coins500 = 11, NoAds = 31, LowCard = 41, MiddleCard = 42, HighCard = 43;

    protected static ShopDataMode Shop => Models.shopDataModel;
    protected static PiggyBankModel Bank => Models.piggyBankModel;
    protected static Till Till => Handset.Current.Till;
    protected static int Coins => Count(EItemID.Coin);

    protected StoreWorld()
    {
        LevelOptions.JumpTo(60);
        MainPopManager.Instance.CanPop = false;
    }

    protected static ShopVO Product(int id) => Shop.GetShopVOById(id);

    protected static void Buy(ShopVO product)
    {
        Shop.PurchaseProduct(product);
        PhoneSheets.Confirm();
    }

    /// <summary>Closes whatever shows the goods.</summary>
    protected static void Collect()
    {
        Find<CommonReceiveRewardsViewLogic>()?.onClickClamBack();
        Find<MonthCardReceiveRewardsViewLogic>()?.OnClickCloseBtn();
        Frame.Run(0.1);
    }

    protected static ShopViewLogic OpenShop(ShopViewData data = null)
    {
        var view = ViewManager.Instance.ShowView<ShopViewLogic>(data, ViewManager.ViewLayer.NORMAL, false).GetComponent<ShopViewLogic>();
        WaitFor(() => !view.isPlayAnimation);
        return view;
    }

    /// <summary>What opening the store does about unfinished orders.</summary>
    protected static void Replenish()
    {
        SDKManager.Instance.payManager.ReplenishOrderLogic();
        Frame.Run(0.2);
    }

    /// <summary>Moves the clock, and lets the server tell the game.</summary>
    protected static void SkipDays(int days)
    {
        WallClock.Skip(TimeSpan.FromDays(days));
        ServerManager.Instance.SetServerTime(WallClock.UnixSeconds);
    }
}
