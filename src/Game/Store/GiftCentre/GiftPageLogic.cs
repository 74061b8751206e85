using QTK;

/// <summary>A page of the gift centre. It follows the clock and the centre also while it is out of sight.</summary>
public abstract class GiftPageLogic : BaseViewLogic
{
    public Text lbDiscount, lbBuy, lbCountDownTime;
    public OfferHost Host;
    /// <summary>Its first clip plays whenever the centre turns to the page.</summary>
    public Animation anim;

    /// <summary>Null leaves the page as its template has it.</summary>
    [NotCopied] public ShopVO productInfo;

    public int PageType => Player.giftIntegrationModel.GetGiftTypeIdChangeType(Pack);

    protected abstract ActivityTypeID Pack { get; }

    public abstract void UpdateCountTimeShow();

    public virtual void OnClickBuy()
    {
        if (productInfo is not null)
            Player.shopDataModel.PurchaseProduct(productInfo);
    }

    protected void Offer(ShopVO product)
    {
        productInfo = product;
        if (product is null)
            return;
        (lbDiscount.Value, lbBuy.Value) = (OfferText.Discount(product), OfferText.Buy(product));
        InitView();
        UpdateCountTimeShow();
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => UpdateCountTimeShow());
        AddEventListener(UserEventType.GIFT_INTEGRATION_BUY_SUCCESS, _OnPurchaseComplete);
        AddEventListener(UserEventType.GIFT_INTEGRATION_OPEN, _EventOpenListener);
    }

    protected abstract void InitView();
    protected abstract void EndGift();

    void _OnPurchaseComplete(int tag, object data)
    {
        if (data is not int[] { Length: 2 } sale || sale[1] != PageType)
            return;
        EndGift();
        Player.giftIntegrationModel.EventDotMethod(GiftCentreReport.Bought, sale);
    }

    void _EventOpenListener(int tag, object data)
    {
        if (data is not int page || page != PageType)
            return;
        anim.Stop();
        anim.Play();
        Host.Greet();
    }
}
