/*
 * Passes the wheel's pop-up id to its base and does nothing when opened.
 */
using QTK;

[StandIn]
public sealed class WheelPop() : MainPop(MainPopId.WHEEL)
{
    public override void Open(MainPopCheckData request) { }
}
