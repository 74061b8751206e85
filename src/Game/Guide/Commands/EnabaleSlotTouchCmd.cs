/// <summary>
/// Sets DisableSlotId to 0, so no slot's countdown is held back.
/// </summary>
public sealed class EnabaleSlotTouchCmd : GuideCmd
{
    protected override void Run() => Guides.DisableSlotId = 0;
}
