/*
 * Offers the golden pass through the inherited sale logic, to which it supplies the product and
 * buy type. The preview hides both the pass and this dialog, shows the costumes in the town, and
 * restores both in its closing callback. A purchase first updates the track and then calls
 * ShowSuccess, the step that subclasses replace.
 */
using QTK;

/// <summary>Sells the golden pass, and shows the season's costumes in the town.</summary>
[PrefabPath("PuzzlePassBuyPermitView")]
public class PuzzlePassBuyPermitViewLogic : PuzzlePassSaleLogic
{
    public Text titleText, contentText;
    public GameObject previewBtn;

    protected override ShopVO Product => Pass.GetPermitProduct();
    protected override int BuyType => 1;

    public override void OnEnter()
    {
        Pass.PuzzlePassEventDot(("g_pp_golden_open", 1));
        // A track without costumes has nothing to preview.
        previewBtn.SetActive(Pass.GetAllCosplayDic().Count > 0);
        base.OnEnter();
    }

    public override void SetLocalization(int tag, object data)
    {
        titleText.Value = Pass.SkinText("Name");
        contentText.Value = LocalizedLang.GetUIValueByKey(Pass.Skin == 1 ? LangTypeKey.PuzzlePass_Description : LangTypeKey.PuzzlePass2_Description);
    }

    public override void OnExit()
    {
        base.OnExit();
        Pass.PuzzlePassEventDot(("g_pp_golden_close", 1));
    }

    public void OnClickPreviewBtn()
    {
        if (Pass.GetAllCosplayDic() is not { Count: > 0 } looks)
            return;
        // Both must be hidden to leave the town in view, and the callback below must show both
        // again.
        Pass.SetPuzzlePassVis(false);
        SetViewVisible(false);
        Pass.PuzzlePassEventDot(("g_pp_preview_open", 1));
        TownSlotManager.Instance.PreviewCosplayByList(looks, true, () =>
        {
            Pass.SetPuzzlePassVis(true);
            SetViewVisible(true);
            EnterAnimation(null);
            Pass.PuzzlePassEventDot(("g_pp_preview_close", 1));
        });
    }

    /// <summary>
    /// Sealed so that a subclass can change the celebration but not drop the track's update.
    /// </summary>
    protected sealed override void OnPurchaseComplete()
    {
        if (DataOrNew<PuzzlePassBuyPermitViewData>().puzzlePassViewLogic is var track && track.Exists())
            track.BuyPermitCompleteUpdateShow();
        ShowSuccess();
    }

    protected virtual void ShowSuccess() => CloseViewAin();
}
