/// <summary>Sends the camera to a slot, and does not wait for it.</summary>
public sealed class SetFocusSlotCmd : GuideDataCmd<SetFocusSlotData>
{
    protected override void Run() => Guides.FocusToSlotById(data.slotId >= 1 ? data.slotId : Guides.GuideSlotId);
}
