using QTK;

/// <summary>A dialog that sells one of the pass's products, for as long as the season runs.</summary>
public abstract class PuzzlePassSaleLogic : DialogLogic
{
    public Text buyBtnText;

    protected static PuzzlePassModel Pass => Player.puzzlePassModel;
    protected abstract ShopVO Product { get; }
    /// <summary>For the reports: 1 the permit, 2 one level, 3 all.</summary>
    protected abstract int BuyType { get; }

    public override void OnEnter()
    {
        if (Product is null)
        {
            CloseView(false);
            return;
        }
        buyBtnText.Value = Product.PriceText;
        AddEventListener(UserEventType.PUZZLE_PASS_PRODUCT_PURCHASE_COMPLETE, (_, _) =>
        {
            Pass.PuzzlePassEventDot(("g_buy_success_type", BuyType));
            OnPurchaseComplete();
        });
    }

    public void OnClickCloseBtn() => CloseViewAin();

    public void OnClickBuyBtn()
    {
        if (Pass.GetStatus() != ActivityStatus.PLAYING)
        {
            CloseViewAin();
            return;
        }
        Pass.PuzzlePassEventDot(("g_buy_type", BuyType));
        Player.shopDataModel.PurchaseProduct(Product);
    }

    protected abstract void OnPurchaseComplete();
}
