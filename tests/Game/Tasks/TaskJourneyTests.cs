/*
 * Plays the game's own task table through the handlers that the buttons call. A test puts the
 * player on a day with SetTaskDay, hands out stars, opens the list, calls a handler on a row, then
 * waits for the stories and screens that follow and reads the result from the models. Rows are
 * looked up in the open list, so OpenHub has to come before Row. Progress, items and views live in
 * shared singletons, which the TaskWorld constructor sets up anew before a test begins.
 */
using QTK;
using static TownTaskState;

namespace Tests;

/// <summary>The game's own tasks together with the phone, the server, the levels and the recipe book.</summary>
public sealed class TaskJourneyTests() : TaskWorld(true)
{
    [Fact]
    public void A_video_pays_a_task_only_when_it_is_watched_to_its_end()
    {
        // The second number is how many of the day's tasks are done. With six tasks to a day, the
        // next one is 6 * (day - 1) + done + 1, here 6 * 3 + 1 + 1 = 20.
        Tasks.SetTaskDay(4, 1);
        OpenHub();
        Row(20).OnStartTaskClick_AD();
        PhoneSheets.Decline();
        Assert.Equal(STOP, StateOf(20));
        Phone.Handset.Current.Videos.Trouble = Phone.Trouble.Twice;
        WaitFor(() => SDKManager.Instance.IsRewardVideoReady());
        Row(20).OnStartTaskClick_AD();
        // The list may have gone by the time the video ends.
        Hub.CloseView(false);
        PhoneSheets.Confirm();
        WatchStory();
        Assert.Equal((COMPLETE, 1, 2), (StateOf(20), Tasks.GetTownTaskVO(20).Spend_type, Count((EItemID)5001)));
    }

    [Fact]
    public void A_video_ends_a_build_and_its_closing_story_hands_out_the_recipe()
    {
        Tasks.SetTaskDay(3, 4);
        SetStars(3);
        // Remembered because ending the build by video must cost no coins.
        int coins = Count(EItemID.Coin);
        OpenHub();
        Row(17).OnStartTaskClick_Star();
        WatchStory();
        Find<QuickBuildViewLogic>().OnClickQuickAdEvent();
        PhoneSheets.Confirm();
        WaitFor(() => Find<QuickBuildViewLogic>() is null);
        Assert.Equal((TODO_COMPLETE, coins), (StateOf(17), Count(EItemID.Coin)));
        CookBookManager.Instance.AddFoodItem(5012, 2, true);
        Models.cookBookModel.SetFinishOpen(true);
        OpenHub();
        Row(17).onClickCompleteBtn();
        WatchStory();
        WaitFor(() => CookBookManager.Instance.IsLearned(4));
    }

    [Fact]
    public void The_book_arrives_before_the_first_dish_is_cooked_and_the_dish_has_its_own_story()
    {
        Tasks.SetTaskDay(2, 4);
        // These stars have to pay for both tasks, as nothing is added inside the loop.
        SetStars(4);
        CookBookManager.Instance.AddFoodItem(5001, 3, true);
        foreach (int task in new[] { 11, 12 })
        {
            OpenHub();
            Row(task).OnStartTaskClick_Star();
            WatchStory();
        }
        // Straight after the second story the book must not be there yet; it arrives some frames
        // later, and its button takes a moment more to become usable.
        Assert.Null(Find<CookBookCompleteViewLogic>());
        WaitFor(() => Find<CookBookCompleteViewLogic>() is { ClaimBtn.Interactable: true });
        Find<CookBookCompleteViewLogic>().OnClimClick();
        WaitFor(() => IsStorying);
        Assert.Equal(39, QZStoryManager.Instance.curStoryId);
        // The check runs during the wait, so a choice screen that shows up only briefly in the
        // middle of story 39 is caught too.
        WaitFor(() => !IsStorying, () =>
        {
            Assert.Null(Find<CosplayChoseViewLogic>());
            StoryWorld.Answer();
        });
        EndDay();
        AssertTownAnswers();
    }

    [Fact]
    public void Hours_away_are_paid_once_also_after_a_long_look_at_the_title()
    {
        Tasks.SetTaskDay(4, 0);
        ProsperityLevelManager.Instance.ChangeProsperityPBData(new() { userProsperityLevel = 1 });
        // Counted before the game is stopped. The 37 hours must add 24 to it, and the restart
        // nothing more. No button of the income screen is pressed, so the payment can't depend on
        // one.
        int before = Count(EItemID.ProsperousNums);
        Frame.Reset();
        WallClock.Skip(TimeSpan.FromHours(37));
        Start(120);
        WaitFor(() => Find<OfflineIncomeViewLogic>() is not null);
        Restart();
        Frame.Run(2);
        Assert.Equal((before + 24, null), (Count(EItemID.ProsperousNums), Find<OfflineIncomeViewLogic>()));
    }

