/*
 * Gives the pop id COMMON_MIXTURE_GIFT an Open that does nothing.
 */
using QTK;

[StandIn]
public sealed class MixtureGiftPop() : MainPop(MainPopId.COMMON_MIXTURE_GIFT)
{
    public override void Open(MainPopCheckData request) { }
}
