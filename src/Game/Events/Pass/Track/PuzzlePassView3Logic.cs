/*
 * Shows the track in skin 3, with that skin's permit dialog.
 */
using QTK;

[PrefabPath("PuzzlePassView3")]
public sealed class PuzzlePassView3Logic : PuzzlePassViewLogic
{
    public override void OnClickBuyPermitBtn() => SellPermit<PuzzlePassBuyPermitView3Logic>();
}
