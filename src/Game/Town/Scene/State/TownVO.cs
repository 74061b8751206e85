using QTK;

/// <summary>What the player has opened of one map.</summary>
public sealed class TownVO : BaseVO
{
    public int townID = 1;
    /// <summary>The player may go there.</summary>
    public bool isCanOpen;
    /// <summary>The player knows of it.</summary>
    public bool isUnLock;
    public bool unLockAnimFinish;
    /// <summary>The open parts: the template's name and the area's number. Null before there is one.</summary>
    public List<TKV<string, int>> mapParts;
}
