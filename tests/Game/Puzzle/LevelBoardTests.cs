/*
 * Tests the logic of a level without a stage: how a row's words become letters on cells, how rules
 * change them, when a board is won, and which theme and letter numbers apply. Row and Rules build
 * the data in memory, and Rules must come before InitGamePlayList, which looks the row's rule ids
 * up in that table. RejustCSVData then applies the rules to the letters. Progress is shared by the
 * row and the tests, so recorded letters and saved tokens change what the next preparation gives.
 */
using QTK;

namespace Tests;

public sealed class LevelBoardTests : World
{
    static GameDataModel Progress => ObjectManager.GetInstance().gameDataModel;

    /// <summary>
    /// Fresh progress for each test, so letters recorded by one do not count as found in another.
    /// </summary>
    public LevelBoardTests() => Progress.gameDataVO = new();

    static GameCsvData Row(string words, string rules = "", int stage = 1)
    {
        var row = new GameCsvData { stage = stage, level_id = stage, width = 5, height = 5, word = "tea", wordPool = words, extraPool = "eta",
            gameplay_id = rules };
        row.Analysis();
        return row;
    }

    /// <summary>
    /// Replaces the whole rule table of file 1, so a second call drops the rules of the first.
    /// </summary>
    static void Rules(params GamePlayCsvData[] rows)
    {
        foreach (var row in rows)
            row.Analysis();
        CsvDataCached.csvDatas["gameplay_1_en"] = new() { [typeof(GamePlayCsvData)] = rows.ToDictionary(row => row.gameplay_Id) };
    }

    static GamePlayCsvData Rule(int id, GamePlayType type, string elements, string condition)
        => new() { gameplay_Id = id, gameplay_type = (int)type, word_element = elements, condition = condition };

    [Fact]
    public void Crossing_words_share_a_letter()
    {
        var row = Row("0;0;H;cat|0;0;V;cow|2;2;v;wet");
        // Three words of three letters fill eight cells, not nine, because cat and cow both use
        // the one at 0,0.
        Assert.Equal(8, row.InitWordPools.Count);
        var shared = row.FindLetter(row.InitWordPools, 0, 0);
        Assert.Equal(("c", 0, 0), (shared.Letter, shared.GetLetterInex("cat"), shared.GetLetterInex("cow")));
        // True means horizontal. The small v of wet is not read as vertical, so its last letter
        // lies at column 4, row 2.
        Assert.Equal((true, false, true), (row.WordLayourTab["cat"], row.WordLayourTab["cow"], row.WordLayourTab["wet"]));
        Assert.Equal(["cat", "cow", "wet"], row.RightWordsList);
        Assert.Equal((4, 2, 4, 2), (row.FindWordPoolConfigItem("wet", 2).Column, row.FindWordPoolConfigItem("wet", 2).Row,
            row.FindWordPoolConfigItem("wet", 2).RightColumn, row.FindWordPoolConfigItem("wet", 2).RightRow));
        // Spaces around the list, the zero and the entry that is no number are dropped.
        row.extraStage = " 12;0;x;13 ";
        row.AnalysisExtraStage();
        Assert.Equal([12, 13], row.extraStageList);
    }

    [Fact]
    public void Displaced_letters_wait_until_their_trigger_is_found()
    {
        // The t of ate belongs at column 3, row 2, but starts at the other end of its way, at row
        // 4. The condition names eat as the word that brings it home.
        Rules(Rule(6, GamePlayType.GPT_MOVE, "ate;{[3.2]/[3.3]/[3.4]:0:t:1}", "ate;eat"));
        var row = Row("0;0;H;eat|2;0;V;tea|2;2;H;ate", "6");
        row.InitGamePlayList();
        row.RejustCSVData(false);
        Assert.Equal((3, 4), (row.FindInitWordsItem("ate", 1).Column, row.FindInitWordsItem("ate", 1).Row));
        Assert.Equal((3, 2, 3), (row.FindInitWordsItem("ate", 1).RightColumn, row.FindInitWordsItem("ate", 1).RightRow,
            row.FindInitWordsItem("ate", 1).MoveTrace.Count));
        // Cells 0 to 2 are those of eat. They count as found by their numbers, even though the
        // letter recorded is an x.
        for (int cell = 0; cell < 3; cell++)
            Progress.RecordLetter(new(cell, "x"));
        // The way is decided anew at each preparation, so the same row now has the t at home.
        row.InitGamePlayList();
        row.RejustCSVData(false);
        Assert.Equal((3, 2), (row.FindInitWordsItem("ate", 1).Column, row.FindInitWordsItem("ate", 1).Row));
    }

