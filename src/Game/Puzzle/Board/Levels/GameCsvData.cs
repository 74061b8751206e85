/// <summary>A board of a level: its words and wheel, what it pays, and the rules that are added to it.</summary>
public sealed partial class GameCsvData : ICSV
{
    /// <summary>
    /// Columns are properties and everything worked out from them is a field. The text that
    /// GetStageJsonData compares takes the properties alone, so a derived value made into a
    /// property would make unchanged levels look changed.
    /// </summary>
    public int stage { get; set; }
    /// <summary>The number that the player sees.</summary>
    public int level_id { get; set; }
    /// <summary>
    /// Item and amount as "id;num"; further parts are ignored.
    /// </summary>
    public string reward { get; set; }
    public int star { get; set; }
    /// <summary>The wheel's letters, clockwise from the top.</summary>
    public string word { get; set; }
    /// <summary>
    /// Also the row length in the cell numbers of Progress, so changing it shifts the solved
    /// letters of a board in play.
    /// </summary>
    public int width { get; set; }
    public int height { get; set; }
    /// <summary>
    /// Entries parted by '|', each column;row;direction;word.
    /// </summary>
    public string wordPool { get; set; }
    public string extraPool { get; set; }
    public string extraStage { get; set; }
    public string gameplay_id { get; set; }
    /// <summary>Seconds that a practised player takes.</summary>
    public int passTime { get; set; }
    public int easyTime { get; set; }
    public int hardTime { get; set; }
    public int isHardLevel { get; set; }
    public int session { get; set; }
    public int unlockStep { get; set; }
    public int step { get; set; }
    public int time { get; set; }
    /// <summary>
    /// Medal scores parted by ';'.
    /// </summary>
    public string score { get; set; }
    /// <summary>
    /// With "100;200;300;5" the first three are the rivals' section and the fourth, 5, is the
    /// increment.
    /// </summary>
    public string robot_score { get; set; }

    public List<string[]> wordPoolList = [];
    /// <summary>Bonus words.</summary>
    public List<string> extraPools = [];
    /// <summary>The level's further boards.</summary>
    public List<int> extraStageList = [];
    public List<ItemVO> RewardList = [];

    /// <summary>The rules of the level, known once it has been opened.</summary>
    public List<GamePlayCsvData> GamePlayList = [];
    public GamePlayCsvData comboPlayData;
    /// <summary>
    /// Either a row from the level's files or, when they have none, one that AddExchangeItems
    /// creates for its tokens.
    /// </summary>
    public GamePlayCsvData collectItem2PassStageConfig;
    public GamePlayCsvData collectItemHideInLetterConfig;
    public GamePlayCsvData challengeGamePlayConfig;
    public GamePlayCsvData challengeGamePlayCookbookConfig;
    public GamePlayCsvData challengeJumpCookbookConfig;

    /// <summary>
    /// A row without a wordPool is left as it is, with its lists empty.
    /// </summary>
    public void Analysis()
    {
        if (wordPool is null)
            return;
        wordPoolList = [.. wordPool.Split('|').Select(static entry => entry.Split(';'))];
        // An empty cell gives a list with one empty string, not an empty list.
        extraPools = [.. (extraPool ?? "").Split(';')];
        AnalysisExtraStage();
        AnalysisStageReward();
        // Levels do these when they open; a fault in the cells shows now, with its place, instead of then.
        AnalysisWordsPool();
        // Called only for its check of the numbers; the list is dropped.
        getGameplayIdList();
    }

    /// <summary>
    /// More lenient than the other cells: parts that are no number, and 0, are skipped, so "12;0;x"
    /// gives only 12.
    /// </summary>
    public void AnalysisExtraStage()
    {
        extraStageList.Clear();
        foreach (var part in (extraStage ?? "").Trim().Split(';'))
            if (int.TryParse(part, out int further) && further != 0)
                extraStageList.Add(further);
    }

    /// <summary>
    /// Starts a new list, so one handed out earlier stays unchanged. An empty reward cell has a
    /// single part and adds nothing; stars come as an item of their own after it.
    /// </summary>
    public void AnalysisStageReward()
    {
        RewardList = [];
        if (reward?.Split(';') is [var id, var num, ..])
            RewardList.Add(new() { id = LevelFormatException.Number(id, nameof(reward)), num = LevelFormatException.Number(num, nameof(reward)) });
        if (star > 0)
            RewardList.Add(new() { id = (int)EItemID.Star, num = star });
    }

