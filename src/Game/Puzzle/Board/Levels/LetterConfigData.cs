/// <summary>A letter of a board as its level file places it.</summary>
public class LetterConfigData : LetterPoint
{
    /// <summary>Where the letter belongs in the end; it may start elsewhere.</summary>
    public int RightColumn;
    public int RightRow;
    public string Letter;
    /// <summary>The words through this cell, and the letter's position in each.</summary>
    public Dictionary<string, int> WordIndexTab;
    /// <summary>The cells that a moving letter walks through, from where it belongs to where it waits.</summary>
    public List<LetterPoint> MoveTrace;

    public LetterConfigData(int row, int column, string letter, Dictionary<string, int> wordIndexTab, List<LetterPoint> moveTrace)
    {
        Row = row;
        Column = column;
        Letter = letter;
        WordIndexTab = new(wordIndexTab);
        MoveTrace = moveTrace is null ? [] : moveTrace.ConvertAll(static point => new LetterPoint { Column = point.Column, Row = point.Row });
    }

    public LetterConfigData DeepCopy() => new(Row, Column, Letter, WordIndexTab, MoveTrace);

    public string GetShortestWord()
    {
        string shortest = null;
        foreach (var word in WordIndexTab.Keys)
            if (shortest is null || word.Length < shortest.Length)
                shortest = word;
        return shortest;
    }

    /// <summary>−1 when the word does not pass through here.</summary>
    public int GetLetterInex(string word) => WordIndexTab.TryGetValue(word, out int index) ? index : -1;

    public string GetOtherWord(string word)
    {
        foreach (var other in WordIndexTab.Keys)
            if (other != word)
                return other;
        return null;
    }

    /// <summary>Whether a word begins here.</summary>
    public bool IsFirstLetter() => WordIndexTab.ContainsValue(0);

    public bool IsSameLetter(Dictionary<string, int> wordIndexTab) => GetWord(wordIndexTab) is not null;

    public string GetWord(Dictionary<string, int> otherLetter)
    {
        foreach (var word in otherLetter.Keys)
            if (WordIndexTab.ContainsKey(word))
                return word;
        return null;
    }

    public string GetFirstWord()
    {
        foreach (var word in WordIndexTab.Keys)
            return word;
        return null;
    }
}
