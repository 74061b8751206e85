/// <summary>Builds, clears or animates a slot.</summary>
public sealed class PlaySlotAnimationCmd : DirectorCmd<PlaySlotAnimationData>
{
    protected override void Run() => StorySlots.Run(data.slotId, data.slotActionType, data.parms, Done);
}
