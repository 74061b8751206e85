using QTK;

/// <summary>
/// Reads every form in which tables, constants and the server write rewards. An entry with the wrong number of fields is left out, a field that is
/// no number counts as 0, and null, "" and "null" hold nothing.
/// </summary>
public static class RewardText
{
    /// <summary>The kind that means a costume, in every form that has kinds.</summary>
    const int Costume = 2;

    /// <summary>Items with their counts, whatever the count: "1001;50|2002;1" has '|' between them and ';' within.</summary>
    public static List<ItemVO> Items(string text, char between, char within)
        => [.. Numbers(text, between, within).Where(entry => entry.Length == 2).Select(entry => new ItemVO { id = entry[0], num = entry[1] })];

    /// <summary>What the shop sells: "1001|500;2001|2". Counts below 1 are left out.</summary>
    public static List<ItemVO> Goods(string text) => Items(text, ';', '|').FindAll(item => item.num > 0);

    /// <summary>The shop's extras: "kind|id|value;…", where the kind is an <see cref="ItemRewardType"/> plus 1.</summary>
    public static List<ItemRewardVO> Specials(string text)
        => [.. Triples(text, ';', '|').Select(Special).Where(reward => reward.itemType != ItemRewardType.None || reward.num > 0)];

    /// <summary>What events pay: kind, id and count. Kind 2 is a costume (slot, costume), any other an item.</summary>
    public static List<ItemRewardVO> Prizes(string text, char between, char within) => [.. Triples(text, between, within).Select(Prize)];

    /// <summary>What a mail brings: "kind;id;count|…", with kind 1 an item, 2 a costume, 3 somebody to hire and 4 days without advertisements.</summary>
    public static List<AMoreRewardData> Mail(string text) =>
    [
        .. Triples(text, '|', ';')
            .Select(entry => new AMoreRewardData { reward_Type = (EMoreRewardType)entry[0], reward_id = entry[1], reward_num = entry[2] }),
    ];

    /// <summary>The bare numbers of each entry, for forms with further fields such as a price. <see cref="Prize"/> reads the first three.</summary>
    public static List<int[]> Numbers(string text, char between, char within) => text is null or "null"
        ? []
        : [.. text.Split(between, StringSplitOptions.RemoveEmptyEntries).Select(entry => Array.ConvertAll(entry.Split(within), field => field.ToInt()))];

    public static ItemRewardVO Prize(int[] entry) => entry[0] == Costume
        ? new() { itemType = ItemRewardType.Cosplay, id = entry[1], itemValue = entry[2], num = 1 }
        : new() { id = entry[1], num = entry[2] };

    public static ItemRewardVO Special(int[] entry)
    {
        var kind = (ItemRewardType)(entry[0] - 1);
        return kind is ItemRewardType.Cosplay or ItemRewardType.ShopGoods or ItemRewardType.NPC
            ? new() { itemType = kind, id = entry[1], itemValue = entry[2], num = 1 }
            : new() { itemType = kind, id = entry[1], num = entry[2] };
    }

    static IEnumerable<int[]> Triples(string text, char between, char within) => Numbers(text, between, within).Where(entry => entry.Length >= 3);
}
