/// <summary>A letter that travels to the next board.</summary>
public sealed class TileLetter
{
    public string Letter;
    /// <summary>Its position in the word.</summary>
    public int LetterIndex;
}
