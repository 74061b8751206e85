/*
 * Plays the two days of `TaskFixture` through the task hub: starting tasks for stars, waiting or
 * paying for countdowns, and opening the day's chest, with the album and the income of hours away
 * beside them. A test usually sets the point in the story with `Tasks.SetTaskDay`, opens the hub,
 * taps a row and then checks task state, items and the look of the slot. `WallClock` moves the
 * time, and `Restart` shows what was saved. Prices, timers and task order in the checks come from
 * the fixture, so the two must be changed together.
 */
using QTK;
using static TownTaskState;

namespace Tests;

public sealed class TaskHubTests : TaskWorld
{
    /// <summary>
    /// Task 1 costs 2 stars: with 1 it stays unstarted and an alert opens, with 3 it is paid for
    /// and 1 is left.
    /// </summary>
    [Fact]
    public void Stars_buy_a_table_before_the_players_eyes_and_the_next_tasks_come()
    {
        SetStars(1);
        OpenHub();
        Tap(Row(1).startNode_starBtn);
        Assert.Equal((STOP, 1), (StateOf(1), Count(EItemID.Star)));
        Find<StarLackAlertViewLogic>().CloseView(false);

        SetStars(3);
        WaitFor(() => !IsMasked);
        Tap(Row(1).startNode_starBtn);
        // A second click straight after the tap must change nothing.
        Row(1).OnStartTaskClick_Star();
        Assert.Equal((COMPLETE, 1), (StateOf(1), Count(EItemID.Star)));
        // The task counts as complete as soon as it is paid for, but the table appears when the
        // story builds it.
        Assert.DoesNotContain("table_1", LookOf(TaskFixture.Table));
        var hub = Hub;
        WatchStory();
        Assert.Contains("table_1", LookOf(TaskFixture.Table));
        AssertTownAnswers();

        OpenHub();
        Assert.Same(hub, Hub);
        Frame.Run(1.1);
        // Task 1 is one of the day's four and makes way for two others, 2 and 3. Its `PhotoID`
        // brings the red point.
        Assert.Equal(("Day 1", "1/4", 2), (Hub.giftNode.dayText.Value, Hub.giftNode.progressText.Value, Hub.scrollView.ItemCount));
        Assert.True(Hub.photoRedPoint.ActiveSelf);
        Restart();
        Assert.Equal([2, 3], Listed);
        Assert.Equal(1, Count(EItemID.Star));
        Assert.Contains("table_1", LookOf(TaskFixture.Table));
    }

    [Fact]
    public void Two_countdowns_run_side_by_side_and_each_is_rewarded_once()
    {
        // With one task finished, 2 and 3 are open together at 1 star each, so 2 stars start both.
        Tasks.SetTaskDay(1, 1);
        SetStars(2);
        var (coins, food) = (Count(EItemID.Coin), Count(TaskFixture.Food));
        foreach (int task in Listed)
        {
            OpenHub();
            Tap(Row(task).quickNode_starBtn);
            WatchStory();
        }
        var offer = Find<QuickBuildViewLogic>();
        Assert.Equal(50, offer.m_price);
        Tap(offer.quickCoinsBtn.Transform);
        // Calling the handler after the tap acts as a double click, and the 50 coins may be taken
        // once. The offer belongs to task 3, the last one started.
        offer.OnClickQuickCoinEvent();
        Assert.Equal((STASRT, TODO_COMPLETE, coins - 50), (StateOf(2), StateOf(3), Count(EItemID.Coin)));

        Frame.Run(1);
        OpenHub();
        Tap(Row(3).btn_CompleteNode.Transform);
        WaitFor(() => Hub.IsIdle);
        Assert.Equal((END, food + 2), (StateOf(3), Count(TaskFixture.Food)));
        // Hurrying task 3 must leave the sign's 600 seconds running on their own.
        Assert.InRange(Models.townModel.GetCompleteTime(TaskFixture.Sign), 500, 600);

        WallClock.Skip(TimeSpan.FromSeconds(600));
        WaitFor(() => Row(2).btn_CompleteNode.ActiveSelf);
        Row(2).onClickCompleteBtn();
        // The restart follows soon after the claim, before its story has been watched. The row
        // must then offer the claim again, and the sign must still be built.
        Frame.Run(0.2);
        Restart();
        Frame.Run(1);
        OpenHub();
        Row(2).onClickCompleteBtn();
        WatchStory();
        Assert.Equal(COMPLETE, StateOf(2));
        Assert.Contains("sign_1", LookOf(TaskFixture.Sign));
        Assert.Null(Find<CosplayBuildInfo>());
    }

