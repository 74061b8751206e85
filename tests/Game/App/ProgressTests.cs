/*
 * Checks how the game keeps the player's level: the first record, the way on after a win, restarts
 * in the middle of a level, damaged or outdated saves, and the rewards that a win owes. Tests
 * change the progress model, end and start the game with Restart, often altering a stored text in
 * between, and compare the record that comes back. Win is the common step forward, and Level reads
 * the table row on which the current level rests.
 */
using QTK;

namespace Tests;

public sealed class ProgressTests : PlayerWorld
{
    /// <summary>
    /// The table is named after the file that holds the stage, so that file must be loaded before
    /// the row can be found.
    /// </summary>
    static GameCsvData Level(int stage) => CsvDataCached.GetCsvLineData<GameCsvData>($"stage_{CsvDataCached.FileNumber(stage)}", stage);

    static void Win()
    {
        // The next stage may lie in another file than the current one. It is loaded first, because
        // DoNextStageLogic moves on to that stage.
        CsvDataCached.LoadGamePlayData(CsvDataCached.FileNumber(Progress.gameDataVO.stage + 1));
        Progress.DoNextStageLogic(Level(Progress.gameDataVO.stage));
    }

    [Fact]
    public void A_new_player_begins_at_the_first_level()
    {
        Assert.Equal((1, 1), (Progress.gameDataVO.stage, Progress.gameDataVO.level_id));
        Assert.StartsWith("""{"stage":1,"gameIndex":0,"level_id":1,"HasShowCollectPanel":false,""", Store.Get("GAME_STAGE_DATA"));
        Assert.Equal(("stage", "gameplay"), (Store.Get("GameDataModel_Stage"), Store.Get("GameDataModel_GamePlay")));
        Assert.Equal("True", Store.Get("GameDataModel_IsOpenDynamicLevel"));
        Assert.Equal(0, GameDataModel.GetMaxStage(LANGUAGE_ENUM.de));
        Assert.True(Progress.gameDataVO is { StarBoxId: > 0, UIStyleID: > 0, extraWordTargetNum: > 0 });
        Assert.True(Progress.IsExistStage(1));
    }

    [Fact]
    public void A_half_solved_level_goes_on_after_a_restart()
    {
        Progress.SaveFirstStageConfig();
        var record = Progress.gameDataVO;
        (record.newStage, record.commboCount, record.comboRewardWord) = (false, 3, "tea");
        // The null between the words must be dropped; after the restart the list is "eta", "ate".
        record.addExtraWord(["eta", null, "ate"]);
        record.AddWordFlipTime(1, "eat");
        record.everyStarFinishTime[2] = 1.5f;
        // Both letters go to place 4. The later one replaces the earlier, so a single record with
        // "b" is left once LoadLetterRecords has read them back.
        Progress.RecordLetter(new(4, "a"));
        Progress.RecordLetter(new(4, "b"));
        Restart();
        record = Progress.gameDataVO;
        Assert.Equal((1, 3, "tea", 1), (record.stage, record.commboCount, record.comboRewardWord, Progress.curStageRewardComostarCount));
        Assert.Equal(["eta", "ate"], record.getExtraWordList());
        Assert.Equal(["eat"], record.everyWordTimeTab[1].Keys);
        Progress.LoadLetterRecords();
        Assert.Equal("b", Assert.Single(Progress.letterRecordTab.Values).letterValue);
        Assert.True(Progress.IsLetterSuccess(4));
    }

    [Fact]
    public void A_level_whose_file_has_changed_begins_anew_with_its_number()
    {
        Win();
        (Progress.gameDataVO.newStage, Progress.gameDataVO.commboCount) = (false, 3);
        Progress.SaveGameData();
        // The stored description no longer matches the level in the tables. The stage stays 2, but
        // what was done in it is dropped, so the combo count goes from 3 to 0.
        Restart(() => Store.Set("GameDataModel_StageJsonKey", "another level"));
        Assert.Equal((2, 2, 0), (Progress.gameDataVO.stage, Progress.gameDataVO.level_id, Progress.gameDataVO.commboCount));
        (Progress.gameDataVO.newStage, Progress.gameDataVO.commboCount) = (false, 3);
        Progress.SaveGameData();
        // Bonus words and rewards are no other level.
        Restart(() => Store.Set("GameDataModel_StageJsonKey", Store.Get("GameDataModel_StageJsonKey").Replace("\"extraPool\":\"", "\"extraPool\":\"tee;")));
        // Only extraPool differed this time, so the 3 is kept. The stored description is brought
        // up to date as well, which is why "tee;" has gone from it.
        Assert.Equal(3, Progress.gameDataVO.commboCount);
        Assert.DoesNotContain("tee;", Store.Get("GameDataModel_StageJsonKey"));
    }

