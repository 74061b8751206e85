/*
 * Takes the limited ad removal gift's id; opening it shows nothing.
 */
using QTK;

[StandIn]
public sealed class RemoveAdsGiftPop() : MainPop(MainPopId.REMOVE_ADS_LimitedGift)
{
    public override void Open(MainPopCheckData request) { }
}
