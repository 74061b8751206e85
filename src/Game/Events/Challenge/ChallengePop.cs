/*
 * Ties MainPopId.CHALLENGE_LEVEL to a pop whose Open returns without showing anything.
 */
using QTK;

[StandIn]
public sealed class ChallengePop() : MainPop(MainPopId.CHALLENGE_LEVEL)
{
    public override void Open(MainPopCheckData request) { }
}