    [Fact]
    public void Hurrying_costs_by_the_quarter_hour_and_every_close_is_heard()
    {
        // The price is 50 * (seconds / 900 + 1) in whole numbers: 899 gives 50, 900 gives 100 and
        // 3600 gives 250.
        foreach (var (seconds, price, shown) in new[] { (899, 50, "14:59"), (900, 100, "15:00"), (3600, 250, "01:00:00") })
        {
            int closes = 0;
            var task = new TownTaskVO { TaskType = TownTaskType.Timer, Timer = seconds };
            task.SetTaskTime();
            ViewManager.Instance.ShowView<QuickBuildViewLogic>(new QuickBuildViewData { taskVo = task, action = () => closes++ }, ViewManager.ViewLayer.NORMAL,
                false);
            var offer = Find<QuickBuildViewLogic>();
            Assert.Equal((price, shown), (offer.m_price, offer.timer_text.Value));
            Frame.Run(0.1);
            Assert.False(Find<TopUIViewLogic>().MenuNode.GetComponent<CanvasGroup>().BlocksRaycasts);
            // Set before the back key is pressed, so that the close is seen to reset it.
            GuideManager.Instance.QuickBuideFree = true;
            ViewManager.Instance.OnBackPressed();
            Frame.Run(1);
            Assert.Equal((1, false), (closes, GuideManager.Instance.QuickBuideFree));
        }
    }

    [Theory]
    [InlineData(1, 4, false)]
    [InlineData(1, 4, true)]
    [InlineData(2, 7, true)]
    public void A_days_chest_pays_once_also_when_the_game_ends_before_it_opens(int day, int last, bool isKilled)
    {
        // Leaves the day's last task open, which is then completed directly, so that showing the
        // hub ends the day.
        Tasks.SetTaskDay(day, Tasks.GetDayTaskList(day).Count - 1);
        Tasks.TaskItemComplete(last);
        // Counted before the hub is shown and compared after a further restart, so a chest that
        // was paid twice, or lost with the early end, shows in the difference.
        var before = Purse();
        TaskViewLogic.Show(null, null);
        Assert.Equal(END, StateOf(last));
        if (isKilled)
        {
            Restart();
            Frame.Run(1);
            TaskViewLogic.Show(null, null);
        }
        WaitFor(() => Find<TaskView_openbox_nodeLogic>() is { isEnableClick: true });
        Find<TaskView_openbox_nodeLogic>().ClickClose();
        WaitFor(() => TaskViewLogic.isOpen && !IsMasked);
        // After day 1 the list goes on with task 5. Day 2 is the fixture's last, so the notice
        // that all is done appears instead.
        if (day == 1)
            Assert.Equal(("Day 2", "0/3", 5), (Hub.giftNode.dayText.Value, Hub.giftNode.progressText.Value, Row(5).data.TaskID));
        else
            Assert.True(Hub.GetComponentInChildren<TaskNoticePanels>().AllTaskCompleteItem.ActiveInTree);
        Restart();
        Frame.Run(1);
        OpenHub();
        Assert.Equal(day == 1 ? [100, 2, 0] : [0, 0, 7], Purse().Zip(before, (now, then) => now - then));

        static int[] Purse() => [Count(EItemID.Coin), Count(EItemID.Hint), Count(EItemID.Money)];
    }

