namespace QTK;

/// <summary>How a purchase has ended.</summary>
public sealed class PayEventData
{
    public ShopVO shopVO;
    public bool isSuccess;
    public PayCallbackData payCallbackData;
}
