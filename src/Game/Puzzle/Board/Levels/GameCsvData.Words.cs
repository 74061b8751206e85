// Where the letters lie.
public sealed partial class GameCsvData
{
    /// <summary>The board's letters on the cells where they start.</summary>
    public List<LetterConfigData> InitWordPools = [];
    /// <summary>The board's letters on the cells where they belong.</summary>
    public List<LetterConfigData> WordPoolsConfig = [];
    /// <summary>
    /// Each word once, in the order of wordPool; ExchangeChoice uses it to tell whether a saved
    /// choice fits this board.
    /// </summary>
    public List<string> RightWordsList = [];
    /// <summary>Whether each word lies across.</summary>
    public Dictionary<string, bool> WordLayourTab = [];

    /// <summary>
    /// When false, Displace ignores the solved letters in Progress and moves every waiting letter
    /// away from its goal.
    /// </summary>
    bool hasRecord = true;

    /// <summary>
    /// Rebuilds all four collections from wordPool, which also undoes earlier displacements. The
    /// entry "2;0;V;CAT" puts C on column 2, row 0, A on row 1 and T on row 2; any direction but V
    /// runs across.
    /// </summary>
    public void AnalysisWordsPool()
    {
        InitWordPools.Clear();
        WordPoolsConfig.Clear();
        RightWordsList.Clear();
        WordLayourTab.Clear();
        if (string.IsNullOrEmpty(wordPool))
            return;
        foreach (var entry in wordPool.Split('|'))
        {
            if (entry.Split(';') is not [var left, var top, var direction, var text, ..])
                throw new LevelFormatException(nameof(wordPool), $"'{entry}' is not column;row;direction;word");
            int column = LevelFormatException.Number(left, nameof(wordPool)), row = LevelFormatException.Number(top, nameof(wordPool));
            bool isAcross = direction != "V";
            for (int i = 0; i < text.Length; i++)
                TryAddLetter(isAcross ? row : row + i, isAcross ? column + i : column, text[i].ToString(), i, text);
            WordLayourTab.TryAdd(text, isAcross);
        }
        foreach (var letter in InitWordPools)
        {
            // Displace changes the cells in InitWordPools, so the goals need objects of their own.
            var copy = letter.DeepCopy();
            (copy.RightColumn, copy.RightRow) = (letter.RightColumn, letter.RightRow);
            WordPoolsConfig.Add(copy);
        }
    }

    public void ResetWordsPool() => AnalysisWordsPool();

    /// <summary>
    /// Where words cross, the cell gets a further entry in its table instead of a second letter.
    /// With CAT across from 0,0 and TOP down from column 2, row 0, that cell holds CAT at 2 and TOP
    /// at 0.
    /// </summary>
    public void TryAddLetter(int row, int column, string letter, int letterIndex, string word)
    {
        var cell = FindLetter(InitWordPools, row, column);
        if (cell is null)
            InitWordPools.Add(new(row, column, letter, new() { [word] = letterIndex }, null) { RightColumn = column, RightRow = row });
        else if (!cell.WordIndexTab.TryAdd(word, letterIndex))
            throw new LevelFormatException(nameof(wordPool), $"'{word}' lies twice on column {column}, row {row}");
        if (!RightWordsList.Contains(word))
            RightWordsList.Add(word);
    }

    /// <summary>Lays the board out for play, as far as it has been solved already.</summary>
    /// <param name="isInPlay">The letters on record are this board's.</param>
    public void RejustCSVData(bool isMainStage, bool isInPlay = true)
    {
        hasRecord = isInPlay;
        // Letters must be back on their goals before the loop, because Displace swaps positions
        // and would otherwise start from places already swapped.
        AnalysisWordsPool();
        foreach (var row in GamePlayList)
        {
            if (!row.judgePlayType(GamePlayType.GPT_MOVE) && !row.judgePlayType(GamePlayType.GPT_ROTATE))
                continue;
            row.RejustCSVData();
            ReInitWordsPool(row, row.MoveWords, row.RotateWords);
        }
        // Comes last because a new draw reads the finished board and the moving and turning
        // letters of the rules.
        AddExchangeItems(isMainStage);
    }

    /// <summary>Letters whose trigger has not been found wait elsewhere.</summary>
    public void ReInitWordsPool(GamePlayCsvData config, Dictionary<string, List<LetterConfigData>> MoveWords, Dictionary<string,
        List<RotateLetterConfigData>> RotateWords)
    {
        foreach (var (word, letters) in RotateWords)
            foreach (var letter in letters)
                Displace(config, word, letter);
        foreach (var (word, letters) in MoveWords)
            foreach (var letter in letters)
                Displace(config, word, letter);
    }

