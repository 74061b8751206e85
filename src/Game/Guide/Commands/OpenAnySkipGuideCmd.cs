/// <summary>From here on a touch on the mask ends the guide.</summary>
public sealed class OpenAnySkipGuideCmd : GuideCmd
{
    protected override void Run() => Guides.AddSkipGuideListener();
}
