namespace Phone;

/// <summary>A purchase, in the form in which the game is told of it.</summary>
public sealed class Order
{
    public string orderId;
    public string productId;
    public string purchaseToken;
    public string packageName = Handset.Package;
    /// <summary>Milliseconds since 1970.</summary>
    public long purchaseTime;
    public int purchaseState;
    public string developerPayload;
    public string reStored = "0";
}
