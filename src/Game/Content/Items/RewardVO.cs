/// <summary>An item that is shown as a reward.</summary>
public class RewardVO : ItemVO
{
    /// <summary>The name of the small picture.</summary>
    public static string getFileName(EItemID rId)
    {
        // These ids have a fixed picture and are answered before the item table is asked, so an
        // icon that the table holds for one of them isn't used here.
        switch (rId)
        {
            case EItemID.Coin: return "common_gold_small_new";
            case EItemID.Star: return "ui_common_star";
            // Ends here with null, without the table lookup or the log line below, so callers must
            // be ready for no name.
            case EItemID.Sun: return null;
            case EItemID.Money: return "ui_commo_small_diamond";
            case EItemID.ProsperousNums: return "uimain_prosperityicon1";
            case EItemID.EasterEgg: return "icon_easter_eggs";
            case EItemID.Lightning: return "ui_fire";
            case EItemID.Hint: return "dengpao";
            case EItemID.Finger: return "shouzhi";
        }
        // The id's number is the key of its row. GoldDice, for instance, has no case above, so its
        // name comes from the table. Without a row, the id is logged and the result is null.
        if (StaticDataManager.instance.GetIItemVOByItemId((int)rId) is { } item)
            return item.icon;
        Log.I("Item icon null:" + rId);
        return null;
    }

    /// <summary>The name of the large picture; only what is often given has one.</summary>
    public static string getFileBigName(EItemID rId) => rId switch
    {
        EItemID.Coin => "ui_common_BigGoldMore",
        EItemID.Star => "ui_sl_settlement_star",
        EItemID.Money => "ui_common_BigGemMore",
        EItemID.ProsperousNums => "uimain_prosperityiconbig",
        EItemID.GoldDice => "ui_richman_playIcon2",
        EItemID.Lightning => "ui_common_BigLightning",
        EItemID.Hint => "ui_common_BigHint",
        EItemID.Finger => "ui_common_BigRocket",
        _ => null,
    };
}