    [Fact]
    public void A_days_last_story_leads_to_the_chest_and_that_to_the_next_day()
    {
        // Three tasks are done and task 4 has a price of 0, so no stars are needed.
        Tasks.SetTaskDay(1, 3);
        OpenHub();
        Tap(Row(4).startNode_starBtn);
        WatchStory();
        WaitFor(() => !IsStorying, StoryWorld.Answer);
        EndDay();
        Assert.Equal(("Day 2", "0/3"), (Hub.giftNode.dayText.Value, Hub.giftNode.progressText.Value));
        AssertTownAnswers();
    }

    [Fact]
    public void A_task_whose_story_is_missing_makes_way_for_the_next_ones_in_the_open_list()
    {
        var rows = TaskFixture.Rows();
        // `Plays` has no story 9999. The task must still end and let 2 and 3 into the open list,
        // leaving one fault that names the ID.
        rows[0]["StoryID"] = 9999;
        RestartWith(rows);
        SetStars(2);
        OpenHub();
        Tap(Row(1).startNode_starBtn);
        WaitFor(() => Hub.IsIdle && !IsMasked && Hub.scrollView.ItemCount == 2);
        Assert.Contains("9999", Assert.Single(Faults));
        Faults.Clear();
    }

    /// <summary>
    /// Task 6 belongs to the second map while the player is in the first town. A restart after the
    /// click must find it unstarted and its star unspent.
    /// </summary>
    [Fact]
    public void A_task_of_the_other_town_costs_nothing_until_the_player_is_there()
    {
        Tasks.SetTaskDay(2, 1);
        SetStars(1);
        OpenHub();
        Row(6).OnStartTaskClick_Star();
        Frame.Run(1);
        Restart();
        Assert.Equal((STOP, 1), (StateOf(6), Count(EItemID.Star)));
    }

    [Fact]
    public void What_is_finished_in_the_other_town_calls_the_player_there_also_after_the_clock_was_put_back()
    {
        var rows = TaskFixture.Rows();
        rows[5]["Timer"] = 480;
        RestartWith(rows);
        Tasks.SetTaskDay(2, 1);
        foreach (bool isOnlyAnnounced in (bool[])[true, false])
            Models.townModel.OpenTownMapFunByTownID(TownModel.Coast, isOnlyAnnounced);
        TownTaskManager.Instance.TriggerTask(Tasks.GetTownTaskVO(6));
        // The countdown is 480 seconds, and the clock goes back a day right after the start. If
        // that day counted, it would have to pass again first; instead 300 seconds leave the task
        // running and 200 more, 500 in all, finish it.
        WallClock.Skip(TimeSpan.FromDays(-1));
        Frame.Run(1.1);
        WallClock.Skip(TimeSpan.FromSeconds(300));
        Restart();
        Frame.Run(1.1);
        Assert.Equal((STASRT, false), (StateOf(6), IsCalled()));
        WallClock.Skip(TimeSpan.FromSeconds(200));
        Frame.Run(2);
        Assert.Equal((TODO_COMPLETE, true, 1), (StateOf(6), IsCalled(), TownMapCtrl.Instance.GetCurTownMapID()));
        Restart();
        Frame.Run(1.1);
        Assert.True(IsCalled());

        static bool IsCalled()
        {
            // The dining car view is closed on each round of the wait if it is open. Afterwards
            // both marks must show, on the map button and on the task button.
            WaitFor(() => Find<MapMainUIButtonLogic>() is not null, () =>
            {
                Frame.Run(0.1);
                Find<DiningCarViewLogic>()?.CloseView(false);
            });
            return Find<MapMainUIButtonLogic>().Done.ActiveSelf && Find<MainUIViewLogic>().taskSkeleton.Transform.Find("Done").LocalScale.X > 0;
        }
    }

    [Fact]
    public void A_task_can_wait_for_prosperity()
    {
        // The 12 that ends the second entry comes out as the level the hub waits for, and the task
        // list stays hidden meanwhile.
        StaticDataManager.instance.userConfigModel.userConstantConfig["QuestUnlock"] = "0;9;3|0;1;12";
        OpenHub();
        Assert.Equal((false, 12), (Hub.isShowTaskNode, Hub.confit_BoomingLevel));
        Assert.Equal(2, Hub.GetComponentInChildren<TaskNoticePanels>().BoomingLvNode.ChildCount);
        Hub.Notices.ShowAsPanel(EventTaskType.BOOM_LEVEL, Hub);
        Assert.Equal("A new place", Hub.Notices.booming_title.Value);
    }

