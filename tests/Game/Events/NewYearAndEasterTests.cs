/*
 * Runs the New Year tasks and the Easter egg exchange in the real game and checks them by date. A
 * test picks a day with ComeOn, which sets the clock and restarts the game, then calls the views'
 * click handlers and compares items, views and model state. What a player has earned is carried in
 * the save from one start to the next, so later steps of a test build on earlier ones. Where a
 * test changes the clock without ComeOn, it is about a game that goes on running, or about what
 * holds right after a start.
 */
using QTK;

namespace Tests;

/// <summary>Both seasons from their first day to the next year, as the calendar deals them.</summary>
public sealed class NewYearAndEasterTests : HomeWorld
{
    static NewYearModel NewYear => Models.newYearModel;
    static CommonEasterConversionModel Easter => Models.commonEasterConversionModel;

    /// <summary>
    /// Level 31 is far enough for the New Year tasks to open; at 29 CheckOpen still answers false,
    /// as one test below shows.
    /// </summary>
    public NewYearAndEasterTests() => LevelOptions.JumpTo(31);

    /// <summary>Starts the game on that day, and sends away whatever pops up.</summary>
    static void ComeOn(int year, int month, int day)
    {
        // The clock is set before the restart, so that the start already happens on the new day.
        WallClock.Set(new DateTime(year, month, day, 10, 0, 0, DateTimeKind.Local));
        Restart();
        BeAlone();
    }

    /// <returns>The items that the results have shown.</returns>
    static List<int> WinAndGoHome()
    {
        // Returns home by restarting and not through the results' buttons, so the ids must be read
        // from the results before Restart takes that view away.
        WaitFor(() => IsPlaying);
        foreach (string word in GuideManager.Instance.mGameViewLogic.nowPlane.GetUnDoneWordList())
            Swipe(word);
        WaitFor(() => Find<SuccessViewLogic>() is not null);
        var shown = Find<SuccessViewLogic>().collectDic.ConvertAll(cell => cell.ItemVo.id);
        Restart();
        BeAlone();
        return shown;
    }

    [Fact]
    public void Combos_count_through_the_New_Year_and_each_task_pays_once()
    {
        ComeOn(2025, 12, 27);
        Find<NewYearShowIconViewLogic>().OnClickUI();
        Frame.Run(1);
        Find<NewYearShowItemLogic>().OnClickGoBtn();
        WinAndGoHome();
        Assert.Equal((1, 1), (NewYear.GetComboNumByName(1), NewYear.GetComboNumByName(0)));

        // The closing day still pays: coins, and a hint that flies to Play.
        NewYear.DeveloperOptionText(1, 7);
        // The first number picks the count and the second sets it. A count of 7 against a target
        // of 5 has to read "5/5" below, so the label stops at the target.
        NewYear.DeveloperOptionText(2, 10);
        ComeOn(2026, 1, 7);
        // Taken after the restart and before the first claim, so the difference at the end is what
        // the two tasks paid.
        var before = (Coins: Count(EItemID.Coin), Hints: Count(EItemID.Hint));
        NewYearShowViewLogic.Open();
        foreach (string full in new[] { "5/5", "10/10" })
        {
            // The view must be back and the touch mask down before the next claim. The first item
            // is then another task, because a claimed one moves to the end of the list.
            WaitFor(() => Find<NewYearShowViewLogic>() is not null && !ViewManager.Instance.GetTouchMaskVisible());
            var first = Find<NewYearShowItemLogic>();
            Assert.Equal(full, first.ProgressLabel.Value);
            first.OnClickReceiveBtn();
            // The second click on the same task must pay nothing: both tasks together may add 60
            // coins and one hint.
            first.OnClickReceiveBtn();
        }
        ComeOn(2026, 1, 7);
        Assert.Equal((before.Coins + 60, before.Hints + 1), (Count(EItemID.Coin), Count(EItemID.Hint)));
        Assert.Equal([0, 1], NewYear.GetViewShowList().TakeLast(2).Select(task => task.ID));

        // 7 January still pays, 8 January no longer has the icon, and the run of the next December
        // starts with seven unclaimed tasks at zero.
        ComeOn(2026, 1, 8);
        Assert.Null(Find<NewYearShowIconViewLogic>());
        ComeOn(2026, 12, 28);
        Assert.Equal(7, NewYear.newYearConfigVOList.Count(task => !task.IsClaimed && task.GetCurThisNameComboNum() == 0));
    }

