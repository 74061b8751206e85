/*
 * Turns the steps of hiring into analytics events, each a JSON object sent under an event name.
 * Screen openings pass through Opened, which adds the prosperity level and both balances, while
 * placements, purchases and store visits build their own fields. Balances are read at the moment
 * of the call, so the point at which a caller reports matters.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>What hiring tells the statistics.</summary>
static class StaffReports
{
    const int SlotScreen = 1, ShopScreen = 2, TipsBubble = 3;

    static int Coins => Player.itemDataModel.GetItemNum((int)EItemID.Coin);
    static int Diamonds => Player.itemDataModel.GetItemNum((int)EItemID.Money);
    static int Prosperity => ProsperityLevelManager.Instance.GetCurProsperityLevel();

    /// <summary>
    /// The way is 1 when the player opened the screen and 2 when the game did.
    /// </summary>
    public static void SlotsOpened(bool isClickOpen) => Opened(new()
    {
        ["interface_open_id"] = SlotScreen,
        ["interface_open_way"] = isClickOpen ? 1 : 2,
        ["interface_open_slot_id"] = Player.npcEmployModel.getLastUnlockNpcSlotID()[1],
        ["interface_open_slot_empty"] = Player.npcEmployModel.getUnlockNoNpcIDString(),
    });

    public static void ShopOpened() => Opened(new() { ["interface_open_id"] = ShopScreen });
    public static void TipsOpened() => Opened(new() { ["interface_open_id"] = TipsBubble });

    /// <summary>
    /// Adds the common fields to the caller's own object, which must therefore be a fresh one.
    /// </summary>
    static void Opened(JObject values)
    {
        values["interface_open_prosperity_level"] = Prosperity;
        values["interface_open_coin_number"] = Coins;
        values["interface_open_diamonds_num"] = Diamonds;
        Send(values);
    }

    /// <summary>
    /// The type is 1 when an empty place is filled and 2 when somebody is replaced.
    /// </summary>
    public static void Placed(INPCEmploySlotVO slot, int npcID, bool isAddNpc) => Send(new()
    {
        ["slot_use_id"] = slot.Id,
        ["slot_use_map"] = slot.MapID,
        ["slot_use_area"] = slot.RangeID,
        ["slot_use_occupation"] = slot.Occupation,
        ["slot_use_npc_id"] = npcID,
        ["slot_use_type"] = isAddNpc ? 1 : 2,
    });

    /// <summary>After the price was taken.</summary>
    public static void Bought(INPCEmployShopVO offer)
    {
        var values = new JObject
        {
            ["npc_buy_id"] = offer.NpcID,
            ["npc_buy_occupation"] = StaffRows.Npc(offer.NpcID).occupationType,
            ["npc_buy_cost_type"] = offer.ConsumeType,
            ["npc_buy_cost_number"] = offer.ConsumeNum,
        };
        // The price is already gone from the balance, so it is added back to get the earlier one:
        // 200 coins left after paying 50 are reported as 250 before. The other currency is
        // reported unchanged. A price in any other item leaves both "before" fields out.
        if ((EItemID)offer.ConsumeType is (EItemID.Coin or EItemID.Money) and var paid)
        {
            values["npc_buy_coin_number_before"] = Coins + (paid == EItemID.Coin ? offer.ConsumeNum : 0);
            values["npc_buy_diamonds_num_before"] = Diamonds + (paid == EItemID.Money ? offer.ConsumeNum : 0);
        }
        values["npc_buy_coin_number_after"] = Coins;
        values["npc_buy_diamonds_num_after"] = Diamonds;
        Send(values);
    }

    /// <summary>
    /// Goes out under its own event name, with field names that differ from those of the staff
    /// screens.
    /// </summary>
    public static void StoreOpened(string way)
        => Send(new() { ["OpenWay"] = way, ["prosperity_level"] = Prosperity, ["coin_number"] = Coins, ["diamonds_num"] = Diamonds }, "g_OpenShop");

    static void Send(JObject values, string name = "g_NPCEmployee") => AnalyticInit.OnEvent(name, values.ToString(Formatting.None));
}
