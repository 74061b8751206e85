/// <summary>
/// Hides the spotlight; the command ends once the view calls back.
/// </summary>
public sealed class CloseSpotlightCmd : GuideCmd
{
    protected override bool Waits => true;

    protected override void Run() => Guides.SpotlightView.HideSpotlight(Done);
}
