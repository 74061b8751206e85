/*
 * Checks which notices wait while the game is paused, when the game asks for leave to send them,
 * and what a yes pays. Allow gives that leave by confirming the phone's sheet. Frame.Pause(true)
 * then fills Notices.Waiting, and Frame.Pause(false) empties it again. Due times are compared with
 * WallClock, which a test can skip forward instead of waiting.
 */
using Phone;
using QTK;

namespace Tests;

public sealed class NoticeTests : GameWorld
{
    static Notices Notices => Handset.Current.Notices;

    [Theory]
    [InlineData(600, true, true)]
    [InlineData(300, true, false)]
    [InlineData(600, false, false)]
    public void Who_leaves_a_level_after_long_is_told_a_missing_word(int seconds, bool isSwitchedOn, bool isTold)
    {
        string missing = FindAllButOne();
        Frame.Run(2);
        Allow();
        // Comes after Allow, so that the row's value has the last word over the switch.
        UserDefault.Instance.SetNoticeSwitch(isSwitchedOn);
        // The rows show that 600 seconds are long enough for a notice and 300 are not.
        Record.passTime = seconds;
        Frame.Pause(true);
        Frame.Pause(false);
        Assert.Empty(Notices.Waiting);
        Frame.Pause(true);
        Notices.ShowDue();
        // Nothing is due at the moment of leaving; the notice shows only after the skipped day.
        Assert.Null(Device.Current.LastNotice);
        WallClock.Skip(TimeSpan.FromDays(1));
        Notices.ShowDue();
        Assert.Equal(isTold, Device.Current.LastNotice?.Contains(missing.ToUpperInvariant()) is true);
        Frame.Pause(false);
        Frame.Tick();
        // Coming back after a shown notice is reported once, and not at all when none was shown.
        Assert.Equal(isTold ? 1 : 0, Handset.Current.Reports.Named("g_notification").Count);
    }

    [Fact]
    public void The_builder_who_is_done_first_is_announced()
    {
        Allow();
        var tasks = Models.townTaskModel;
        // The slower task goes in first, so the expected 120 seconds can't come from merely taking
        // the first entry.
        foreach (var (id, seconds) in new[] { (9101, 3600), (9102, 120) })
        {
            var task = tasks.ReceiveTaskDic[id] = new() { TaskID = id, Day = tasks.GetTaskDay(), TaskType = TownTaskType.Timer, Timer = seconds };
            task.LastTime = TimeManager.Instance.GetTimeStamp(true) + seconds;
        }
        Frame.Pause(true);
        Assert.Equal(WallClock.UnixSeconds + 120, Assert.Single(Notices.Waiting, static notice => notice.Tag == "102").DueAt);
    }

    [Theory]
    [InlineData(21, true)]
    [InlineData(23, false)]
    public void The_end_of_a_town_event_is_announced_but_not_at_night(int hour, bool isTold)
    {
        Allow();
        // Seconds until half past the given hour tomorrow: from 10:00 today to 21:30 tomorrow it
        // is 35.5 hours, or 127800.
        int left = (int)(WallClock.Now.Date.AddDays(1).AddHours(hour + 0.5) - WallClock.Now).TotalSeconds;
        long now = TimeManager.Instance.GetTimeStamp(true);
        // The notice is due at start plus duration less BuffTime: now - 60 + left + 100 - 40 = now
        // + left.
        Models.sceneEventModel.userSceneEventVO = new() { CurSceneEventRestID = 1, EventTime_Start = now - 60, BuffTime = 40, EventTime_Duration = left + 100 };
        Frame.Pause(true);
        Assert.Equal(isTold ? [WallClock.UnixSeconds + left] : [], Notices.Waiting.Where(static one => one.Tag == "103").Select(static one => one.DueAt));
    }

