using System.Globalization;

/// <summary>A reward that may be something else than an item: a costume, a character, goods of the shop.</summary>
public sealed class ItemRewardVO : ItemVO
{
    public ItemRewardType itemType;
    public int itemValue;

    /// <summary>Reads "kind|id|value", kinds counted from 1.</summary>
    public static ItemRewardVO GetItemRewardVOByStr(string str)
    {
        int[] parts = [.. str.Split('|').Select(part => int.Parse(part, CultureInfo.InvariantCulture))];
        var reward = new ItemRewardVO { itemType = (ItemRewardType)(parts[0] - 1), id = parts[1] };
        if (reward.itemType is ItemRewardType.Cosplay or ItemRewardType.ShopGoods or ItemRewardType.NPC)
            (reward.itemValue, reward.num) = (parts[2], 1);
        else
            reward.num = parts[2];
        return reward;
    }
}
