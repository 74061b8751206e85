/*
 * Declares the pop-up for CHRISTMAS; its Open does nothing.
 */
using QTK;

[StandIn]
public sealed class ChristmasPop() : MainPop(MainPopId.CHRISTMAS)
{
    public override void Open(MainPopCheckData request) { }
}
