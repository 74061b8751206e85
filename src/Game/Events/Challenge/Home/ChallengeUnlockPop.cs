/*
 * Brings up the unlock dialog once a step has opened and the static data is loaded.
 */
using QTK;

public sealed class ChallengeUnlockPop() : MainPop(MainPopId.Challenge_Unlock_Stage)
{
    public override bool IsDue(MainPopCheckData request, MainPopType reason)
    {
        // Written before the test, so the request carries it even when the answer is no.
        request.state = 1;
        return Player.challengeLevelModel.IsUnlockStep && StaticDataManager.instance.IsLoadFinish(false);
    }

    public override void Open(MainPopCheckData request) => Show<ChallengeUnlockStageViewLogic>(null, ViewManager.ViewLayer.POP);
}