    [Fact]
    public void The_level_knows_its_rules_and_prints_the_same_however_it_was_played()
    {
        Rules(Rule(1, GamePlayType.GPT_COMBO_NORMAL, "1001;20", "2"), Rule(2, GamePlayType.GPT_ELEMENT_LETTER, "tea;{1:5001:1}", "5001;1"));
        // The list holds an empty entry and an id without a rule. The print shows null for the
        // missing 9, while GamePlayList holds just 1 and 2.
        var row = Row("0;0;H;eat|2;0;V;tea", "1;;9;2");
        CsvDataCached.csvDatas["stage_1_en"] = new() { [typeof(GameCsvData)] = new Dictionary<int, GameCsvData> { [1] = row } };
        string print = GameCsvData.GetStageJsonData("stage", "gameplay", 1);
        Assert.Contains("\"wordPool\":\"0;0;H;eat|2;0;V;tea\"", print);
        Assert.EndsWith("}null{\"gameplay_Id\":2,\"gameplay_type\":1,\"word_element\":\"tea;{1:5001:1}\",\"condition\":\"5001;1\",\"combo_star\":null}", print);
        row.InitGamePlayList();
        row.RejustCSVData(true);
        // Preparing the level and emptying its collected items change the state of play, which
        // must not show in the print.
        row.collectItem2PassStageConfig.GetCollectItems().Clear();
        Assert.Equal([1, 2], row.GamePlayList.Select(rule => rule.gameplay_Id));
        Assert.Equal(1, row.comboPlayData.gameplay_Id);
        Assert.Equal(print, GameCsvData.GetStageJsonData("stage", "gameplay", 1));
        Assert.Equal("", GameCsvData.GetStageJsonData("stage", "gameplay", 2));
    }

    [Fact]
    public void Tokens_lie_on_free_letters_and_stay_there()
    {
        const string key = "GameDataModel_ExchangeItemConfigKey";
        Rules(Rule(2, GamePlayType.GPT_ELEMENT_WORD, "tea;1001;1", "1"));
        var row = Row("0;0;H;eat|2;0;V;tea", "2");
        row.InitGamePlayList();
        row.RejustCSVData(true);
        // The rule covers tea, and its t is also the last letter of eat, so just letters 0 and 1
        // of eat are free. The entries are sorted because their order does not matter.
        Assert.Equal("eat;0;1013;1|eat;1;1013;1|",
            string.Concat(row.CreateExchangeConfig(1013, 5, 5).Split('|', StringSplitOptions.RemoveEmptyEntries).Order().Select(entry => entry + "|")));
        // A saved token must be taken over as it is, instead of new ones being laid out.
        Progress.SaveItem(key, "eat;0;1013;1|");
        for (int opened = 0; opened < 2; opened++)
        {
            row.InitGamePlayList();
            row.RejustCSVData(true);
            // Repeated on purpose: a second run must not add the token or its rule again. The two
            // rules are the one from the table and one for the tokens.
            row.RejustCSVData(true);
            Assert.Equal("eat", row.collectItem2PassStageConfig.GetCollectItems().Single().BelongWord);
            Assert.Equal(2, row.GamePlayList.Count);
        }
    }

