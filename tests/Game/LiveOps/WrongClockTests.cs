/*
 * Moves the wall clock between visits to the game and checks what depends on it: season pass,
 * month card, timers, countdowns, daily and weekly events, and the midnight that ends a run.
 * ComeAt resets the game, sets the clock and starts again, so state is read anew from Models
 * afterwards; WallClock.Skip moves time under a running game. The countdown table feeds one
 * theory, which begins each entry a month ahead and reads it after the return.
 */
using QTK;

namespace Tests;

/// <summary>The clock goes back a day, back a year, ahead five years and back again.</summary>
public sealed class WrongClockTests : StoreWorld
{
    static readonly DateTime noon = new(2025, 6, 2, 12, 0, 0);

    [Fact]
    public void Story_pass_and_month_card_can_go_on_each_time()
    {
        ComeAt(noon);
        Buy(Product(LowCard));
        Models.puzzlePassModel.ChangePuzzlePassLevel(10);
        // Each jump starts from the time before it, so the list has short and long steps both ways
        // and ends with a return from 2030 to 2025.
        foreach (var time in (DateTime[])[noon.AddDays(-1), noon.AddYears(-1), noon, noon.AddYears(5), noon])
        {
            int season = Models.puzzlePassModel.userPuzzlePassDataVO.puzzlePassID, letters = Models.mailModel.userMailVO.iMailVOList_Activity.Count;
            ComeAt(time);
            var pass = Models.puzzlePassModel;
            bool isOver = pass.userPuzzlePassDataVO.puzzlePassID != season;
            Assert.Equal((time.Year == 2030, ActivityStatus.PLAYING), (isOver, pass.GetStatus()));
            // The first three visits keep level 10. The jump to 2030 ends the season and gives 0.
            // On the last visit the season noted beforehand is already past 1, so 0 is expected
            // although the year is 2025.
            Assert.Equal(time.Year == 2030 || season > 1 ? 0 : 10, pass.GetUserCurPuzzlePassLevel());
            Assert.InRange(pass.GetCountDownTime(), 1, 30 * 86400);
            Assert.Equal(isOver, Models.mailModel.userMailVO.iMailVOList_Activity.Count > letters);

            var card = Models.monthCardModel.monthCardDataList[0];
            if (time.Year < 2030 && season == 1)
                Assert.InRange(Models.monthCardModel.GetMonthCardRemainDays(card), 1, 31);
        }
    }

    [Fact]
    public void A_countdown_is_never_longer_than_its_task()
    {
        var task = new TownTaskVO { TaskStatus = TownTaskState.STASRT, TaskType = TownTaskType.Timer, Timer = 120 };
        task.SetTaskTime();
        // Counted from the start alone, a day back would leave 86520 seconds; the answer must stop
        // at the full 120 and run down from there.
        WallClock.Skip(TimeSpan.FromDays(-1));
        Assert.Equal(120, task.GetCompleteTaskTime(true));
        WallClock.Skip(TimeSpan.FromSeconds(60));
        Assert.Equal(60, task.GetCompleteTaskTime(true));
        WallClock.Skip(TimeSpan.FromSeconds(60));
        Assert.Equal(0, task.GetCompleteTaskTime(true));
        // A finished timer stays at 0: going back must not make the player wait again.
        WallClock.Skip(TimeSpan.FromDays(-1));
        Assert.Equal(0, task.GetCompleteTaskTime(true));
    }

    /// <summary>Seconds that are left of what was begun while the clock was a month ahead.</summary>
    static readonly Dictionary<string, (Action Begin, Func<long> Left)> countdowns = new()
    {
        ["Energy"] = (static () => Models.itemDataModel.ChangeItemNum((int)EItemID.Energy, -Count(EItemID.Energy)), static () =>
        {
            Models.prosperityLevelModel.UpdateEnergyAddTime();
            return Models.prosperityLevelModel.countDownData.countDownTime + 300 - WallClock.UnixSeconds;
        }),
        ["Party"] = (static () => Models.sceneEventModel.InitSceneEvent(StaticDataManager.instance.SenceEventMap.list[0], 0, 0, 1, 1, 1),
            static () => Models.sceneEventModel.SecondsLeft),
        ["Piggy bank"] = (static () =>
        {
            // Saved as well as set, because ComeAt restarts the game before the countdown is read
            // again.
            Bank.userPiggyBankVo.openTime = WallClock.UnixSeconds;
            Bank.SaveData();
        }, static () => Bank.GetCountDownTime()),
        ["Ice gift"] = (static () => Models.specialGiftModel.OpenNext(), static () => Models.specialGiftModel.SecondsLeft),
    };

