/*
 * Brings the player to a level at which the store's offers are open, then shows the shop, month
 * cards, piggy bank and energy screens. OpenAll is the common first step: it moves the level, sets
 * the server time and returns the month cards. Other samples build on it, the piggy bank ones by
 * way of Piggy.
 */
using QTK;

/// <summary>What the store's screens show when they are looked at alone.</summary>
public static class StoreSamples
{
    const int LevelOfAllOffers = 60;

    [ViewSample("ShopView")]
    public static object Shop()
    {
        OpenAll();
        return null;
    }

    /// <summary>One card to claim, two to buy.</summary>
    [ViewSample("MonthCardView")]
    public static object Cards()
    {
        // Takes the second card, so the list needs at least two. OpenAll has also set the server
        // time by now, which the next line counts from: 12 * 86400 = 1036800 seconds.
        var card = Player.monthCardModel.GetMonthCardItemDataByShopVO(OpenAll()[1]);
        card.finishTime = ServerManager.Instance.ServerTime + 12 * TimeSpan.SecondsPerDay;
        return null;
    }

    [ViewSample("MonthCardReceiveRewardsView")]
    public static object Bought()
    {
        // The card's gift is a look for the menu board, whose handler otherwise comes with the town.
        const int MenuBoard = 1006;
        TownSlotSpecialHandle.RegSpecialHandle(MenuBoard);
        return new MonthCardReceiveRewardsViewData { shopInfo = OpenAll()[1], purchaseReward = true, dailyReward = true };
    }

    [ViewSample("PiggyBankShowView")]
    public static object Piggy()
    {
        OpenAll();
        var bank = Player.piggyBankModel;
        bank.CheckPiggyBankOpen();
        // Passes a difference, not a total: a bank with 200 coins gets 1100, one with 1300 gets 0,
        // so repeated calls still end at 1300.
        bank.ChangeCollectCoin(1300 - bank.CurPiggyBankCoin);
        return null;
    }

    [ViewSample("PiggyBankSettlementView")]
    public static object PiggyStep()
    {
        // The settlement follows a level, so the current stage is set up before the bank is
        // filled.
        CrossTools.InitCurStageStyle(new() { level_id = LevelOfAllOffers });
        return Piggy();
    }

    [ViewSample("PiggyBankHelpView")] public static object PiggyHelp() => Piggy();
    [ViewSample("BuyPropView")] public static object Prop() => new BuyPropViewData { btnStr = "10" };

    [ViewSample("EnergyView")]
    public static object Energy()
    {
        // Waits until the view is open, since an event sent before that would find it not yet
        // listening.
        Tween.After(0.05, static () => EventManager.Instance.DispatchEvent(UserEventType.UPDATE_ENERGY_COUNTDOWN, 252));
        return new EnergyViewData { isConsume = true, consumeNum = 99 };
    }

    /// <returns>The month cards.</returns>
    static List<ShopVO> OpenAll()
    {
        LevelOptions.JumpTo(LevelOfAllOffers);
        // Uses the local clock in place of a server's answer, and must come before any caller
        // reckons with ServerTime.
        ServerManager.Instance.SetServerTime(TimeManager.Instance.GetTimeStamp(true));
        return Player.monthCardModel.GetMonthCardShopList();
    }
}
