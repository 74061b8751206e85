/*
 * Decides when the level race pops up by itself and opens its standings. Request describes a
 * pop-up from the stored sign and the race's phase, AskAfterWin queues one for each race in which
 * the player's place has changed, IsDue answers the timed check for the end, and Open passes the
 * request on to the screen.
 */
using QTK;

public sealed class RankingPop() : MainPop(MainPopId.RANKING)
{
    /// <summary>
    /// A settled race has no prize left to announce.
    /// </summary>
    public override bool IsOver => !Player.rankingModel.judgeRankingIsOpen() || Player.rankingModel.IsSettled;

    /// <summary>Its "other" is the <see cref="ActivityPopType"/> of this moment.</summary>
    public static MainPopCheckData Request(int replaceIdx = 0)
    {
        // The sign tells when the race last popped up; it decides the kind of pop-up, the state
        // and whether it is forced.
        int sign = Player.mainPopModel.CheckPopSign((int)MainPopId.RANKING);
        return new()
        {
            popId = MainPopId.RANKING, other = (int)Player.rankingModel.GetActivityPopType(sign), state = sign == MainPopModel.NeverShown ? 0 : 1,
            isForcePop = sign == MainPopModel.NeverShown, replaceIdx = replaceIdx,
        };
    }

    /// <summary>After a win: both races show the player's new place.</summary>
    public static void AskAfterWin()
    {
        // HasMoved compares with the place last listed, so a win that overtakes nobody asks for
        // nothing.
        if (Player.rankingModel.HasMoved)
            MainPopManager.Instance.AddMainPop(Request(1));
        if (Player.easterPreheatModel.HasMoved)
            MainPopManager.Instance.AddMainPop(new()
            {
                popId = MainPopId.EASTER_PREHEAT, other = 2, isForcePop = true, replaceIdx = 1,
                state = Player.mainPopModel.CheckPopSign((int)MainPopId.EASTER_PREHEAT) == MainPopModel.NeverShown ? 0 : 1,
            });
    }

    public override bool IsDue(MainPopCheckData request, MainPopType reason)
    {
        (request.other, request.popType) = ((int)ActivityPopType.End, MainPopType.TIME);
        // The request has been rewritten by now, even if the answer is false. Its state is set
        // only when the first two tests pass.
        return reason == MainPopType.TIME && Player.rankingModel.GetActivityPopType(Sign) == ActivityPopType.End && WithStateBySign(request);
    }

    public override void Open(MainPopCheckData request)
    {
        Player.mainPopModel.MarkPopClose((int)Id);
        // Request gives state 0 or 1, neither of which is FromIcon, so the screen saves the pop-up
        // sign.
        RankingShowViewLogic.Open(new() { state = request.state, popType = (ActivityPopType)request.other, dataModel = Player.rankingModel });
    }
}