    /// <summary>
    /// Swaps places between the board's letter and the rule's: with a goal at 2,0 and a waiting
    /// place at 5,3, the board's letter goes to 5,3 and the rule's letter then holds 2,0 as its
    /// destination. RightColumn and RightRow of the board's letter keep the goal.
    /// </summary>
    void Displace(GamePlayCsvData config, string word, LetterConfigData waiting)
    {
        int index = waiting.GetLetterInex(word);
        // Looked up by word and index, not by place, so it is found even if another rule has moved
        // it.
        var cell = FindInitWordsItem(word, index);
        if (cell is null)
        {
            Log.E($"Error Rotate Config Letter Index:{index} word:{word} letter:{waiting.Letter}");
            return;
        }
        // Once the trigger word is found the letter stays on its goal, and the rule's letter keeps
        // its waiting place.
        if (hasRecord && IsTriggerWordSuccess(config, word))
            return;
        (cell.Column, waiting.Column) = (waiting.Column, cell.Column);
        (cell.Row, waiting.Row) = (waiting.Row, cell.Row);
        // Both letters now share one table, so a change to it through either shows in the other.
        waiting.WordIndexTab = cell.WordIndexTab;
        if (waiting is RotateLetterConfigData)
            LogHelper.Log($"ReInitWordsPool==rotate word:{word} letter:{waiting.Letter} "
                + $"新的位置 column *row：{cell.Column}*{cell.Row} 目标位置：{waiting.Column}*{waiting.Row} (new place, goal)");
        else
            cell.MoveTrace = waiting.MoveTrace;
    }

    /// <summary>Whether the word that frees this one has been found.</summary>
    public bool IsTriggerWordSuccess(GamePlayCsvData config, string word)
    {
        if (!config.Words2Triggers.TryGetValue(word, out string trigger))
            return false;
        for (int i = 0; i < trigger.Length; i++)
        {
            // Progress counts cells by their goals, row by row, so the lookup uses
            // WordPoolsConfig: with width 7, column 2 on row 3 is 2 + 3 * 7 = 23. A letter that
            // isn't found is logged and doesn't hold the trigger back.
            var letter = FindWordPoolConfigItem(trigger, i);
            if (letter is null)
                Log.W($"====find letter:letterConfig null----- {trigger}===i:{i}");
            else if (!Progress.IsLetterSuccess(letter.Column + letter.Row * width))
                return false;
        }
        return true;
    }

    /// <summary>
    /// Takes the same cell number as above, but checks the given records; one with an empty
    /// letterValue doesn't count.
    /// </summary>
    public bool IsLetterSuccess(List<QTK.LetterGridRecordVO> records, int index)
        => records.Exists(record => record.index == index && !string.IsNullOrEmpty(record.letterValue));

    /// <summary>
    /// Gives the letter where it lies now, perhaps displaced, while the two lookups below search
    /// the goals.
    /// </summary>
    public LetterConfigData FindInitWordsItem(string word, int letterIndex) => Find(InitWordPools, word, letterIndex);
    public LetterConfigData FindWordPoolConfigItem(string word, int letterIndex) => Find(WordPoolsConfig, word, letterIndex);
    public LetterConfigData FindWordPollItem(string word, int letterIndex) => Find(WordPoolsConfig, word, letterIndex);

    /// <summary>
    /// Compares current places, so in InitWordPools a displaced letter is found where it waits.
    /// Null when the cell is empty.
    /// </summary>
    public LetterConfigData FindLetter(List<LetterConfigData> letters, int row, int column)
    {
        foreach (var letter in letters)
            if (letter.Column == column && letter.Row == row)
                return letter;
        return null;
    }

    public void PrintInitWordsPool() => Print("PrintInitWordsPool", "==PrintInitWordsPool===word c*r:", InitWordPools);
    public void PrintWordPoolsConfig() => Print("PrintWordPoolsConfig", "==PrintWordPoolsConfig===word c*r:", WordPoolsConfig);

    static void Print(string name, string title, List<LetterConfigData> letters)
    {
        foreach (var letter in letters)
        {
            LogHelper.Log($"{title}{letter.Column}*{letter.Row}letter:{letter.Letter}");
            foreach (var (word, index) in letter.WordIndexTab)
                LogHelper.Log($"=={name}==word word:{word} index:{index}");
        }
    }

    /// <summary>
    /// A crossing letter can be found through any of its words, each with its own index. Null when
    /// the word or the index isn't there.
    /// </summary>
    static LetterConfigData Find(List<LetterConfigData> letters, string word, int letterIndex)
    {
        foreach (var letter in letters)
            if (letter.WordIndexTab.TryGetValue(word, out int index) && index == letterIndex)
                return letter;
        return null;
    }
}
