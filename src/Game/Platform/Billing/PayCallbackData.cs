namespace QTK;

/// <summary>What the till says of one purchase.</summary>
public sealed class PayCallbackData
{
    public bool failed;
    public string orderId = "";
    /// <summary>The product's payId.</summary>
    public string productId = "";
    public string purchaseToken = "";
    public string packageName = "";
    public long purchaseTime;
    public int purchaseState;
    /// <summary>Empty, or a <see cref="PurchaseData"/> as JSON.</summary>
    public string developerPayload = "";
    /// <summary>The store hands it out late, from its parked orders.</summary>
    public bool consumeCache;
    /// <summary>"0" for a new purchase.</summary>
    public string reStored = "0";
    /// <summary>The till's own text for the order, which it wants back when the order is finished.</summary>
    public string paySuccessReturnData = "";

    /// <summary>What an order is known by, however often it is reported. Empty when the till has named neither.</summary>
    public string OrderKey() => orderId.IsNotNullAndEmpty() ? orderId : purchaseToken ?? "";

    public static PayCallbackData Of(string json)
    {
        var order = RecordJson.Read<PayCallbackData>(json);
        order.paySuccessReturnData = json;
        return order;
    }
}
