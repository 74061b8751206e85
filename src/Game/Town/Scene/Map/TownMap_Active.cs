using QTK;

/// <summary>Changes the town's decoration when a season begins or ends.</summary>
public sealed class TownMap_Active : EventTarget
{
    /// <summary>The looks that the anchors wear during a season, and at other times.</summary>
    public int activeNumber;
    public int normalNumber;
    public List<Transform> activeList = [];

    CosplayChooseType curType;

    protected override void OnCreate() => AddEventListener(UserEventType.TOWNMAP_ACTIVE_HANDLE, (_, data) => Dress(data as CosplayChooseType? ?? curType));

    /// <summary>The season may have begun before this map was built.</summary>
    protected override void OnStart() => Dress(Player.townModel.Season);

    void Dress(CosplayChooseType type)
    {
        Log.I("。。。。。活动通知。。。。" + type + " (season)");
        if (type == curType)
            return;
        curType = type;
        bool isOn = type != CosplayChooseType.None;
        foreach (var thing in GameObject.GetComponentsInChildren<ActiveEntity>(true))
            thing.activeGo.SetActive(isOn && thing.curType == type);
        foreach (var anchor in activeList)
        {
            TownSlotManager.Instance.ClearSlot(anchor);
            TownSlotManager.Instance.CreateSlot(anchor, $"{anchor.Name[SlotMonoList.NamePrefix..]}_{(isOn ? activeNumber : normalNumber)}");
        }
    }
}
