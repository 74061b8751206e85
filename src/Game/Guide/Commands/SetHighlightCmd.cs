/// <summary>Lifts these above the shade.</summary>
public sealed class SetHighlightCmd : GuideDataCmd<SetHighlightData>
{
    protected override void Run() => data.ObjectDatas.ForEach(Guides.HighlightView.AddHighlight);
}
