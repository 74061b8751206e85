/// <summary>
/// Carries one ranked player from the window to a table row.
/// </summary>
public sealed class OperatorRankingTableData : QTK.TableCellData
{
    public OperatorRankingPlayerVO playerVO;
}
