namespace QTK;

/// <summary>How a purchase has ended.</summary>
[StandIn]
public sealed class PayEventData
{
    public ShopVO shopVO;
    public bool isSuccess;
}
