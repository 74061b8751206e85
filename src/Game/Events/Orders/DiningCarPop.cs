/*
 * Main pop entry for the dining car whose Open does nothing.
 */
using QTK;

[StandIn]
public sealed class DiningCarPop() : MainPop(MainPopId.DINING_CAR)
{
    public override void Open(MainPopCheckData request) { }
}
