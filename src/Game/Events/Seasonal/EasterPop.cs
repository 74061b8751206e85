/*
 * Gives MainPop the id EASTER; Open shows nothing.
 */
using QTK;

[StandIn]
public sealed class EasterPop() : MainPop(MainPopId.EASTER)
{
    public override void Open(MainPopCheckData request) { }
}
