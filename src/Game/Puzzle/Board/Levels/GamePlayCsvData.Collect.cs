// Items hidden in letters.
public sealed partial class GamePlayCsvData
{
    readonly List<ElementInfoVo> collectItems = [];

    /// <summary>
    /// Hands out the list itself and not a copy, so the next AnalysisCollectItems changes what a
    /// caller holds.
    /// </summary>
    public List<ElementInfoVo> GetCollectItems() => collectItems;

    /// <summary>Puts the row's items back to how the level file has them.</summary>
    public void AnalysisCollectItems(GameCsvData stageConfig)
    {
        // Emptied before the type is looked at, so rows of other types end with no items and
        // repeated calls don't add items twice.
        collectItems.Clear();
        foreach (var entry in Entries(word_element))
        {
            if (Type == GamePlayType.GPT_ELEMENT_LETTER)
                AddLetterItems(entry.Split(';'));
            else if (Type == GamePlayType.GPT_ELEMENT_WORD)
                AddWordItems(entry.Split(';'));
        }
    }

    /// <summary>What must be collected to pass.</summary>
    public List<ElementConditionVo> GetElementCollectCondition()
    {
        var goals = new List<ElementConditionVo>();
        if (Type != GamePlayType.GPT_ELEMENT_LETTER)
            return goals;
        // "3;5" becomes the goal (3, 5). Entries with an empty first part or another number of
        // parts are passed over, but a part that is no number throws.
        foreach (var entry in Entries(condition))
            if (entry.Split(';') is [not "", _] parts)
                goals.Add(new(LevelFormatException.Number(parts[0], nameof(condition)), LevelFormatException.Number(parts[1], nameof(condition))));
        return goals;
    }

    void AddLetterItems(string[] parts)
    {
        // Starts at 1 because part 0 is shared by all groups: "CAT;{0:3:1};{2:3:1}" gives two
        // items, both with "CAT".
        for (int i = 1; i < parts.Length; i++)
        {
            LogHelper.Log("解析元素收集配置：" + parts[i] + " (a goal's letters)");
            string group = Bare(parts[i]);
            // A trailing semicolon or an empty pair of braces leaves nothing, which is allowed and
            // must not reach the field count.
            if (group == "")
                continue;
            var fields = Fields(group, 3, nameof(word_element));
            collectItems.Add(new(parts[0], Element(fields[0]), Element(fields[1]), Element(fields[2])) { GPT = GamePlayType.GPT_ELEMENT_LETTER });
        }
    }

    void AddWordItems(string[] parts)
    {
        if (parts is not [not "", _, _])
            return;
        // One item for each character: "CAT;7;2" gives three items with the positions 0, 1 and 2,
        // each with 7 and 2.
        for (int i = 0; i < parts[0].Length; i++)
            collectItems.Add(new(parts[0], i, Element(parts[1]), Element(parts[2])) { GPT = GamePlayType.GPT_ELEMENT_WORD });
    }

    static int Element(string part) => LevelFormatException.Number(part, nameof(word_element));

    /// <summary>The fields of a part, at least as many as are needed.</summary>
    static string[] Fields(string part, int count, string column)
    {
        // Surplus fields are let through, so callers may only rely on the first ones they asked
        // for.
        var fields = part.Split(':');
        return fields.Length >= count ? fields : throw new LevelFormatException(column, $"'{part}' has too few fields");
    }
}
