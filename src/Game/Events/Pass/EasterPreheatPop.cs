/*
 * Holds the id MainPopId.EASTER_PREHEAT for the pops; its Open shows nothing.
 */
using QTK;

[StandIn]
public sealed class EasterPreheatPop() : MainPop(MainPopId.EASTER_PREHEAT)
{
    public override void Open(MainPopCheckData request) { }
}
