/*
 * Takes the ad removal pop-up's id; opening it shows nothing.
 */
using QTK;

[StandIn]
public sealed class RemoveAdsPop() : MainPop(MainPopId.REMOVE_ADS)
{
    public override void Open(MainPopCheckData request) { }
}
