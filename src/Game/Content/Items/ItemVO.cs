using QTK;

/// <summary>An item and how many of it: what is owned, given, asked for.</summary>
public class ItemVO : BaseVO
{
    public int id;
    public int num;
    /// <summary>For items that run out: the game clock's second at which they were given.</summary>
    public long startTime;

    /// <summary>One to change, of the same class: lists of rewards often belong to a table.</summary>
    public ItemVO Copy() => (ItemVO)MemberwiseClone();

    public static EItemType GetItemType(int itemid) => (EItemType)(StaticDataManager.instance.GetIItemVOByItemId(itemid)?.type ?? 0);
    public static EItemType GetItemType(ItemRewardVO reward) => reward.itemType == ItemRewardType.Cosplay ? EItemType.CosPlay : GetItemType(reward.id);
}
