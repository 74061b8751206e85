/// <summary>A reward of the exchange event.</summary>
[StandIn]
public sealed class ExchangeItemNewViewLogic
{
    public static void EventDotMethod(int itemType, int itemId, int itemNum, int unLockIdx) { }
}
