/// <summary>A page of the board, or the land at one of its ends.</summary>
public sealed class RichmanItemDataVO : QTK.TableCellData
{
    public const int Page = 0, TopCap = 1, BottomCap = 2;

    public int cellType;
    /// <summary>The page's number, from the bottom.</summary>
    public int rewardIdx;
    public bool isGuide;
}
