/// <summary>
/// Takes away the listener that lets a touch end the guide.
/// </summary>
public sealed class CloseAnySkipGuideCmd : GuideCmd
{
    protected override void Run() => Guides.RemoveSkipGuideListener();
}
