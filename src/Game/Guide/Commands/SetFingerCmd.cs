/// <summary>Points at each target. It is done when the first pointer is there.</summary>
public sealed class SetFingerCmd : GuideDataCmd<SetFingerData>
{
    protected override bool Waits => data.ObjectDatas.Count > 0;

    protected override void Run()
    {
        foreach (var (i, target) in data.ObjectDatas.Index())
            Guides.FingerView.ShowFinger(data.FingerDatas.ElementAtOrDefault(i) ?? new(), target, i == 0 ? Done : null);
    }
}
