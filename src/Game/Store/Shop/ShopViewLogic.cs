/*
 * Runs the store from opening to farewell. OnEnter covers the HUD, holds the level, starts
 * listening and schedules the first fill. A fill runs through UpdateScrollViewList, UpdataList and
 * PlayEnterAnimation, with isPlayAnimation keeping the back press out until it is over.
 * shopCloseView sets isLeftByPlayer, which stops further fills, and plays the exit before closing.
 * OnExit gives back the canvas order and the level, then chooses by hadPurchased and
 * isLeftByPlayer how ShopFarewell goes on.
 */
using QTK;
using static TopUIInfoType;

/// <summary>The store: a first page with the best offers for this player, and a second one with all.</summary>
[PrefabPath("ShopView")]
public sealed class ShopViewLogic : BaseViewLogic, IBaseViewAnimation, IBaseViewCounter
{
    const float Stagger = 0.05f;
    const float CellExitSeconds = 0.15f;
    const int OrderOverEffects = 21;

    public enum ShopViewItemAniStatus { NORMAL, ENTER, EXIT }

    public static readonly TopUIInfoType[] TopSub = [BACK, TITLE, COIN, MONEY];
    public static readonly (TopUIInfoType, int)[] topUIInfoTypeData = [(COIN, 0), (MONEY, 0)];
    /// <summary>Where the player comes from, for the reports: 1 is home, 2 a level.</summary>
    public static int EnterShopScene = 1;

    public Graphic imgBg;
    public CanvasGroup panelShow;
    public ListView scrollView;

    [NotCopied] public ShopViewData Data;
    /// <summary>The second page is shown.</summary>
    [NotCopied] public bool curShowStatus;
    [NotCopied] public List<ShopVO> shopList = [];
    [NotCopied] public bool hadPurchased;

    /// <summary>
    /// The order found on entering, which OnExit puts back.
    /// </summary>
    int canvasOrder;
    /// <summary>
    /// Timer ticks since entering, reported as the time spent in the store.
    /// </summary>
    int remainTime;
    /// <summary>The player is leaving, as against being taken elsewhere.</summary>
    bool isLeftByPlayer;

    /// <summary>
    /// A static value outlives the view, so a reset of the frame has to bring it back to 1.
    /// </summary>
    static ShopViewLogic() => Frame.Resetting += static () => EnterShopScene = 1;

    /// <summary>For a screen whose player is short of something.</summary>
    public static void Open(EnterShopViewWay way, BaseViewLogic from = null)
        => ViewManager.Instance.ShowView<ShopViewLogic>(new ShopViewData { enterWay = way, fromViewLogic = from }, ViewManager.ViewLayer.NORMAL, false);

