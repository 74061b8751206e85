/// <summary>An exchange event.</summary>
[StandIn]
public sealed class ExchangeDataVO
{
    /// <summary>Its token.</summary>
    public int itemId;
    /// <summary>The second at which its play ends.</summary>
    public long activityTime;
}
