/*
 * Moves the player to a chosen level and starts the robot that plays on from there. The robot's
 * range, kind of levels and switches live in static members of RobotPassLevelController, so the
 * properties here read and write those. Turning IsAutoPassLevel on finishes the guides, then goes
 * to PassChallenge or PassMainLine by LevelType; both set the robot's switch only once the first
 * level has been found. PassMainLine relies on JumpTo, which looks a level number up in the level
 * files through RowOf and RowsAround.
 */
using QTK;
using Robot = RobotPassLevelController;

/// <summary>Goes to any level, and lets the robot play a range of them.</summary>
[OptionCategory("自动关卡测试", "Automatic level test")]
public sealed class LevelOptions : DeveloperOptions
{
    /// <summary>
    /// PassChallenge takes a stage ID below this as a sign that the level wasn't found.
    /// </summary>
    const int FirstChallengeStage = 100000;

    static GameDataModel Progress => Player.gameDataModel;

    [Option("开始关卡", "First level")]
    public int AutoPassStartLevel
    {
        get => Robot.StartLevelID;
        set
        {
            // Level 1 is refused and the former start stays. Another number is stored as it is and
            // is looked up only when the robot starts.
            if (value == 1)
                Log.E("第一关需要手动过关 (win the first level by hand)");
            else
                Robot.StartLevelID = value;
        }
    }

    [Option("结束关卡", "Last level")]
    public int AutoPassEndLevel
    {
        get => Robot.EndLevelID;
        set
        {
            // The end is compared with the start as it is now, so set the start first. With a
            // start of 20, an end of 19 is refused and the old end stays, while 20 itself is
            // accepted.
            if (value < Robot.StartLevelID)
                Log.E("结束关卡不能小于开始关卡 (the last level can't come before the first)");
            else
                Robot.EndLevelID = value;
        }
    }

    [Option("关卡类型", "Kind of levels")] public GameCSVType ChallengeStageFileName { get => Robot.LevelType; set => Robot.LevelType = value; }

    /// <summary>A file that the choice doesn't know shows as the usual one.</summary>
    [Option("主线关卡文件", "Level files")]
    public StageNameEnum StageFileName
    {
        // LevelType picks which name is read: the challenge's for Challenge, the main line's for
        // any other kind. The usual one is the enum's value 0, so stage has to stay its first
        // member.
        get => Enum.TryParse(Robot.LevelType == GameCSVType.Challenge ? Progress.ChallengeFileName : Progress.stageFileName, out StageNameEnum name) ? name : 0;
        set => ChooseFiles(value.ToString());
    }

    [Option("自动划词", "It swipes")] public bool AutoPassSwipes { get => Robot.UsesStrokes; set => Robot.UsesStrokes = value; }

    [Option("是否自动跑关", "The robot plays")]
    public bool IsAutoPassLevel
    {
        get => Robot.IsAutoPassLevel;
        set
        {
            // The robot is switched off before anything else, so a start that fails leaves it off;
            // PassChallenge and PassMainLine turn it on again themselves.
            Robot.IsAutoPassLevel = false;
            if (!value)
                return;
            GuideManager.Instance.FinishAllGuide();
            if (Robot.LevelType == GameCSVType.Challenge)
                PassChallenge();
            else if (Robot.LevelType == GameCSVType.MainLine)
                PassMainLine();
        }
    }

    /// <summary>
    /// While GuideManager holds no game view logic, the button does nothing.
    /// </summary>
    [OptionCategory("关卡编辑", "The level editor"), Option("选择编辑类型", "Open it over the level")]
    public void EditLevel() => GuideManager.Instance.mGameUIViewLogic?.ClickEditLevel((int)EditLevelType.Rotate);

    [OptionCategory("设置关卡宝箱", "The results' chest"), Option("宝箱ID", "Chest")] public int StarBoxID { get; set; }

    [OptionCategory("设置关卡宝箱"), Option("设置关卡宝箱", "Begin it anew")]
    public void SetStarBox()
    {
        // An ID that StarBoxMap doesn't have is ignored, and what was saved before stays.
        if (StaticDataManager.instance.StarBoxMap.GetItem(StarBoxID) is not null)
            Player.successBoxModel.SaveSuccessViewBox(StarBoxID, 0);
    }

