/*
 * Declares the pop-up for CHRISTMAS_GIFT; its Open does nothing.
 */
using QTK;

[StandIn]
public sealed class ChristmasGiftPop() : MainPop(MainPopId.CHRISTMAS_GIFT)
{
    public override void Open(MainPopCheckData request) { }
}
