using QTK;

namespace Tests;

/// <summary>Whatever the game has that pops up, by the server's own calendar.</summary>
public sealed class ComingHomeTests : HomeWorld
{
    /// <summary>Three, what the gift strategy forces for coins and for diamonds, and the first season of the pass.</summary>
    const int MostPopUps = MainPopManager.MaxPopCount + 3;

    static MainPopManager Pops => MainPopManager.Instance;

    [Fact]
    public void Day_after_day_few_pop_up_the_back_key_closes_each_and_then_Play_answers()
    {
        LevelOptions.JumpTo(60);
        var (dates, began) = (new DateOptions { DateToGoTo = "2025-03-26 12:00" }, new HashSet<string>());
        for (int day = 0; day < 9; day++)
        {
            (day == 0 ? dates.GoToDate : (Action)dates.NextDay)();
            int shown = 0;
            for (Frame.Run(2); ViewManager.Instance.openViewIdx > 0; Frame.Run(2))
            {
                var top = ViewManager.viewLogicList.Last(static view => view is IBaseViewCounter);
                // The pass opens its first help itself, and a new challenge goes before the queue.
                if (top is not (PuzzlePassHelpViewLogic or ChallengePreviewViewLogic))
                    Assert.InRange(++shown, 1, MostPopUps);
                top.OnBackPressed();
            }
            Assert.InRange(shown, 0, MainPopManager.MaxPopCount + Pops.popDic.Values.Count(static pop => pop.popData.isForcePop));
            Assert.InRange(ServerManager.Instance.ServerTime - WallClock.UnixSeconds, -2, 2);
            AssertHomeIsFree();
            began.UnionWith(ActivityManager.Instance.model.dataListDic.Values.Select(static run => run.activityId));
        }
        Assert.Superset(new HashSet<string> { "1007", "1009" }, began);
        MainScreen.DoPlayGame();
        WaitFor(static () => Find<GameViewLogic>() is not null);
    }

    [Fact]
    public void The_menu_starts_an_event_now_and_one_that_ends_on_the_way_home_stays_over()
    {
        LevelOptions.JumpTo(60);
        var pack = Models.commonPropGiftModel;
        var dates = new DateOptions { DateToGoTo = "2025-03-24" };
        dates.GoToDate();
        new ServerMenu { EventToStart = pack.activityTypeId }.StartEvent();
        WaitFor(pack.CheckOpen);
        dates.NextDay();
        dates.NextDay();
        Frame.Run(0.5);
        Assert.False(pack.CheckOpen());
        Restart();
        Frame.Run(1);
        Assert.False(pack.CheckOpen());
    }
}
