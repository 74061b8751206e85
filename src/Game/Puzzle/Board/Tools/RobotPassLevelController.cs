using System.Globalization;
using QTK;

/// <summary>
/// A robot that plays a range of levels by itself, for those who make them. At each win it looks over the level, and writes down what is wrong.
/// </summary>
public sealed class RobotPassLevelController : Singleton<RobotPassLevelController>
{
    const float VerdictSeconds = 3;

    public static GameCSVType LevelType = GameCSVType.MainLine;
    public static bool IsAutoPassLevel;
    /// <summary>It draws the words over the wheel, as a player would. Otherwise it presses the lightning until the board is solved.</summary>
    public static bool UsesStrokes;
    /// <summary>As players number the levels. The last one is looked over too.</summary>
    public static int StartLevelID = 2;
    public static int EndLevelID;
    /// <summary>Hears of every level that was looked over, and of what is wrong with it.</summary>
    public static Action<int, List<string>> Checked;

    static RobotPassLevelController()
        => Frame.Resetting += static () =>
            (LevelType, IsAutoPassLevel, UsesStrokes, StartLevelID, EndLevelID, Checked) = (GameCSVType.MainLine, false, false, 2, 0, null);

    /// <summary>What could not be seen of the level's boards.</summary>
    readonly List<string> unseen = [];

    RobotPassLevelController() { }

    static GameDataModel Progress => Player.gameDataModel;
    static GameCSVType Line => GameViewLogicData.Instance.GameCsvType;

    /// <summary>The robot must not play a board that a player couldn't see.</summary>
    public void Look(Plane board)
    {
        if (IsAutoPassLevel)
            unseen.AddRange(Sight.FaultsOf(board).Except(unseen));
    }

    /// <param name="stageConfig">The boards of the level.</param>
    public void TryToWritePassLevelResult(List<GameCsvData> stageConfig, GameDataVO gameData)
    {
        if (!IsAutoPassLevel)
            return;
        int level = Progress.GetStageId(Line);
        IsAutoPassLevel = level >= StartLevelID && level < EndLevelID;
        if (level < StartLevelID || level > EndLevelID)
            return;
        List<string> faults = [.. unseen, .. Faults(stageConfig, gameData)];
        unseen.Clear();
        bool isFaulty = faults.Count > 0 || stageConfig.Count == 0;
        if (isFaulty)
            WriteFile(level, faults);
        Checked?.Invoke(level, faults);
        Log.I($"第 {level}{(isFaulty ? " 关---有问题 (level with faults)" : " 关---没有问题 (level without faults)")}");
        TipViewLogic.Show($"Level {level}: {(isFaulty ? "has problems" : "no problems")}", VerdictSeconds);
        if (stageConfig.Count == 0)
            UILOGO2Logic.Show(new(), LeaveEmptyLevel);
    }

    /// <summary>Puts the main line on the level after the present one.</summary>
    public void ChangeToNextLevel()
    {
        var record = Progress.GetGameDataVO(GameCSVType.MainLine);
        var row = CsvDataCached.GetCsvLineData<GameCsvData>($"{Progress.stageFileName}_{GameDataModel.GetStageFileID()}", record.stage);
        int next = record.stage + 1 + (row?.extraStageList.Count ?? 0);
        CsvDataCached.LoadGamePlayData(CsvDataCached.FileNumber(next));
        Progress.SaveItem("GameDataModel_ExchangeItemConfigKey", "");
        Progress.GotoStageLogic(next, record.level_id + 1);
        CsvDataCached.LoadGamePlayData(GameDataModel.GetStageFileID());
    }

