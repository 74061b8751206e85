using QTK;

public sealed class ChallengePop() : MainPop(MainPopId.CHALLENGE_LEVEL)
{
    public override bool IsOver => !Player.challengeLevelModel.ChallengeLevelIsOpen();

    /// <summary>Its icon is always there, so it invites once a week. News of a step is an invitation itself.</summary>
    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => IsNewThisWeek && Player.challengeLevelModel is { IsUnlockStep: false } challenge && challenge.ChallengeLevelIsOpen() && challenge.HasMore()
            && WithIntroduction(request);

    public override void Open(MainPopCheckData request)
    {
        // A challenge that has just opened was shown out of turn, and still waits in the queue.
        if (!IsNewToday)
        {
            EventManager.Instance.DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
            return;
        }
        RecordSign();
        Show<ChallengePreviewViewLogic>(null, ViewManager.ViewLayer.POP);
    }
}
