/// <summary>
/// Hands its data to the spotlight and waits for the callback.
/// </summary>
public sealed class OpenSpotlightCmd : GuideDataCmd<OpenSpotlightData>
{
    protected override bool Waits => true;

    protected override void Run() => Guides.SpotlightView.ShowSpotlight(data, Done);
}