    [Fact]
    public void Allowing_notices_pays_two_hints_once()
    {
        WaitFor(() => IsPlaying);
        int before = Count(EItemID.Hint);
        // Three answers in turn: a failure shows a tip and leaves the view open, a refusal pays
        // nothing, and under Trouble.Twice the yes must still pay two hints, not four.
        Notices.Trouble = Trouble.Fail;
        Open<PushNoticeViewLogic>().onClickYes();
        Frame.Run(0.5);
        Assert.NotNull(Find<TipViewLogic>());
        Notices.Trouble = Trouble.None;
        Find<PushNoticeViewLogic>().onClickYes();
        PhoneSheets.Decline();
        Assert.Equal((before, false), (Count(EItemID.Hint), UserDefault.Instance.IsNoticeOn()));
        Notices.Trouble = Trouble.Twice;
        Find<PushNoticeViewLogic>().onClickYes();
        PhoneSheets.Confirm();
        Frame.Run(2);
        Assert.Null(Find<PushNoticeViewLogic>());
        // The restart shows that both the hints and the switch were saved.
        Restart();
        Assert.Equal((before + 2, true), (Count(EItemID.Hint), UserDefault.Instance.IsNoticeOn()));
        Assert.False(Open<PushNoticeViewLogic>().TipNode.ActiveSelf);
        Frame.Pause(true);
        Frame.Pause(false);
        Frame.Run(2);
        Assert.Equal(before + 2, Count(EItemID.Hint));
    }

    [Fact]
    public void The_word_games_switch_asks_the_phone_until_notices_are_allowed()
    {
        WaitFor(() => IsPlaying);
        var settings = Open<GameSingleSettingViewLogic>();
        // The refusal comes first, since the button must fall back to off before the second try
        // can turn it on.
        foreach (var (answer, isOn) in ((Action, bool)[])[(PhoneSheets.Decline, false), (PhoneSheets.Confirm, true)])
        {
            settings.NoticeBtn.Value = true;
            answer();
            Frame.Run(1);
            Assert.Equal(isOn, settings.NoticeBtn.Value);
        }
    }

    [Fact]
    public void The_question_comes_after_the_first_win_then_after_forty_more_and_never_again()
    {
        Progress.GotoStageLogic(60, 60);
        var askedAt = new List<int>();
        var pop = new PushNoticePop();
        // One win is counted per round. Asked at 1 and again at 41, the player would be asked at
        // 81 if it went on, so 100 rounds are enough to show that it doesn't.
        for (int win = 1; win <= 100; win++)
        {
            Models.pushNoticeModel.SetPopPassStageNum(false, 1);
            if (!pop.IsDue(null, default))
                continue;
            askedAt.Add(win);
            pop.Open(null);
        }
        Assert.Equal([1, 41], askedAt);
    }

    [Theory]
    [InlineData("true", 30)]
    [InlineData("false", 0)]
    public void The_privacy_prompt_pays_only_for_a_yes(string answer, int coins)
    {
        WaitFor(() => IsPlaying);
        // The number after the bar is the reward: 30 coins for "true", none for "false".
        StaticDataManager.instance.userConfigModel.userConstantConfig["jurisdictionReward"] = "1001|30";
        int before = Count(EItemID.Coin);
        var pop = new PrivacyNoticePop();
        Assert.False(pop.IsDue(null, default));
        pop.Open(null);
        Frame.Run(1);
        Bridge.SendMessage(SDKManager.Receiver, "OnRequestPrivacyTrackCallback", answer);
        Frame.Run(2);
        // The view must be gone after either answer.
        Assert.Equal((before + coins, null), (Count(EItemID.Coin), Find<PrivacyTrackViewLogic>()));
    }

    static void Allow()
    {
        SDKManager.Instance.SetPushState(true, "default");
        PhoneSheets.Confirm();
    }

    /// <summary>
    /// Shows the view directly, without asking a pop-up whether it is due.
    /// </summary>
    static T Open<T>() where T : BaseViewLogic
        => ViewManager.Instance.ShowView<T>(null, ViewManager.ViewLayer.POP, false).GetComponent<T>();
}
