using QTK;

public sealed class PuzzlePassPop() : MainPop(MainPopId.PUZZLE_VIEW)
{
    public static void Ask() => MainPopManager.Instance.AddMainPop(new() { popId = MainPopId.PUZZLE_VIEW, replaceIdx = 1, isForcePop = true });

    /// <summary>Coming home starts a season; the pass asks for its screen itself.</summary>
    public override bool IsDue(MainPopCheckData request, MainPopType reason)
    {
        Player.puzzlePassModel.OpenPuzzlePassActivityLogic();
        return false;
    }

    public override void Open(MainPopCheckData request) => Player.puzzlePassModel.ShowPuzzlePassView(null);
}
