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
        : Player.cosplayDataModel.isCosplayLock(slotId, skinId) ? LookState.Buyable : LookState.Owned;

    bool HasPlace => !EventPrizes.IsSlotClosed(new ItemRewardVO { itemType = ItemRewardType.Cosplay, id = slotId, itemValue = skinId });
}
