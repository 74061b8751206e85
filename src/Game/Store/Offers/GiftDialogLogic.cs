using QTK;

/// <summary>The dialog of a pack that ends when it is bought, with the reports that all of them send.</summary>
public abstract class GiftDialogLogic : OfferDialogLogic
{
    [NotCopied] public GiftReport stateClose = GiftReport.Closed;
    /// <summary>The pack's number in reports.</summary>
    [NotCopied] public int giftType;

    int state;

    /// <param name="openedBy">The state of the view's data.</param>
    protected bool Offer(ShopVO product, int openedBy, int type)
    {
        (state, giftType) = (openedBy, type);
        if (!Offer(product))
            return false;
        Report(GiftReport.Opened);
        return true;
    }

    public override void OnExit()
    {
        if (productInfo is not null)
            Report(stateClose);
    }

    public override void OnClickBuyBtn()
    {
        GiftReports.Click(giftType);
        base.OnClickBuyBtn();
    }

    protected override void OnOwnPurchase(bool isSuccess)
    {
        stateClose = isSuccess ? GiftReport.ClosedBought : GiftReport.ClosedUnpaid;
        if (isSuccess)
            EndGift();
        Report(isSuccess ? GiftReport.Bought : GiftReport.Unpaid);
        OnClickCloseBtn();
    }

    protected abstract void EndGift();

    void Report(GiftReport what) => GiftReports.EventDotMethod(what, state, giftType);
}
