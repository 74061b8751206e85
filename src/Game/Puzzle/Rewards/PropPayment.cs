using QTK;

/// <summary>What props are paid with: one that the player owns, else coins, or a video.</summary>
public static class PropPayment
{
    const string FirstComboKey = "ClickCombo";

    /// <summary>The very first recovery of a combo is a gift.</summary>
    public static bool IsFirstRecovery => Store.Get(FirstComboKey).IsNullOrEmpty();

    static ItemDataModel Items => Player.itemDataModel;
    static UserADDataModel Offers => Player.userADDataModel;

    public static int PriceOf(EItemID prop) => StaticDataManager.instance.GetPriceByGameItem(prop);
    public static bool Owns(EItemID prop) => Items.judgeItemEnough((int)prop, -1);
    public static bool CanPay(EItemID prop) => Owns(prop) || Items.judgeItemEnough((int)EItemID.Coin, -PriceOf(prop));

    /// <returns>False when the player has neither the prop nor its price; then nothing is taken.</returns>
    public static bool Pay(EItemID prop)
    {
        if (!Items.Spend((int)prop, 1) && !PayCoins(prop))
            return false;
        Offers.useItemID = prop;
        return true;
    }

    /// <summary>Takes a prop that was won a moment ago. Coins never stand in for it.</summary>
    public static bool PayOwned(EItemID prop)
    {
        if (!Items.Spend((int)prop, 1))
            return false;
        Offers.useItemID = prop;
        return true;
    }

    public static bool PayRecovery()
    {
        if (!IsFirstRecovery)
            return Items.Spend((int)EItemID.Combo, 1, InfoReportSource.UIGame, EItemChgReason.CutStock) || PayCoins(EItemID.Combo);
        Store.Set(FirstComboKey, "Click");
        Items.UseItem((int)EItemID.Combo, 1, EItemChgReason.CutStock, InfoReportSource.UIGame);
        return true;
    }

    /// <summary>A video has paid: the prop comes and goes at once, and the offer is over.</summary>
    public static void PayByVideo(EItemID prop)
    {
        Items.GetItem((int)prop, 1, EItemChgReason.WatchAD, InfoReportSource.UIGame);
        Items.UseItem((int)prop, 1, EItemChgReason.WatchAD, InfoReportSource.UIGame);
        Offers.ChangeADItemStatus(ADItemStatus.Done);
    }

    static bool PayCoins(EItemID prop)
    {
        if (!Items.Spend((int)EItemID.Coin, PriceOf(prop), InfoReportSource.UIGame, EItemChgReason.CutCoin))
            return false;
        return true;
    }
}
