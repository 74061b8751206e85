/*
 * Runs the gift centre's dialog. Show adds the pack to the model and opens the view; OnEnter then
 * reads the open packs and gives the carousel one record for each. The carousel's places call back
 * for pages by index, so a page is built once, kept in viewLogicDic and parked under
 * IdleObjects.Parent while its place shows another. OnPageChanged sets m_NowGiftTypeId, on which
 * PageType and the reports depend. A purchase ends the sold gift through an event and closes the
 * dialog.
 */
using QTK;

/// <summary>The gift centre: a page for each open pack.</summary>
[PrefabPath("GiftIntegrationView")]
public sealed class GiftIntegrationViewLogic : CountedDialogLogic
{
    const double UntilPageIsTold = 0.05;
    /// <summary>What reports call <see cref="OfferState.FromStrategy"/>.</summary>
    const int StrategyMode = 3;

    public FlipPageListView PageItemScrollView;
    public GameObject ArrowLeftBtn, ArrowRightBtn;

    [NotCopied] public GiftIntegrationViewData Data;
    [NotCopied] public List<ActivityTypeID> m_GiftTypeIdList = [];
    /// <summary>0 until a page is shown.</summary>
    [NotCopied] public ActivityTypeID m_NowGiftTypeId;

    readonly Dictionary<int, GiftPageLogic> viewLogicDic = [];
    GameObject cacheObjectParent;
    bool m_isOpen;

    static GiftIntegrationModel Centre => Player.giftIntegrationModel;

    int Mode => Data.state == OfferState.FromStrategy ? StrategyMode : Data.state;
    int PageType => Centre.GetGiftTypeIdChangeType(m_NowGiftTypeId);
    /// <summary>As wide as the stage. Their template says how high.</summary>
    static Vector2 PageSize => new(Display.DesignScreenWidth, 0);

    /// <summary>Adds a pack to the centre and opens at its page.</summary>
    public static void Show(ActivityTypeID pack, int state, ViewManager.ViewLayer layer = ViewManager.ViewLayer.NORMAL)
    {
        Centre.AddActivityTypeId(pack);
        ViewManager.Instance.ShowView<GiftIntegrationViewLogic>(new GiftIntegrationViewData { state = state, activityTypeId = pack }, layer, true);
    }

    protected override void OnEnable() => Screen.Resized += FitPages;
    protected override void OnDisable() => Screen.Resized -= FitPages;

    public override void OnEnter()
    {
        Data = DataOrNew<GiftIntegrationViewData>();
        // Must be set before ShowPages, because filling the places can park pages under it.
        cacheObjectParent = IdleObjects.Parent;
        ShowPages();
        AddEventListener(UserEventType.OPEN_RECEIVE_REWARD, OnPurchaseComplete);
        this.CoverHud(TopUIInfoType.COIN, TopUIInfoType.MONEY).WithoutPlus();
    }

    /// <param name="filpIdx">0 turns back.</param>
    public void OnClickFlipPage(int filpIdx) => PageItemScrollView.FlipPageLeftRight(filpIdx == 0);

    public void OnClickClose()
    {
        CloseViewAin();
        Centre.EventDotMethod(GiftCentreReport.Closed, [0, PageType]);
    }

    public override bool OnBackPressed()
    {
        // During an animation the press is used up without closing anything.
        if (!isPlayAnimation)
            OnClickClose();
        return true;
    }

    public override void OnExit() => Centre.MarkSeqencingCloseTimeStamp();

    /// <summary>Parks the page that a holder has shown so far.</summary>
    public void AddCacheObject(Transform holder)
    {
        // SetParent takes the page out of the holder, so the count falls with each turn and child
        // 0 is the next one.
        while (holder.ChildCount > 0)
        {
            var page = holder.GetChild(0);
            page.SetParent(cacheObjectParent.Transform, false);
            page.GameObject.SetActive(false);
        }
    }

    public GiftPageLogic GetViewLogicDicByIdx(int idx) => viewLogicDic.GetValueOrDefault(idx);
    /// <summary>
    /// TryAdd keeps the first page under an index, so adding a reused page again has no effect.
    /// </summary>
    public void AddViewLogicDic(int idx, GiftPageLogic logic) => viewLogicDic.TryAdd(idx, logic);

    void ShowPages()
    {
        ArrowLeftBtn.SetActive(false);
        ArrowRightBtn.SetActive(false);
        PageItemScrollView.SetOnClickCallBack(OnPageChanged);
        PageItemScrollView.SetUpdateItemSize(PageSize);
        // The icon does this only while it is in sight, and a pack may have been bought since.
        Centre.CheckGiftIntegrationOpen();
        m_GiftTypeIdList = Centre.GetGiftIntegrationOpenData(Data.activityTypeId is not null);
        // With packs [gold, ICE] and ICE asked for, start is 1. It is -1 when no pack was asked
        // for or the list lacks it.
        int start = Data.activityTypeId is { } pack ? m_GiftTypeIdList.IndexOf(pack) : -1;
        if (start > 0)
            Centre.SetSeqencingBeginIdx(start);
        // Each record's index is the pack's position in m_GiftTypeIdList. It is also the key of
        // viewLogicDic, so list and pages must keep the same order.
        PageItemScrollView.UpdateList([.. m_GiftTypeIdList.Select(static (type, i) => new GiftIntegrationPageDataVO(i, type))], (BaseViewLogic)this, start);
    }

    void FitPages() => PageItemScrollView.ResizeItems(PageSize);

    /// <param name="index">Counted from 1.</param>
    void OnPageChanged(int index)
    {
        // With 3 pages, index 1 hides the left arrow and index 3 the right one.
        ArrowLeftBtn.SetActive(index > 1);
        ArrowRightBtn.SetActive(index < m_GiftTypeIdList.Count);
        // Guards the lookup below; with an empty list, index 1 ends here.
        if (index > m_GiftTypeIdList.Count)
            return;
        m_NowGiftTypeId = m_GiftTypeIdList[index - 1];
        // The first page shown is reported as the opening, with the mode; later ones are reported
        // as turns.
        if (m_isOpen)
            Centre.EventDotMethod(GiftCentreReport.Turned, [PageType]);
        else
            Centre.EventDotMethod(GiftCentreReport.Opened, [Mode, PageType]);
        m_isOpen = true;
        // PageType is read when the delay ends, not now, so after a quick second turn the event
        // names the page shown by then.
        this.After(UntilPageIsTold, () => DispatchEvent(UserEventType.GIFT_INTEGRATION_OPEN, PageType));
    }

    /// <summary>The product says which page has sold, whichever is in sight.</summary>
    void OnPurchaseComplete(int tag, object data)
    {
        // A page without a product has a null id and never matches. A sale that belongs to no page
        // leaves the dialog open.
        if (data is not PayEventData { isSuccess: true, shopVO: { } product }
            || viewLogicDic.Values.FirstOrDefault(page => page.productInfo?.id == product.id) is not { PageType: var sold })
            return;
        // Pages accept only an int array of length 2 and compare its second number with their own
        // PageType; the match ends its gift.
        DispatchEvent(UserEventType.GIFT_INTEGRATION_BUY_SUCCESS, new[] { Mode, sold });
        CloseViewAin();
        // The first number is 1 after a purchase and 0 when the player closes the dialog.
        Centre.EventDotMethod(GiftCentreReport.Closed, [1, sold]);
    }
}
