/*
 * Puts the number codes and IDs in the staff's tables into words, mostly as extension methods, so
 * that screens can ask a row directly. The answers come from the row itself or are looked up
 * afresh in the player's models and the story tables; nothing is cached here.
 */
using QTK;

/// <summary>What the rows of the staff's tables mean.</summary>
public static class StaffRows
{
    public static bool IsUnlockType_Task(this INPCEmploySlotVO slot) => slot.ConditionType == 1;
    public static bool IsUnlockType_Prosperity(this INPCEmploySlotVO slot) => slot.ConditionType == 2;

    public static bool ShowInShop(this INPCEmployShopVO offer) => offer.IsShow == 1;
    public static bool isNpcUnlock(this INPCEmployShopVO offer) => Player.npcModel.IsUnlock(offer.NpcID);

    /// <summary>Those who are for sale wait for what a base package leaves out.</summary>
    public static bool isTaskUnlock(this INPCEmployShopVO offer)
        => !Player.npcEmployModel.ShopNpcIDList.Contains(offer.NpcID) || StaticDataManager.instance.IsLoadFinish(false);

    public static INpcItem Npc(int npcID) => StoryDataManager.Instance.NpcMap.GetItem(npcID);
    public static ICharacterItem Body(this INpcItem npc) => StoryDataManager.Instance.GetCharacterById(npc.CharacterID);
    /// <summary>
    /// Empty when the character's row is missing, so labels never receive null.
    /// </summary>
    public static string ShownName(this INpcItem npc) => npc.Body() is { } body ? LocalizedLang.GetStoryValueByKey(body.gameName) : "";
    /// <summary>
    /// Zero is shown without a minus sign. Otherwise fractions are cut off before formatting, so
    /// 90.7 counts as 90.
    /// </summary>
    public static string TimeSaved(float seconds) => seconds == 0 ? "0s" : "-" + SceneEventViewLogic.Compact((int)seconds);

    /// <summary>
    /// The icon and the name are both found by the occupation's number at the end of their keys.
    /// </summary>
    public static void ShowOccupation(this BaseViewLogic view, int occupation, Image icon, Text name)
    {
        icon.Sprite = view.Load<Sprite>($"ui_npcEmploy_occ_icon_{occupation}");
        LocalizedLang.SetUITextLocalization(name, $"NPC_EMPLOY_OCC_NAME_{occupation}");
    }
}
