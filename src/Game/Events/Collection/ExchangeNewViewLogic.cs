/// <summary>The exchange event's screen.</summary>
[StandIn]
public sealed class ExchangeNewViewLogic
{
    public static void EventDotMethod(int dotType, int closeType, int value1, int value2) { }
}
