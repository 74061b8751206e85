/// <summary>The kitchen's old window: one cue sets it banging, the next stops it.</summary>
public sealed class SpecialHandleKitchenWindow(int slotId) : SpecialHandleBase(slotId)
{
    /// <summary>A cue in the story of its own build has put the old window in place of the first costume.</summary>
    public override void ExecuteBuilt()
    {
        if (townModel.GetSlotVOById(slotId) is { BuildStatus: SlotBuildStatus.SBS_COSPLAYED, curCosplayId: 0 })
            townSlotManager.CreateSlotSimpleCmd(slotId, 1, SlotAtionCmd.Slot_CosplayStatic);
    }

    /// <summary>A window that the player has chosen stays.</summary>
    public override bool Cue(SlotAtionCmd cmd)
    {
        if (!cosplayDataModel.isSlotLock(slotId))
            return true;
        bool isStill = townModel.GetKitchenWindowStatus().Length == 0;
        townSlotManager.CreateSlotSimpleCmd(slotId, 0, isStill ? SlotAtionCmd.Slot_CosplayAnim : SlotAtionCmd.Slot_CosplayStatic);
        townModel.SaveKitchenWindow();
        return true;
    }
}
