public sealed class FennowSlotTestData
{
    public int slotId = -1;
    /// <summary>A <see cref="SlotAtionCmd"/>.</summary>
    public int slotActionId = -1;
    public bool isWait;
    /// <summary>What the command builds or takes away.</summary>
    public string slotCmd = "";
}
