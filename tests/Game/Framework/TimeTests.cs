/*
 * Tests the scheduler, the clock and the texts for spans of time. The scheduler tests add entries
 * to the one TimeManager, drive it by hand in ticks of a quarter second, and compare what the
 * actions wrote into calls with the expected list. An entry is not called in the tick that first
 * reaches it, so even one with period 0 needs two ticks before it is heard. The clock tests read
 * the game's time through TimeManager and TimeUtils, some of them after moving it.
 */
using QTK;

namespace Tests;

public sealed class TimeTests : World
{
    /// <summary>
    /// A quarter is exact in binary, so sums of ticks meet whole and half seconds without rounding,
    /// and the expected texts can be compared literally.
    /// </summary>
    const float Dt = 0.25f;
    readonly List<string> calls = [];

    sealed class Owner : Component;

    /// <summary>
    /// Turns seconds into whole ticks and drops a remainder: Run(1) gives four updates, Run(Dt * 2)
    /// gives two.
    /// </summary>
    void Run(double seconds)
    {
        for (int i = (int)(seconds / Dt); i > 0; i--)
            TimeManager.Instance.Update(Dt);
    }

    /// <summary>
    /// The rows show the rules. Without a delay (-1) the first call waits one period; with 3, 2, 1
    /// it comes after 1 second and the second 3 seconds later. A delay of 0 still waits the period.
    /// Times of -1 goes on until the loop ends, and 0 counts as one call. A period between ticks
    /// rounds up, so 0.7 calls at 0.75, and the action gets the time really passed.
    /// </summary>
    [Theory]
    // period, times, delay: when it calls (seconds after the tick that first reached it) and with what
    [InlineData(1, -1, -1, "1:1 2:1 3:1 4:1 5:1 6:1 7:1 8:1")]
    [InlineData(3, 2, 1, "1:1 4:3")]
    [InlineData(0.5, 1, 0, "0.5:0.5")]
    [InlineData(0.7, 0, -1, "0.75:0.75")]
    [InlineData(0, 3, -1, "0.25:0.25 0.5:0.25 0.75:0.25")]
    [InlineData(1, 1, 2, "2:2")]
    public void Entries_call_at_their_times(float period, int times, float delay, string expected)
    {
        float now = 0;
        // The lambda reads the same variable that the loop below moves, so it notes the time of
        // the call and not that of scheduling.
        TimeManager.Instance.Schedule(this, dt => calls.Add($"{now}:{dt}"), period, times, delay);
        TimeManager.Instance.Update(Dt);
        for (now = Dt; now <= 8; now += Dt)
            TimeManager.Instance.Update(Dt);
        Assert.Equal(expected, string.Join(" ", calls));
    }

    [Fact]
    public void Owners_go_first_come_first_served_and_their_newest_entry_first()
    {
        // Two owners with two entries between them plus ownerless ones show both orders. Those
        // without an owner run first although "free1" came third, then a before b, and within one
        // owner the newest leads.
        object a = new(), b = new();
        var time = TimeManager.Instance;
        void Say(object owner, string what) => time.Schedule(owner, _ => calls.Add(what), 0, 1, -1);
        Say(a, "a1");
        Say(b, "b1");
        Say(null, "free1");
        Say(a, "a2");
        Say(null, "free2");
        Run(1);
        Assert.Equal(["free2", "free1", "a2", "a1", "b1"], calls);
    }

