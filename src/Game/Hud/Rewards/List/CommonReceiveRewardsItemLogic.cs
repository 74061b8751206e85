using QTK;

/// <summary>One reward in the list of what was received.</summary>
[PrefabPath("CommonReceiveRewardsItem")]
public sealed class CommonReceiveRewardsItemLogic : BaseViewLogic
{
    public AwardItemLogic Cell;

    /// <param name="isAlone">The only look of the list, which has its row to itself.</param>
    public void UpdateView(ItemVO item, bool isAlone)
    {
        Cell.InitView(item, this);
        if (item is ItemRewardVO { itemType: ItemRewardType.Cosplay } look)
            Cell.ShowLook(look, this, isAlone);
    }
}
