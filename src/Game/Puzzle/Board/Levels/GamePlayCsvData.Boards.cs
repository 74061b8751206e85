// Levels of several boards.
public sealed partial class GamePlayCsvData
{
    /// <summary>The boards' stages, the one that is played last first.</summary>
    public List<int> LevelList = [];
    /// <summary>The place of each: a face of the cube, a blade of the fan, a slot of the strip.</summary>
    public List<int> IndexList = [];
    /// <summary>Which word each giving word fills, both as <see cref="TileWord.GetWordKey"/>.</summary>
    public Dictionary<string, string> TileWordsMap = [];
    /// <summary>
    /// Givers and takers together, keyed by word and stage as in "CAT|101", so that the same word
    /// can stand on two boards.
    /// </summary>
    public Dictionary<string, TileWord> TileWordsData = [];

    /// <summary>
    /// Both lists are emptied first, so a second call does not pile up entries, and types without
    /// several boards end with empty lists. Only the tile type reads the condition as well.
    /// </summary>
    public void AnalysisLevelList()
    {
        LevelList.Clear();
        IndexList.Clear();
        if (Type is GamePlayType.GPT_MULTI_LEVEL_CUBE or GamePlayType.GPT_MULTI_LEVEL_Tile or GamePlayType.GPT_MULTI_LEVEL_Fan)
            ParseStageInfo();
        if (Type == GamePlayType.GPT_MULTI_LEVEL_Tile)
            PaseTileStageInfo();
    }

    public void ParseStageInfo()
    {
        var entries = (word_element ?? "").Split('|');
        // Runs backwards to put the last board first: "101;0|102;1|103;2" gives the stages 103,
        // 102, 101 and the places 2, 1, 0.
        for (int i = entries.Length - 1; i >= 0; i--)
        {
            var parts = entries[i].Split(';');
            // An empty cell still splits into one empty entry, so it ends here too: these types
            // can't do without the column.
            if (parts.Length < 2)
                throw new LevelFormatException(nameof(word_element), $"'{entries[i]}' has no place");
            // A stage that is 0 or unreadable is logged and left out. Stages and places line up by
            // position as long as every entry brings a new, readable value of both.
            if (!int.TryParse(parts[0], out int stage) || stage == 0)
                Log.E("analysis level error ! level:" + parts[0]);
            else if (!LevelList.Contains(stage))
                LevelList.Add(stage);
            // Place 0 is valid, unlike stage 0; only −1 and unreadable text are refused.
            if (!int.TryParse(parts[1], out int index) || index == -1)
                Log.E("analysis cube error ! index:-1");
            else if (!IndexList.Contains(index))
                IndexList.Add(index);
        }
    }

    public void PaseTileStageInfo()
    {
        TileWordsMap.Clear();
        TileWordsData.Clear();
        // The giver stands before the ampersand and the taker behind it:
        // "CAT;101;C#0@T#2&COT;102;C#0@T#2" maps "CAT|101" to "COT|102".
        foreach (var entry in (condition ?? "").Split('|'))
        {
            // An entry that is not exactly two halves ends the reading, and the pairs before it
            // stay. An empty condition takes this way out as well.
            if (entry.Split('&') is not [var fill, var pit])
            {
                Log.E("PaseTileStageInfo Error!" + entry);
                return;
            }
            var taking = new TileWord();
            var giving = new TileWord();
            PaseTileWord(pit, true, taking);
            PaseTileWord(fill, false, giving);
            // Set only after both words are in TileWordsData, so each key and value of the map can
            // be looked up there.
            TileWordsMap[giving.GetWordKey()] = taking.GetWordKey();
        }
    }

    /// <summary>
    /// Fills the given object and also enters it in TileWordsData, under a key that is complete
    /// only once word and stage are set.
    /// </summary>
    public void PaseTileWord(string word, bool isPit, TileWord wordInfo)
    {
        var parts = word.Split(';');
        if (parts.Length < 3)
            throw new LevelFormatException(nameof(condition), $"'{word}' has too few parts");
        wordInfo.IsPit = isPit;
        wordInfo.Word = parts[0];
        wordInfo.Stage = LevelFormatException.Number(parts[1], nameof(condition));
        // "C#0@T#2" gives C at position 0 and T at position 2. The order of the list must be kept,
        // because it pairs the letters of giver and taker.
        foreach (var letter in parts[2].Split('@'))
        {
            var fields = letter.Split('#');
            if (fields.Length < 2)
                throw new LevelFormatException(nameof(condition), $"'{letter}' is no letter with its position");
            wordInfo.Letters.Add(new() { Letter = fields[0], LetterIndex = LevelFormatException.Number(fields[1], nameof(condition)) });
        }
        // A word may stand only once per stage, whether it gives or takes.
        if (!TileWordsData.TryAdd(wordInfo.GetWordKey(), wordInfo))
            throw new LevelFormatException(nameof(condition), $"'{wordInfo.Word}' stands there twice");
    }

    /// <summary>Whether the previous board brings this letter.</summary>
    public bool LetterIsPit(LetterConfigData letterConfig, int stage)
    {
        // A letter where words cross is checked in each of them, and one taking word is enough.
        foreach (var (word, index) in letterConfig.WordIndexTab)
        {
            string key = $"{word}|{stage}";
            // The map's values are the takers, so a word that only gives is never looked up here.
            if (TileWordsMap.ContainsValue(key) && TileWordsData[key].IsTileLetter(letterConfig.Letter, index))
                return true;
        }
        return false;
    }

    /// <summary>The words of a board that give letters away.</summary>
    public List<TileWord> GetFillPitLetter(int stage)
    {
        var words = new List<TileWord>();
        foreach (var word in TileWordsData.Values)
            if (!word.IsPit && word.Stage == stage)
                words.Add(word);
        return words;
    }

    /// <summary>How many letters travel in the whole level.</summary>
    public int GetActionLetters()
    {
        // Each travelling letter is listed twice, with its giver and with its taker, hence the
        // halving: two in CAT and two in COT make 4 / 2 = 2. This relies on both sides listing
        // equally many.
        int letters = 0;
        foreach (var word in TileWordsData.Values)
            letters += word.Letters.Count;
        return letters / 2;
    }
}