    [Fact]
    public void Whoever_has_begun_a_level_finishes_it_as_it_was_though_its_file_has_changed()
    {
        Win();
        // The older level is made by cutting off the last word, that is, the last '|' and what
        // follows it.
        string words = Level(2).wordPool, before = words[..words.LastIndexOf('|')];
        Progress.RecordLetter(new(4, "a"));
        Progress.gameDataVO.commboCount = 3;
        Progress.SaveGameData();
        // The first round swaps the older word list into the save. In the second there is nothing
        // left to replace, provided that the start has kept the older list, so this also shows
        // that it outlasts more than one start.
        for (int start = 0; start < 2; start++)
        {
            Restart(() => Store.Set("GameDataModel_StageJsonKey", Store.Get("GameDataModel_StageJsonKey").Replace(words, before)));
            Assert.Equal((before, 3), (Level(2).wordPool, Progress.gameDataVO.commboCount));
            Progress.LoadLetterRecords();
            Assert.True(Progress.IsLetterSuccess(4));
        }
        // Winning the older form of level 2 leads to level 3 like any other win.
        Win();
        Assert.Equal((3, 3), (Progress.gameDataVO.stage, Progress.gameDataVO.level_id));
    }

    /// <param name="place">Column and row of a word, as a damaged save may have them.</param>
    [Theory]
    [InlineData("-6;0;")]
    [InlineData("0;99;")]
    public void A_begun_level_begins_anew_if_its_old_board_has_letters_beside_it(string place)
    {
        Win();
        // Split with a limit of 3 leaves all that follows the first word's column and row in the
        // last piece. With "-6;0;" in front, that word begins at column -6, outside the board. The
        // words of the file must then be used and the recorded letters cleared.
        string words = Level(2).wordPool, damaged = place + words.Split(';', 3)[2];
        Progress.RecordLetter(new(4, "a"));
        Restart(() => Store.Set("GameDataModel_StageJsonKey", Store.Get("GameDataModel_StageJsonKey").Replace(words, damaged)));
        Assert.Equal((words, ""), (Level(2).wordPool, Progress.gameDataVO.letterGridRecord));
    }

    [Fact]
    public void A_win_leads_on_and_keeps_what_outlives_a_level()
    {
        Server.CacheUploadedData = true;
        int told = 0;
        EventManager.Instance.AddEventListener(UserEventType.STAGE_UPDATE, (_, _) => told++);
        (Progress.gameDataVO.extraWordCount, Progress.gameDataVO.wrongWordTimes) = (2, 5);
        Win();
        var record = Progress.gameDataVO;
        // The 2 extra words are carried over to the next level while the 5 wrong words are
        // cleared, and listeners hear of the change once.
        Assert.Equal((2, 2, 2, 0, 1), (record.stage, record.level_id, record.extraWordCount, record.wrongWordTimes, told));
        Assert.Equal(["stage 2"], Uploads);
        Assert.Equal(("2", "2"), (Server.GetServerItem("levelid"), Server.GetServerItem("max_level_id")));
        // Going back lowers levelid to 1, but max_level_id keeps the highest level reached.
        Progress.GotoStageLogic(1, 1);
        Assert.Equal(("1", "2"), (Server.GetServerItem("levelid"), Server.GetServerItem("max_level_id")));
    }