    /// <summary>Puts the main line on a level, by the number that players see.</summary>
    public static void JumpTo(int level)
    {
        // The next statement reads the old kind of level into a local before it sets MainLine, so
        // the calls in between run as for the main line, and the last line puts the old kind back
        // whether or not the level was found.
        var play = GameViewLogicData.Instance;
        (var line, play.GameCsvType) = (play.GameCsvType, GameCSVType.MainLine);
        if (RowOf(level) is { } row)
        {
            Progress.SaveItem("GameDataModel_ExchangeItemConfigKey", "");
            // A row carries both numbers that the jump needs: stage, which counts rows, and
            // level_id, which is the level that players see.
            Progress.GotoStageLogic(row.stage, row.level_id);
            Log.I("命令设置关卡成功:" + level + " (level set)");
            Player.wheelModel.GameWheelPassLevel();
        }
        else
            Log.W("命令设置关卡失败:" + level + " (no such level)");
        play.GameCsvType = line;
    }

    /// <summary>Levels of several boards take several rows, so a level may lie some files after the one that its number says.</summary>
    static GameCsvData RowOf(int level)
    {
        // The level number serves as the first guess for the stage. If that file ends too early,
        // the guess moves on by the levels still lacking: looking for 120 in a file that ends at
        // stage 100 with level 90, it tries stage 130 next. As a level takes at least one row,
        // this can't jump past the level. It counts on rows in stage order.
        var rows = RowsAround(level);
        while (rows is [.., var last] && last.level_id < level)
            rows = RowsAround(last.stage + level - last.level_id);
        // Find takes the first match, so a level spread over several rows is entered at the first
        // of them. A row with stage 0 doesn't count.
        return rows.Find(row => row.level_id == level && row.stage != 0);
    }

    static List<GameCsvData> RowsAround(int stage)
    {
        // A stage outside the range gives an empty list, which also ends the loop in RowOf when a
        // level lies beyond the last file.
        if (stage < 1 || stage > GameDataModel.GetMaxStage())
            return [];
        int file = CsvDataCached.FileNumber(stage);
        // The file has to be loaded before its rows are fetched by name. The name joins three
        // parts: stage, file 3 and the language give stage_3_ followed by the language. If nothing
        // is found under it, the list is empty.
        CsvDataCached.LoadGamePlayData(file);
        return [.. CsvDataCached.GetCsvFileDatas<GameCsvData>($"{Progress.stageFileName}_{file}_{GameConst.GAME_LANGUAGE}")?.Values.AsEnumerable() ?? []];
    }

    static void ChooseFiles(string name)
    {
        // The difficulty is read off the enum member's name: stage_challenge_hard_1 gives hard,
        // and stage_challenge_1 gives none.
        string difficulty = name.Contains("easy") ? "easy" : name.Contains("hard") ? "hard" : "";
        // A main line set must have its first file in the present language, or nothing is changed.
        // Challenge names pass without this check.
        if (!name.Contains("challenge") && !Assets.Has<TextAsset>($"{name}_1_{GameConst.GAME_LANGUAGE}"))
        {
            Log.W($"[Levels] there are no files {name}");
            return;
        }
        if (name.Contains("challenge"))
        {
            Progress.ChallengeDifficulty = difficulty;
            CsvDataCached.CachedCsvFile<GameCsvData>(Progress.ChallengeFileName);
            // The boards' table is named after the levels' table, so stage_challenge_1 leads to
            // gameplay_challenge_1.
            CsvDataCached.CachedCsvFile<GamePlayCsvData>(Progress.ChallengeFileName.Replace("stage", "gameplay"));
            return;
        }
        (Progress.StageDifficulty, Progress.stageFileName) = (difficulty, "stage");
        Progress.SaveItem("GameDataModel_stageDifficulty", difficulty);
    }

    static void PassChallenge()
    {
        DebugConsole.HidePanel();
        int stage = Player.challengeLevelModel.GetStageIdByLevelId(Robot.StartLevelID);
        if (stage < FirstChallengeStage)
        {
            Log.E("获取挑战关stageID出错 (no such level of the challenge)");
            return;
        }
        // The logo view gets DoPlayStageLogic as a callback, so the kind of level and the stage's
        // data are set up before it is shown.
        GameViewLogicData.Instance.GameCsvType = GameCSVType.Challenge;
        Progress.LoadChallengeGameVO(stage);
        UILOGO2Logic.Show(new(), Progress.DoPlayStageLogic);
        Robot.IsAutoPassLevel = Screen.StaysAwake = true;
    }

    static void PassMainLine()
    {
        JumpTo(Robot.StartLevelID);
        // JumpTo returns nothing, so its success is read from the progress: the level there must
        // now be the one asked for.
        if (Progress.gameDataVO.level_id != Robot.StartLevelID)
        {
            Log.E("初始关卡设置失败 (the first level can't be set)");
            return;
        }
        // The switch is set before the event that leads from the main view to the stage, so that
        // the robot is already on when the stage begins.
        Robot.IsAutoPassLevel = Screen.StaysAwake = true;
        EventManager.Instance.DispatchEvent(UserEventType.FROM_MAINUI_TO_STAGE, null);
        DebugConsole.HidePanel();
    }
}
