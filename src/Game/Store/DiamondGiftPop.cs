/*
 * Hands COMMON_DIAMOND_GIFT to MainPop as its id; Open shows nothing.
 */
using QTK;

[StandIn]
public sealed class DiamondGiftPop() : MainPop(MainPopId.COMMON_DIAMOND_GIFT)
{
    public override void Open(MainPopCheckData request) { }
}
