/*
 * Offers pass levels for sale in one dialog with two modes. The data's oneOrAllLevel picks the
 * product, the buy type, the texts and the reported value through IsOne, while the inherited sale
 * logic uses Product and BuyType. After a purchase the track is refreshed, if it still exists, and
 * the dialog closes.
 */
using QTK;

/// <summary>Sells the next level of the pass, or all that are left.</summary>
[PrefabPath("PuzzlePassBuyLevelView")]
public sealed class PuzzlePassBuyLevelViewLogic : PuzzlePassSaleLogic
{
    public Text titleTxt, lbContent, curLevelText, nextLevelText;

    PuzzlePassBuyLevelViewData Data => DataOrNew<PuzzlePassBuyLevelViewData>();
    /// <summary>
    /// Data left at its default of 0 means all levels.
    /// </summary>
    bool IsOne => Data.oneOrAllLevel == 1;

    protected override ShopVO Product => IsOne ? Pass.GetBuyOneLevelProduct() : Pass.GetBuyAllLevelProduct();
    protected override int BuyType => IsOne ? 2 : 3;

    public override void OnEnter()
    {
        Pass.PuzzlePassEventDot(("g_pp_buy_level_open", IsOne ? 0 : 1));
        curLevelText.Value = $"{Pass.GetUserCurPuzzlePassLevel()}";
        // The target is the next level or the highest one; without such a level the label keeps
        // its text.
        if ((IsOne ? Pass.GetNextPuzzlePassVO() : Pass.GetMaxPazzlePassLevelVO()) is { } goal)
            nextLevelText.Value = $"{goal.level}";
        base.OnEnter();
    }

    public override void SetLocalization(int tag, object data)
    {
        titleTxt.Value = LocalizedLang.GetUIValueByKey(IsOne ? LangTypeKey.PuzzlePass_OneLevel : LangTypeKey.PuzzlePass_AllLevel);
        lbContent.Value = Pass.SkinText(IsOne ? "OneLevelConfirm" : "AllLevelConfirm");
    }

    public override void OnExit()
    {
        base.OnExit();
        Pass.PuzzlePassEventDot(("g_pp_buy_level_close", IsOne ? 0 : 1));
    }

    protected override void OnPurchaseComplete()
    {
        // The track may be absent or already gone, and then the purchase only closes the dialog.
        if (Data.puzzlePassViewLogic is var track && track.Exists())
        {
            track._upgradeAniLogic(true);
            track._userFullLevelShow();
        }
        CloseViewAin();
    }
}