    [Fact]
    public void Actions_may_take_back_and_destroy_what_they_like()
    {
        var time = TimeManager.Instance;
        var owner = new GameObject("Owner").AddComponent<Owner>();
        object other = new();
        // Newest runs first, so the entry that destroys or clears is scheduled after the one it
        // must silence. Scheduled the other way round, the "never" action would get its call
        // before its owner was gone.
        time.Schedule(owner, _ => calls.Add("never: its owner is gone"), 0, -1, -1);
        time.Schedule(owner, _ => EngineObject.Destroy(owner.GameObject), 0, -1, -1);
        time.Schedule(other, _ => calls.Add("never: taken back"), 0, -1, -1);
        time.Schedule(other, _ => time.ClearSchedule(other), 0, -1, -1);
        time.Schedule(null, Twice, 0, -1, -1);
        time.Schedule(null, Twice, 0, -1, -1);
        Run(Dt * 2);
        // Takes back one of the two equal entries. Two ticks gave two calls, the next tick gives
        // the third, and after ClearSchedule(null) there are no more.
        time.UnSchedule(Twice, null);
        Run(Dt);
        time.ClearSchedule(null);
        Run(1);
        Assert.Equal(["twice", "twice", "twice"], calls);

        void Twice(float dt) => calls.Add("twice");
    }

    [Fact]
    public void A_failing_action_costs_only_itself()
    {
        TimeManager.Instance.ScheduleOnce(_ => calls.Add("older"), this);
        // Scheduled last and therefore run first, so "older" proves that the throw didn't stop the
        // rest of the owner's entries. Eight ticks leave a single fault, so the failed entry isn't
        // tried again.
        TimeManager.Instance.ScheduleOnce(_ => throw new InvalidOperationException("broken"), this);
        Run(2);
        Assert.Equal(["older"], calls);
        Assert.Contains("broken", Assert.Single(Faults));
        Faults.Clear();
    }

    [Fact]
    public void Waiting_and_listening_cost_no_memory()
    {
        int called = 0;
        // Half the entries share one owner and half have their own, with periods of 0, 1 and 2
        // seconds. The ten ticks below cover 2.5 seconds, so entries of all three periods come due
        // while the garbage is measured.
        for (int i = 0; i < 10000; i++)
            TimeManager.Instance.Schedule(i % 2 == 0 ? this : new object(), _ => called++, i % 3, -1, -1);
        for (int i = 0; i < 1000; i++)
        {
            // The copy gives each listener a closure of its own; the loop variable itself would be
            // shared by all.
            int own = i;
            EventManager.Instance.AddEventListener(1, (_, _) => called += own);
        }
        Assert.InRange(Garbage.Of(() =>
        {
            for (int i = 0; i < 10; i++)
            {
                TimeManager.Instance.Update(Dt);
                EventManager.Instance.DispatchEvent(1, null);
            }
        }), 0, 100);
    }

    [Fact]
    public void The_clock_counts_from_1970_and_can_be_put_forward()
    {
        // Stamps are in milliseconds with false and in seconds with true. The upper bounds leave
        // room for the time that passes between the two readings.
        long now = new DateTimeOffset(Look.Player.PlainDay).ToUnixTimeMilliseconds();
        var time = TimeManager.Instance;
        Assert.InRange(time.GetTimeStamp(false), now, now + 2000);
        Assert.InRange(time.GetTimeStamp(true), now / 1000, now / 1000 + 3);
        // Half past midnight in summer is sensitive to the zone: an offset wrong by one hour would
        // show in the stamp, and could move the time into the previous day.
        var summer = new DateTime(2024, 7, 1, 0, 30, 0, DateTimeKind.Local);
        long stamp = time.GetTimeStameByDateTime(summer, false);
        Assert.Equal(new DateTimeOffset(summer).ToUnixTimeMilliseconds(), stamp);
        Assert.Equal(summer, time.GetDateTimeByTimeSpan(stamp, false));
        // The sign tells where today lies against the given day: 0 for the same day, 1 when that
        // day is past, -1 when it is still to come. 86400000 is one day in milliseconds.
        Assert.Equal((0, 1, -1), (time.isEqualToDay(now), time.isEqualToDay(now - 86400000), time.isEqualToDay(now + 86400000)));
        Assert.Equal(1, time.isEqualToDay(2000, 12, 31));

        TimeManager.Settime(["2030", "1", "2"]);
        Assert.Equal(new DateTime(2030, 1, 2), time.GetDateTimeByTimeSpan(time.GetTimeStamp(true), true).Date);
        Assert.Equal("20300102", TimeManager.GetTodayDayID());
    }

