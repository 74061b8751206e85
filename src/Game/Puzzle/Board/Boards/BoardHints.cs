using QTK;

/// <summary>Help: cells for the props to fill, and the hint at the last words.</summary>
public sealed class BoardHints(Plane plane) : BoardPart(plane)
{
    const float LastWordSeconds = 5;

    /// <summary>The word that hints are working through.</summary>
    public string lastRandomLightWord;

    /// <summary>Cells that a prop may fill, in the order in which it should.</summary>
    /// <param name="letterNum">The largest number gives all of them, row by row.</param>
    /// <param name="findShortestWordLetter">Goes on with one word until it is found, and begins with the shortest.</param>
    public List<GeneralLetter> GetEmptyLetters(int letterNum, bool findShortestWordLetter)
    {
        var empty = board.GridObject.FindAll(static cell => cell is { IsFill: false, GameObject.ActiveSelf: true });
        if (letterNum == int.MaxValue)
            return empty;
        var ordered = empty.OrderBy(static cell => !cell.ConfigData.IsFirstLetter()).ThenBy(static cell => cell.Name, StringComparer.Ordinal).ToList();
        if (!findShortestWordLetter)
            return [.. ordered.Take(letterNum)];
        var cells = OfWord(ordered, lastRandomLightWord, letterNum);
        if (cells.Count > 0 || ordered.Count == 0)
            return cells;
        lastRandomLightWord = ordered.MinBy(static cell => cell.ConfigData.GetShortestWord().Length).ConfigData.GetShortestWord();
        return OfWord(ordered, lastRandomLightWord, letterNum);
    }

    /// <summary>Begins to wait anew: who finds nothing for a while is pointed to the last words.</summary>
    public void CheckLastWord()
    {
        TimeManager.Instance.UnSchedule(PlayLastWordAnim, board);
        TimeManager.Instance.Schedule(board, PlayLastWordAnim, LastWordSeconds, -1, 0);
    }

    void PlayLastWordAnim(float dt)
    {
        if (Logic.IsWin)
            return;
        var open = board.GetUnDoneWordList();
        if (Words.Count < 3 || open.Count is 0 or > 2)
        {
            TimeManager.Instance.UnSchedule(PlayLastWordAnim, board);
            return;
        }
        string word = open[0];
        if (open.Count == 2)
        {
            var empty = GetEmptyLetters(int.MaxValue, false);
            word = empty.Find(static cell => cell.ConfigData.WordIndexTab.Count == 1)?.ConfigData.GetFirstWord();
            if (word is null)
                TimeManager.Instance.UnSchedule(PlayLastWordAnim, board);
            if (word is null || empty.Exists(cell => cell.ConfigData.GetLetterInex(word) < 0))
                return;
        }
        AudioManager.Instance.PlayEffect("sound_word_hint", autoHide: true);
        for (int i = 0; i < word.Length; i++)
            board.FindLetter(word[i].ToString(), i, word)?.PlayLastWordAnim(i * 0.15f);
    }

    static List<GeneralLetter> OfWord(List<GeneralLetter> cells, string word, int count) => word is null ? []
        : [.. cells.Where(cell => cell.ConfigData.GetLetterInex(word) >= 0).OrderBy(cell => cell.ConfigData.GetLetterInex(word)).Take(count)];
}
