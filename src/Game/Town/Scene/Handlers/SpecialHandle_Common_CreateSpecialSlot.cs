/// <summary>A slot into which a story puts any template by name. It is there again at the next start.</summary>
public sealed class SpecialHandle_Common_CreateSpecialSlot(int slotId) : SpecialHandleBase(slotId)
{
    public override void ExecuteCreate(string parms, SlotAtionCmd cmd)
    {
        if (string.IsNullOrEmpty(parms))
            return;
        QTK.Log.I("特殊处理插槽....slotID...{0}...parms...{1}....actionCmd...{2}... (a slot with ways of its own: id, piece, command)", slotId, parms, cmd);
        var pair = new TownSlotPair
        {
            key = parms,
            actionCmd = cmd switch { SlotAtionCmd.Slot_Build => SlotAtionCmd.Slot_CosplayStatic, SlotAtionCmd.Slot_Delete => cmd, _ => SlotAtionCmd.None },
        };
        // Otherwise the server would never hear that it is gone.
        if (cmd == SlotAtionCmd.Slot_Delete)
            NoteDeletion();
        townModel.SetSlotActionCmdAndSave(slotId, 0, pair, false);
        townSlotManager.PlaySlotCmdPair(slotId, pair, null);
    }
}
