/// <summary>
/// Hides the touch mask and is done within the same call.
/// </summary>
public sealed class CloseTouchMaskCmd : GuideCmd
{
    protected override void Run() => Guides.InterceptView.HideIntercept();
}
