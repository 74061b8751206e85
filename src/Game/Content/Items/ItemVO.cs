using QTK;

/// <summary>An item and how many of it: what is owned, given, asked for.</summary>
public class ItemVO : BaseVO
{
    public int id;
    public int num;
    /// <summary>For items that run out: the game clock's second at which they were given.</summary>
    public long startTime;

    /// <summary>Reads items with their counts, such as "1001;50|2002;1". What isn't a pair is left out; what is no number counts as 0.</summary>
    public static List<ItemVO> Pairs(string text, char between, char beforeCount)
    {
        var items = new List<ItemVO>();
        foreach (string pair in (text ?? "").Split(between))
            if (pair.Split(beforeCount) is [var item, var count])
                items.Add(new() { id = item.ToInt(), num = count.ToInt() });
        return items;
    }

    public static EItemType GetItemType(int itemid) => (EItemType)(StaticDataManager.instance.GetIItemVOByItemId(itemid)?.type ?? 0);
    public static EItemType GetItemType(ItemRewardVO reward) => reward.itemType == ItemRewardType.Cosplay ? EItemType.CosPlay : GetItemType(reward.id);
}
