/// <summary>This guide, or another one, will not come again.</summary>
public sealed class SaveGuideCmd : GuideDataCmd<SaveGuideData>
{
    protected override void Run() => Guides.FinishGuide(data.GuideName);
}
