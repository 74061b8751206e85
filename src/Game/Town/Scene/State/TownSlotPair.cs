using QTK;

/// <summary>A slot command: what to do, and the name of the template or child to do it with.</summary>
public sealed class TownSlotPair
{
    public string key = "";
    /// <summary>Only in old saves, which name the command by its row.</summary>
    public string value = "";
    public SlotAtionCmd actionCmd;

    public void ConvertToCmd()
    {
        if (actionCmd != SlotAtionCmd.None || value.IsNullOrEmpty())
            return;
        if (int.TryParse(value, out int row))
        {
            actionCmd = StoryDataManager.Instance.GetSlotActionCmdById(row)?.actionCmd ?? actionCmd;
            return;
        }
        Log.E("ConvertToCmd....失败。。。。" + value + " (no such command)");
        actionCmd = SlotAtionCmd.Slot_CosplayStatic;
    }
}
