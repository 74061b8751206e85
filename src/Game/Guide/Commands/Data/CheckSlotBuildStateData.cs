/// <summary>
/// Holds the slot to check; an unknown id ends the guide.
/// </summary>
public sealed class CheckSlotBuildStateData
{
    public int slotId;
}
