/// <summary>What timelines and scripts alike do to the town's slots.</summary>
public static class StorySlots
{
    /// <summary>Smaller numbers are no slots.</summary>
    public const int FirstId = 1000;

    /// <summary>Whether showing the slot ends with the notice that it is done. With fewer than two looks there is nothing to show.</summary>
    public static bool ReportsCompletion(int slotId)
        => Player.townModel.GetSlotVOById(slotId) is { BuildStatus: SlotBuildStatus.SBS_COSPLAYED }
            && StoryDataManager.Instance.GetCosplayListBySlotId(slotId) is { Count: >= 2 };

    /// <param name="type">A <see cref="SlotAtionCmd"/>.</param>
    /// <param name="endCall">Called by the town when an animation has played, else at once.</param>
    public static void Run(int slotId, int type, string parms, Action endCall)
    {
        var (slots, command) = (TownSlotManager.Instance, (SlotAtionCmd)type);
        if (command >= SlotAtionCmd.Slot_BuildAnim)
        {
            slots.PlaySlotAnimByType(slotId, command, endCall);
            return;
        }
        if (command >= SlotAtionCmd.Slot_CosplayStatic)
            TownSlotSpecialHandle.ExcuteHandle(slotId, SpecialHandleType.Update, MenuCardState.Update);
        else if (command == SlotAtionCmd.Slot_DelayBuild)
        {
            slots.BuildSlot(slotId, 0);
            TownSlotSpecialHandle.ExcuteHandle(slotId, SpecialHandleType.Update, MenuCardState.Create);
        }
        else
            slots.SlotBuildOrDelete(slotId, command, parms, static () => { });
        endCall();
    }
}
