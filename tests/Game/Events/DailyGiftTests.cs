/*
 * Follows the calendar of daily gifts over days, nights and restarts. ComeOn brings the player
 * home on a day with only the calendar allowed to greet him, and the tests then fetch the gift by
 * button, back key or video and compare what he owns. A missing calendar, read as null, is how
 * they tell that nothing is due.
 */
using QTK;

namespace Tests;

public sealed class DailyGiftTests : ChanceWorld
{
    static SignInViewLogic Calendar => Find<SignInViewLogic>();

    [Fact]
    public void A_round_of_gifts_pays_each_once_and_waits_over_missed_days()
    {
        LevelOptions.JumpTo(9);
        ComeOn(1, MainPopId.SIGN);
        Assert.Null(Calendar);
        LevelOptions.JumpTo(10);
        // Cells count from 0 in rounds of seven. Day 9 is cell 3 although days 4 to 8 were missed,
        // and day 13 is cell 7, which opens a new round at 0 without ticks.
        foreach (var (cell, day) in new[] { 1, 2, 3, 9, 10, 11, 12, 13 }.Index())
        {
            ComeOn(day, MainPopId.SIGN);
            Assert.Equal((cell % 7, cell % 7), (SignInViewLogic.today, Calendar.DayItemLogics.Count(sheet => sheet.gou.ActiveSelf)));
            var gift = Calendar.todayLogic.rewardVO;
            if (day == 9)
            {
                // Coming back before the gift is fetched must not draw another one.
                ComeOn(day, MainPopId.SIGN);
                Assert.Equivalent(gift, Calendar.todayLogic.rewardVO);
            }
            int before = Owned();
            // The gift is there right after the first try, and two more tries while the screen
            // closes add nothing.
            for (int i = 0; i < 3; i++)
            {
                if (cell % 2 == 0)
                    Calendar.ClickReceive(false);
                else
                    Calendar.OnBackPressed();
                Assert.Equal(before + gift.Num, Owned());
                Frame.Run(0.4);
            }
            Frame.Run(3);
            AssertHomeIsFree();

            // Gifts numbered 2101 to 2199 are counted under the number 100 lower, so 2103 is
            // looked up as 2003.
            int Owned() => Models.itemDataModel.GetItemNum(gift.ID is > 2100 and < 2200 ? gift.ID - 100 : gift.ID, true);
        }
        ComeOn(13, MainPopId.SIGN);
        Assert.Null(Calendar);
        // A clock set back by a day brings no second gift either.
        ComeOn(12, MainPopId.SIGN);
        Assert.Null(Calendar);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_stays_at_home_or_at_the_challenge_overnight_gets_the_next_gift_in_the_morning(bool isAtChallenge)
    {
        LevelOptions.JumpTo(10);
        ComeOn(1, MainPopId.SIGN);
        Calendar.ClickReceive(false);
        WaitFor(() => Calendar is null);
        // The count of pop-ups is already at its limit, and the morning's calendar must come all
        // the same.
        MainPopManager.Instance.popNum = MainPopManager.MaxPopCount;
        if (isAtChallenge)
        {
            ChallengeSamples.Open(2, 0);
            Models.challengeLevelModel.OpenChallengeView(true);
            Frame.Run(4);
        }
        // From 10 in the morning this leads to about 6 on the next day.
        WallClock.Skip(TimeSpan.FromHours(20));
        if (isAtChallenge)
        {
            Frame.Run(2);
            Find<ChallengeLevelNewViewLogic>().OnHomeClick();
        }
        WaitFor(() => Calendar is { todayLogic: not null });
        Assert.Equal(1, SignInViewLogic.today);
    }

    [Fact]
    public void A_gift_that_lies_open_at_midnight_comes_once()
    {
        LevelOptions.JumpTo(10);
        ComeOn(1, MainPopId.SIGN);
        WallClock.Skip(TimeSpan.FromHours(20));
        Frame.Run(3);
        Calendar.ClickReceive(false);
        Frame.Run(6);
        Assert.Null(Calendar);
        AssertHomeIsFree();
    }

    [Fact]
    public void A_video_doubles_the_gift_and_a_record_that_cannot_be_read_counts_as_none()
    {
        LevelOptions.JumpTo(10);
        // Written before ComeOn, because the restart reads it. If it passed for a gift already
        // fetched, there would be no calendar to click on below.
        Store.Set(SignInModel.SignInLastKey, "3|1741770000000,5");
        ComeOn(12, MainPopId.SIGN);
        int before = Coins;
        Calendar.ClickVideoReceive();
        WatchVideo();
        Assert.Equal(before + 100, Coins);
    }
}
