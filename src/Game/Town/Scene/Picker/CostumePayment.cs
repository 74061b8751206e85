/*
 * Settles what a costume row costs, before the costume itself is handed over elsewhere. Pay
 * chooses by consumeType, and Take does the spending for coins, diamonds, stars and event tokens
 * alike. A CostumeWay result says how the price was met. When coins, diamonds or stars are short,
 * Pay reports the failure to the picker's source and LeadToMore offers a way to get more. The
 * class keeps no state: prices come from the row, and the token's item id from the exchange
 * source.
 */
using QTK;
using static CosplayConsumeType;

/// <summary>Takes a costume's price, or shows the player what is missing.</summary>
public static class CostumePayment
{
    public const string CostumeVideo = "7";

    const int ExchangedCostume = 2;

    static ViewManager Screens => ViewManager.Instance;

    /// <returns>Null for a costume that has no price to pay.</returns>
    public static string PriceIconOf(ITownCosplayItem row) => row.consumeType switch
    {
        CCT_COIN => "common_gold_small_new",
        CCT_MONEY => "ui_commo_big_diamond",
        CCT_Star => "ui_common_star",
        CCT_EXCHANGE => row.exchangeIcon.IsNullOrEmpty() ? "icon_exchanger_leafs" : row.exchangeIcon,
        _ => null,
    };

    /// <summary>The level that gives a costume. One that is no level's reward names its own.</summary>
    public static int LevelOf(ITownCosplayItem row)
        => ProsperityLevelManager.Instance.GetLimitProsLevelBySlotIdAndCosplayId(row.slotID, row.id) is >= 0 and var level ? level : row.consumeNum;

    /// <summary>
    /// Reads both balances at the moment of the call, keyed by item id; a later spend doesn't
    /// change the returned dictionary.
    /// </summary>
    public static Dictionary<int, int> GetCoinNum()
        => new[] { (int)EItemID.Coin, (int)EItemID.Money }.ToDictionary(static id => id, static id => Player.itemDataModel.GetItemNum(id));

    /// <returns>Null when the player can't have it now; then nothing was taken.</returns>
    public static CostumeWay? Pay(CosplayChoseViewLogic picker, ITownCosplayItem row)
    {
        // The guards do the spending, so the order of cases matters. With 300 coins and a price of
        // 500, Take answers false, the coin case is passed over, and the shared case below handles
        // the shortage. Placed any higher, that shared case would catch rows before they were
        // paid.
        switch (row.consumeType)
        {
            case CCT_NONE:
                return CostumeWay.Free;
            case CCT_COIN when Take((int)EItemID.Coin, row.consumeNum, InfoReportSource.CosplayUse):
                return CostumeWay.Coins;
            case CCT_MONEY when Take((int)EItemID.Money, row.consumeNum, InfoReportSource.CosplayUse):
                return CostumeWay.Diamonds;
            case CCT_Star when Take((int)EItemID.Star, row.consumeNum, InfoReportSource.MoneyForSkin):
                return CostumeWay.Stars;
            case CCT_COIN or CCT_MONEY or CCT_Star:
                picker.Data.DotEventFail(row.id);
                LeadToMore(picker, row.consumeType);
                return null;
            // An exchange row under any other source falls to the default: null, without a
            // message.
            case CCT_EXCHANGE when picker.Data is CosplayChoose_Exchange exchange:
                return PayTokens(exchange, row);
            // A level is only compared, not spent.
            case CCT_PROSPEROUSLEVEL when ProsperityLevelManager.Instance.GetCurProsperityLevel() >= LevelOf(row):
                return CostumeWay.ProsperityLevel;
            case CCT_PROSPEROUSLEVEL:
                TipViewLogic.Show(LocalizedLang.GetUIValueByKey(LangTypeKey.Prosperity_Lock_Tips, $"{LevelOf(row)}"));
                return null;
            default:
                return null;
        }
    }

    static bool Take(int moneyId, int moneyNum, InfoReportSource source)
    {
        var items = Player.itemDataModel;
        // A change of 0 would be refused like one that the player can't afford.
        if (moneyNum <= 0)
            return true;
        if (!items.Spend(moneyId, moneyNum, source))
            return false;
        // Only coin and diamond purchases come with this source, so stars and tokens stay out of
        // the count. It grows by the amount spent, not by one for each purchase.
        if (source == InfoReportSource.CosplayUse)
            Player.userTagModel.AddBuyCosplayCount(moneyNum);
        return true;
    }

    /// <summary>
    /// The price was put on the row by the source's InitTableview. The report and the refresh of
    /// the exchange view wait until the tokens are really spent.
    /// </summary>
    static CostumeWay? PayTokens(CosplayChoose_Exchange exchange, ITownCosplayItem row)
    {
        if (Take(exchange.exchangeItemId, row.consumeNum, InfoReportSource.Exchange))
        {
            ExchangeItemNewViewLogic.EventDotMethod(ExchangedCostume, row.slotID, row.id, exchange.exchangeItemIdx);
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.ExchangeUpdateView, null);
            return CostumeWay.Tokens;
        }
        StarLackAlertViewLogic.Show(StarLackAlertViewLogic.Leaves);
        return null;
    }

    static void LeadToMore(CosplayChoseViewLogic picker, CosplayConsumeType lacking)
    {
        if (lacking == CCT_Star)
        {
            StarLackAlertViewLogic.Show(StarLackAlertViewLogic.Stars, () =>
            {
                // Dropped before the close, so that the source's OnExit finds no callback to
                // invoke.
                picker.Data.closeCallBack = null;
                picker.OnClickCloseTag(0);
            });
            return;
        }
        var shop = new ShopViewData
        {
            fromViewLogic = picker,
            enterWay = lacking == CCT_COIN ? EnterShopViewWay.CoinNotEnough : EnterShopViewWay.MoneyNotEnough,
            closeViewParamsCallback = picker.OnClickCloseTag,
        };
        // Null means that the shop didn't open. The picker then stays visible under a tip; it
        // hides only behind a shop that is there.
        if (Screens.ShowView<ShopViewLogic>(shop, ViewManager.ViewLayer.NORMAL, false) is null)
            TipViewLogic.Show(LocalizedLang.GetUIValueByKey(lacking == CCT_COIN ? "Costume_NoCoins" : "Costume_NoDiamonds"));
        else
            picker.SetViewVisible(false);
    }
}
