/// <summary>An extra rule for the boards of the levels that name it. What its texts mean depends on its type.</summary>
public sealed partial class GamePlayCsvData : ICSV
{
    static readonly char[] braces = ['{', '}', '[', ']'];

    public int gameplay_Id { get; set; }
    public int gameplay_type { get; set; }
    public string word_element { get; set; }
    public string condition { get; set; }
    public string combo_star { get; set; }

    /// <summary>Items on the way of the combo bar, by the combo that earns them.</summary>
    public SortedDictionary<int, ItemVO> ComboStarTab = [];

    GamePlayType Type => (GamePlayType)gameplay_type;

    public void Analysis()
    {
        AnalysisLevelList();
        AnalysisComboStar();
        // Levels read the rest when they open; a fault in it shows now, with its place, instead of then.
        AnalysisCollectItems(null);
        RejustCSVData();
        GetElementCollectCondition();
        if (!judgeComboPlayType())
            return;
        GetComboReward();
        LevelFormatException.Number(condition, nameof(condition));
    }

    public void AnalysisComboStar()
    {
        ComboStarTab.Clear();
        if (GameConst.GAME_TYPE != GameConstType.SUB)
        {
            if (Type == GamePlayType.GPT_COMBO_WORD)
                ComboStarTab[LevelFormatException.Number(condition, nameof(condition))] = new() { id = (int)EItemID.ComboExtraWord, num = 1 };
            return;
        }
        foreach (var entry in Entries(combo_star))
        {
            if (entry.Split(';') is not [var combo, var item, var count])
                continue;
            int key = LevelFormatException.Number(combo, nameof(combo_star));
            if (!ComboStarTab.TryAdd(key,
                new() { id = LevelFormatException.Number(item, nameof(combo_star)), num = LevelFormatException.Number(count, nameof(combo_star)) }))
                Log.E($"gameplay 表 combo_star 字段报错。(gameplay_Id : {gameplay_Id}) (combo_star can't be read)");
        }
    }

    /// <summary>What the whole combo pays; null when the row has no single reward.</summary>
    public ComboRewardVo GetComboReward()
    {
        if (GameConst.GAME_TYPE == GameConstType.SUB && Type == GamePlayType.GPT_COMBO_NORMAL && ComboStarTab.Count > 0)
            return new();
        if (word_element?.Split(';') is not [not "", _] parts)
            return null;
        return new() { Type = LevelFormatException.Number(parts[0], nameof(word_element)),
            Count = LevelFormatException.Number(parts[1], nameof(word_element)) };
    }

    public bool judgePlayType(GamePlayType condition) => Type == condition;

    public bool judgeComboPlayType() => Type is GamePlayType.GPT_COMBO_NORMAL or GamePlayType.GPT_COMBO_WORD or GamePlayType.GPT_COMBO_LETTER;

    /// <summary>Whether a hidden word appears during play.</summary>
    public bool judgeAppendGoldPlayType() => Type == GamePlayType.GPT_ELEMENT_WORD && int.TryParse(condition, out int words) && words > 0;

    public static GamePlayCsvData GetGamePlayCsvData(List<GamePlayCsvData> stageGamePlays, GamePlayType gamePlayType)
    {
        foreach (var row in stageGamePlays)
            if (row.judgePlayType(gamePlayType))
                return row;
        return null;
    }

    static string[] Entries(string cell) => string.IsNullOrEmpty(cell) ? [] : cell.Split('|');

    static string Bare(string part) => string.Concat(part.Split(braces));
}
