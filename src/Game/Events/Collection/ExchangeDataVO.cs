/// <summary>An exchange event.</summary>
[StandIn]
public sealed class ExchangeDataVO
{
    /// <summary>Its token.</summary>
    public int itemId;
}
