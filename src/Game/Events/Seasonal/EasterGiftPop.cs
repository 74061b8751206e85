/*
 * Gives MainPop the id EASTER_GIFT; Open shows nothing.
 */
using QTK;

[StandIn]
public sealed class EasterGiftPop() : MainPop(MainPopId.EASTER_GIFT)
{
    public override void Open(MainPopCheckData request) { }
}
