namespace QTK;

/// <summary>A letter that has been found.</summary>
public class LetterGridRecordVO(int index, string letterValue) : BaseVO
{
    /// <summary>Column + row × the board's width.</summary>
    public int index = index;
    public string letterValue = letterValue ?? "";

    LetterGridRecordVO() : this(0, "") { }
}
