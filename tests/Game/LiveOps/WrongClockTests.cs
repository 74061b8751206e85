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
        foreach (var time in (DateTime[])[noon.AddDays(-1), noon.AddYears(-1), noon, noon.AddYears(5), noon])
        {
            int season = Models.puzzlePassModel.userPuzzlePassDataVO.puzzlePassID, letters = Models.mailModel.userMailVO.iMailVOList_Activity.Count;
            ComeAt(time);
            var pass = Models.puzzlePassModel;
            bool isOver = pass.userPuzzlePassDataVO.puzzlePassID != season;
            Assert.Equal((time.Year == 2030, ActivityStatus.PLAYING), (isOver, pass.GetStatus()));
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
        WallClock.Skip(TimeSpan.FromDays(-1));
        Assert.Equal(120, task.GetCompleteTaskTime(true));
        WallClock.Skip(TimeSpan.FromSeconds(60));
        Assert.Equal(60, task.GetCompleteTaskTime(true));
        WallClock.Skip(TimeSpan.FromSeconds(60));
        Assert.Equal(0, task.GetCompleteTaskTime(true));
        WallClock.Skip(TimeSpan.FromDays(-1));
        Assert.Equal(0, task.GetCompleteTaskTime(true));
    }

    static void ComeAt(DateTime time)
    {
        Frame.Run(1.5);
        Frame.Reset();
        WallClock.Set(time);
        Start();
        Frame.Run(3);
    }
}
