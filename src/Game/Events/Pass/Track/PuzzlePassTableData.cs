public sealed class PuzzlePassTableData : QTK.TableCellData
{
    public IPuzzlePassVO puzzlePassVO;
    /// <summary>No line leads on from it.</summary>
    public bool isLastOne;
    public bool isBigRewardShow;
}