    [Theory]
    [InlineData(1, 1, false)]
    [InlineData(1, 2, true)]
    [InlineData(3, 0, false)]
    public void On_the_first_days_the_tasks_open_by_themselves_after_a_level(int day, int done, bool opens)
    {
        Tasks.SetTaskDay(day, done);
        Find<MainUIViewLogic>().DoPlayGame();
        Win().OnClickHome();
        // The cases that expect a closed list need this wait as well, or they would pass before
        // the list had a chance to open.
        Frame.Run(6);
        Assert.Equal(opens, TaskViewLogic.isOpen);
    }

    [Theory]
    [InlineData(5, "TaskView_openbox_node", "ProsperityLevelInfoView", "TaskView")]
    [InlineData(6, "TaskView_openbox_node", "ProsperityLevelInfoView", "NpcEmployNpcSlotView", "TaskView")]
    public void A_day_ends_with_its_gift_then_comes_what_it_has_brought_and_last_the_new_days_list(int day, params string[] screens)
    {
        Tasks.SetTaskDay(day, 5);
        SetStars(20);
        // Day 5 starts from level 3 and day 6 from level 4; the 200 points added next bring on the
        // level screen.
        ProsperityLevelManager.Instance.ChangeProsperityPBData(new() { userProsperityLevel = day - 2 });
        ProsperityLevelManager.Instance.ChangeProsperityNums(200, false, 0);
        OpenHub();
        Row(6 * day).OnStartTaskClick_Star();
        WatchStory();
        var came = new List<string>();
        // Listening starts only now, so the list that OpenHub showed above isn't recorded and
        // "TaskView" can only mean the new day's list.
        EventManager.Instance.AddEventListener(EventManager.EVENT_SHOW_VIEW, (_, view) => came.Add($"{view}"));
        WaitFor(() => came.Contains("TaskView"), () =>
        {
            Find<TaskView_openbox_nodeLogic>()?.ClickClose();
            Find<ProsperityLevelInfoViewLogic>()?.OnBackPressed();
            Find<NpcEmployNpcSlotViewLogic>()?.OnBackPressed();
            Frame.Run(0.2);
        });
        // Intersect keeps the order of first appearance and drops repeats and screens that aren't
        // named, so other views in between do no harm.
        Assert.Equal(screens, came.Intersect(screens));
    }

    [Fact]
    public void The_new_days_list_does_not_open_again_for_whoever_has_looked_there_himself()
    {
        Tasks.SetTaskDay(5, 5);
        SetStars(20);
        OpenHub();
        Row(30).OnStartTaskClick_Star();
        WatchStory();
        WaitFor(() => Find<TaskView_openbox_nodeLogic>() is { isEnableClick: true });
        Find<TaskView_openbox_nodeLogic>().ClickClose();
        // Something new in the town keeps the list waiting.
        WaitFor(static () => !IsMasked, static () =>
        {
            TimeToLook.Begin();
            Frame.Tick();
        });
        // The player's own visit, made while the list is still held back, has to use up the
        // automatic opening.
        OpenHub();
        Hub.onClickCloseView();
        // Closing takes a while. Only from the closed state do the next four seconds show whether
        // the list comes back.
        WaitFor(() => !TaskViewLogic.isOpen);
        Frame.Run(4);
        Assert.False(TaskViewLogic.isOpen);
    }

    [Fact]
    public void A_recipe_on_a_cell_is_granted_once()
    {
        int grants = 0;
        // Done before the listener is added, so an update caused by this call isn't counted as a
        // grant.
        Models.cookBookModel.SetCookBookOpenState(true);
        EventManager.Instance.AddEventListener(UserEventType.COOK_BOOK_STATUS_UPDATE, (_, _) => grants++);
        BoardWorld.Write(1, "tac", 3, 3, "0;0;H;cat|1;0;V;act", "", ((GamePlayType)1, "cat;{2:3000:3}", "3000;1"));
        Find<MainUIViewLogic>().DoPlayGame();
        var results = Win();
        Assert.Single(results.collectDic, cell => cell.ItemVo.id == (int)EItemID.CookBook);
        results.OnClickHome();
        Frame.Run(6);
        // One update was raised, and the book doesn't stay behind as an item.
        Assert.Equal((1, 0), (grants, Count(EItemID.CookBook)));
        Assert.Equal([1, 3], CookBookManager.Instance.GetUnLockList());
    }
}