    /// <summary>
    /// Empty parts are skipped, so "101;;102" gives 101 and 102. The list is new on each call.
    /// </summary>
    public List<int> getGameplayIdList()
    {
        var ids = new List<int>();
        foreach (var part in (gameplay_id ?? "").Split(';'))
            if (part != "")
                ids.Add(LevelFormatException.Number(part, nameof(gameplay_id)));
        return ids;
    }

    public char[] getWordStr() => (word ?? "").ToCharArray();

    /// <summary>Finds the level's rules and puts their items back to how the files have them.</summary>
    public void InitGamePlayList()
    {
        // Cleared together with the collect rule: the items are read anew below, so
        // AddExchangeItems has to append its tokens again.
        hasExchangeConfig = false;
        collectItem2PassStageConfig = null;
        GamePlayList.Clear();
        string file = GamePlayFile();
        foreach (int id in getGameplayIdList())
        {
            var row = CsvDataCached.GetCsvLineData<GamePlayCsvData>(file, id, LANGUAGE_ENUM.all);
            // An id without a row is passed over, and the other rules still apply.
            if (row is null)
                continue;
            GamePlayList.Add(row);
            // Cases that break go on to AnalysisCollectItems, while those that continue skip it. A
            // new type that carries items therefore needs a case ending in break. If two rows
            // share a kind, the field keeps the later one, but both stay in GamePlayList.
            switch ((GamePlayType)row.gameplay_type)
            {
                case GamePlayType.GPT_COMBO_NORMAL or GamePlayType.GPT_COMBO_WORD or GamePlayType.GPT_COMBO_LETTER:
                    comboPlayData = row;
                    continue;
                case GamePlayType.GPT_ELEMENT_LETTER:
                    collectItem2PassStageConfig = row;
                    break;
                case GamePlayType.GPT_ELEMENT_WORD:
                    collectItemHideInLetterConfig = row;
                    break;
                case GamePlayType.GPT_CHALLENGE_COLLECTION:
                    challengeGamePlayConfig = row;
                    break;
                case GamePlayType.GPT_CHALLENGE_COOKBOOK:
                    challengeGamePlayCookbookConfig = row;
                    break;
                case GamePlayType.GPT_CHALLENGE_JUMP_COOKBOOK:
                    challengeJumpCookbookConfig = row;
                    break;
                default:
                    continue;
            }
            row.AnalysisCollectItems(this);
        }
    }

    public GamePlayCsvData GetGamePlayCsvData(GamePlayType type) => GamePlayCsvData.GetGamePlayCsvData(GamePlayList, type);

    /// <summary>The rule that joins the level's boards; null when it has only one.</summary>
    public GamePlayCsvData GetMultiLevelGamePlayCsvData()
        => GamePlayList.Find(static row
            => (GamePlayType)row.gameplay_type is GamePlayType.GPT_MULTI_LEVEL_CUBE or GamePlayType.GPT_MULTI_LEVEL_Tile or GamePlayType.GPT_MULTI_LEVEL_Fan);

    /// <summary>Whether the board played before this one brings the letter.</summary>
    public bool LetterIsPit(LetterConfigData letter, int stage)
    {
        // LevelList and IndexList run side by side. With LevelList 10, 11 and IndexList 1, 2,
        // board 11 is at position 1, so its letters can be pits only while gameIndex is below 2.
        // Without the rule, or for a board outside the list, the answer is false.
        var tiles = GetGamePlayCsvData(GamePlayType.GPT_MULTI_LEVEL_Tile);
        int at = tiles is null ? -1 : tiles.LevelList.IndexOf(stage);
        if (at < 0 || at >= tiles.IndexList.Count)
            return false;
        var record = Progress.GetGameDataVO(GameViewLogicData.Instance.GameCsvType);
        return record is not null && record.gameIndex < tiles.IndexList[at] && tiles.LetterIsPit(letter, stage);
    }

    static GameDataModel Progress => Player.gameDataModel;

    /// <summary>
    /// The name must match the one GetStageJsonData or GetChallengeJsonData builds, or the level
    /// would be played with other rules than those compared. For challenges "stage_x" becomes
    /// "gameplay_x".
    /// </summary>
    static string GamePlayFile() => GameViewLogicData.Instance.GameCsvType switch
    {
        GameCSVType.MainLine => $"{Progress.gameplayFileName}_{GameDataModel.GetStageFileID()}",
        GameCSVType.Challenge => Progress.ChallengeFileName.Replace("stage", "gameplay"),
        _ => "",
    };
}
