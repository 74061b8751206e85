using QTK;

/// <summary>One reward in the list of what was received.</summary>
[PrefabPath("CommonReceiveRewardsItem")]
public sealed class CommonReceiveRewardsItemLogic : BaseViewLogic
{
    public AwardItemLogic Cell;

    public void UpdateView(ItemVO item) => Cell.InitView(item, this);
}
