using QTK;

/// <summary>One reward in the list of what was received.</summary>
[PrefabPath("CommonReceiveRewardsItem")]
public sealed class CommonReceiveRewardsItemLogic : BaseViewLogic
{
    const float CostumeSize = 127;

    public AwardItemLogic Cell;

    public void UpdateView(ItemVO item)
    {
        Cell.InitView(item, this);
        if (!RewardPicture.IsCostume(item))
            return;
        // It has no count below it, and takes that room too.
        var picture = Cell.Icon.RectTransform;
        picture.LocalScale = new(CostumeSize / picture.Height);
        picture.Position = Cell.Transform.Position;
    }
}
