/// <summary>
/// Holds the seconds to wait; 0 ends on the first update.
/// </summary>
public sealed class GuideDelayData
{
    public float time;
}
