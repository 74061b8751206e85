/*
 * Plays levels through the board helpers of the base class and checks what survives each
 * transition: the order of states and events, a level abandoned while it opens, and progress and
 * rewards after a restart. Most tests open a level, swipe words or send events, let frames pass
 * and then compare the event log or the saved record. Listen must come before the steps whose
 * events matter, because Heard holds just what was sent after it.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

namespace Tests;

/// <summary>A level from its opening to the next one, also when the game ends in between.</summary>
public sealed class BoardFlowTests : BoardWorld
{
    [Fact]
    public void A_level_goes_from_state_to_state()
    {
        WriteSteal();
        LevelStage.Play(2);
        Listen(Level.ShowUISlider, Level.UnLockUI, Level.LockUI, Level.LevelWin, Level.PlayUIExitAnim, Level.PlayLevelEndAnim, Level.CLOSE_GAME);
        Assert.Equal(StateType.WelcomeVideo, View.m_stateMachine.GetCurStateType());
        Begin();
        Assert.Equal(StateType.DrawingWords, View.m_stateMachine.GetCurStateType());
        Solve();
        Assert.True(ViewManager.Instance.touchMaskActive);
        // The limit of 360 frames turns a level that never leaves DrawingWords into a failed
        // assertion on the state instead of an endless loop.
        for (int i = 0; i < 360 && View.m_stateMachine.GetCurStateType() == StateType.DrawingWords; i++)
            Frame.Tick();
        Assert.Equal(StateType.EndingVideo, View.m_stateMachine.GetCurStateType());
        GoOn();
        // The last UnLockUI and LockUI follow CLOSE_GAME, so they belong to the change to stage 3.
        // The log ends on LockUI while touchMaskActive is false, which shows that the two are
        // separate.
        Assert.Equal(["ShowUISlider", "LockUI", "UnLockUI", "LockUI", "LevelWin", "PlayUIExitAnim", "PlayLevelEndAnim", "CLOSE_GAME", "UnLockUI", "LockUI"],
            Heard);
        Assert.Equal((3, false), (Logic.StageConfig.stage, ViewManager.Instance.touchMaskActive));
    }

    [Fact]
    public void A_level_that_is_left_while_it_opens_does_not_disturb_the_next()
    {
        WriteSteal();
        LevelStage.Play(2);
        // Listening starts 0.7 seconds into the first opening, and the second opening then gets
        // 0.9. Anything left running from the first would have had 1.6 seconds to send its
        // ShowUISlider into the log, while the new level sends its own only during Begin.
        Frame.Run(0.7);
        Listen(Level.ShowUISlider);
        Send(Level.CLOSE_GAME);
        Progress.DoPlayStageLogic();
        Frame.Run(0.9);
        Assert.Empty(Heard);
        Begin();
        Assert.Single(Heard);
    }

    [Fact]
    public void A_level_that_was_left_goes_on_as_it_stood()
    {
        Play(10);
        string word = Board.GetUnDoneWordList()[0];
        Swipe(word);
        Send(Level.ON_CLICK_TIP);
        Frame.Run(0.6);
        // The collected items are joined into text because tuple equality would otherwise compare
        // the collections by reference, which can't match after a restart.
        var before = (Seen(), Logic.ComboCount, string.Join(';', Logic.m_collectItems), Board.m_Elements.Values.Sum(items => items.Count));
        Restart();
        Play();
        Assert.Equal(before, (Seen(), Logic.ComboCount, string.Join(';', Logic.m_collectItems), Board.m_Elements.Values.Sum(items => items.Count)));
        Assert.Equal([word], Logic.GetFillWords());
    }

    [Fact]
    public void The_next_level_is_made_of_the_same_cells_and_begins_empty()
    {
        PlaySteal();
        Solve();
        GoOn();
        Begin();
        Assert.Equal((3, 0, false), (Logic.StageConfig.stage, Logic.GetFillWords().Count, Logic.IsWin));
        // The property pattern also passes over null entries, which stand for places of the grid
        // without a cell.
        Assert.DoesNotContain(Board.GridObject, cell => cell is { IsFill: true });
        Assert.DoesNotContain(Seen(), char.IsLetter);
        Frame.Run(0.2);
        Assert.Equal(1, AudioManager.Instance.GetMusicSourceVolume(), 0.01f);
    }

    [Fact]
    public void What_a_win_has_earned_survives_the_end_of_the_game()
    {
        Play(10);
        var row = Logic.StageConfig;
        // Expected totals are worked out before Solve, since winning changes the counts they start
        // from.
        int coins = Count(EItemID.Coin) + row.RewardList[0].num + row.comboPlayData.GetComboReward().Count, stars = Count(EItemID.Star) + 1;
        Solve();
        // Stage 11 is in the store straight after the last word, before the end of the level has
        // had time to play.
        Assert.Contains("\"stage\":11", Store.Get("GAME_STAGE_DATA"));
        Frame.Run(1);
        Restart();
        Assert.Equal((11, coins, stars), (Record.stage, Count(EItemID.Coin), Count(EItemID.Star)));
        // A second restart would show a reward that is paid out again on loading.
        Restart();
        Assert.Equal(coins, Count(EItemID.Coin));
    }

    [Fact]
    public void Quick_wins_lead_to_harder_files_and_slow_ones_back()
    {
        var rules = GameConst.DynaticStageData;
        (rules.Open_Level, rules.Close_Level, rules.Default_Stage) = (2, 500, "stage");
        (rules.StageJumpRangeList, rules.StageNameList) = ([3, 3, 3], ["stage_easy", "stage", "stage_hard"]);
        var row = CsvDataCached.GetCsvLineData<GameCsvData>("stage_1", 12);
        (Record.stage, Record.level_id) = (12, 12);
        (float Share, int Count, string Difficulty)[] wins =
            [(0.7f, 1, ""), (0.71f, 0, ""), (1.3f, -1, ""), (1.3f, -2, ""), (0.1f, 1, ""), (0.1f, 2, ""), (0.1f, 0, "hard")];
        // Share is the part of the row's passTime that was used. 0.7 counts as quick and 0.71
        // resets to 0; two slow wins give -2, and the next quick one starts again at 1 rather than
        // -1. The third quick win in a row reaches the range of 3, so the count returns to 0 and
        // the difficulty becomes hard.
        foreach (var (share, count, difficulty) in wins)
        {
            (Record.beginTime, Record.passTime) = (Clock.SinceScene, row.passTime * share);
            DifficultySwitch.CheckDynamicStageData(Record);
            Assert.Equal((count, difficulty), (Progress.CurStagePassCount, Store.Get("GameDataModel_stageDifficulty")));
        }
        Assert.Equal(("stage_hard", "stage", 11), (Store.Get("GameDataModel_Stage"), Progress.LastJumpStageName, Progress.LastJumpStageId));
    }

    [Fact]
    public void The_end_of_a_level_is_told_in_numbers()
    {
        string told = null;
        // The handler hears other events too, so it keeps the earlier value unless the name
        // matches.
        AnalyticInit.Events = (name, values) => told = name == "g_level_end" ? values : told;
        PlaySteal();
        Swipe("steal");
        Swipe("xyz");
        Logic.UploadGameOverData(false);
        var values = Json.Read<Dictionary<string, object>>(told);
        // Two swipes, one of them wrong. Whole numbers come back from the JSON as long, hence 2L
        // and not 2.
        Assert.Equal(("Close", 2L, 1L, 2L, "{4;}", "{4:0.0;}"), (values["g_level_result"], values["g_swipe_times"], values["g_swipe_wrong_times"],
            values["g_level_id"], values["g_mode"], values["g_mode_complete_time"]));
        Assert.Equal(["g_level_type", "g_level_id", "g_diamond_num"], values.Keys.Take(3));
        Assert.Equal(QTK.TimeManager.Instance.GetTimeStamp(true), WheelModel.LastShowGameWheelBtnTime);
    }

    [Fact]
    public void The_robot_writes_down_what_is_wrong()
    {
        PlaySteal();
        (RobotPassLevelController.IsAutoPassLevel, RobotPassLevelController.EndLevelID) = (true, 2);
        // Gives the robot an extra word to complain about. Sending LevelWin by hand after one word
        // leaves others unfinished, and as level 2 is also EndLevelID, the robot switches itself
        // off.
        Logic.StageConfig.extraPools.Add("zebra");
        Swipe("steal");
        Send(Level.LevelWin);
        Assert.False(RobotPassLevelController.IsAutoPassLevel);
        var lines = File.ReadAllLines(DataFolder.File("AutoPassLevel/stage.txt"));
        Assert.Equal(["ErrorLevelID:2", "ErrorStageID:2   ErrorGamePlayID:900", "ErrorStageID:2   ErrorExtraWord:zebra", "ErrorStageID:2   UnFinishWords:seal"],
            lines.Skip(2).Take(4));
    }
}
