/// <summary>Weeds and cartons, which stories clear one by one. Deleting what is gone already would clear the whole slot, so nothing is deleted twice.</summary>
public sealed class SpecialHandleWeeds(int slotId) : SpecialHandleBase(slotId)
{
    /// <summary>The last command has been played with the slot.</summary>
    public override void ExecuteCreate()
    {
        var commands = townModel.GetTownSlotCmdPairBySlotID(slotId) ?? [];
        if (commands is [.., { actionCmd: SlotAtionCmd.Slot_Delete }])
            foreach (var pair in commands.SkipLast(1))
                townSlotManager.PlaySlotCmdPair(slotId, pair, null);
    }

    public override void ExecuteCreate(string parms, SlotAtionCmd cmd) => SaveDelteCmd(parms);

    public void SaveDelteCmd(string parms)
    {
        bool isGone = townModel.GetSlotVOById(slotId)?.TryGetKey(parms) is not null;
        var pair = new TownSlotPair { key = parms, actionCmd = SlotAtionCmd.Slot_Delete };
        NoteDeletion();
        townModel.SetSlotActionCmdAndSave(slotId, 0, pair, false);
        if (!isGone)
            townSlotManager.PlaySlotCmdPair(slotId, pair, null);
    }
}
