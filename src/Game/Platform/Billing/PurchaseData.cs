namespace QTK;

/// <summary>What was bought, as it travels with an order.</summary>
public sealed class PurchaseData
{
    public string name = "";
    /// <summary>The product's payId.</summary>
    public string productId = "";
    /// <summary>Seconds since 1970.</summary>
    public long time;
    public string group = "";
    public string shopItemId = "";
    public string consumable = "";
    public int id;
}
