using QTK;

/// <summary>A level of the town's prosperity.</summary>
public sealed class IProsperityVO : BaseVO
{
    public int ID;
    public int ProsperityLevel;
    /// <summary>Points that reaching it costs.</summary>
    public int ProsperityNums;
    [RowOf("Task")] public int TaskID;
    [Items('|', ';')] public string ItemRewards = "";
    /// <summary>Kind, id and number: "2;slot;costume".</summary>
    public string SpecialRewards = "";
    /// <summary>1 when the player has claimed it; filled while the game runs.</summary>
    [NonSerialized] public int isGotReward;
}
