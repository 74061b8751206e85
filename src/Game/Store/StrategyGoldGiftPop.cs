/*
 * Ties a pop-up to PREFERENTIAL_GIFT_GOLD; its Open shows nothing.
 */
using QTK;

[StandIn]
public sealed class StrategyGoldGiftPop() : MainPop(MainPopId.PREFERENTIAL_GIFT_GOLD)
{
    public override void Open(MainPopCheckData request) { }
}
