/// <summary>
/// Hands the purchase dialog the track view to refresh afterwards.
/// </summary>
public sealed class PuzzlePassBuyPermitViewData
{
    public PuzzlePassViewLogic puzzlePassViewLogic;
}