    [Fact]
    public void The_album_keeps_what_came_while_it_was_closed_and_the_back_key_closes_one_thing_at_a_time()
    {
        var album = Models.albumCollectionModel;
        // Sent while the hub is closed, so the model has to keep the photos. Photo 4 comes again
        // from the server and must not be listed twice; 99 has no row in the fixture but is kept
        // all the same.
        foreach (int id in new[] { 3, 4 })
            EventManager.Instance.DispatchEvent(UserEventType.ALBUM_UPDATE_REDPOINT, new object[] { PhotoType.Album, id });
        album.SyncServerPhotoData("[4, 99]");
        OpenHub();
        Tap(Hub.BtnList[TaskViewLogic.PhotoTab]);
        Frame.Run(0.2);
        var cells = Hub.GetComponentInChildren<AlbumPage>().GameObject.GetComponentsInChildren<PhotoItem>();
        // Photos the player has come first, the rest follow by ID. So `cells[3]` is photo 2, which
        // is not his yet and must not open, while `cells[2]` is photo 3 and does.
        Assert.Equal([1, 4, 3, 2, 5, 6, 7, 8, 9], cells.Select(cell => cell.albumVO.ID));
        Assert.Equal((true, 1), (album.IsPhotoOpen(), Hub.AlbumCollectionLogic.Pages.m_AllPageCount));
        Tap(cells[3].Transform);
        Assert.False(Hub.AlbumCollectionLogic.albumBigPicParent.ActiveSelf);
        Tap(cells[2].Transform);
        // The first press closes the large picture and the second the hub, so the hub is still
        // open before both.
        for (int press = 0; press < 2; press++)
        {
            Frame.Run(1);
            Assert.True(TaskViewLogic.isOpen);
            ViewManager.Instance.OnBackPressed();
        }
        Frame.Run(1);
        AssertTownAnswers();
        // Done before the album had the person whom this task introduces.
        Models.townTaskModel.TownTaskCompleteList.Add(3);
        // The list was changed directly, without finishing the task, so person 3 has to reach the
        // album through the restart.
        Models.townTaskModel._saveData();
        Restart();
        Assert.Equal([1, 3, 4, 99],
            Models.albumCollectionModel.GetAlbumPhotoList().Where(entry => entry.state == PhotoState.Checked).Select(entry => entry.ID));
        Assert.Equal([2, 3], Models.albumCollectionModel.GetCharacterDataToServer());
    }

    [Fact]
    public void Hours_away_earn_prosperity_up_to_a_limit_once_it_has_opened_and_it_waits_until_it_is_shown()
    {
        // Two points an hour up to 24, which is reached at 12 hours: 3 gives 6, 10 gives 20, and
        // 30 is cut from 60 to 24.
        Assert.Equal([6, 20, 24], new long[] { 3, 10, 30 }.Select(OfflineIncome.PointsFor));
        // Three hours would be worth 6, but prosperity has not opened yet, so nothing is credited.
        WallClock.Skip(TimeSpan.FromHours(3));
        Restart();
        Assert.Equal(0, NpcManager.Instance.OffineProsperity);
        // Those of one night wait for more.
        NpcManager.Instance.OffineProsperity = 24;
        Restart();
        Frame.Run(3);
        Assert.Equal((null, 24), (Find<OfflineIncomeViewLogic>(), NpcManager.Instance.OffineProsperity));
        // A stock of 24 was held back, 48 is shown, and showing it sets the stored points to 0.
        NpcManager.Instance.OffineProsperity = 48;
        Restart();
        WaitFor(() => Find<OfflineIncomeViewLogic>() is not null);
        Assert.Equal(("x48", 0), (Find<OfflineIncomeViewLogic>().AwardTxt.Value, NpcManager.Instance.OffineProsperity));
    }
}
