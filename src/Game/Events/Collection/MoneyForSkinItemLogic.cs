/// <summary>An offer of the decoration shop.</summary>
[StandIn]
public sealed class MoneyForSkinItemLogic
{
    public static void EventDotMoneyForSkinItem(int dotType, int value1, string value2, string[] data) { }
}
