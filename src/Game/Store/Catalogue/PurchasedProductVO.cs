namespace QTK;

/// <summary>An entry of the purchase history.</summary>
public sealed class PurchasedProductVO : BaseVO
{
    /// <summary>Its place in the history, from 1.</summary>
    public int id;
    public string packageName = "";
    public string productId = "";
    public string purchaseTime = "";
    public int purchaseState;
    public string developerPayload = "";
    public string purchaseToken = "";
}
