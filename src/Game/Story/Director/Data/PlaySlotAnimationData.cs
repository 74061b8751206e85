/// <summary>
/// StorySlots.Run gets all three; parms is null if the script omits it.
/// </summary>
public sealed class PlaySlotAnimationData
{
    public int slotId = -1;
    public int slotActionType;
    public string parms;
}
