/// <summary>Weeds and cartons, which stories clear one by one.</summary>
public sealed class SpecialHandleWeeds(int slotId) : SpecialHandleBase(slotId)
{
    public override bool IsClearedPieceByPiece => true;

    public override void ExecuteCreate()
    {
        if (townModel.GetTownSlotCmdPairBySlotID(slotId) is not [.., { actionCmd: SlotAtionCmd.Slot_Delete }] commands)
            return;
        foreach (var pair in commands)
            townSlotManager.PlaySlotCmdPair(slotId, pair, null);
        // The server has told of these without saying which they are, so the first ones go.
        int guessed = commands.Count(IsGuess);
        for (var anchor = townSlotManager.GetSlotTransformBySlotID(slotId); guessed > 0 && anchor is { ChildCount: > 0 }; guessed--)
            EngineObject.DestroyNow(anchor.GetChild(0).GameObject);
    }

    public override void ExecuteCreate(string parms, SlotAtionCmd cmd) => SaveDelteCmd(parms);

    public void SaveDelteCmd(string parms)
    {
        var pair = new TownSlotPair { key = parms, actionCmd = SlotAtionCmd.Slot_Delete };
        NoteDeletion();
        // The server has counted this one without its name. Now that its story is made up for, the name takes that entry's place.
        if (StoryRepair.curCoverDataTaskId > 0 && townModel.GetSlotVOById(slotId) is { } slot && slot.TryGetKey(parms) is null)
            slot.cmdData.Remove(slot.cmdData.Find(IsGuess));
        townModel.SetSlotActionCmdAndSave(slotId, 0, pair, false);
        townSlotManager.PlaySlotCmdPair(slotId, pair, null);
    }

    /// <summary>The server only tells how many are gone, under names that no weed has.</summary>
    bool IsGuess(TownSlotPair pair) => pair.key.StartsWith(townSlotItem.themePre, StringComparison.Ordinal);
}
