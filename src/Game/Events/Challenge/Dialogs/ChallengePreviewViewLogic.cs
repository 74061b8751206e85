/*
 * Offers two ways out: closing, after which CloseCountCallBack passes on to the base, and going
 * on, which opens the challenge view and holds that call back.
 */
using QTK;

/// <summary>Invites the player to the challenge.</summary>
[PrefabPath("ChallengePreviewView")]
public sealed class ChallengePreviewViewLogic : CountedDialogLogic
{
    bool nextPopShow = true;

    public override void OnEnter()
    {
        ChallengeReport.Follow(this, ChallengeScreen.Preview);
        this.CoverHud();
    }

    public override void CloseCountCallBack()
    {
        if (nextPopShow)
            base.CloseCountCallBack();
    }

    public void OnClickClose() => CloseViewAin();

    public void OnClickGo()
    {
        ChallengeReport.ChallengeAnalytic(ChallengeReport.Go, 0);
        // Must be cleared before CloseViewAin, so that CloseCountCallBack already finds it false.
        nextPopShow = false;
        CloseViewAin();
        Player.challengeLevelModel.OpenChallengeView(true);
    }
}