    [Fact]
    public void A_board_is_won_by_its_words_or_by_what_it_hides()
    {
        var heard = new List<CustomEvent.EventTypeVal>();
        void Listen(int id, object data) => heard.Add((CustomEvent.EventTypeVal)id);
        foreach (var id in new[] { CustomEvent.EventTypeVal.LockUI, CustomEvent.EventTypeVal.LevelWin, CustomEvent.EventTypeVal.UPDATE_COMBO_TIPS })
            EventManager.Instance.AddEventListener(id, Listen);
        Rules(Rule(1, GamePlayType.GPT_COMBO_NORMAL, "1001;20", "2"), Rule(2, GamePlayType.GPT_ELEMENT_LETTER, "tea;{1:5001:1}", "5001;1"));
        var row = Row("0;0;H;eat|2;0;V;tea", "1;2");
        row.InitGamePlayList();
        var level = GameViewLogicData.Instance.StageData;

        var board = Open();
        Assert.Equal((2, "eat"), (board.MaxCombo, level.GetOneRestWord()));
        board.AddFillWord("eat");
        // The same word again must not raise the count, so one of two words is found and the board
        // is not won.
        board.AddFillWord("eat");
        board.JudgeWinLogic();
        Assert.Equal((1, "tea"), (board.curGameVO.CurGetWords, level.GetOneRestWord()));
        Assert.Empty(heard);
        // This meets the condition 5001;1 of rule 2, so the level is won while tea is still open.
        board.AddElementItem(new("tea", 1, 5001, 1));
        board.JudgeWinLogic();
        Assert.Equal([CustomEvent.EventTypeVal.LevelWin], heard);
        Assert.Equal(1, level.GetTotalReward()[5001].num);

        heard.Clear();
        board = Open();
        board.AddFillWord("eat");
        board.AddFillWord("tea");
        // Judging and playing the tips twice must still leave one event of each kind, in this
        // order.
        board.JudgeWinLogic();
        board.JudgeWinLogic();
        board.PlayComboTips();
        board.AddComboTips(2);
        board.PlayComboTips();
        Assert.Equal([CustomEvent.EventTypeVal.LockUI, CustomEvent.EventTypeVal.LevelWin, CustomEvent.EventTypeVal.UPDATE_COMBO_TIPS], heard);

        PlaneLogicData Open()
        {
            level.Init([row], row, row);
            // Cells are numbered row by row on a board five wide, so tea, going down from column
            // 2, has 2, 7 and 12.
            level.NowPlaneData.WordList["eat"] = [0, 1, 2];
            level.NowPlaneData.WordList["tea"] = [2, 7, 12];
            return level.NowPlaneData;
        }
    }

    [Fact]
    public void Themes_follow_the_level_and_letters_have_numbers()
    {
        Content.Ready();
        GameConst.InitPackConfigData();
        ResMgr.Instance.Init();
        StaticDataManager.instance.LoadAllStaticData();
        CrossTools.InitMainColor();
        // A negative number stands for a hard level here: 30 is red as a hard level, while 25 and
        // 31 are green as usual ones.
        Assert.Equal("blue blue green red green lightgreen", string.Join(' ', new[] { 0, 24, 25, -30, 31, 100000 }.Select(Theme)));
        // The doubled braces leave a {0} in each letter's name, which is filled with the theme
        // below.
        string[] pictures = ["{0}_fang_empty_en", "{0}_fang_en", "{0}_wenhao_en", "{0}_yuan_en", "{0}_line_en", "{0}_window", "ui_main_scene_theme_{0}",
            .. Enumerable.Range(1, 26).Select(letter => $"{{0}}_en_{letter}")];
        Assert.All(CrossTools.levelColorTab.Values.SelectMany(theme => pictures.Select(name => string.Format(name, theme))),
            name => Assert.True(Assets.Has<Sprite>(name), name));
        Assert.Equal(("e", 5), (CrossTools.GetLetterTextById(5), CrossTools.GetLetterSprite("e")));
        // Letter numbers depend on the language, so it must be set before each lookup.
        GameConst.GAME_LANGUAGE = LANGUAGE_ENUM.de;
        Assert.Equal(30, CrossTools.GetLetterSprite("ß"));
        GameConst.GAME_LANGUAGE = LANGUAGE_ENUM.pl;
        Assert.Equal("ą", CrossTools.GetLetterTextById(24));
        GameConst.GAME_LANGUAGE = LANGUAGE_ENUM.ja;
        Assert.Equal((74, 241), (CrossTools.GetLetterSprite("う"), CrossTools.GetLetterSprite("ヮ")));
        // The event's colour takes the place of the level's theme without a new InitCurStageStyle.
        GameViewLogicData.Instance.GameCsvType = GameCSVType.Halloween;
        Assert.Equal("purple", CrossTools.GetColor());

        static string Theme(int level)
        {
            CrossTools.InitCurStageStyle(new() { level_id = Math.Abs(level), isHardLevel = level < 0 ? 1 : 0 });
            return CrossTools.GetColor();
        }
    }
}
