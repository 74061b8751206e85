/// <summary>Locks the wheel.</summary>
public sealed class OpenCrossMaskCmd : GuideCmd
{
    protected override void Run() => Guides.LockWheel(true);
}
