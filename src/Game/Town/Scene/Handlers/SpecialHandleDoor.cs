using System.Text.RegularExpressions;
using QTK;

/// <summary>The front door. Its looks end in its state; stories change that by name, whichever costume it wears. It is open at every start.</summary>
public sealed partial class SpecialHandleDoor(int slotId) : SpecialHandleBase(slotId)
{
    const string state_on = "_on";

    int Costume => townModel.GetCurCosplayIdBySlotId(slotId);

    public int GetSlotDoorCurCosplay() => cosplayDataModel.isSlotLock(slotId) ? 0 : Costume;

    public string GetDoorStatus()
        => townSlotManager.GetLook(slotId)?.Name.Split('_')[^1] is { Length: > 0 } last && !char.IsDigit(last[0]) ? "_" + last : state_on;

    public override string GetState() => GetDoorStatus();
    public override int GetShownCostume() => GetSlotDoorCurCosplay();

    public override void ExecuteCreate()
    {
        if (townModel.GetTownSlotCmdPairBySlotID(slotId) is not [.., { key.Length: > 0 } last] || last.key.EndsWith(state_on, StringComparison.Ordinal))
            return;
        var open = townSlotManager.CreateSlotCmdPair(slotId, Costume, SlotAtionCmd.Slot_CosplayStatic, state_on);
        townModel.SetSlotActionCmdAndSave(slotId, Costume, open, true);
        townSlotManager.PlaySlotCmdPair(slotId, open, null);
    }

    /// <summary>The new door stands as the story has left the old one, which may have acted in it and would hide the new one.</summary>
    public override void ExecuteBuilt()
    {
        if (!QZStoryManager.Instance.isStorying)
            return;
        QZStoryManager.Instance.Character?.RemoveDoors();
        string status = GetDoorStatus();
        townModel.SetSlotActionCmdListAndSave(slotId, Costume, townModel.GetTownSlotCmdPairBySlotID(slotId)?.ConvertAll(pair
            => pair.key.IsNullOrEmpty() || pair.key.EndsWith(status, StringComparison.Ordinal)
                ? pair
                : townSlotManager.CreateSlotCmdPair(slotId, Costume, pair.actionCmd)));
    }

    /// <summary>Whatever the story goes on to do, the present door goes first.</summary>
    public override string Translate(string parms)
    {
        if (GetSlotDoorCurCosplay() is > 0 and var costume && parms.Split('_') is [_, _, .., var state])
        {
            parms = $"{townSlotItem.themePre}{costume}_{state}";
            Log.I("门操作。。name..." + parms + " (the door)");
        }
        townSlotManager.PlaySlotCmdPair(slotId, new() { key = parms, actionCmd = SlotAtionCmd.Slot_Delete }, null);
        return parms;
    }

    public override void ExecuteCreate(string parms, SlotAtionCmd cmd) => SaveBuildCmd(parms, cmd);

    public void SaveBuildCmd(string parms, SlotAtionCmd slotAtionCmd)
    {
        if (slotAtionCmd != SlotAtionCmd.Slot_Build)
            return;
        if (cosplayDataModel.GetCosplayAnimState(slotId, Costume) && Integer().Match(parms) is { Success: true } number)
            parms = parms.Replace(number.Value, $"{Costume}");
        townSlotManager.PlaySlotCmdPair(slotId, new() { key = parms, actionCmd = SlotAtionCmd.Slot_Build }, null);
    }

    [GeneratedRegex(@"-?\d+")]
    private static partial Regex Integer();
}
