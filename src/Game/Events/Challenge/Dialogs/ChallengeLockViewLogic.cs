using QTK;

/// <summary>A step is done, and the next one waits for the main line.</summary>
[PrefabPath("ChallengeLockView")]
public sealed class ChallengeLockViewLogic : CountedDialogLogic
{
    public Text TipsText;

    public override void OnEnter()
    {
        TipsText.Value = DataOrNew<ChallengeLockViewData>().tipText;
        ChallengeReport.Follow(this, ChallengeScreen.Lock);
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
        CloseViewAin();
        DispatchEvent(UserEventType.CHALLENGE_CLOSE_VIEW, null);
    }
}
