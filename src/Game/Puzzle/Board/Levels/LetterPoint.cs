/// <summary>A cell of a board; row 0 is on top.</summary>
public class LetterPoint
{
    public int Column;
    public int Row;
}
