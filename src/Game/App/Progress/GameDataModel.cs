using QTK;

/// <summary>
/// The player's way through the levels. Every line of levels has a record of its own, which holds the level being played as it stands, so that it
/// goes on after a restart.
/// </summary>
public sealed partial class GameDataModel : BaseModel
{
    const string mainLineKey = "GAME_STAGE_DATA";
    const string challengeKey = "GAME_STAGE_DATA_CHALLENGE";
    const string halloweenKey = "GAME_STAGE_DATA_HALLOWEEN";
    const string stageKey = "GameDataModel_Stage";
    const string gameplayKey = "GameDataModel_GamePlay";
    const string stageDifficultyKey = "GameDataModel_stageDifficulty";
    const string challengeDifficultyKey = "GameDataModel_challengeDifficulty";
    const string passCountKey = "GameDataModel_CurStagePassCount";
    const string lastJumpNameKey = "GameDataModel_LastJumpStageName";
    const string lastJumpIdKey = "GameDataModel_LastJumpStageId";
    const string openDynamicKey = "GameDataModel_IsOpenDynamicLevel";
    const string halloweenFile = "stage_halloween";
    const string SubGameplay = "gameplay_sub";

    /// <summary>The last level of each language: its number in the files, and the one that players see.</summary>
    public static readonly Dictionary<LANGUAGE_ENUM, int> LanguageMaxStageTab = [];
    public static readonly Dictionary<LANGUAGE_ENUM, int> LanguageMaxLevelIDTab = [];

    /// <summary>The main line's record. Null before <see cref="InitGameVO"/>: a record that was not read must not be saved.</summary>
    public GameDataVO gameDataVO;
    public GameDataVO halloweenVO;
    /// <summary>Made anew whenever the player goes into the challenge.</summary>
    public GameDataVO challengeVO;

    /// <summary>Quick wins in a row, or slow ones below 0.</summary>
    public int CurStagePassCount;
    /// <summary>Where the levels last became harder or easier.</summary>
    public string LastJumpStageName = "";
    public int LastJumpStageId;
    /// <summary>Quick and slow wins lead to other levels.</summary>
    public bool IsOpenDynamicLevel = true;
    /// <summary>Of the level files.</summary>
    public int StageVerson = -1;
    /// <summary>Combo stars found in the present level.</summary>
    public int curStageRewardComostarCount;
    /// <summary>The scene clock at the last save: boards save often, but not all the time.</summary>
    public float lastSaveTime;

    string _stageFileName = "stage";
    string _gameplayFileName = "gameplay";
    string _stageDifficulty = "";
    string _challengeFileName = "stage_challenge";
    string _challengeDifficulty = "";

    static GameDataModel() => Frame.Resetting += static () =>
    {
        LanguageMaxStageTab.Clear();
        LanguageMaxLevelIDTab.Clear();
    };

    /// <summary>The level files' names, with "_easy" or "_hard" where the language has such levels.</summary>
    public string stageFileName
    {
        get => WithDifficulty(_stageFileName);
        set
        {
            _stageFileName = value;
            Log.I("=====set stage:" + value);
        }
    }

    public string gameplayFileName
    {
        // The package without a town has rules of its own for the same boards.
        get => WithDifficulty(GameConst.GAME_TYPE == GameConstType.SUB && _gameplayFileName == "gameplay" ? SubGameplay : _gameplayFileName);
        set => _gameplayFileName = value;
    }

    public string StageDifficulty { get => _stageDifficulty; set => _stageDifficulty = value; }

    public string ChallengeFileName
    {
        get
        {
            bool isSorted = GameConst.GetLanguage(true) == LANGUAGE_ENUM.en && IsDifficulty(_challengeDifficulty);
            string name = isSorted ? $"{_challengeFileName}_{_challengeDifficulty}" : _challengeFileName;
            return $"{name}_{Player.challengeLevelModel.challengeLevelVo.challengeVersion}";
        }
        set => _challengeFileName = value;
    }

    public string ChallengeDifficulty
    {
        get => _challengeDifficulty;
        set
        {
            _challengeDifficulty = value;
            SaveItem(challengeDifficultyKey, value);
        }
    }

    /// <summary>The line being played.</summary>
    static GameCSVType Line => GameViewLogicData.m_Instance.m_gameCsvType;

    public GameDataVO GetGameDataVO(GameCSVType csvType) => csvType switch
    {
        GameCSVType.Halloween => halloweenVO,
        GameCSVType.Challenge => challengeVO,
        _ => gameDataVO,
    };

