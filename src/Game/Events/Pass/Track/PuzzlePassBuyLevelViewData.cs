public sealed class PuzzlePassBuyLevelViewData
{
    public PuzzlePassViewLogic puzzlePassViewLogic;
    /// <summary>1 for one level, anything else for all.</summary>
    public int oneOrAllLevel;
}
