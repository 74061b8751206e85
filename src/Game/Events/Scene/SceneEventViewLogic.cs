/*
 * Fills a fixed set of slots with one room's events and shows two bonuses beside them, time from
 * the staff and prosperity from the looks. OnEnter has to read the room first, since the map, both
 * bonuses and the rows follow from it, and has to know the bonuses before ShowRows hands them to
 * each slot. A tap on a bonus opens a bubble through Explain, which keeps it in BuffBubbleView.
 * Compact is shared with the view that announces an event.
 */
using QTK;
using static TopUIInfoType;

/// <summary>The events of one room, and what its staff and its looks add to them.</summary>
[PrefabPath("SceneEventView")]
public sealed class SceneEventViewLogic : DialogLogic, IBaseViewCounter
{
    public Text LbTitle, lbBuffProsperity, lbBuffTime;
    public GameObject btns, prosperityNode, timeNode;
    public List<SceneEventItemLogic> EventItem;

    int restaurantID;
    float buff_time, buff_map;
    GameObject BuffBubbleView;

    /// <summary>"1h30m", "45s".</summary>
    public static string Compact(int seconds)
        => (seconds >= 3600 ? $"{seconds / 3600}h" : "") + (seconds % 3600 >= 60 ? $"{seconds % 3600 / 60}m" : "") + (seconds % 60 >= 1 ? $"{seconds % 60}s"
            : "");

    public override void OnEnter()
    {
        this.CoverHud(BOOMING, ENTERTAIN, COIN, MONEY, STAR).WithoutPlus();
        AddEventListener(CustomEvent.EventTypeVal.CloseTaskView, (_, _) => CloseView(false));
        restaurantID = DataOrNew<SceneEventViewLogicData>().restaurantID;
        int map = TownMapCtrl.Instance.GetMapIDByAiAreaID(restaurantID);
        buff_time = Player.npcEmployModel.SceneEventNpcBuffTime(map, restaurantID);
        buff_map = Player.cosplayDataModel.GetValidAreaUnLockAllSlotProsperityPlusByMapID(map);
        ShowRows();
        ShowBonuses();
        var items = Player.itemDataModel;
        AnalyticInit.Send(SceneEventModel.Report, new
        {
            interface_open = 1, interface_open_range = restaurantID, interface_open_coin_num = items.GetItemNum((int)EItemID.Coin),
            interface_open_diamonds_num = items.GetItemNum((int)EItemID.Money), interface_open_energy_num = items.GetItemNum((int)EItemID.Energy),
        });
        DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, GuideNewFunctionType.SceneEvent);
    }

    /// <summary>
    /// The key ends in the room's number, such as NPC_EMPLOY_RoomName_102 for the default room.
    /// </summary>
    public override void SetLocalization(int tag, object data) => LocalizedLang.SetUITextLocalization(LbTitle, $"NPC_EMPLOY_RoomName_{restaurantID}");

    public void OnClickClose() => CloseViewAin();
    public void OnClickCosplay() => Explain(prosperityNode, new() { buff_map = (int)buff_map });
    public void OnClickNpc() => Explain(timeNode, new() { isProsperityReward = false, buff_npc = (int)buff_time });
    public void CloseCountCallBack() { }

    void ShowRows()
    {
        // With two rows and three slots, the first two slots are filled and the third is hidden;
        // rows beyond the last slot are not shown. Each slot also gets its place, counted from 1.
        var rows = Player.sceneEventModel.ShownEvents(restaurantID);
        foreach (var (i, slot) in EventItem.Index())
        {
            slot.SetSelfActive(i < rows.Count);
            if (i < rows.Count)
                slot.init(rows[i], this, buff_time, buff_map, i + 1);
        }
    }

    void ShowBonuses()
    {
        btns.SetActive(buff_time > 0 || buff_map > 0);
        prosperityNode.SetActive(buff_map > 0);
        lbBuffProsperity.Value = $"+{(int)buff_map}%";
        timeNode.SetActive(buff_time > 0);
        // Compact leaves out parts that are zero, so 3605 seconds read "-1h5s".
        lbBuffTime.Value = "-" + Compact((int)buff_time);
    }

    void Explain(GameObject bonus, BuffTipsViewData tips)
    {
        // Closes the bubble that is still up, so that a second tap replaces it instead of laying
        // another one over it.
        if (BuffBubbleView.Exists())
            BuffBubbleView.GetComponent<BuffTipsViewLogic>().CloseView(false);
        BuffBubbleView = ViewManager.Instance.ShowItem<BuffTipsViewLogic>(tips, bonus, this);
    }
}
