/*
 * Brings up the race's ranking screen unasked, as the model's status decides: at most weekly
 * during play and only while MainLevel.IsLeft holds, daily while the status is SHOW.
 */
using QTK;

public sealed class EasterPreheatPop() : MainPop(MainPopId.EASTER_PREHEAT)
{
    public override bool IsOver => !Player.easterPreheatModel.judgeRankingIsOpen() || Player.easterPreheatModel.IsSettled;

    public override bool IsDue(MainPopCheckData request, MainPopType reason)
    {
        // Cleared before each check, because Open passes it on as the screen's state and an old
        // value would be shown again.
        request.other = 0;
        return Player.easterPreheatModel.GetStatus(true) switch
        {
            ActivityStatus.PLAYING => IsNewThisWeek && MainLevel.IsLeft && WithIntroduction(request),
            ActivityStatus.SHOW => IsNewToday && WithIntroduction(request),
            _ => false,
        };
    }

    public override void Open(MainPopCheckData request)
    {
        RecordSign();
        RankingShowViewLogic.Open(new() { state = request.other, dataModel = Player.easterPreheatModel });
    }
}
