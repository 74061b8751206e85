using QTK;

public sealed class EasterPreheatPop() : MainPop(MainPopId.EASTER_PREHEAT)
{
    public override bool IsOver => !Player.easterPreheatModel.judgeRankingIsOpen() || Player.easterPreheatModel.IsSettled;

    public override bool IsDue(MainPopCheckData request, MainPopType reason)
    {
        request.other = 0;
        bool isRunning = Player.easterPreheatModel.GetStatus(true) == ActivityStatus.PLAYING;
        return Player.easterPreheatModel.judgeRankingIsOpen() && (isRunning ? IsNewThisWeek && MainLevel.IsLeft : IsNewToday) && WithIntroduction(request);
    }

    public override void Open(MainPopCheckData request)
    {
        RecordSign();
        RankingShowViewLogic.Open(new() { state = request.other, dataModel = Player.easterPreheatModel });
    }
}
