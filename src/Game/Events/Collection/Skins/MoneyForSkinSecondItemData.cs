public sealed class MoneyForSkinSecondItemData
{
    public MoneyForSkinSmallCellData cellData = new();
    /// <summary>Its group, and how many of that group's looks are owned.</summary>
    public int configId, unlockCount;
    /// <summary>A group's looks are bought one after the other.</summary>
    public bool mayBuy;
    public bool isGuide;
}