    [Fact]
    public void Ticks_carry_the_one_clock_over_midnight_into_Christmas()
    {
        // Two seconds before midnight, so three seconds of frames end one second into the new day.
        // Day number, season and difference must agree on that, as they read the same clock.
        WallClock.Set(new DateTime(2031, 11, 30, 23, 59, 58));
        long eve = TimeManager.Instance.GetTimeStamp(false);
        Assert.False(TimeManager.IsBetweenTwoDay(12, 1, 12, 26));
        Frame.Run(3);
        Assert.True(TimeManager.IsBetweenTwoDay(12, 1, 12, 26));
        Assert.Equal(("20311201", 1), (TimeManager.GetTodayDayID(), TimeManager.Instance.isEqualToDay(eve)));
        Assert.Equal(3, TimeUtils.GetDifferenceWithTime((int)(eve / 1000)));
    }

    /// <summary>
    /// An end that lies before the start in the year means that the season runs over new year. The
    /// last day counts up to its final second, as the fifth of January at 23:59:59 shows.
    /// </summary>
    [Theory]
    [InlineData(12, 5, 12, 1, 12, 10, true)]
    [InlineData(12, 20, 12, 1, 12, 10, false)]
    [InlineData(12, 25, 12, 20, 1, 5, true)]
    [InlineData(1, 5, 12, 20, 1, 5, true)]
    [InlineData(1, 10, 12, 20, 1, 5, false)]
    public void A_season_may_span_new_year(int month, int day, int fromMonth, int fromDay, int toMonth, int toDay, bool isOn)
        => Assert.Equal(isOn, TimeManager.IsBetweenTwoDay(new DateTime(2025, month, day, 23, 59, 59), (fromMonth, fromDay), (toMonth, toDay)));

    [Fact]
    public void Countdowns_read_as_the_player_knows_them()
    {
        var time = TimeManager.Instance;
        // 3725 is 1 hour, 2 minutes and 5 seconds. Exactly 48 hours still reads as a clock, while
        // one second more gives only the number of days, whichever parts are asked for. With no
        // part asked for the text is empty.
        Assert.Equal(["01:02:05", "02:05", "48:00:00", "2", "01:05", "2", ""], [
            time.GetSecondString(3725, true), time.GetSecondString(3725, false), time.GetTimeFormatString(172800), time.GetTimeFormatString(172801),
            time.GetTimeFormatString(3725, true, false, true, false), time.GetTimeFormatString(200000, true, true, true, true),
            time.GetTimeFormatString(5, false, false, false, false)]);
        // 93784 is 1 day, 2 hours, 3 minutes and 4 seconds, and the seconds are dropped. With two
        // parts the units move up at the hour: 3599 reads as minutes and seconds, 3600 as hours
        // and minutes. 7325 stays in minutes, 122 of them and 5 seconds.
        Assert.Equal(["1d 2h 3m", "59:59", "01:00", "01:02:05", "122:05", "25:00:00", "3gift_days"], [
            time.GetTimeFormatString2(93784), time.GetTimeFormatString3(3599, 2), time.GetTimeFormatString3(3600, 2), time.GetTimeFormatString3(3725, 3),
            time.GetSecondStringOfMinutes(7325), time.GetTimeFormatString(90000), TimeUtils.GetTimeFormat(3 * 86400)]);
        Assert.Equal(new DateTime(2025, 1, 31, 7, 0, 0), TimeUtils.GetDateTimeByString("2025013107"));
        // A text that is no date gives the present time instead of an exception.
        Assert.InRange((WallClock.UtcNow - TimeUtils.GetDateTimeByString("soon")).TotalSeconds, -1, 60);
    }
}
