/// <summary>Takes the cells of gameplay rows apart for the level editor, and puts them together again.</summary>
public static class GamePlayConfigHelper
{
    /// <summary>The steps of a letter from cell to cell.</summary>
    public static List<EditMoveDir> ParseTrace(List<LetterPoint> trace)
    {
        // Each pair of neighbouring points adds at most one step per axis, whatever the distance,
        // with the vertical step first. From column 2, row 1 to column 3, row 4 gives Down, then
        // Right. Equal points add nothing, and a trace of fewer than two points gives an empty
        // list.
        var steps = new List<EditMoveDir>();
        for (int i = 1; i < trace.Count; i++)
        {
            var (from, to) = (trace[i - 1], trace[i]);
            if (to.Row != from.Row)
                steps.Add(to.Row > from.Row ? EditMoveDir.Down : EditMoveDir.Up);
            if (to.Column != from.Column)
                steps.Add(to.Column > from.Column ? EditMoveDir.Right : EditMoveDir.Left);
        }
        return steps;
    }

    /// <summary>The steps of a moving word's first letter.</summary>
    public static List<EditMoveDir> ParseTrace(string item)
    {
        // The item needs its word and a semicolon in front. "CAT;{2.3/2.1:0:C:0}" leaves
        // "2.3/2.1", which runs from row 3 to row 1 of column 2 and so gives a single Up.
        string trace = string.Concat(item.Split(';')[1].Split('{', '}')).Split(':')[0];
        LogHelper.Log("=====move data trace:" + trace);
        return ParseTrace(GamePlayCsvData.ParseMoveTrace(trace));
    }

    /// <summary>
    /// Takes whole entries as ParseConfig returns them, with the word still in front, because the
    /// single-item overload reads the part behind the first semicolon.
    /// </summary>
    public static Dictionary<string, List<EditMoveDir>> ParseTrace(Dictionary<string, string> moveConfig)
    {
        var steps = new Dictionary<string, List<EditMoveDir>>();
        foreach (var (word, item) in moveConfig)
        {
            LogHelper.Log($"=====move data:{word}  value;{item}");
            steps[word] = ParseTrace(item);
        }
        return steps;
    }

    /// <summary>Entries by their word.</summary>
    public static Dictionary<string, string> ParseConfig(string config)
    {
        var entries = new Dictionary<string, string>();
        // An entry without a semicolon is passed over, so an empty config gives an empty
        // dictionary. The value is the whole entry, its word included.
        foreach (string entry in config.Split('|'))
            if (entry.Split(';') is [var word, _, ..] && !entries.TryAdd(word, entry))
                throw new LevelFormatException(nameof(GamePlayCsvData.word_element), $"'{word}' stands there twice");
        return entries;
    }

    /// <summary>Displaced words and their triggers.</summary>
    public static Dictionary<string, string> ParseTriggerWordConfig(string config)
    {
        var triggers = new Dictionary<string, string>();
        // Only entries of exactly two parts count, and a repeated word keeps its first trigger.
        foreach (string entry in config.Split('|'))
            if (entry.Split(';') is [var word, var trigger])
                triggers.TryAdd(word, trigger);
        return triggers;
    }

    /// <summary>
    /// Writes the form that ParseTriggerWordConfig reads, such as "CAT;DOG|SUN;SKY".
    /// </summary>
    public static string ParseTriggerWords(Dictionary<string, string> config) => string.Join('|', config.Select(static pair => $"{pair.Key};{pair.Value}"));

    /// <summary>
    /// Joins the values alone, since each entry from ParseConfig already begins with its word; the
    /// keys are only logged.
    /// </summary>
    public static string ParseAnimationConfig(Dictionary<string, string> config)
    {
        foreach (var (word, entry) in config)
            LogHelper.Log($"=====ParseAnimationConfig key:{word}  value:{entry}");
        string result = string.Join('|', config.Values);
        LogHelper.Log("=====ParseAnimationConfig result:" + result);
        return result;
    }

    /// <summary>An empty row.</summary>
    public static Dictionary<string, string> CreateNewGamePlay()
        => typeof(GamePlayCsvData).GetProperties().ToDictionary(static column => column.Name, static column => "");
}
