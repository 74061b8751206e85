/*
 * Joins a product's rewards into one comma-separated line: plain ones, special ones, ad-free time
 * and daily ones, each as a name and a count. ShopDataMode puts the result into desc before a
 * purchase, unless it is empty.
 */
using QTK;

/// <summary>What a product brings this player, in words, for the till's slip.</summary>
public static class GoodsText
{
    /// <summary>Empty for what has no goods to count, such as a pass.</summary>
    public static string Of(ShopVO product)
    {
        List<string> parts = [.. product.getRewardList().Select(Counted), .. product.getSpecialRewardList().Where(IsNew).Select(Counted)];
        if (product.ad == ShopVO.ForEver || Player.userADDataModel.GainsBy(product.ad))
            parts.Add(Counted(new ItemRewardVO { itemType = ItemRewardType.Ads, itemValue = product.AdFreeDays }));
        if (product.getDailyRewardList() is { Count: > 0 } daily)
            parts.Add($"{Text("NewMonthlyCard_tips")}: {string.Join(", ", daily.Select(Counted))}");
        return string.Join(", ", parts);
    }

    /// <summary>
    /// A costume is told only while it is still locked for this player; a special reward of another
    /// kind is told regardless.
    /// </summary>
    static bool IsNew(ItemRewardVO reward) => !RewardPicture.IsCostume(reward) || Player.cosplayDataModel.isCosplayLock(reward.id, reward.itemValue);

    /// <summary>
    /// The no-break space keeps name and count on one line; Trim takes it away when either of them
    /// is empty.
    /// </summary>
    static string Counted(ItemVO reward) => $"{NameOf(reward)}\u00a0{RewardPicture.CountOf(reward)}".Trim();

    static string NameOf(ItemVO reward) => reward switch
    {
        ItemRewardVO { itemType: ItemRewardType.Cosplay } look => Text(StoryDataManager.Instance.GetCosplayItemByCoplayId(look.id, look.itemValue)?.des),
        ItemRewardVO { itemType: ItemRewardType.Ads, itemValue: not ShopVO.ForEver } => Text("NoAdsGift_Label"),
        ItemRewardVO { itemType: ItemRewardType.Ads } => "",
        _ => Text(StaticDataManager.instance.GetIItemVOByItemId(reward.id)?.name),
    };

    static string Text(string key) => key is null ? "" : LocalizedLang.GetUIValueByKey(key);
}