    /// <summary>What is wrong with a level that has just been won, a line for each.</summary>
    public static List<string> Faults(List<GameCsvData> stageConfig, GameDataVO gameData)
    {
        var faults = new List<string>();
        foreach (var row in stageConfig)
            if (Line != GameCSVType.Challenge)
                faults.AddRange(UnfinishedRules(row, gameData).Distinct().Select(id => $"ErrorStageID:{row.stage}   ErrorGamePlayID:{id}"));
        foreach (var row in stageConfig)
            faults.AddRange(row.extraPools.Where(word => !FitsWheel(row, word)).Select(word => $"ErrorStageID:{row.stage}   ErrorExtraWord:{word}"));
        foreach (var row in stageConfig)
            faults.AddRange(row.RightWordsList.Where(word => !FitsWheel(row, word)).Select(word => $"ErrorStageID:{row.stage}   ErrorWord:{word}"));
        // Who collects all that a board asks for wins it with words left.
        foreach (var row in stageConfig.Where(static row => !IsCollected(row)))
            faults.AddRange(row.RightWordsList.Except(FoundOn(row)).Select(word => $"ErrorStageID:{row.stage}   UnFinishWords:{word}"));
        return faults;
    }

    /// <summary>Adds a report to the file of the line's levels.</summary>
    public void WriteFile(int level, List<string> faults)
    {
        string name = Line == GameCSVType.Challenge ? Progress.ChallengeFileName : Progress.stageFileName;
        string path = DataFolder.File(Path.Combine("AutoPassLevel", name + ".txt"));
        Log.I("===filePath:" + path);
        Directory.CreateDirectory(Path.GetDirectoryName(path));
        File.AppendAllLines(path, [new('-', 57), WallClock.Now.ToString(CultureInfo.CurrentCulture), "ErrorLevelID:" + level, .. faults]);
    }

    static IEnumerable<int> UnfinishedRules(GameCsvData row, GameDataVO gameData)
    {
        var times = gameData.everyGamePlayFinishTime.GetValueOrDefault(row.stage);
        foreach (var rule in row.GamePlayList)
            if (rule.gameplay_Id > 0 && times?.ContainsKey(rule.gameplay_type) != true && !IsDoneWith(row, rule, gameData))
                yield return rule.gameplay_Id;
        string file = $"{Progress.gameplayFileName}_{GameDataModel.GetStageFileID()}";
        foreach (int id in row.getGameplayIdList())
            if (id > 0 && CsvDataCached.GetCsvLineData<GamePlayCsvData>(file, id) is null)
                yield return id;
    }

    /// <summary>Items are booked when their letters land, and moving letters arrive, a moment after the word that wins the level.</summary>
    static bool IsDoneWith(GameCsvData row, GamePlayCsvData rule, GameDataVO gameData) => rule.judgeComboPlayType()
        ? gameData.biggestCombo >= rule.condition.ToInt()
        : rule.Words2Triggers.Count > 0 ? rule.Words2Triggers.Values.All(FoundOn(row).Contains)
        : rule.GetCollectItems() is { Count: > 0 } items && items.TrueForAll(item => FoundOn(row).Contains(item.BelongWord));

    /// <summary>A level without boards has no results to lead on: the robot goes home, and from there into the next one.</summary>
    void LeaveEmptyLevel()
    {
        var events = EventManager.Instance;
        if (Line == GameCSVType.Challenge)
            Player.challengeLevelModel.OpenChallengeView(false);
        if (Line != GameCSVType.MainLine)
            return;
        events.DispatchEvent(CustomEvent.EventTypeVal.CLOSE_GAME, null);
        ResultsFlyOut.GoHome(1);
        this.After(VerdictSeconds, () =>
        {
            ChangeToNextLevel();
            events.DispatchEvent(CustomEvent.EventTypeVal.AutoEnterLevel, null);
            if (IsAutoPassLevel)
                Progress.DoPlayStageLogic();
        });
    }

    static List<string> FoundOn(GameCsvData row)
        => GameViewLogicData.Instance.StageData.GetPlaneLogicData(row.stage) is { WasSolved: false } board ? board.GetFillWords() : row.RightWordsList;

    static bool IsCollected(GameCsvData row) => GameViewLogicData.Instance.StageData.GetPlaneLogicData(row.stage)?.CheckItemFinishCollection() is true;

    static bool FitsWheel(GameCsvData row, string word) => word.All(row.word.Contains);
}
