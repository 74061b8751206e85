/*
 * Lists a season's packs and lets their cells enter and leave one after another. OnEnter adds its
 * listeners and reports the opening, then UpdataList takes the packs from GetPacks and fills the
 * list. The close button, the back button and the timer go through GiftViewClose, which ends in
 * OnClickClose once the cells have left. An empty list, or a bought pack of looks, closes the view
 * at once through CloseView.
 */
using QTK;
using static TopUIInfoType;

/// <summary>A season's packs, one below the other. A pack of looks closes the list when it is bought.</summary>
public abstract class SeasonGiftListLogic : BaseViewLogic, IBaseViewAnimation, IBaseViewCounter
{
    const float CellStep = 0.05f, FadeIn = 0.2f, FadeOut = 0.1f;
    /// <summary>A pack with so many looks is reported as a whole set.</summary>
    const int WholeSet = 20;

    public CanvasGroup GrayBg, ContentNode;
    public ListView scrollView;

    [NotCopied] public List<ShopVO> proList = [];

    bool isClosing;

    /// <summary>In reports: the kind of a whole set. That of a few looks is one more, that of items two more.</summary>
    protected abstract int FirstKind { get; }

    /// <summary>
    /// GetItem may give nothing for a row; OfType drops such gaps, so positions from Index() count
    /// the cells found, not the packs.
    /// </summary>
    IEnumerable<SeasonGiftItemLogic> Cells
        => proList.Select((_, i) => scrollView.GetItem(i)?.GetComponent<SeasonGiftItemLogic>()).OfType<SeasonGiftItemLogic>();

    public override void OnEnter()
    {
        this.CoverHud(BACK, COIN, MONEY).WithoutPlus().Back(GiftViewClose);
        AddEventListener(UserEventType.OPEN_RECEIVE_REWARD, OnPurchaseComplete);
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => CloseWhenOver());
        ReportOpened();
        UpdataList(true);
    }

    public void UpdataList(bool isEnter)
    {
        proList = GetPacks();
        if (proList.Count == 0)
        {
            CloseView(false);
            return;
        }
        scrollView.UpdateList(proList, this);
        // On entering, the first cell starts after 0.05 s, the second after 0.1 s. A later refresh
        // just sets the backgrounds.
        foreach (var (i, cell) in Cells.Index())
            if (isEnter)
                this.After((i + 1) * CellStep, () => cell.PlayItemAnimation(true, null));
            else
                cell.SetCurBgNodeActive();
    }

    public void EnterAnimation(Action onComplete)
    {
        GrayBg.Alpha = ContentNode.Alpha = 0;
        ContentNode.FadeTo(1, FadeIn);
        GrayBg.FadeTo(1, FadeIn).OnComplete(onComplete);
    }

    public void ExitAnimation(Action onComplete)
    {
        ContentNode.FadeTo(0, FadeOut);
        GrayBg.FadeTo(0, FadeOut).OnComplete(onComplete);
    }

    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    public override bool OnBackPressed()
    {
        if (!isPlayAnimation)
            GiftViewClose();
        return true;
    }

    /// <summary>The cells leave from the last to the first, then the list.</summary>
    public void GiftViewClose()
    {
        // The timer can ask again while the cells are still leaving; a second run would start
        // their animations twice.
        if (isClosing)
            return;
        isClosing = true;
        ContentNode.BlocksRaycasts = false;
        DispatchEvent(UserEventType.CLOSE_NET_LOADING_VIEW, null);
        // The list fixes the order before the delayed calls run. Of three cells the lowest leaves
        // at 0 s and the top one, cells[^1], at 0.1 s; the end of its animation closes the view.
        var cells = Cells.Reverse().ToList();
        foreach (var (i, cell) in cells.Index())
            this.After(i * CellStep, () => cell.PlayItemAnimation(false, cell == cells[^1] ? () => OnClickClose(0) : null));
    }

    public virtual void OnClickClose(int clickType) => CloseViewAin();

    public void OnPurchaseComplete(int tag, object data)
    {
        if (data is not PayEventData { shopVO: { } pack } purchase)
            return;
        ReportPurchase(KindOf(pack), purchase.isSuccess);
        if (purchase.isSuccess && pack.HasSpecialsOnly)
            CloseView(false);
    }

    public void Buy(ShopVO pack)
    {
        ReportClick(KindOf(pack));
        Player.shopDataModel.PurchaseProduct(pack);
    }

    public abstract void Look(ShopVO pack);
    public abstract long SecondsLeft(ShopVO pack);

    protected abstract List<ShopVO> GetPacks();
    protected abstract void ReportOpened();
    protected abstract void ReportClick(int kind);
    protected abstract void ReportPurchase(int kind, bool isSuccess);

    void CloseWhenOver()
    {
        // One pack with a second or more left keeps the list open. During an animation the check
        // is skipped, and the next timer event makes it again.
        if (!isPlayAnimation && proList.TrueForAll(pack => SecondsLeft(pack) < 1))
            GiftViewClose();
    }

    /// <summary>
    /// With a FirstKind of 4, a pack of 20 looks gives 4, one of 5 looks gives 5 and one of goods
    /// gives 6.
    /// </summary>
    int KindOf(ShopVO pack) => FirstKind + (pack.HasGoodsOnly ? 2 : pack.HasSpecialsOnly && pack.getSpecialRewardList().Count < WholeSet ? 1 : 0);
}
