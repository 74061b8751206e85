/*
 * Gives the pop id ICE_GIFT an Open that does nothing.
 */
using QTK;

[StandIn]
public sealed class IceGiftPop() : MainPop(MainPopId.ICE_GIFT)
{
    public override void Open(MainPopCheckData request) { }
}
