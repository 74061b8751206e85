using QTK;

namespace Tests;

/// <summary>
/// Whoever earns all that an event has, fetches nothing and comes back a week after its end owns what he had reached, once, and can put each look on.
/// Every event has a row here.
/// </summary>
public sealed class MissedPrizeTests : PassWorld
{
    static readonly Dictionary<string, MissedEvent> events = new()
    {
        ["Level race"] = new("2025-03-18", "2025-03-23", static () => Models.rankingModel.AddLocalPlayerScore(200), "2;1206;107|1;1004;15|1;1001;400"),
        ["Race before Easter"] = new("2025-04-06", "2025-04-13", static () => Models.easterPreheatModel.AddLocalPlayerScore(200), "1;1014;60|1;1004;15|1;1001;400"),
        ["Weekend race"] = new("2025-03-14", "2025-03-17", WinWeekend, "1;1001;540|1;1004;13|1;2002;3|1;2003;2|1;2001;1"),
        ["Leaf market"] = new("2025-06-02", "2025-06-09", WalkRoad, "2;1209;104"),
        ["Dice board"] = new("2025-03-17", "2025-03-23", static () => Models.richmanModel.AddOwnGeneralItemCount(35), "1;2002;5"),
        ["Pass"] = new("2025-06-02", "2025-07-02", ReachPass, "2;1205;105"),
        ["Ranking of restaurants"] = new("2025-06-06", "2025-06-09", RunBestRestaurant, "1;1001;200|1;2002;1|1;2003;1|1;2001;10"),
    };

    public static TheoryData<string> All => [.. events.Keys];

    [Theory, MemberData(nameof(All))]
    public void What_was_reached_comes_by_letter(string name)
    {
        var missed = events[name];
        LevelOptions.JumpTo(47);
        ComeBack(DateTime.Parse(missed.First).AddHours(10));
        Settle();
        missed.Earn();
        var before = Prizes(missed).ConvertAll(Owned);

        for (int visit = 0; visit < 2; visit++)
        {
            ComeBack(DateTime.Parse(missed.Last).AddDays(7 + visit).AddHours(10));
            Settle();
            while (Letters is [var letter, ..])
                Claim(letter);
            Assert.Equal(Prizes(missed).Zip(before, static (prize, had) => had + prize.reward_num), Prizes(missed).Select(Owned));
        }
    }

    static List<AMoreRewardData> Prizes(MissedEvent missed) => RewardText.Mail(missed.Prizes);

    /// <summary>Of an item the count; of a look its number, once it is the player's and its slot can wear it.</summary>
    static int Owned(AMoreRewardData prize)
    {
        var (looks, id, number) = (Models.cosplayDataModel, prize.reward_id, prize.reward_num);
        if (prize.reward_Type == EMoreRewardType.Item)
            return Models.itemDataModel.GetItemNum(id);
        return looks.isCosplayLock(id, number) || looks.isSlotLock(id) ? 0 : number;
    }

    static void Claim(IMailVO letter)
    {
        MailViewLogic.Show([letter]);
        Frame.Run(1.5);
        Find<MailViewLogic>().onClickClaim();
        Frame.Run(2);
        Find<CommonReceiveRewardsViewLogic>()?.onClickClamBack();
        WaitFor(static () => MainPopManager.Instance.CanPop && !IsMasked);
        Settle();
    }

    /// <summary>All gifts of each day, at night, when nobody goes home any more.</summary>
    static void WinWeekend()
    {
        for (int day = 1; day <= 3; day++)
        {
            WallClock.Set(DateTime.Parse("2025-03-13 23:50").AddDays(day));
            for (int win = 0; win < 15; win++)
                Models.weekendGoLevelModel.AddWeekendGoLevelNum();
        }
    }

    /// <summary>All its looks are bought, and the box at its end is not opened.</summary>
    static void WalkRoad()
    {
        Models.exchangeModel.StartLocalRun(1);
        foreach (var look in Models.exchangeModel.GetRoad().SkipLast(1))
            Models.cosplayDataModel.Give(look.itemId, look.num);
    }

    /// <summary>The last steps are still pieces, which only the track's screen turns into steps.</summary>
    static void ReachPass()
    {
        var pass = Models.puzzlePassModel;
        pass.userPuzzlePassDataVO.getPermit = 1;
        pass.ChangePuzzlePassLevel(18);
        Models.itemDataModel.ChangeItemNum(1013, pass.GetPuzzlePassVOList().Skip(18).Take(2).Sum(static step => step.exp));
    }

    static void RunBestRestaurant()
    {
        Tasks.SetTaskDay(8, 0);
        var ranking = Models.operatorRankingModel;
        ranking.JudgeOperatorRankingSysIsOpen();
        ranking.operatorRankingDataVo.robotPlayerList.ForEach(static rival => rival.prosperityLevel = -99);
        ranking.SaveUserData();
    }

    /// <param name="First">A day on which it runs.</param>
    /// <param name="Last">The day on which it ends.</param>
    /// <param name="Prizes">As <see cref="RewardText.Mail"/> reads them.</param>
    sealed record MissedEvent(string First, string Last, Action Earn, string Prizes);
}
