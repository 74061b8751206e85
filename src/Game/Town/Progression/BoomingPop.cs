/*
 * Passes MainPopId.BOOMING to MainPop; opening it does nothing with the request.
 */
using QTK;

[StandIn]
public sealed class BoomingPop() : MainPop(MainPopId.BOOMING)
{
    public override void Open(MainPopCheckData request) { }
}
