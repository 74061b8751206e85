using QTK;

public sealed class EasterPreheatPop() : MainPop(MainPopId.EASTER_PREHEAT)
{
    public override bool IsOver => !Player.easterPreheatModel.judgeRankingIsOpen() || Player.easterPreheatModel.IsSettled;

    public override bool IsDue(MainPopCheckData request, MainPopType reason)
    {
        request.other = 0;
        return IsNewToday && Player.easterPreheatModel.judgeRankingIsOpen()
            && (MainLevel.IsLeft || Player.easterPreheatModel.GetStatus(true) != ActivityStatus.PLAYING) && WithIntroduction(request);
    }

    public override void Open(MainPopCheckData request)
    {
        RecordSign();
        RankingShowViewLogic.Open(new() { state = request.other, dataModel = Player.easterPreheatModel });
    }
}
