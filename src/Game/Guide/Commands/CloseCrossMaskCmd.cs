/// <summary>
/// Unlocks the wheel; without a lock by the guide, nothing happens.
/// </summary>
public sealed class CloseCrossMaskCmd : GuideCmd
{
    protected override void Run() => Guides.LockWheel(false);
}
