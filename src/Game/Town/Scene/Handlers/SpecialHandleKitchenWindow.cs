/// <summary>The kitchen's old window: one cue sets it banging, the next stops it.</summary>
public sealed class SpecialHandleKitchenWindow(int slotId) : SpecialHandleBase(slotId)
{
    public override bool Cue(SlotAtionCmd cmd)
    {
        bool isStill = townModel.GetKitchenWindowStatus().Length == 0;
        townSlotManager.CreateSlotSimpleCmd(slotId, 0, isStill ? SlotAtionCmd.Slot_CosplayAnim : SlotAtionCmd.Slot_CosplayStatic);
        townModel.SaveKitchenWindow();
        return true;
    }
}
