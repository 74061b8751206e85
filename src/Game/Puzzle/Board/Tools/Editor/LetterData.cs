/// <summary>A letter while the designer moves it, with the way that it has come.</summary>
public sealed class LetterData(int row, int column, string letter, Dictionary<string, int> wordIndexTab)
{
    public int Row = row, Column = column;
    /// <summary>
    /// A draft of the position: Row and Column follow only when SaveEditPosition is called, and
    /// EditIndex has no saved counterpart.
    /// </summary>
    public int EditRow = row, EditColumn = column, EditIndex;
    public string Letter = letter;
    public Dictionary<string, int> WordIndexTab = wordIndexTab;
    public List<LetterPoint> LetterTrace = [new() { Row = row, Column = column }];

    public void SetEditPosition(int index, int row, int column) => (EditIndex, EditRow, EditColumn) = (index, row, column);
    public void SaveEditPosition() => (Row, Column) = (EditRow, EditColumn);
    public void AddTrace(int row, int column) => LetterTrace.Add(new() { Row = row, Column = column });
    /// <summary>
    /// Starts again from the cell in the given data, not from Row and Column, and so keeps at least
    /// one point in the way.
    /// </summary>
    public void ClearTrace(LetterConfigData data) => LetterTrace = [new() { Row = data.RightRow, Column = data.RightColumn }];

    /// <returns>Where the way's last loop begins; −1 without one.</returns>
    public int CheckRemoveCircleTrace()
    {
        // Searches from the end, so the latest return to an earlier cell decides. For (0,0),
        // (0,1), (0,0) the answer is 0. The way itself is not shortened.
        for (int i = LetterTrace.Count - 1; i > 0; i--)
            for (int j = i - 1; j >= 0; j--)
                if (LetterTrace[i].Row == LetterTrace[j].Row && LetterTrace[i].Column == LetterTrace[j].Column)
                {
                    Log.I($"======add trace 000letter remove:{Letter}  j:{j}");
                    return j;
                }
        return -1;
    }

    /// <summary>
    /// The first word of the other letter that this one shares, or null.
    /// </summary>
    public string GetWord(Dictionary<string, int> otherLetter) => otherLetter.Keys.FirstOrDefault(WordIndexTab.ContainsKey);
    public string GetFirstWord() => WordIndexTab.Keys.FirstOrDefault();
}
