/// <summary>What sets displaced letters free.</summary>
public sealed class TriggerVo(int type, string word)
{
    public int Type = type;
    public string TriggerWord = word;
    public int direction;
    public int distance;
    public int MoveGroupID;
    public int TriggerGroupID;
    /// <summary>
    /// Starts at 1, unlike the other numbers that the constructor leaves at 0.
    /// </summary>
    public int Rotate = 1;
}
