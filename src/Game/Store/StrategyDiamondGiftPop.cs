/*
 * Ties a pop-up to PREFERENTIAL_GIFT_GEM; its Open shows nothing.
 */
using QTK;

[StandIn]
public sealed class StrategyDiamondGiftPop() : MainPop(MainPopId.PREFERENTIAL_GIFT_GEM)
{
    public override void Open(MainPopCheckData request) { }
}
