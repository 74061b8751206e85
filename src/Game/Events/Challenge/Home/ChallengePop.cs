using QTK;

public sealed class ChallengePop() : MainPop(MainPopId.CHALLENGE_LEVEL)
{
    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => IsNewToday && Player.challengeLevelModel.ChallengeLevelIsOpen() && GameConst.GAME_SCENE != GameSceneType.ChallengeScene && WithStateBySign(request);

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
