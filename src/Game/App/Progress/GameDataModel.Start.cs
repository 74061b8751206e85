using QTK;

/// <summary>Finding out, while the game loads, where the player is.</summary>
public sealed partial class GameDataModel
{
    const string stageVersionKey = "GameDataModel_StageVersion";
    const string stageJsonKey = "GameDataModel_StageJsonKey";
    const string firstFile = "stage_1";
    const string easy = "easy", hard = "hard";

    public override void InitModel()
    {
        InitLanguageMaxLanguage();
        string isOpen = GetItem(openDynamicKey);
        IsOpenDynamicLevel = isOpen.IsNullOrEmpty() || bool.TryParse(isOpen, out bool open) && open;
        if (isOpen.IsNullOrEmpty())
            SaveOpenDynamicLevel();
        LastJumpStageName = GetItem(lastJumpNameKey);
        LastJumpStageId = GetItem(lastJumpIdKey).ToInt();
        InitFileNames();
        CurStagePassCount = GetItem(passCountKey).ToInt();
        StageVerson = GetItem(stageVersionKey).ToInt();
        if (CsvDataCached.GetCsvLineData<GameCsvData>(firstFile, 0) is { } summary && summary.level_id != StageVerson)
        {
            StageVerson = summary.level_id;
            SaveNumber(stageVersionKey, StageVerson);
            AnalyticInit.OnUserSet("g_user_level_version", StageVerson);
        }
        _challengeDifficulty = GetItem(challengeDifficultyKey);
        _challengeFileName = "stage_challenge";
    }

    /// <summary>Looks up the last level of every language. One without levels can't be chosen.</summary>
    public void InitLanguageMaxLanguage()
    {
        foreach (string name in LanguageModel.PackageLanguageList)
        {
            if (!Enum.TryParse(name, out LANGUAGE_ENUM language))
                continue;
            CsvDataCached.CachedCsvFile<GameCsvData>(firstFile, false, language);
            if (CsvDataCached.GetCsvLineData<GameCsvData>(firstFile, 0, language) is not { } summary)
                continue;
            int last = LanguageMaxStageTab[language] = summary.star;
            if (!LanguageMaxLevelIDTab.ContainsKey(language))
            {
                string file = $"stage_{CsvDataCached.FileNumber(last)}";
                CsvDataCached.CachedCsvFile<GameCsvData>(file, false, language);
                if (CsvDataCached.GetCsvLineData<GameCsvData>(file, last, language) is { } row)
                    LanguageMaxLevelIDTab[language] = row.level_id;
                else
                    Log.E($"language:{language} last level null stageId:{last}");
            }
            Log.I($"=====add max:{last} language:{language} star:{last}");
        }
    }

    /// <summary>Goes on where the player was. What the last run has not paid out is paid now.</summary>
    public void InitGameVO()
    {
        LoadMainLineGameVO();
        Player.challengeLevelModel.CheckChallengeStageOpen();
        Player.itemDataModel.PayAllOwed();
        Player.cookBookModel.TakeRecipesBefore(gameDataVO.level_id);
    }

    public void LoadMainLineGameVO()
    {
        var record = gameDataVO = new();
        bool isStored = GetItem(mainLineKey).IsNotNullAndEmpty();
        // Of a damaged text counts what could be read: the level comes first in it.
        Restore(mainLineKey, record);
        record.AfterLoading();
        bool isMended = ProgressRanges.MendRecord(record);
        if (isStored)
            FindLevel(record);
        else
            SaveGameData(GameCSVType.MainLine);
        CsvDataCached.LoadGamePlayData(CsvDataCached.FileNumber(record.stage));
        string level = StageJson(record.stage), left = GetItem(stageJsonKey);
        if (isStored && left != level)
        {
            if (GameCsvData.IsSameBoard(left, level))
                SaveItem(stageJsonKey, level);
            // Whoever has found letters there finishes the board that he knows.
            else if (record.letterGridRecord == "" || !GameCsvData.TakeBack(left, stageFileName, gameplayFileName, record.stage))
                RestartChangedLevel(record);
        }
        curStageRewardComostarCount = record.everyStarFinishTime.Count;
        record.InitStarBoxID();
        record.InitUIStyleID();
        SetExtraWordTargetNum();
        Player.successBoxModel.MendChest(record.level_id - 1);
        if (isMended)
            SaveItem(mainLineKey, record.ToJson());
    }

    /// <summary>Remembers how the very first level looks, before it is played.</summary>
    public void SaveFirstStageConfig() => SaveItem(stageJsonKey, StageJson(1));

    string StageJson(int stage) => GameCsvData.GetStageJsonData(stageFileName, gameplayFileName, stage);

    void InitFileNames()
    {
        string stage = GetItem(stageKey), gameplay = GetItem(gameplayKey);
        var data = GameConst.DynaticStageData;
        // With one wrong letter in a name there would be no levels any more.
        bool isStored = HasFiles(stage) && (gameplay == SubGameplay || HasFiles(gameplay));
        if (!isStored)
        {
            stage = data.Default_Stage ?? "stage";
            gameplay = data.GamePlayNameList.ElementAtOrDefault(data.StageNameList.IndexOf(stage)) ?? "gameplay";
        }
        string difficulty = GetItem(stageDifficultyKey);
        _stageDifficulty = difficulty.IsNotNullAndEmpty() ? difficulty : stage.Contains(hard) ? hard : stage.Contains(easy) ? easy : "";
        stageFileName = WithoutDifficulty(stage);
        gameplayFileName = WithoutDifficulty(gameplay);
        if (!isStored)
            SaveStageFile();
    }

    static bool HasFiles(string name) => name.IsNotNullAndEmpty() && Assets.Has<TextAsset>($"{WithoutDifficulty(name)}_1_en");
    static string WithoutDifficulty(string name) => name.Replace("_" + easy, "").Replace("_" + hard, "");

    /// <summary>Records of old know the level only by its number in the files.</summary>
    void FindLevel(GameDataVO record)
    {
        if (record.level_id <= 1)
            record.level_id = GetStageId(GameCSVType.MainLine);
        if (record.level_id <= 1 && record.stage > GetMaxStage())
            record.level_id = GetMaxLevelID(GameConst.GAME_LANGUAGE) + 1;
        if (record.stage > 1 && record.level_id <= 1)
            Log.E($"异常 level_id:{record.level_id} stage:{record.stage} language:{GameConst.GAME_LANGUAGE} (a level record that can't be)");
    }

    /// <summary>The level files are others than when the player was here: his level begins anew, wherever it lies now.</summary>
    void RestartChangedLevel(GameDataVO record)
    {
        int stage = LanguageModel.LoadTargetLevel(record.level_id)?.stage ?? 0;
        GotoStageLogic(stage > 1 ? stage : record.stage, record.level_id);
        Log.I($"reset stage data{stageFileName} gameplayFileName:{gameplayFileName} gameDataVO.stage:{record.stage}");
    }
}
