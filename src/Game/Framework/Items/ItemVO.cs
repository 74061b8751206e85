using QTK;

/// <summary>An item and how many of it: what is owned, given, asked for.</summary>
public class ItemVO : BaseVO
{
    public int id;
    public int num;
    /// <summary>For items that run out: the game clock's second at which they were given.</summary>
    public long startTime;
}
