/*
 * Takes the prop pack's pop-up id and shows nothing when opened.
 */
using QTK;

[StandIn]
public sealed class PropGiftPop() : MainPop(MainPopId.COMMON_PROP_GIFT)
{
    public override void Open(MainPopCheckData request) { }
}