    public static TheoryData<string> Countdowns => [.. countdowns.Keys];

    [Theory, MemberData(nameof(Countdowns))]
    public void What_would_begin_in_the_future_begins_now(string name)
    {
        var (begin, left) = countdowns[name];
        Models.townTaskModel.SetTaskDay(8, 0);
        ComeAt(noon.AddDays(30));
        begin();
        // Taken while the clock is still ahead, as the most that may be left after the return.
        // Uncorrected, 30 days back would add 2592000 seconds.
        long whole = left();
        ComeAt(noon);
        long first = left();
        WallClock.Skip(TimeSpan.FromSeconds(60));
        Assert.InRange(first, whole - 10, whole);
        Assert.InRange(first - left(), 59, 61);
    }

    /// <summary>What comes once a day or week, and was taken on a day that is still to come.</summary>
    [Fact]
    public void A_day_that_is_still_to_come_does_not_count_as_today()
    {
        Models.townTaskModel.SetTaskDay(8, 0);
        ComeAt(noon.AddDays(30));
        Models.userDataModel.CheckEnergyReset();
        Models.userDataModel.SetEnergyRecoveryNum();
        Models.signInModel.SaveSignInMap(0, new());
        Models.operatorRankingModel.JudgeOperatorRankingSysIsOpen();
        ComeAt(noon);
        Models.userDataModel.CheckEnergyReset();
        Assert.Equal((0, true), (Models.userDataModel.GetEnergyRecoveryNum(), new SignInPop().IsDue(new(), default)));
        Models.operatorRankingModel.operatorRankingDataVo.robotPlayerList.ForEach(static rival => rival.prosperityLevel = -99);
        // A full week must pass before the ranking may send its letter; the count then has to rise
        // by exactly one.
        SkipDays(7);
        int letters = Models.mailModel.userMailVO.iMailVOList_Activity.Count;
        Models.operatorRankingModel.SendOperatorRankingRewardEmail();
        Assert.Equal(letters + 1, Models.mailModel.userMailVO.iMailVOList_Activity.Count);
    }

    /// <summary>On 31 October 2027 Berlin's day has 25 hours. The server works out a run's ends by the offset of the login.</summary>
    [Theory]
    [InlineData("2027-10-31T22:00Z", "2027-10-31T23:00Z")]
    [InlineData("2027-10-30T22:00Z", "2027-10-30T22:00Z")]
    [InlineData("2027-03-28T23:00Z", "2027-03-28T22:00Z")]
    [InlineData("2027-10-31T22:00:20Z", "2027-10-31T22:00:20Z")]
    public void A_run_ends_at_midnight_also_when_summer_time_does(string told, string ends)
    {
        // Built by hand so that the result does not depend on the machine's time zones: last
        // Sunday of March at 2:00, last Sunday of October at 3:00.
        var change = TimeZoneInfo.TransitionTime.CreateFloatingDateRule(new(1, 1, 1, 2, 0, 0), 3, 5, DayOfWeek.Sunday);
        var back = TimeZoneInfo.TransitionTime.CreateFloatingDateRule(new(1, 1, 1, 3, 0, 0), 10, 5, DayOfWeek.Sunday);
        var summer = TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(DateTime.MinValue.Date, DateTime.MaxValue.Date, TimeSpan.FromHours(1), change, back);
        var berlin = TimeZoneInfo.CreateCustomTimeZone("Berlin", TimeSpan.FromHours(1), "Berlin", "Winter", "Summer", [summer]);
        var run = new ActivityVO { endTime = DateTimeOffset.Parse(told).ToUnixTimeSeconds() };
        // 22:00Z on 31 October is 23:00 in winter time, so the end moves an hour later. 23:00Z on
        // 28 March is 1:00 in summer time, so it moves an hour earlier. An end 20 seconds past the
        // hour stays as told.
        run.KeepToMidnight(berlin);
        Assert.Equal(DateTimeOffset.Parse(ends), DateTimeOffset.FromUnixTimeSeconds(run.endTime));
    }

    static void ComeAt(DateTime time)
    {
        Frame.Run(1.5);
        Frame.Reset();
        // Set between reset and start, so that the starting game already reads the new time.
        WallClock.Set(time);
        Start();
        Frame.Run(3);
    }
}
