/// <summary>
/// Carries how the takeaway's screen was opened, which the screen compares with FromIcon for its
/// report.
/// </summary>
public sealed class TakeawayViewData
{
    public int state;
}
