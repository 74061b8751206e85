/*
 * Hands FURNITURE to MainPop as its id; Open shows nothing.
 */
using QTK;

[StandIn]
public sealed class FurniturePop() : MainPop(MainPopId.FURNITURE)
{
    public override void Open(MainPopCheckData request) { }
}
