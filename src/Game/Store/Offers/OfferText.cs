using QTK;

/// <summary>What offers say about their product.</summary>
public static class OfferText
{
    /// <summary>The price, after the word that a language may put before it. English needs none.</summary>
    public static string Buy(ShopVO product) => $"{LocalizedLang.getString("gift_buy")} {product.PriceText}".Trim();

    public static string Discount(ShopVO product) => $"{product.discount}<size=24>%\n{LocalizedLang.GetUIValueByKey(LangTypeKey.Shop_Off)}</size>";

    /// <summary>Coins and diamonds are told by their number, props with an "x".</summary>
    public static bool IsMoney(int itemId) => (EItemID)itemId is EItemID.Coin or EItemID.Money;
}
