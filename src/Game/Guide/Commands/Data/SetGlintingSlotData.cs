public sealed class SetGlintingSlotData
{
    /// <summary>0 for the slot that was built last.</summary>
    public int slotId;
}
