/*
 * Holds the id MainPopId.PUZZLE_VIEW for the pops; its Open shows nothing.
 */
using QTK;

[StandIn]
public sealed class PuzzlePassPop() : MainPop(MainPopId.PUZZLE_VIEW)
{
    public override void Open(MainPopCheckData request) { }
}
