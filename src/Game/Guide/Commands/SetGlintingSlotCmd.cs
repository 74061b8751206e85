/// <summary>
/// Calls PlayStopGlinting for the given slot, or for GuideSlotId when the id is below 1.
/// </summary>
public sealed class SetGlintingSlotCmd : GuideDataCmd<SetGlintingSlotData>
{
    protected override void Run() => TownSlotManager.Instance.PlayStopGlinting(data.slotId >= 1 ? data.slotId : Guides.GuideSlotId, true);
}
