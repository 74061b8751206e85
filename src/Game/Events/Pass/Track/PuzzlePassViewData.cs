public sealed class PuzzlePassViewData
{
    /// <summary>For the reports: 0 when it has popped up, 1 from its icon.</summary>
    public int openType;
}
