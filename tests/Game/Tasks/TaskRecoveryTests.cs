/*
 * Interrupts the fixture's tasks and checks that the next start ends up in the right state. The
 * interruption is a kill in the middle of a story, a new task table, or a lost save that is
 * fetched back from the server. PayAndWatch and CopySave serve the kills, StartCountdown and
 * AssertCountdownWasPaid frame a task that runs on the clock, and RestoreFromServer replaces the
 * local game. The save lies as files in Home, so the game is stopped with Frame.Reset before they
 * are touched.
 */
using QTK;
using static TownTaskState;

namespace Tests;

public sealed class TaskRecoveryTests : TaskWorld
{
    /// <summary>Set TASK_KILLS for a longer run.</summary>
    static readonly int kills = int.TryParse(Environment.GetEnvironmentVariable("TASK_KILLS"), out int many) ? many : 3;

    [Theory]
    [InlineData(1, 0, TaskFixture.Table, 2)]
    [InlineData(2, 1, TaskFixture.Pier, 7)]
    public void Killed_between_paying_and_the_end_of_the_story_the_stars_are_gone_once_and_the_town_answers(int day, int done, int slot, int next)
    {
        Tasks.SetTaskDay(day, done);
        var task = Tasks.GetReceiveTaskList()[0];
        // One star more than the price, so that exactly 1 is left after paying once. Another
        // number means that the price was taken twice or not at all.
        SetStars(task.PropNum + 1);
        Store.Set(TownModel.FIRST_ENTER_R2_MAP, "1");
        Frame.Reset();
        string kept = Directory.CreateDirectory(Path.Combine(Home, "kept")).FullName;
        CopySave(Home, kept);
        // A first run without a kill measures how many ticks the story lasts, which the kill
        // points below are spread over.
        int length = PayAndWatch(int.MaxValue);
        // The fixed seed gives the same kill points again for the same number of kills and the
        // same length.
        var chance = new Random(7);
        for (int i = 0; i < kills; i++)
        {
            Frame.Reset();
            CopySave(kept, Home);
            // One random point in each equal slice of the story. With 3 kills and 300 ticks, the
            // second run (i = 1) stops somewhere from tick 100 to 199.
            int ticks = PayAndWatch((int)((i + chance.NextDouble()) / kills * length));
            Restart();
            Frame.Run(1);
            Assert.True((1, COMPLETE) == (Count(EItemID.Star), StateOf(task.TaskID)), $"killed after {ticks} of {length} ticks");
            bool isThere = false;
            // The slot may lie on another map, so its look is read only after the switch has
            // called back.
            TownSlotManager.Instance.GoSwitchTownMapBySlotID(slot, _ => isThere = true);
            WaitFor(() => isThere);
            Frame.Run(1);
            Assert.EndsWith("_1", LookOf(slot));
            Assert.False(Models.cosplayDataModel.isSlotLock(slot));
            Assert.True(day == 1 ? Models.townModel.GetSlotVOById(1011).TryGetKey("weeds_2") is not null : Models.townModel.AreaIsOpen("TownMap_2_part_2"));
            AssertTownAnswers();
            OpenHub();
            Assert.Equal(next, Listed[0]);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_table_keeps_the_progress_and_pays_what_it_completes(bool wasCutOff)
    {
        int food = StartCountdown();
        WallClock.Skip(TimeSpan.FromHours(1));
        // Leaves the note of a change to version 2 that was begun but not finished; the start
        // below has to carry it through to "Finish":true.
        if (wasCutOff)
            Store.Set(SynchronizedTask.VO_KEY, """{"Version":"2","TaskId":[1,2,3],"Finish":false}""");
        var rows = TaskFixture.Rows("2");
        // Task 1 is already done, so its new slot has to be built without the player doing
        // anything.
        rows[0]["BuildID"] = TaskFixture.Stove;
        RestartWith(rows);
        Frame.Run(1);
        Assert.Equal("""{"Version":"2","TaskId":[1,2,3],"Finish":true}""", Store.Get(SynchronizedTask.VO_KEY));
        Assert.Contains("stove_1", LookOf(TaskFixture.Stove));
        AssertCountdownWasPaid(food);
    }

    [Fact]
    public void The_servers_tasks_come_back_with_their_slots_and_a_countdown_that_is_lost_still_pays()
    {
        int food = StartCountdown();
        // Built directly, because the look must come back from the server and not from a task that
        // is played again.
        TownSlotManager.Instance.BuildSlotLogic(TaskFixture.Table, 1);
        RestoreFromServer();
        Assert.Contains("table_1", LookOf(TaskFixture.Table));
        // Time for the restored game to upload in its turn, before both sides are compared.
        Frame.Run(31);
        SyncWorld.AssertSameGame();
        AssertCountdownWasPaid(food);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_server_knows_whether_the_last_days_gift_was_claimed(bool isClaimed)
    {
        Tasks.SetTaskDay(2, 3);
        Tasks.SaveFinishTaskIdToServer(7, true);
        // The last task is finished in both cases; only the claim differs, and the gift must be on
        // offer exactly when it is missing.
        if (isClaimed)
            Tasks.ReceiveAward(2, true);
        RestoreFromServer();
        Assert.Equal(!isClaimed, TaskGiftBar.hasGift());
    }

    [Fact]
    public void The_auto_runner_plays_every_type_of_task()
    {
        RunAll(4);
        Assert.Equal([1, 2, 3, 4, 5, 6, 7], Tasks.TownTaskCompleteList.Order());
        Assert.True(Models.townModel.GetCurCosplayIdBySlotId(TaskFixture.Pier) > 0);
    }

    /// <summary>Lets all be uploaded, loses the save, and takes the server's game.</summary>
    void RestoreFromServer()
    {
        // Whatever hasn't been uploaded within these 31 seconds is lost with the files below.
        Frame.Run(31);
        Frame.Reset();
        foreach (string file in Directory.GetFiles(Home, "store*"))
            File.Delete(file);
        Start();
        WaitFor(() => Find<CommonAlertViewLogic>() is not null);
        Find<CommonAlertViewLogic>().Data.SureCallback();
        WaitFor(() => Find<ServerLoadingViewLogic>() is null);
    }

    /// <returns>How much of its food the player has.</returns>
    static int StartCountdown()
    {
        // Task 1 counts as done. Task 3 is triggered directly, without its row, while task 2 stays
        // open.
        Tasks.SetTaskDay(1, 1);
        TownTaskManager.Instance.TriggerTask(Tasks.GetTownTaskVO(3));
        return Count(TaskFixture.Food);
    }

    static void AssertCountdownWasPaid(int foodBefore)
    {
        // The restart makes the states below come from what was saved. The food must have grown by
        // 2 once, however often the game was started before.
        Restart();
        Frame.Run(1);
        Assert.Equal((END, STOP, COMPLETE, foodBefore + 2), (StateOf(1), StateOf(2), StateOf(3), Count(TaskFixture.Food)));
        Assert.Contains(3, Models.albumCollectionModel.GetCharacterDataToServer());
    }

    /// <returns>The ticks that have passed since paying.</returns>
    static int PayAndWatch(int longest)
    {
        Start();
        Frame.Run(1);
        OpenHub();
        Row(Listed[0]).OnStartTaskClick_Star();
        WaitFor(() => Count(EItemID.Star) == 1);
        // Counted from the moment the stars are gone, so 0 is a kill right after paying. The loop
        // also ends when no interrupted story is left, which is how int.MaxValue yields the full
        // length.
        int ticks = 0;
        for (; ticks < longest && Models.qzStoryModel.GetInterruptStoryVo().Count > 0; ticks++)
        {
            Assert.True(ticks < 120 * Clock.TicksPerSecond, "The story hangs.");
            StoryWorld.Answer();
        }
        return ticks;
    }

    static void CopySave(string from, string to)
    {
        // File.Copy throws if the target exists, and a leftover database file from another moment
        // would not fit the copied ones.
        foreach (string file in Directory.GetFiles(to, "*.db*"))
            File.Delete(file);
        foreach (string file in Directory.GetFiles(from, "*.db*"))
            File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
    }
}
