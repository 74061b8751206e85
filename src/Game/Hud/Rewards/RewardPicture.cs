using System.Globalization;

/// <summary>What a reward looks like in a cell.</summary>
public static class RewardPicture
{
    public static bool IsCostume(ItemVO reward) => reward is ItemRewardVO { itemType: ItemRewardType.Cosplay };

    /// <summary>The best picture there is of an item or a costume; null when there is none.</summary>
    public static string NameOf(ItemVO reward)
    {
        switch (reward)
        {
            case ItemRewardVO { itemType: ItemRewardType.Cosplay } costume:
                return StoryDataManager.Instance.GetCosplayFileNameBySlotIdAndCosplayId(costume.id, costume.itemValue);
            case ItemRewardVO { itemType: ItemRewardType.Ads }:
                return "ui_AdsIcon_Big";
            case ItemRewardVO { itemType: not ItemRewardType.None }:
                return "common_baoxiang";
        }
        var row = RowOf(reward);
        // A prop that runs out looks like the one that lasts.
        int id = row is { lifetime: > 0, relatedID: > 0, type: (int)EItemType.SkillItem } ? row.relatedID : reward.id;
        return RewardVO.getFileBigName((EItemID)id) ?? row?.icon;
    }

    /// <summary>"x50", "7 days", "No ads"; empty for what isn't counted.</summary>
    public static string CountOf(ItemVO reward) => reward switch
    {
        ItemRewardVO { itemType: ItemRewardType.Ads } ads => DaysOf(ads.itemValue != 0 ? ads.itemValue : ads.num) is { Length: > 0 } days ? days
            : LocalizedLang.GetUIValueByKey("NoAdsGift_Label"),
        ItemRewardVO { itemType: not ItemRewardType.None } => "",
        _ => string.Create(CultureInfo.InvariantCulture, $"x{reward.num}"),
    };

    /// <summary>"24h" for an item that runs out, else empty.</summary>
    public static string LifetimeOf(ItemVO reward) => RowOf(reward) is { lifetime: > 0 } row ? $"{row.lifetime}h" : "";

    /// <summary>Fills a cell. The picture is fitted into its image.</summary>
    public static void Show(ItemVO reward, QTK.BaseViewLogic owner, Image icon, Text count, GameObject timer, Text hours)
    {
        if (NameOf(reward) is { Length: > 0 } name && owner.Exists() && owner.Load<Sprite>(name) is { } sprite)
            (icon.Sprite, icon.PreserveAspect) = (sprite, true);
        count.Value = CountOf(reward);
        hours.Value = LifetimeOf(reward);
        timer.SetActive(hours.Value.Length > 0);
    }

    public static string DaysOf(long days)
        => days < 0 ? "" : days + LocalizedLang.GetUIValueByKey(days > 1 ? LangTypeKey.gift_days : LangTypeKey.gift_day);

    static IItemVO RowOf(ItemVO reward)
        => reward is ItemRewardVO { itemType: not ItemRewardType.None } ? null : StaticDataManager.instance.GetIItemVOByItemId(reward.id);
}