    [Fact]
    public void The_street_wears_the_season_that_runs_and_not_the_one_that_closes()
    {
        ComeOn(2025, 12, 26);
        // The second start on a day finds the runs in the save.
        foreach (var (year, month, day, worn) in ((int, int, int, CosplayChooseType?)[])
        [
            (2025, 12, 27, CosplayChooseType.NewYear), (2025, 12, 27, CosplayChooseType.NewYear), (2025, 12, 28, CosplayChooseType.NewYear),
            (2026, 1, 8, null), (2026, 3, 29, CosplayChooseType.Easter), (2026, 4, 7, CosplayChooseType.Easter),
        ])
        {
            ComeOn(year, month, day);
            // The Christmas check runs after the start has dressed the street, and must not take
            // the running season's look away.
            Models.christmasModel.CheckOpen();
            // The day stands on both sides so that a failure tells which row it came from.
            Assert.Equal((day, worn), (day, Find<ActiveEntity>()?.curType));
        }
        Models.itemDataModel.ChangeItemNum((int)EItemID.EasterEgg, 2);
        // Neither a restart nor a frame comes between the new time and the last check, so the
        // decoration has to be gone once CheckOpen has answered, although the answer is still true
        // with eggs in hand.
        WallClock.Set(new DateTime(2026, 4, 9, 10, 0, 0, DateTimeKind.Local));
        Assert.True(Easter.CheckOpen());
        Assert.Null(Find<ActiveEntity>());
    }

    [Fact]
    public void Events_come_and_go_while_the_player_stays_at_home()
    {
        ComeOn(2025, 12, 26);
        // From 26 December, one day leads to the 27th, when the icon comes, and twelve more lead
        // to 8 January, when it is gone.
        foreach (int days in (int[])[1, 12])
        {
            WallClock.Skip(TimeSpan.FromDays(days));
            Frame.Run(3);
            Assert.Equal(days == 1, Find<NewYearShowIconViewLogic>() is not null);
        }
    }

    [Fact]
    public void A_season_waits_for_a_new_player()
    {
        LevelOptions.JumpTo(29);
        ComeOn(2025, 12, 27);
        Assert.False(NewYear.CheckOpen());
    }

    [Fact]
    public void After_the_last_level_the_go_button_says_that_there_is_none()
    {
        ComeOn(2025, 12, 27);
        // One stage past the highest leaves no level to go to, so the button has to close the task
        // view, show the notice and leave no touch mask behind.
        Models.gameDataModel.GetGameDataVO(GameCSVType.MainLine).stage = GameDataModel.GetMaxStage() + 1;
        NewYearShowViewLogic.Open();
        Frame.Run(1);
        Find<NewYearShowItemLogic>().OnClickGoBtn();
        Frame.Run(3);
        Assert.NotNull(Find<CommonCompleteViewLogic>());
        Assert.Null(Find<NewYearShowViewLogic>());
        Assert.False(IsPlaying || ViewManager.Instance.GetTouchMaskVisible());
    }

    [Fact]
    public void The_help_closes_also_on_a_tap_on_its_words()
    {
        ComeOn(2025, 12, 27);
        var words = Open<NewYearHelpViewLogic>().Caption[0].RectTransform;
        Frame.Run(1);
        var at = ViewManager.Instance.canvas.Camera.WorldToScreen(words.ToWorld(new(words.Rect.Center, 0))).AsVector2();
        // Press and release get a frame between them, so that the game sees a real tap at the
        // middle of the words and not a call to a handler.
        Input.Press(at);
        Frame.Tick();
        Input.Release(at);
        Frame.Run(1);
        Assert.Null(Find<NewYearHelpViewLogic>());
    }

    [Fact]
    public void A_faulty_task_is_left_out_and_the_others_keep_their_marks()
    {
        // The middle entry lacks its reward part and is dropped. The others keep the ids of their
        // places, 0 and 2, so a claim mark does not slip to a neighbour.
        NewYear.activityDataVo.parameters = new() { ["NewyearConfig"] = "3:1:1;1001;5|4:2|3:2:1;2002;1" };
        NewYear.InitDataFromServer();
        NewYear.DeveloperOptionText(3, 2);
        // Index 1 is the task with id 2. Its target of 2 is met by the count set just above.
        Assert.True(NewYear.Claim(NewYear.newYearConfigVOList[1]));
        NewYear.InitDataFromServer();
        Assert.Equal([(0, false), (2, true)], NewYear.newYearConfigVOList.Select(task => (task.ID, task.IsClaimed)));
    }