    public override void OnEnter()
    {
        Data = DataOrNew<ShopViewData>();
        AudioManager.Instance.PlayEffect("sound_shop_ruchang");
        this.CoverHud(TopSub).Back(shopCloseView).WithoutPlus().Title(LocalizedLang.GetUIValueByKey(LangTypeKey.Shop_Title));
        HoldLevel(true);
        AddEventListener(UserEventType.UPDATE_SHOP_SHOW_LIST_EVENT, OnPurchaseComplete);
        // Month cards and late orders show no list of rewards, and are purchases all the same.
        AddEventListener(EventManager.EVENT_PURCHASE_COMPLETE, (_, outcome) => hadPurchased |= outcome is PayEventData { isSuccess: true });
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => remainTime++);
        EnterAnimation(null);
        UpdateScrollViewList(ShopViewItemAniStatus.ENTER);
        // The listeners are in place before late orders are taken up, so a purchase completed by
        // this call is counted in hadPurchased.
        SDKManager.Instance.payManager.ReplenishOrderLogic();
        AnalyticInit.Send("shop", new { action = "enterShop", way = (int)Data.enterWay, scene = EnterShopScene });
        var canvas = ViewManager.Instance.canvas;
        (canvasOrder, canvas.SortingOrder) = (canvas.SortingOrder, OrderOverEffects);
        Player.npcEmployModel.ShopOpenWayEvent();
    }

    public override void OnExit()
    {
        // The canvas can be gone by now, and then there is no order to restore.
        if (ViewManager.Instance.canvas is { } canvas)
            canvas.SortingOrder = canvasOrder;
        AnalyticInit.Send("shop", new { action = "closeShop", time = remainTime });
        HoldLevel(false);
        // An offer needs both: the player left on purpose and bought nothing. Someone taken
        // elsewhere finds the opener again.
        if (hadPurchased || !isLeftByPlayer)
            ShopFarewell.ShowOpener(Data);
        else
            ShopFarewell.Offer(Data);
    }

    public override bool OnBackPressed()
    {
        if (!isPlayAnimation)
            shopCloseView();
        return true;
    }

    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    public void EnterAnimation(Action onComplete)
    {
        // The start values are set outright, so the fade runs in full also when the view is
        // already visible.
        imgBg.Color = imgBg.Color with { A = 0 };
        imgBg.FadeTo(GameConstant.BlackMaskDefaultAlpha, 0.2);
        panelShow.Alpha = 0;
        panelShow.FadeTo(1, 0.2).OnComplete(() => onComplete?.Invoke());
    }

    public void ExitAnimation(Action onComplete)
    {
        panelShow.FadeTo(0, 0.1);
        imgBg.FadeTo(0, 0.1).OnComplete(() => onComplete?.Invoke());
    }

    /// <summary>Fills the page anew in a later frame: a cell may ask for it in the middle of being filled.</summary>
    public void UpdateScrollViewList(ShopViewItemAniStatus aniStatus)
    {
        // Once the player leaves, a refill would put cells back in the middle of the exit.
        if (isLeftByPlayer)
            return;
        // Raised here and not in the later frame, so that a back press in between is already
        // ignored.
        isPlayAnimation = true;
        ScheduleOnce(_ => UpdataList(aniStatus));
    }

    public void UpdataList(ShopViewItemAniStatus aniStatus)
    {
        // Tested again, because the player may have left between the scheduling and this call.
        if (isLeftByPlayer)
            return;
        scrollView.RemoveAllItems();
        // The list is asked for anew on each fill, so a change in what is on sale or in
        // curShowStatus takes effect here.
        shopList = Player.shopDataModel.GetShopShowList(curShowStatus);
        scrollView.UpdateList(shopList, this);
        // Only an entrance starts at the top; a NORMAL refill does not set the position.
        if (aniStatus == ShopViewItemAniStatus.ENTER)
            scrollView.GetScrollRect().VerticalPosition = 1;
        PlayEnterAnimation(aniStatus);
    }

    public void PlayEnterAnimation(ShopViewItemAniStatus aniStatus)
    {
        // NORMAL shows the cells at once, while ENTER staggers them: the first after 0.05 s, the
        // fourth after 0.2 s. If the player has left by the time a cell's turn comes, it plays its
        // exit instead.
        for (int i = 0; i < scrollView.ItemCount; i++)
        {
            var cell = CellAt(i);
            if (aniStatus == ShopViewItemAniStatus.NORMAL)
                cell.SetCurBgNodeActive();
            else if (aniStatus == ShopViewItemAniStatus.ENTER)
                cell.After(Stagger * (i + 1), () => cell.PlayItemAnimation(!isLeftByPlayer));
        }
        // This fires one step after the last cell has started: with 6 cells, after 0.35 s.
        // Assigning isLeftByPlayer, not false, keeps the back press blocked when the player is
        // already leaving.
        this.After(Stagger * (scrollView.ItemCount + 1), () => isPlayAnimation = isLeftByPlayer);
    }

    /// <summary>The cells in sight go, the lowest first. The wait is the store's own, so it ends whatever becomes of them.</summary>
    public void PlayExitAnimation(Action finish)
    {
        // Anything but a pair of indexes means there is nothing to animate, and finish must still
        // run, or the store would neither close nor turn its page.
        if (scrollView.getScreenFirstAndLastIndex() is not [var first, var last])
        {
            finish();
            return;
        }
        for (int i = last; i >= first; i--)
        {
            var cell = CellAt(i);
            // With cells 2 to 5 in sight, cell 5 goes at once and cell 2 after 0.15 s.
            cell.After(Stagger * (last - i), () => cell.PlayItemAnimation(false));
        }
        // The last start plus the time of one exit: for cells 2 to 5, 0.15 + 0.15 = 0.3 s.
        this.HoldTouchesFor(Stagger * (last - first) + CellExitSeconds, finish);
    }

    public void SetCurShowStatus(bool more) => curShowStatus = more;

    public void ShowMoreProduct()
    {
        // Set before the exit starts, so the fill that follows reads the second page.
        SetCurShowStatus(true);
        PlayExitAnimation(() => UpdateScrollViewList(ShopViewItemAniStatus.ENTER));
    }

    public void shopCloseView()
    {
        if (isLeftByPlayer)
            return;
        // Set before the exit, so a fill already scheduled drops out and a second close returns
        // above.
        isLeftByPlayer = true;
        DispatchEvent(UserEventType.CLOSE_NET_LOADING_VIEW, null);
        PlayExitAnimation(CloseViewAin);
    }

    /// <summary>What can be bought only once leaves the list when its rewards have been collected.</summary>
    public void OnPurchaseComplete(int tag, object data)
    {
        if (data is not PayEventData { isSuccess: true, shopVO: var product })
            return;
        hadPurchased = true;
        // A REMOVEAD product with a term can be bought again and causes no refill. NORMAL spares
        // the player a second entrance.
        if (product is { Kind: ProductType.LIMITEDTIME or ProductType.EVERYDAY } or { Kind: ProductType.REMOVEAD, ad: ShopVO.ForEver })
            UpdateScrollViewList(ShopViewItemAniStatus.NORMAL);
        if (product.Kind == ProductType.LIMITEDTIME)
            Player.specialGiftModel.OnIceAnalytic(product, 0);
    }

    ShopItemLogic CellAt(int index) => scrollView.GetItem(index).GetComponent<ShopItemLogic>();

    /// <summary>
    /// Entering and leaving must call this in pairs: true hides the dog and bars operations, false
    /// undoes both.
    /// </summary>
    void HoldLevel(bool isHeld)
    {
        DispatchEvent(CustomEvent.EventTypeVal.ChangeDogAnim, isHeld ? StateType.DogHide : StateType.DogShow);
        DispatchEvent(CustomEvent.EventTypeVal.BAN_OPERTION, isHeld);
    }
}
