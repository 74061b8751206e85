using QTK;

/// <summary>A dialog that sells one product. It shows the player's money, follows the clock, and hears only of its own product's purchase.</summary>
public abstract class OfferDialogLogic : CountedDialogLogic
{
    /// <summary>Null while there is nothing to sell.</summary>
    [NotCopied] public ShopVO productInfo;

    protected virtual TopUIInfoType[] TopSub => [TopUIInfoType.COIN, TopUIInfoType.MONEY];

    /// <returns>False when there is no product; the dialog has closed then.</returns>
    protected bool Offer(ShopVO product)
    {
        productInfo = product;
        if (product is null)
        {
            CloseView(false);
            return false;
        }
        this.CoverHud(TopSub).WithoutPlus();
        AddEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);
        AddEventListener(UserEventType.OPEN_RECEIVE_REWARD, OnPurchaseComplete);
        return true;
    }

    public void OnUpdateTime(int tag, object data) => UpdateCountTimeShow();
    public virtual void UpdateCountTimeShow() { }

    public virtual void OnClickBuyBtn() => Player.shopDataModel.PurchaseProduct(productInfo);
    public virtual void OnClickCloseBtn() => CloseViewAin();

    public void OnPurchaseComplete(int tag, object data)
    {
        if (data is PayEventData { shopVO: { } product } purchase && product.id == productInfo.id)
            OnOwnPurchase(purchase.isSuccess);
    }

    public override bool OnBackPressed()
    {
        if (!isPlayAnimation)
            OnClickCloseBtn();
        return true;
    }

    /// <summary>The store has handed out the goods already.</summary>
    protected abstract void OnOwnPurchase(bool isSuccess);
}
