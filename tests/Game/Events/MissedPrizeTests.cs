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
        // No rabbit paints any more when this letter is opened.
        ["Race before Easter, after it"] = new("2025-04-06", "2025-04-17", static () => Models.easterPreheatModel.AddLocalPlayerScore(200), "1;1004;15|1;1001;460"),
        ["Weekend race"] = new("2025-03-14", "2025-03-17", WinWeekend, "1;1001;540|1;1004;13|1;2002;3|1;2003;2|1;2001;1"),
        ["Leaf market"] = new("2025-06-02", "2025-06-09", WalkRoad, "2;1209;104"),
        ["Dice board"] = new("2025-03-17", "2025-03-23", static () => Models.richmanModel.AddOwnGeneralItemCount(35), "1;2002;5"),
        ["Pass"] = new("2025-06-02", "2025-07-02", ReachPass, "2;1205;105"),
        ["Ice cream"] = new("2025-03-03", "2025-03-08", MakeIceCream, "1;1001;252|1;2002;1|1;1004;5|1;2001;1"),
        ["Takeaway"] = new("2025-03-10", "2025-03-16", BakePizza, "1;1001;312|1;2002;1|1;1004;5|1;2001;1"),
        ["Halloween"] = new("2025-10-20", "2025-11-03", static () => Repeat(30, Models.halloweenModel.CreditLevel),
            "2;1201;101|2;1202;101|2;1203;101|2;1204;101|2;1207;101|2;1209;101"),
        ["Christmas"] = new("2025-12-11", "2025-12-27", static () => Repeat(99, static () => Models.christmasModel.DebugAddPassStageCount(1)),
            "2;1201;102|2;1202;102|2;1203;102|2;1206;102|2;1204;102|2;1208;102|2;1207;102"),
        ["New Year"] = new("2026-01-02", "2026-01-07", static () => Repeat(30, CountCombos), "1;1001;260|1;2002;1|1;1004;20|1;2003;1|1;2001;2"),
        ["Easter"] = new("2026-03-29", "2026-04-07", static () => Models.itemDataModel.ChangeItemNum((int)EItemID.EasterEgg, 160),
            "2;1201;103|2;1203;103|2;1205;103|2;1210;103|2;1208;103"),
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
        var before = Prizes(missed).ConvertAll(Owned);
        missed.Earn();

        for (int visit = 0; visit < 2; visit++)
        {
            ComeBack(DateTime.Parse(missed.Last).AddDays(7 + visit).AddHours(10));
            Settle();
            while (Letters is [var letter, ..])
            {
                // It begins with the event's name, not with a key.
                Assert.DoesNotContain("_", letter.Content);
                Claim(letter);
            }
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

    static void MakeIceCream()
    {
        Assert.True(Models.diningCarModel.IsPlaying);
        Models.diningCarModel.SetDiningCarProgressNum(18);
        Models.diningCarModel.AddOwnDataByIdx(0, 10);
    }

    /// <summary>The last van is still under way.</summary>
    static void BakePizza()
    {
        var pizza = Models.takeawayModel;
        pizza.AddOwnItemNum(9);
        pizza.SetProgressNum(14);
        var customer = pizza.GetData().npcDataDic.Values.First();
        customer.id = 1;
        Assert.True(pizza.Deliver(customer.positionId));
    }

    static void CountCombos()
    {
        for (int combo = 0; combo <= 4; combo++)
            Models.newYearModel.ChangeUserComboData(0, combo);
    }

    static void Repeat(int times, Action step)
    {
        for (int i = 0; i < times; i++)
            step();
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
