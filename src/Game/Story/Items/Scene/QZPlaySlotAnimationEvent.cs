/// <summary>Builds, clears or animates a slot without waiting for it.</summary>
public sealed class QZPlaySlotAnimationEvent : RegisteredEvent
{
    public int slotID = -1;
    /// <summary>A <see cref="SlotAtionCmd"/>.</summary>
    public int slotActionType = -1;
    public string parms = "";

    public override void Trigger() => StorySlots.Run(slotID, slotActionType, parms, static () => { });
}
