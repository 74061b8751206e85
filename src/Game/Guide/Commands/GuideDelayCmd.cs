/// <summary>
/// Adds up the frame times and finishes once they reach data.time.
/// </summary>
public sealed class GuideDelayCmd : GuideDataCmd<GuideDelayData>
{
    float mTime;

    protected override bool Waits => true;

    public override void Upate()
    {
        if ((mTime += Clock.Delta) >= data.time)
            Done();
    }
}
