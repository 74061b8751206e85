using QTK;

/// <summary>A row of the prosperity screen.</summary>
public sealed class TableData : TableCellData
{
    public IProsperityVO data;
    /// <summary>The level that the player has been shown to have.</summary>
    public int curLevel;
    /// <summary>The guide points at this one.</summary>
    public bool isFirstCosplayReward;
    /// <summary>No row that is further from the player's level can be in sight at the opening.</summary>
    public int maxCellTotalNum;
}