    /// <summary>The number of a level that players see; that of the line's present level when none is named.</summary>
    public int GetStageId(GameCSVType csvType, int stageID = 0)
    {
        if (gameDataVO is null)
            return 0;
        return csvType switch
        {
            GameCSVType.MainLine => LevelOf(stageID == 0 ? gameDataVO.stage : stageID),
            GameCSVType.Halloween when halloweenVO is not null
                => CsvDataCached.GetCsvLineData<GameCsvData>(halloweenFile, halloweenVO.stage)?.level_id ?? gameDataVO.level_id,
            GameCSVType.Challenge => challengeVO?.level_id ?? 1,
            _ => gameDataVO.level_id,
        };
    }

    /// <summary>The number of the level file that the main line has reached.</summary>
    public static int GetStageFileID() => CsvDataCached.FileNumber(Player.gameDataModel.gameDataVO?.stage ?? 0);

    public static int GetMaxStage() => GetMaxStage(GameConst.GAME_LANGUAGE);
    public static int GetMaxStage(LANGUAGE_ENUM language) => LanguageMaxStageTab.GetValueOrDefault(language);
    public static int GetMaxLevelID(LANGUAGE_ENUM language) => LanguageMaxLevelIDTab.GetValueOrDefault(language);

    public bool IsExistStage(int stage) => RowOf(stage) is not null;

    /// <summary>Counts the time of play and keeps a line's record; that of the line being played if none is named.</summary>
    public void SaveGameData(GameCSVType csvType = GameCSVType.None)
    {
        lastSaveTime = Clock.SinceScene;
        if (csvType == GameCSVType.None)
            csvType = Line;
        if (csvType == GameCSVType.None || GetGameDataVO(csvType) is not { } record)
            return;
        record.BeforeSaving();
        SaveItem(csvType switch { GameCSVType.Challenge => challengeKey, GameCSVType.Halloween => halloweenKey, _ => mainLineKey }, record.ToJson());
        if (csvType != GameCSVType.MainLine)
            return;
        SaveStageFile();
        SaveNumber(passCountKey, CurStagePassCount);
    }

    /// <summary>Keeps what decides on harder and easier levels.</summary>
    public void SaveFileName()
    {
        if (gameDataVO is not null)
            SaveItem(mainLineKey, gameDataVO.ToJson());
        SaveStageFile();
        SaveNumber(passCountKey, CurStagePassCount);
        SaveItem(lastJumpNameKey, LastJumpStageName);
        SaveNumber(lastJumpIdKey, LastJumpStageId);
    }

    public void SaveStageFile()
    {
        SaveItem(stageKey, stageFileName);
        SaveItem(gameplayKey, gameplayFileName);
    }

    public void SaveOpenDynamicLevel() => SaveItem(openDynamicKey, IsOpenDynamicLevel.ToString());

    string WithDifficulty(string name)
        => GameConst.GetLanguage(true) is LANGUAGE_ENUM.en or LANGUAGE_ENUM.us && IsDifficulty(_stageDifficulty) ? $"{name}_{_stageDifficulty}" : name;

    static bool IsDifficulty(string text) => text is not null && (text.Contains("easy") || text.Contains("hard"));

    /// <summary>The letters of the boards that come next on the main line.</summary>
    public IEnumerable<string> NextWheels(int count)
    {
        for (int i = 0; i < count && gameDataVO is not null; i++)
        {
            int stage = gameDataVO.stage + i;
            CsvDataCached.CachedCsvFile<GameCsvData>($"{stageFileName}_{CsvDataCached.FileNumber(stage)}");
            if (RowOf(stage)?.word is { } letters)
                yield return letters;
        }
    }

    GameCsvData RowOf(int stage) => CsvDataCached.GetCsvLineData<GameCsvData>($"{stageFileName}_{CsvDataCached.FileNumber(stage)}", stage);

    /// <summary>Levels after the last one count on from it.</summary>
    int LevelOf(int stage)
    {
        if (RowOf(stage) is { } row)
            return row.level_id;
        if (stage <= GetMaxStage())
        {
            CsvDataCached.LoadGamePlayData(CsvDataCached.FileNumber(stage));
            return RowOf(stage)?.level_id ?? gameDataVO.level_id;
        }
        if (stage > GetMaxStage(LANGUAGE_ENUM.en))
            return GetMaxLevelID(LANGUAGE_ENUM.en) + 1;
        int next = GetMaxLevelID(GameConst.GAME_LANGUAGE) + 1;
        Log.I($"关卡通关 stage:{stage} level_id:{next} language:{GameConst.GAME_LANGUAGE} (level won)");
        return next;
    }
}
