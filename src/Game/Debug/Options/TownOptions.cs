/// <summary>Builds slots and opens the map.</summary>
[OptionCategory("插槽", "Slots")]
public sealed class TownOptions : DeveloperOptions
{
    /// <summary>
    /// Holds the last part picked in the menu, which is what the getter shows; it says nothing of
    /// which parts are open.
    /// </summary>
    MapPartName openMapPart;

    [Option("插槽Id", "Slot")] public int SlotId { get; set; }

    [Option("解锁", "Build it")]
    public void UnlockSlot()
    {
        Log.I("解锁:" + SlotId + " (slot opened)");
        // BuildSlot gets whatever id was typed, and 0 if none was, since SlotId starts there.
        TownSlotManager.Instance.BuildSlot(SlotId, 0);
    }

    [Option("解锁所有", "Build all"), OptionCategory("解锁所有插槽", "All slots")]
    public void UnlockAllSlot() => TownSlotManager.Instance.BuildAllSlot();

    /// <summary>
    /// The assignment inside the call stores the part before TestOpenMap gets it, so one choice
    /// both records and opens.
    /// </summary>
    [Option("开启区域", "Open an area"), OptionCategory("开启地图", "Map")]
    public MapPartName OpenMapPart { get => openMapPart; set => TownMapCtrl.TestOpenMap(openMapPart = value); }

    [Option("节日装扮", "Dress for a season"), OptionCategory("开启地图", "Map")]
    public CosplayChooseType TownSeason
    {
        get => Player.townModel.Season;
        // Sends the season as an event and stores nothing here; the getter goes on reading the
        // town model.
        set => QTK.EventManager.Instance.DispatchEvent(UserEventType.TOWNMAP_ACTIVE_HANDLE, value);
    }

    [Option("R2解锁", "Announce the coast"), OptionCategory("开启地图", "Map")]
    public void TownMapUnLock() => Player.townModel.OpenTownMapFunByTownID(TownModel.Coast, true);

    [Option("R2可开启", "Open the coast"), OptionCategory("开启地图", "Map")]
    public void TownMapCanOpen() => Player.townModel.OpenTownMapFunByTownID(TownModel.Coast, false);
}
