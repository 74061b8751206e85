/// <summary>A letter that turns into place around another cell.</summary>
public sealed class RotateLetterConfigData(int row, int column, string letter, Dictionary<string, int> wordIndexTab, float angle, bool isClock,
    int centerColumnn, int centerRow)
    : LetterConfigData(row, column, letter, wordIndexTab, null)
{
    /// <summary>In degrees.</summary>
    public float Angle = angle;
    public bool IsClock = isClock;
    public int CenterColumn = centerColumnn;
    public int CenterRow = centerRow;
}
