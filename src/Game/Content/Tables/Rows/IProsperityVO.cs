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
    public string SpecialRewards = "";
}
