/// <summary>The jukebox plays on a story's cue, and then stands still again.</summary>
public sealed class SpecialHandleHallJukebox(int slotId) : SpecialHandleBase(slotId)
{
    public override bool Cue(SlotAtionCmd cmd)
    {
        if (townModel.GetCurCosplayIdBySlotId(slotId) is > 0 and var costume)
            townSlotManager.CreateSlotCmdListByList(slotId, costume, [SlotAtionCmd.Slot_CosplayAnim, cmd, SlotAtionCmd.Slot_CosplayStatic]);
        return true;
    }
}
