/// <summary>A reward that may be something else than an item: a costume, a character, goods of the shop.</summary>
public sealed class ItemRewardVO : ItemVO
{
    public ItemRewardType itemType;
    public int itemValue;

    /// <summary>Reads "kind|id|value", kinds counted from 1. Null for any other text.</summary>
    public static ItemRewardVO GetItemRewardVOByStr(string str)
        => RewardText.Numbers(str, ';', '|') is [{ Length: >= 3 } entry, ..] ? RewardText.Special(entry) : null;
}
