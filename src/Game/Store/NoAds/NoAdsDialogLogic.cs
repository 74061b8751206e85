/*
 * Runs an ad-free offer from opening to closing, while subclasses supply the product, the pop-up
 * id and the layout. OnEnter goes on only if Offer accepts the product, then records the showing,
 * reports it and calls InitView. A successful purchase closes the dialog, and OnExit reports how
 * it ended.
 */
using QTK;

/// <summary>An offer to do without the breaks between levels. It pops up once a day at most.</summary>
public abstract class NoAdsDialogLogic : OfferDialogLogic
{
    const int ByPlayer = 1, ByPurchase = 2;

    public Text lbBuy;

    [NotCopied] public int closeType = ByPlayer;

    protected abstract ShopVO Product { get; }
    protected abstract MainPopId PopId { get; }

    int g_removeAds_type => PopId == MainPopId.REMOVE_ADS ? 1 : 2;

    public override void OnEnter()
    {
        // A refused offer leaves before the record, so it does not count as today's showing.
        if (!Offer(Product))
            return;
        Player.userADDataModel.RecordTodayPopAdsView(PopId);
        Report("g_removead_open");
        InitView();
    }

    public override void SetLocalization(int tag, object data) => lbBuy.Value = OfferText.Buy(productInfo);

    public override void OnClickBuyBtn()
    {
        Report("g_removead_buy_click");
        base.OnClickBuyBtn();
    }

    public override void OnExit()
    {
        // Without a product nothing was offered, so no closing is reported.
        if (productInfo is not null)
            AnalyticInit.Send("g_removead_close", new { g_close_type = closeType, g_removeAds_type });
    }

    protected abstract void InitView();

    protected override void OnOwnPurchase(bool isSuccess)
    {
        if (!isSuccess)
            return;
        // Must precede the closing, because OnExit sends this value.
        closeType = ByPurchase;
        CloseViewAin();
    }

    /// <summary>Hidden when it is for ever.</summary>
    protected void ShowDays(Text label)
    {
        label.GameObject.SetActive(productInfo.ad != ShopVO.ForEver);
        label.Value = $"({RewardPicture.DaysOf(productInfo.AdFreeDays)})";
    }

    void Report(string name) => AnalyticInit.Send(name, new { g_level_id = StoreReports.Level, g_removeAds_type });
}
