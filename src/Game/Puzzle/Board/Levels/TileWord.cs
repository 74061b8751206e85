using System.Text;

/// <summary>A word that gives letters to the next board's word, or takes them.</summary>
public sealed class TileWord
{
    public string Word;
    /// <summary>The stage of its board.</summary>
    public int Stage;
    /// <summary>Takes letters instead of giving them.</summary>
    public bool IsPit;
    /// <summary>The letters that travel; the first of one word goes to the first of the other, and so on.</summary>
    public List<TileLetter> Letters = [];

    public string GetWordKey() => $"{Word}|{Stage}";

    public TileLetter FindLetter(string letter, int index) => index >= 0 && index < Letters.Count && Letters[index].Letter == letter ? Letters[index] : null;

    public bool FindLetter(string letter) => Letters.Exists(tile => tile.Letter == letter);

    public bool IsTileLetter(string letter, int letterIndex) => Letters.Exists(tile => tile.Letter == letter && tile.LetterIndex == letterIndex);

    /// <summary>The word with its travelling letters in red.</summary>
    public string GetAllLetter()
    {
        var text = new StringBuilder();
        for (int i = 0; i < Word.Length; i++)
            text.Append($"<color={(IsTileLetter(Word[i].ToString(), i) ? "red" : "black")}>{Word[i]}</color>");
        LogHelper.Log("=======GetAllLetter:" + text);
        return text.ToString();
    }
}
