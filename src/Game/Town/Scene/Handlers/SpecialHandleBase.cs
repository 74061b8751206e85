/// <summary>All that the town tells or asks a special slot. A handler answers what concerns it.</summary>
public abstract class SpecialHandleBase(int firstSlotId)
{
    /// <summary>The slot that is meant at the moment.</summary>
    public int slotId { get; private set; } = firstSlotId;
    /// <summary>The row of the slot for which the handler was made.</summary>
    public ITownSlotItem townSlotItem { get; } = StoryDataManager.Instance.GetSlotById(firstSlotId);

    /// <summary>Whether a long press opens the picker although there is only one costume to choose.</summary>
    public virtual bool AllowsLongPress => false;

    /// <summary>Whether deleting something that is gone already leaves the rest standing. On other slots it clears all.</summary>
    public virtual bool IsClearedPieceByPiece => false;

    protected static TownSlotManager townSlotManager => TownSlotManager.Instance;
    protected static TownModel townModel => Player.townModel;
    protected static CosplayDataModel cosplayDataModel => Player.cosplayDataModel;

    public void SetCurSlotId(int id) => slotId = id;

    /// <summary>Another slot of its kind is on the map.</summary>
    public virtual void AddSlotId(int id) { }

    /// <summary>The slot has been brought back with its map.</summary>
    public virtual void ExecuteCreate() { }

    /// <summary>A task has built the slot, and it is about to be shown.</summary>
    public virtual void ExecuteBuilt() { }

    /// <summary>A story builds or deletes something by name.</summary>
    public virtual void ExecuteCreate(string parms, SlotAtionCmd cmd) { }

    /// <summary>A story changes the menu board.</summary>
    public virtual void ExecuteUpdate(MenuCardState state) { }

    /// <summary>The exchange event shows its costumes.</summary>
    public virtual void ExecuteUpdate(Dictionary<int, int> cosplayIds) { }

    /// <summary>The slot has a new look.</summary>
    public virtual void ExecuteDelete(MenuCardState state) { }

    /// <summary>A command has been played.</summary>
    public virtual void ExecuteDelete(TownSlotPair pair) { }

    /// <summary>The end of the slot's keys, such as "_on".</summary>
    public virtual string GetState() => null;

    /// <summary>Comes before a story's command: the name to use in place of the story's, or null.</summary>
    public virtual string Translate(string parms) => null;

    /// <summary>A story asks for a movement.</summary>
    /// <returns>Whether the slot's stored commands are to be replayed now.</returns>
    public virtual bool Cue(SlotAtionCmd cmd) => false;

    /// <summary>The costume in which the slot acts in stories.</summary>
    public virtual int GetShownCostume() => 0;

    /// <summary>The costume with which the picker opens on this slot.</summary>
    public virtual int GetPreviewCostume() => 0;

    /// <summary>The rows that the picker is to list; null for all.</summary>
    public virtual List<ITownCosplayItem> Narrow(List<ITownCosplayItem> dataList, int cosplayId) => null;

    /// <summary>Notes which task has taken something from the slot: a new task table must not do it again. The next save stores it.</summary>
    protected void NoteDeletion()
    {
        if (townModel.GetSlotVOById(slotId) is not { } slot)
            return;
        slot.buildTaskId = StoryRepair.curCoverDataTaskId > 0 ? StoryRepair.curCoverDataTaskId : QZStoryManager.Instance.curTaskID;
        slot.slotAtionCmd = SlotAtionCmd.Slot_Delete;
    }
}
