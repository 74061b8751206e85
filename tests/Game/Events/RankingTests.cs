/*
 * Plays races against computer rivals, and the weekly ranking of restaurants, by moving the clock,
 * adding points and reading what the player is paid. ComeBack starts a day, Settle lets the home
 * screen come to rest, and the models reached through Models are then asked for scores, ranks and
 * prizes. Payment is checked by what it leaves behind: counts of diamonds or coins, the flag
 * hadGetReward, or letters. The clock is shared by the whole running game, so the order of jumps
 * within a test matters.
 */
using QTK;

namespace Tests;

public sealed class RankingTests : PassWorld
{
    /// <summary>
    /// Looked up anew at each use, so it turns null once the list has closed; two tests below take
    /// that null as proof of closing.
    /// </summary>
    static RankingShowViewLogic List => Find<RankingShowViewLogic>();

    /// <summary>
    /// At a speed of 10, half an hour gives exactly 5, and five minutes give 10 * 5 / 60 = 0.83,
    /// which must come out as 0. At 2.5 hours up to two points above the plain 25 are allowed, so
    /// the score need not be strictly linear.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 5, 5), InlineData(5 / 60f, 0, 0), InlineData(2.5f, 25, 27)]
    public void A_rival_scores_with_the_hours(float hours, int least, int most)
        => Assert.InRange(new RankingPlayerVO { updateSpeed = 10 }.GetCurScore(hours), least, most);

    /// <summary>
    /// The same course is run for both kinds of race. The columns are the first day, the days until
    /// it is over and the first day of the next one: 4 March plus 5 is 9 March, and the following
    /// race begins on 18 March.
    /// </summary>
    [Theory]
    [InlineData(false, "2025-03-04", 5, "2025-03-18")]
    [InlineData(true, "2025-04-06", 7, "2026-03-22")]
    public void A_race_is_run_and_paid_once_and_the_next_starts_anew(bool isEaster, string first, int days, string next)
    {
        // A function and not a variable, so that the model is fetched again after every ComeBack.
        RankingTypeBaseModel Race() => isEaster ? Models.easterPreheatModel : Models.rankingModel;
        var day = DateTime.Parse(first).AddHours(20);
        LevelOptions.JumpTo(31);
        ComeBack(day);
        Settle();
        Tap(Find<RankingIconUIViewLogic>().Transform);
        Await<RankingShowViewLogic>();
        Assert.False(IsMasked);
        Assert.Equal(25, Race().rankingPlayerVoList.DistinctBy(player => player.nickName).Count());
        Assert.True(List.SelfRankingBottomItem.GameObject.ActiveSelf);
        // A race comes up after a win when the place has changed.
        Race().AddLocalPlayerScore(200);
        WinAndGoHome();
        Await<RankingShowViewLogic>();
        // The 200 points added by hand and one for the win make 201, enough for first place. The
        // positive change of rank is what brings the list up without a tap.
        Assert.Equal((201, 1, true), (Race().localPlayerVO.totalScore, Race().localPlayerVO.rankNum, Race().localPlayerVO.GetRankNumChange() > 0));

        // Sums are compared because they don't depend on the order of the list. Starting the game
        // again five minutes later must not add to anybody's score.
        int[] scores = [.. Race().rankingPlayerVoList.Select(player => player.totalScore)];
        ComeBack(day.AddMinutes(5));
        Assert.Equal(scores.Sum(), Race().rankingPlayerVoList.Sum(player => player.totalScore));
        Settle();
        RankingShowViewLogic.Open(new() { dataModel = Race() });
        Frame.Run(2);
        // Position 0 is the bottom of the list. The player now leads, so his own row has scrolled
        // out above and its copy must show at the top instead of at the bottom.
        List.scrollView.GetScrollRect().VerticalPosition = 0;
        Frame.Run(0.2);
        Assert.Equal((true, false, false), (List.SelfRankingTopItem.GameObject.ActiveSelf, List.SelfRankingBottomItem.GameObject.ActiveSelf, IsMasked));
        if (!isEaster)
        {
            List.OnClickReward();
            Frame.Run(3);
            Tap(Find<CosplayChoseViewLogic>().CloseBtn.Transform);
            Await<RankingShowViewLogic>();
        }

        // Counted before the race ends, so that the 15 diamonds checked below can come from its
        // prize alone.
        int diamonds = Count(EItemID.Money);
        ComeBack(day.AddDays(days));
        // While waiting, whatever other view is in front gets closed, since it could hold the
        // payment back. The race's own list is spared; with no list open, List?.rankingModel is
        // null and differs from the race, so closing goes on.
        WaitFor(() => Race().rankingModelData.hadGetReward, () =>
        {
            Frame.Run(0.1);
            if (Find<IBaseViewCounter>() is BaseViewLogic other && !Race().rankingModelData.hadGetReward && List?.rankingModel != Race())
                other.CloseView(false);
        });
        // Another start an hour later gives a second payment its chance: 15 diamonds more than
        // before, and not 30, show that there was none.
        ComeBack(day.AddDays(days).AddHours(1));
        Settle();
        RankingShowViewLogic.Open(new() { dataModel = Race() });
        Frame.Run(2);
        Assert.Equal((diamonds + 15, false), (Count(EItemID.Money), IsMasked));
        // The ordinary race unlocks this look, while after the Easter race it is still locked.
        Assert.Equal(isEaster, Models.cosplayDataModel.isCosplayLock(1206, 107));

        ComeBack(DateTime.Parse(next).AddHours(12));
        Assert.Equal((ActivityStatus.PLAYING, 0, false), (Race().GetStatus(true), Race().GetLocalPlayerScore(), Race().rankingModelData.hadGetReward));
        // The cup can't be won twice: coins take its place.
        Assert.Null(Race().GetFirstSlotReward());
        Assert.Equal(isEaster ? 400 : 500, Race().GetRewardList(1).Single(prize => prize.id == (int)EItemID.Coin).num);
    }

