/// <summary>
/// Hides the highlight and goes on at once, without a callback.
/// </summary>
public sealed class CloseHighlightCmd : GuideCmd
{
    protected override void Run() => Guides.HighlightView.HideHighlight();
}
