/*
 * Ties MainPopId.Challenge_Unlock_Stage to a pop whose Open returns without showing anything.
 */
using QTK;

[StandIn]
public sealed class ChallengeUnlockPop() : MainPop(MainPopId.Challenge_Unlock_Stage)
{
    public override void Open(MainPopCheckData request) { }
}
