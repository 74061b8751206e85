/// <summary>
/// Hides the finger and waits for the view to call Done.
/// </summary>
public sealed class CloseFingerCmd : GuideCmd
{
    protected override bool Waits => true;

    protected override void Run() => Guides.FingerView.HideFinger(Done);
}
