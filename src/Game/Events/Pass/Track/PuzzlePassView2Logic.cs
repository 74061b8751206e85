/*
 * Shows the track in skin 2, with that skin's permit dialog.
 */
using QTK;

[PrefabPath("PuzzlePassView2")]
public sealed class PuzzlePassView2Logic : PuzzlePassViewLogic
{
    public override void OnClickBuyPermitBtn() => SellPermit<PuzzlePassBuyPermitView2Logic>();
}
