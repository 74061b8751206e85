using QTK;

/// <summary>Gives an event's prizes, shows its looks in the town and puts them on their slots.</summary>
public static class EventPrizes
{
    /// <summary>The camera's way to a slot and the reveal there.</summary>
    const float PlacingSeconds = 3;

    static TownSlotManager Slots => TownSlotManager.Instance;

    public static bool IsSame(ItemVO a, ItemVO b)
        => a is ItemRewardVO one && b is ItemRewardVO other && (one.itemType, one.itemValue, one.id) == (other.itemType, other.itemValue, other.id);

    public static bool IsOwnedLook(ItemVO prize) => RewardPicture.IsCostume(prize) && !IsMissingLook(prize);

    public static bool IsMissingLook(ItemVO prize)
        => prize is ItemRewardVO { itemType: ItemRewardType.Cosplay } look && Player.cosplayDataModel.isCosplayLock(look.id, look.itemValue);

    /// <summary>What an earned step pays when its look is owned already.</summary>
    public static ItemRewardVO CoinsInstead(int coins) => new() { id = (int)EItemID.Coin, num = coins };

    /// <summary>The story has yet to build the look's slot.</summary>
    public static bool IsSlotClosed(ItemVO prize) => RewardPicture.IsCostume(prize) && Player.cosplayDataModel.IsSlotClosed(prize.id);

    /// <summary>What the button on a look that was won says: it leads to one that stands already, and puts on one whose place is taken.</summary>
    public static string ButtonOf(ItemVO prize) => LocalizedLang.GetUIValueByKey(
        prize is ItemRewardVO look && Player.cosplayDataModel.IsTaken(look.id, look.itemValue) ? "Halloween_activity_button1" : "Season_showLook");

    /// <summary>A look's name, or an item's count.</summary>
    public static string CaptionOf(ItemVO prize)
        => prize is ItemRewardVO { itemType: ItemRewardType.Cosplay } look
            ? LocalizedLang.getString(StoryDataManager.Instance.GetCosplayItemByCoplayId(look.id, look.itemValue)?.des ?? "")
            : RewardPicture.CountOf(prize);

    public static void Grant(ItemRewardVO prize)
    {
        if (RewardPicture.IsCostume(prize))
            Player.cosplayDataModel.Give(prize.id, prize.itemValue);
        else
            Player.itemDataModel.Give(prize.id, prize.num);
    }

    /// <summary>Stores a look as its slot's, then goes there and reveals it. Close the event's screens afterwards: pop-ups wait for the reveal.</summary>
    public static void Place(ItemRewardVO look)
    {
        Slots.HideForReveal(look.id, look.itemValue);
        Slots.CreaetCmdAnimAndSaveCosplay(look.id, look.itemValue, true);
        var popups = MainPopManager.Instance;
        popups.HoldPopUps(look);
        Tween.After(PlacingSeconds, () => popups.ReleasePopUps(look));
        UISwitchMapSliderLogic.switchMapSource = SwitchMapSource.Common_Activity;
        Slots.GoSwitchTownMapBySlotID(look.id, _ => Slots.FocusToSlotById(look.id, () => Slots.PlaySlotAllCmd(look.id, null), false, false));
    }

    /// <summary>Closes a screen and tries the looks among the prizes on in the town, the first for each slot. Without any, nothing happens.</summary>
    /// <param name="back">Called when the player has seen enough.</param>
    public static void Preview(IEnumerable<ItemVO> prizes, Action close, Action back)
    {
        var looks = prizes.Where(RewardPicture.IsCostume).Cast<ItemRewardVO>().DistinctBy(static look => look.id)
            .ToDictionary(static look => look.id, static look => look.itemValue);
        if (looks.Count == 0)
            return;
        close();
        Slots.PreviewCosplayByList(looks, true, back);
    }
}
