/*
 * A pop-up with the ranking's id that opens nothing.
 */
using QTK;

[StandIn]
public sealed class RankingPop() : MainPop(MainPopId.RANKING)
{
    public override void Open(MainPopCheckData request) { }
}
