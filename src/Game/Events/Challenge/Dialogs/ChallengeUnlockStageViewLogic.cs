/*
 * Announces a newly opened step. Entering clears IsUnlockStep, on which ChallengeUnlockPop
 * depends, so the same news isn't due twice.
 */
using QTK;

/// <summary>Another step of the challenge has opened.</summary>
[PrefabPath("ChallengeUnlockStageView")]
public sealed class ChallengeUnlockStageViewLogic : CountedDialogLogic
{
    bool isGoing;

    public override void OnEnter()
    {
        Player.challengeLevelModel.IsUnlockStep = false;
        ChallengeReport.Follow(this, ChallengeScreen.Unlock);
        this.CoverHud();
    }

    /// <summary>Nothing pops up under the falling curtain.</summary>
    public override void CloseCountCallBack()
    {
        if (!isGoing)
            base.CloseCountCallBack();
    }

    public void OnClickClose()
    {
        if (!isPlayAnimation)
            CloseViewAin();
    }

    public void OnClickGo()
    {
        if (isPlayAnimation)
            return;
        // Set before CloseViewAin, so that CloseCountCallBack already sees it and doesn't call the
        // base.
        isGoing = true;
        CloseViewAin();
        Player.challengeLevelModel.OpenChallengeView(true);
    }
}