    /// <summary>
    /// The clock starts thirty seconds before the midnight that ends the race of 4 March, with the
    /// player's 200 points already in.
    /// </summary>
    [Fact]
    public void A_race_that_ends_while_its_list_is_open_pays_there()
    {
        LevelOptions.JumpTo(31);
        ComeBack(new(2025, 3, 8, 23, 59, 30));
        Settle();
        int coins = Count(EItemID.Coin);
        Models.rankingModel.AddLocalPlayerScore(200);
        RankingShowViewLogic.Open(new() { dataModel = Models.rankingModel });
        Frame.Run(4);
        // The help view lies over the list when midnight passes. Four seconds later nothing has
        // been paid; closing the help lets the list pay 400 coins and then close itself.
        Find<RankingShowViewLogic>().OnClickHelpBtn();
        WallClock.Set(new(2025, 3, 9));
        Frame.Run(4);
        Assert.False(Models.rankingModel.rankingModelData.hadGetReward);
        Find<RankingHelpViewLogic>().CloseView(false);
        WaitFor(static () => Models.rankingModel.rankingModelData.hadGetReward);
        Assert.Equal(coins + 400, Count(EItemID.Coin));
        Frame.Run(2);
        Assert.Equal((null, false), (List, IsMasked));
    }

    /// <summary>
    /// Here the clock leaps three days past the end, so the list is too late to pay. The scroll
    /// callback is called straight after the leap, when the list still shows a race that is over,
    /// and it has to cope with that.
    /// </summary>
    [Fact]
    public void A_list_that_stays_open_for_days_closes_and_its_prize_comes_by_letter()
    {
        LevelOptions.JumpTo(31);
        ComeBack(new(2025, 3, 8, 23, 59, 30));
        Settle();
        Models.rankingModel.AddLocalPlayerScore(200);
        RankingShowViewLogic.Open(new() { dataModel = Models.rankingModel });
        Frame.Run(4);
        WallClock.Skip(TimeSpan.FromDays(3));
        List.OnScrollListener(default);
        WaitFor(static () => List is null);
        Assert.Contains(Models.mailModel.getIMailVOList(true), static mail => mail.RewardObtain.Contains("400"));
    }

