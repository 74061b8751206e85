/*
 * Buys a product by its ID and opens the store, month card and energy views on demand. OpenBuyProp
 * goes further and carries out a small sale of its own, with its own price and its own handling of
 * the payment.
 */
using QTK;

/// <summary>Buys any product, and opens the store's screens without waiting for their turn.</summary>
[OptionCategory("商店", "Store")]
public sealed class ShopOptions : DeveloperOptions
{
    [Option("商品Id", "Product")] public int ProductToBuy { get; set; } = 11;

    [Option("购买", "Buy it")]
    public void BuyProduct()
    {
        if (Player.shopDataModel.GetShopVOById(ProductToBuy) is { } product)
            Player.shopDataModel.PurchaseProduct(product);
        else
            TipViewLogic.Show($"No product {ProductToBuy}");
    }

    /// <summary>
    /// The layout is written as text to the test group's Value and read back as a number through
    /// Number.
    /// </summary>
    [Option("月卡样式", "Layout of the month cards")]
    public int MonthCardLayout { get => ABTestManager.Groups.MonthCard.Number; set => ABTestManager.Groups.MonthCard.Value = $"{value}"; }

    [Option("打开商店", "Open the store")] public void OpenShop() => ShopViewLogic.Open(EnterShopViewWay.Initiative_Enter);
    [Option("打开月卡", "Open the month cards")] public void OpenMonthCard() => MonthCardViewLogic.Open();
    [Option("打开精力", "Open energy")] public void OpenEnergy() => ViewManager.Instance.ShowView<EnergyViewLogic>(null, ViewManager.ViewLayer.NORMAL, true);

    /// <summary>No level asks this question, so the menu sells the lightning itself.</summary>
    [Option("购买闪电", "Lightning for diamonds")]
    public void OpenBuyProp()
    {
        const int Price = 10;
        // The callback has to close the dialog that ShowBuyPropView is yet to return, so the
        // variable is declared beforehand. It is filled by the time the player presses the button.
        BuyPropViewLogic dialog = null;
        dialog = PropControls.ShowBuyPropView(() =>
        {
            dialog.CloseViewAin();
            // The answer of Spend decides: on success one lightning is given for the 10 diamonds,
            // otherwise the logic for too little money runs. The dialog has been closed in both
            // cases.
            if (!Player.itemDataModel.Spend((int)EItemID.Money, Price))
                PropControls.onMoneyNotEnoughLogic();
            else
                Player.itemDataModel.Give((int)EItemID.Lightning, 1);
        }, null, Price);
    }
}
