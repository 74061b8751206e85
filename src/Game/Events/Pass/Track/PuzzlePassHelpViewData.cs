public sealed class PuzzlePassHelpViewData
{
    /// <summary>The skin, 1 to 4.</summary>
    public int puzzlePassID = 1;
}
