public sealed class MonthCardViewData
{
    /// <summary>For the reports: 1 when it has popped up, 2 when the player asked for it.</summary>
    public int openType = 1;
}
