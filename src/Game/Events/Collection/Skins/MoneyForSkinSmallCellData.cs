/// <summary>A look that the shop sells.</summary>
public sealed class MoneyForSkinSmallCellData
{
    public const int Skin = 2;

    public int rewardIdx;
    public int rewardType;
    public int slotId;
    public int skinId;
    /// <summary>Coins or diamonds; anything else means stars.</summary>
    public int needItemId;
    public int price;

    public LookState State => rewardType != Skin || !HasPlace ? LookState.Locked
        : ObjectManager.instance.cosplayDataModel.isCosplayLock(slotId, skinId) ? LookState.Buyable : LookState.Owned;

    /// <summary>A slot of the story must be built first. Those on the green and the street are there from the start.</summary>
    bool HasPlace => !ObjectManager.instance.cosplayDataModel.isSlotLock(slotId) || StoryDataManager.Instance.GetSlotById(slotId) is { cosplayTag: 0 };
}
