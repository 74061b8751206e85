/// <summary>A slot's countdown reports taps, but does nothing else.</summary>
public sealed class DisableSlotTouchCmd : GuideDataCmd<DisableSlotTouchData>
{
    protected override void Run() => Guides.DisableSlotId = data.SlotId;
}
