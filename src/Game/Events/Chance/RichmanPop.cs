/*
 * Registers a pop-up under the RICHMAN id; its Open has an empty body.
 */
using QTK;

[StandIn]
public sealed class RichmanPop() : MainPop(MainPopId.RICHMAN)
{
    public override void Open(MainPopCheckData request) { }
}
