/*
 * Gives the pop id COMMON_GOLD_GIFT an Open that does nothing.
 */
using QTK;

[StandIn]
public sealed class GoldGiftPop() : MainPop(MainPopId.COMMON_GOLD_GIFT)
{
    public override void Open(MainPopCheckData request) { }
}