    [Fact]
    public void The_best_restaurant_gets_one_letter_a_week_also_when_the_game_stays_open()
    {
        var friday = new DateTime(2025, 6, 6, 12, 0, 0);
        Tasks.SetTaskDay(8, 0);
        ComeBack(friday);
        Settle();
        var rivals = Models.operatorRankingModel.operatorRankingDataVo.robotPlayerList;
        Assert.Equal((50, 5, 0), (rivals.DistinctBy(rival => rival.nickName).Count(), rivals.Count(rival => rival.constantD2 == 80), Letters.Count));
        // Every rival drops to -99, which makes the player first. Three of them then get entries
        // that must be repaired with the new week: characters that may be taken, two names
        // beginning with Priya on one character, and a skin number beyond the range.
        rivals.ForEach(rival => rival.prosperityLevel = -99);
        (rivals[7].characterID, rivals[7].nickName) = (9, "Grace’s Grill");
        (rivals[8].characterID, rivals[8].nickName) = (18, "Priya’s Diner");
        (rivals[9].characterID, rivals[9].nickName) = (18, "Priya’s Inn");
        // More than the game has.
        rivals[9].skinNum = 999;

        // From Friday noon to Monday noon without a restart: the week turns while the game is
        // open, and the letter has to come all the same.
        WallClock.Skip(TimeSpan.FromDays(3));
        WaitFor(static () => Letters.Count == 1);
        Tap(Find<OperatorRankingIconUIViewLogic>().Transform);
        Frame.Run(1.5);
        var list = Find<OperatorRankingViewLogic>();
        // The leader's row is already in sight at the top, so the separate row with his own result
        // stays hidden until the list is scrolled.
        Assert.Equal((1, false), (list.UserSelfInfoNode.playerVO.rankNum, list.UserSelfInfoNode.GameObject.ActiveSelf));
        list.tableView.setScrollPosY(-1000);
        Frame.Tick();
        Assert.True(list.UserSelfInfoNode.GameObject.ActiveSelf);
        Assert.All(rivals, static rival => Assert.True(Rivals.IsFree(rival.characterID)));
        Assert.InRange(rivals[9].skinNum, 1, StoryDataManager.Instance.GetAllCosplayList().Count(static look => look.id is > 0 and <= 100));
        Assert.Equal((50, 1), (rivals.DistinctBy(rival => rival.nickName).Count(), rivals.Count(rival => rival.nickName.StartsWith("Priya"))));
        Press("rewardBtn");
        Assert.NotNull(Find<OperatorRewardConfigViewLogic>());
        // Wednesday of the same week: comparing the whole collection shows that the restart
        // brought no second letter. A week later there are two.
        ComeBack(friday.AddDays(5));
        Assert.Equal(["1;1001;200|1;2002;1|1;2003;1|1;2001;10"], Letters.Select(letter => letter.RewardObtain));
        ComeBack(friday.AddDays(12));
        Assert.Equal(2, Letters.Count);
    }

    /// <summary>
    /// Fifty-six days are played through, once with steady daily progress and once with none, to
    /// count how many prizes each kind of player gets.
    /// </summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void In_eight_weeks_only_a_player_wins_prizes(bool plays)
    {
        const int WinsADay = 6, PointsADay = 40;
        var prosperity = ProsperityLevelManager.Instance;
        LevelOptions.JumpTo(105);
        Tasks.SetTaskDay(12, 0);
        prosperity.ChangeProsperityPBData(new() { userProsperityLevel = 4 });
        ComeBack(new(2025, 6, 2, 12, 0, 0));
        int ofRestaurants = 0, ofRaces = 0;
        for (int day = 0; day < 8 * 7; day++)
        {
            EventManager.Instance.DispatchEvent(UserEventType.MAIN_AUTO_POP_SHOW, new MainPopEventData { isUpdata = true });
            Settle();
            if (plays)
            {
                Models.rankingModel.AddLocalPlayerScore(WinsADay);
                prosperity.ChangeProsperityNums(PointsADay, false, 0);
                prosperity.BuyReachableLevels();
            }
            // Letters are cleared before either model is asked, so that what is counted afterwards
            // belongs to that model. Both calls are made for their effect, which is to send a
            // letter that has fallen due.
            WallClock.Skip(TimeSpan.FromDays(1));
            // A race that nobody has looked at pays when it is over.
            Letters.Clear();
            Models.rankingModel.GetStatus(true);
            ofRaces += Letters.Count;
            Letters.Clear();
            Models.operatorRankingModel.SendOperatorRankingRewardEmail();
            ofRestaurants += Letters.Count;
        }
        Assert.InRange(ofRestaurants, plays ? 5 : 0, plays ? 8 : 0);
        // A race starts every fourteen days, as 4 and 18 March show above, so 56 days hold four.
        // Idle players must get nothing from either contest.
        Assert.Equal(plays ? 4 : 0, ofRaces);
    }
}