    [Fact]
    public void Eggs_become_looks_and_those_left_over_are_bought_once()
    {
        ComeOn(2026, 3, 29);
        Assert.True(Easter.CheckGiftOpen());
        Find<EasterIconUIViewLogic>().OnClickUI();
        Frame.Run(1);
        // Without eggs the exchange opens the shortage alert, which is closed here before the way
        // to a level is tried.
        Find<EasterViewLogic>().OnClickConvert();
        Frame.Run(1);
        Find<StarLackAlertViewLogic>().CloseView(false);
        Find<EasterViewLogic>().OnClickGo();
        Assert.Contains((int)EItemID.EasterEgg, WinAndGoHome());
        Assert.Equal(3, Count(EItemID.EasterEgg));

        // The game ends while the rabbit paints.
        Models.itemDataModel.ChangeItemNum((int)EItemID.EasterEgg, 49);
        Open<EasterViewLogic>().OnClickConvert();
        // The second click must not buy again: 3 + 49 eggs less 9 for the first look leave 43. The
        // restart follows at once, so the purchase has to be booked before the painting ends.
        Find<EasterViewLogic>().OnClickConvert();
        ComeOn(2026, 4, 7);
        Assert.Equal((43, 1, false), (Count(EItemID.EasterEgg), Easter.GetUnLockNum(), Models.cosplayDataModel.isCosplayLock(1201, 103)));
        Open<EasterViewLogic>().OnClickConvert();
        var second = Find<EasterViewLogic>().GameObject.GetComponentsInChildren<EasterRewardItemViewLogic>()[1];
        WaitFor(() => second.ProgressLab.Value == "2/2");
        Assert.True(second.RewardNode.ActiveSelf);
        WaitFor(() => Find<TaskView_openbox_nodeLogic>() is not null);
        // The second look costs 18, and 43 - 18 leaves 25.
        Assert.Equal((25, 2), (Count(EItemID.EasterEgg), Easter.GetUnLockCosplayNum()));

        WallClock.Set(new DateTime(2026, 4, 20, 10, 0, 0, DateTimeKind.Local));
        Restart();
        BeAlone();
        int coins = Count(EItemID.Coin);
        Assert.False(Easter.CheckGiftOpen());
        Find<EasterIconUIViewLogic>().OnClickUI();
        Frame.Run(1);
        Assert.Equal("25", Find<EasterViewLogic>().OverRewardItemNumLab.Value);
        Find<EasterViewLogic>().OnClickClose(1);
        // Another start on the same day shows that the 25 eggs were paid once, at one coin each.
        ComeOn(2026, 4, 20);
        Assert.Equal((coins + 25, 0), (Count(EItemID.Coin), Count(EItemID.EasterEgg)));
        Assert.Null(Find<EasterIconUIViewLogic>());
        ComeOn(2027, 3, 22);
        Assert.Equal((ActivityStatus.PLAYING, 0), (Easter.GetStatus(true), Easter.GetUnLockNum()));

        // Last year's looks have become coins.
        Assert.Equal([45, 90], Easter.getRewardItemList().Select(Easter.PrizeOf).TakeWhile(prize => !RewardPicture.IsCostume(prize)).Select(pay => pay.num));
        // Nine eggs buy the first prize again, now 45 coins instead of a look. A day later it must
        // still be 45, with the payment booked once.
        Models.itemDataModel.ChangeItemNum((int)EItemID.EasterEgg, 9);
        coins = Count(EItemID.Coin);
        Open<EasterViewLogic>().OnClickConvert();
        WaitFor(() => Find<CommonReceiveRewardsViewLogic>() is not null);
        ComeOn(2027, 3, 23);
        Assert.Equal((coins + 45, 0, 45), (Count(EItemID.Coin), Count(EItemID.EasterEgg), Easter.PrizeOf(Easter.getRewardItemList()[0]).num));
    }

    [Fact]
    public void The_last_eggs_wait_until_the_server_has_told_whether_another_computer_went_on()
    {
        ComeOn(2026, 3, 29);
        Models.itemDataModel.ChangeItemNum((int)EItemID.EasterEgg, 49);
        WallClock.Set(new DateTime(2026, 4, 20, 10, 0, 0, DateTimeKind.Local));
        // BeAlone is left out, because the first check needs the moment before the comparison with
        // the server is done.
        Restart();
        Assert.Equal((ActivityStatus.REWARD, false, 49), (Easter.GetStatus(true), ServerManager.Instance.IsCompared, Count(EItemID.EasterEgg)));
        WaitFor(static () => ServerManager.Instance.IsCompared);
        // Asking for the status also starts the exchange of the left-over eggs, which is why it is
        // called again once the comparison is done. The range asks just that some have gone.
        Easter.GetStatus(true);
        Assert.InRange(Count(EItemID.EasterEgg), 0, 48);
    }

    [Fact]
    public void Whoever_plays_on_past_midnight_finds_the_new_days_event_in_the_next_level()
    {
        ComeOn(2026, 3, 28);
        MainScreen.DoPlayGame();
        WaitFor(static () => IsPlaying);
        WallClock.Set(new DateTime(2026, 3, 29, 0, 0, 1, DateTimeKind.Local));
        var results = Win();
        Frame.Run(2);
        // The button type is set first so that collecting leads straight into the next level. No
        // restart may come between, or the new day would be noticed at the start instead.
        results.btnType = SuccessViewLogic.BTNType.Next_Normal;
        results.OnClickCollect();
        PhoneSheets.Decline();
        WaitFor(static () => Find<SuccessViewLogic>() is null);
        Assert.Contains((int)EItemID.EasterEgg, Win().collectDic.ConvertAll(static cell => cell.ItemVo.id));
    }
}
