/// <summary>What the pass and the rankings show when they are looked at alone.</summary>
public static class PassSamples
{
    /// <summary>
    /// The later seasons have views of their own, so each has a sample that differs in its number
    /// alone.
    /// </summary>
    [ViewSample("PuzzlePassView"), ViewSample("PuzzlePassBuyPermitView"), ViewSample("PuzzlePassHelpView"), ViewSample("PuzzlePassBuyLevelView")]
    public static object First() => Season(1);

    [ViewSample("PuzzlePassView2"), ViewSample("PuzzlePassBuyPermitView2")] public static object Second() => Season(2);
    [ViewSample("PuzzlePassView3"), ViewSample("PuzzlePassBuyPermitView3")] public static object Third() => Season(3);
    [ViewSample("PuzzlePassView4"), ViewSample("PuzzlePassBuyPermitView4")] public static object Fourth() => Season(4);

    /// <summary>
    /// Waits six seconds, as the ranking takes time to play out.
    /// </summary>
    [ViewSample("RankingShowView", Seconds = 6)]
    public static object Race() => new RankingShowViewData { dataModel = Running(Player.rankingModel) };

    [ViewSample("OperatorRankingView")]
    public static object Restaurants()
    {
        Player.userDataModel.UserName = "Orvia";
        // Day and prosperity level are raised before the ranking is asked whether it is open,
        // because it judges by the player's state.
        Player.townTaskModel.SetTaskDay(8, 0);
        ProsperityLevelManager.Instance.ChangeProsperityPBData(new() { userProsperityLevel = 6 });
        Player.operatorRankingModel.JudgeOperatorRankingSysIsOpen();
        return null;
    }

    /// <summary>A race on its third day.</summary>
    public static RankingTypeBaseModel Running(RankingTypeBaseModel race)
    {
        Player.userDataModel.UserName = "Orvia";
        var row = StaticDataManager.instance.RankingDataList.list[0];
        // Half of the row's duration lies behind and half ahead, so the race is running whatever
        // length the table gives.
        long begin = WallClock.UnixSeconds - row.duration / 2, end = begin + row.duration;
        // Rivals and rewards come from the first table row too, which keeps them in step with the
        // duration.
        race.UpdateThisActivityData(new()
        {
            id = "-1", beginTime = begin, endTime = end, showTime = end + row.showTime, countdown = 1, show = 1,
            parameters = new() { ["robotConfig"] = row.robotConfig, ["rankReward"] = row.rankReward },
        }, true);
        // Scores after the activity is set, so that the points count for this race.
        race.AddLocalPlayerScore(14);
        return race;
    }

    static object Season(int id)
    {
        var pass = Player.puzzlePassModel;
        // Stores the season before the wanted one, for InitNewActivityData to move on from: season
        // 3 stores 2, and the first stores -1, as nothing precedes it.
        pass.userPuzzlePassDataVO = new() { puzzlePassID = id == 1 ? -1 : id - 1, isHadJudgePuzlePassView = true };
        pass.InitNewActivityData();
        // The level grows with the season: 4 in the first, 12 in the third.
        pass.ChangePuzzlePassLevel(4 * id);
        // The item is asked for after the season has begun, as it belongs to the pass that is
        // running.
        Player.itemDataModel.Give(pass.GetPuzzlePassCollectItem().id, 20);
        pass.SetSurplusCollectItemNum();
        // Takes a reward two levels below the present one: with season 3 at level 12, that of
        // level 10.
        pass.SetRewardGetStatus(4 * id - 2, false);
        return null;
    }
}
