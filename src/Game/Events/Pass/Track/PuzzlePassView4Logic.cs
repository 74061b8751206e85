/*
 * Shows the track in skin 4, with that skin's permit dialog.
 */
using QTK;

[PrefabPath("PuzzlePassView4")]
public sealed class PuzzlePassView4Logic : PuzzlePassViewLogic
{
    public override void OnClickBuyPermitBtn() => SellPermit<PuzzlePassBuyPermitView4Logic>();
}
