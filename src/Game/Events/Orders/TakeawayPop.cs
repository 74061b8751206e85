/*
 * Holds the id MainPopId.TAKEAWAY for the pops; its Open leaves the request untouched and shows
 * nothing.
 */
using QTK;

[StandIn]
public sealed class TakeawayPop() : MainPop(MainPopId.TAKEAWAY)
{
    public override void Open(MainPopCheckData request) { }
}