    /// <summary>
    /// Level numbers must run from 1 to GetMaxLevelID without a gap; a missing one gives null here
    /// and fails.
    /// </summary>
    [Fact]
    public void Every_level_is_found_by_its_number()
        => Assert.All(Enumerable.Range(1, GameDataModel.GetMaxLevelID(LANGUAGE_ENUM.en)),
            level => Assert.Equal(level, LanguageModel.LoadTargetLevel(level)?.level_id));

    [Fact]
    public void Behind_the_last_level_the_numbers_go_on_and_nothing_opens()
    {
        int last = GameDataModel.GetMaxLevelID(LANGUAGE_ENUM.en), stages = GameDataModel.GetMaxStage();
        // Stage and level number are counted apart, so each goes one past its own end. GetStageId
        // with a stage answers from the tables, without one from the record.
        Progress.GotoStageLogic(stages + 1, last + 1);
        Assert.Equal((last, last + 1), (Progress.GetStageId(GameCSVType.MainLine, stages), Progress.GetStageId(GameCSVType.MainLine)));
        Progress.DoPlayStageLogic();
        // There is no level to play, so pressing Play must not open a view.
        Assert.Empty(ViewManager.viewLogicList);
        Restart();
        Assert.Equal((stages + 1, last + 1), (Progress.gameDataVO.stage, Progress.gameDataVO.level_id));
    }

    [Fact]
    public void The_main_line_is_kept_while_the_challenge_is_played()
    {
        Assert.Equal(1, Progress.GetStageId(GameCSVType.Challenge));
        GameViewLogicData.m_Instance.m_gameCsvType = GameCSVType.Challenge;
        // This move is made while the challenge is the type in play, and the record must still
        // stand at 7 after the restart.
        Progress.GotoStageLogic(7, 7);
        Restart();
        Assert.Equal(7, Progress.gameDataVO.stage);
        // The 9 from the server sets both stage and level. The 0 that follows must not set them
        // back.
        Progress.SyncGameStageServerData(9L);
        Progress.SyncGameStageServerData(0);
        Restart();
        Assert.Equal((9, 9), (Progress.gameDataVO.stage, Progress.gameDataVO.level_id));
    }

    [Fact]
    public void A_damaged_record_keeps_its_level()
    {
        for (int i = 0; i < 3; i++)
            Win();
        string text = Store.Get("GAME_STAGE_DATA");
        // Sixty characters are the beginning of a JSON text without its end, so it can't be
        // parsed. The number 4, reached by three wins from 1, must be known all the same, and the
        // broken text is kept under a key of its own.
        Restart(() => Store.Set("GAME_STAGE_DATA", text[..60]));
        Assert.Equal((4, 4), (Progress.gameDataVO.stage, Progress.gameDataVO.level_id));
        Assert.Equal(text[..60], Store.Get("GAME_STAGE_DATA.unreadable"));
        Assert.Single(Faults);
        Faults.Clear();
    }

    [Fact]
    public void A_won_level_pays_a_star_and_fills_the_chest()
    {
        for (int win = 1; win <= 5; win++)
        {
            // The reward is taken before the win, so boxProgress runs from 0 to 4 and coins come
            // with the fifth. Only the star is paid here; the chest's coins stay owed, and the
            // count of coins is still 0 after the loop.
            var reward = SuccessBox.OweLevelReward();
            Win();
            Assert.Equal((win - 1, win == 5), (reward.boxProgress, reward.boxCoins is not null));
            Assert.True(Items.Pay(reward.star));
        }
        Assert.Equal((5, 0, 1002, 0), (Count(EItemID.Star), Count(EItemID.Coin), SuccessBox.CurSuccessViewBoxId, SuccessBox.CurSuccessViewBoxProgress));
        // The chest was not claimed before the game ended.
        Restart();
        // The start pays what is still owed: 50 coins from the chest. The stars were paid in the
        // loop and stay at 5.
        Assert.Equal((5, 50, 1002, 0), (Count(EItemID.Star), Count(EItemID.Coin), SuccessBox.CurSuccessViewBoxId, SuccessBox.CurSuccessViewBoxProgress));
        // For a box number without a box the reward carries null instead of failing.
        SuccessBox.SaveSuccessViewBox(9999, 0);
        Assert.Null(SuccessBox.OweLevelReward().box);
    }
}
