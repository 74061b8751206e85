public sealed class MoneyForSkinItemData
{
    public MoneyForSkinViewLogic mainViewLogic;
    /// <summary>Null for the last cell, which promises more.</summary>
    public MoneyForSkinCellData dataVO;
    public int idx;
    public bool isGuide;
}
