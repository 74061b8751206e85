/// <summary>A word of the board, and which of its motions is meant.</summary>
public sealed class EditWordParam
{
    public string Word;
    public bool IsRotate, IsMove;
}
