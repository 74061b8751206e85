using QTK;
using static TopUIInfoType;

/// <summary>Lists what the player has just received, and pays it when it opens unless told otherwise. New costumes are shown in the town afterwards.</summary>
[PrefabPath("CommonReceiveRewardsView")]
public sealed class CommonReceiveRewardsViewLogic : BaseViewLogic, IBaseViewCounter
{
    const int RowsInSight = 3;
    const float PanelMargin = 44;
    /// <summary>When the gift's own clip has opened it.</summary>
    const float LidOff = 0.35f;
    /// <summary>So much of a further row shows that the list can be scrolled.</summary>
    const float Peek = 44;
    const int OrderOverEffects = 11;

    public static readonly TopUIInfoType[] TopSub = [COIN, STAR, MONEY];

    /// <summary>Everything but the backdrop.</summary>
    public Transform Middle;
    public CanvasGroup imgTitle;
    public Transform beijing_light;
    public RectTransform Panel, panelRewards;
    public ScrollView ScrollView;
    public CanvasGroup btnClam;
    public GameObject m_Item;

    [NotCopied] public CommonReceiveRewardsViewData Data;
    [NotCopied] public List<CommonReceiveRewardsItemLogic> awardList = [];

    HudCover cover;
    /// <summary>Null unless the list holds costumes to give.</summary>
    CostumeTour tour;
    int canvasOrder;
    bool isClaimed;
    /// <summary>It has paid, and waits until the list in sight is over.</summary>
    bool isWaiting;

    static ItemDataModel Items => Player.itemDataModel;

    /// <summary>A level only hides it: the player still sees what he got, once he is home.</summary>
    public override bool ClosesWithPlace => false;

    public override void OnEnter()
    {
        Data = DataOrNew<CommonReceiveRewardsViewData>();
        (Data.rewardList, Data.itemRewardList) = (Data.rewardList ?? [], Data.itemRewardList ?? []);
        if (Data.completePayData is { } purchase)
        {
            DispatchEvent(UserEventType.OPEN_RECEIVE_REWARD, purchase);
            UpdateIsGOUnLockSlotValue(purchase.shopVO);
        }
        cover = this.CoverHud(TopSub).WithoutPlus();
        PayItems();
        if (Data is { isAddExtendReward: true, changeReward: true, itemRewardList.Count: > 0 })
            tour = CostumeTour.Give(Data, cover);
        Store.Flush();
        LayOut();
        isWaiting = ViewManager.viewLogicList.Exists(view => view is CommonReceiveRewardsViewLogic && view != this && view.GameObject.ActiveInTree);
        if (isWaiting)
            SetViewVisible(false);
        else
            Appear();
    }

    public override void OnExit()
    {
        if (Data.productBuyType != ProductBuyType.NONE)
            DispatchEvent(UserEventType.MAIN_AUTO_POP_SHOW, new MainPopEventData());
        if (!isWaiting && ViewManager.Instance.canvas is { } canvas && canvas.SortingOrder == OrderOverEffects)
            canvas.SortingOrder = canvasOrder;
        DispatchEvent(UserEventType.SHOP_EFFECT_ACTIVE_EVENT, true);
        DispatchEvent(UserEventType.CLOSE_RECEIVE_REWARD, Data.completePayData);
        if (!isClaimed)
            foreach (var cell in Flying())
                ItemDataModel.NotifyChanged(cell.ItemVo.id);
        Data.callBack?.Invoke();
        if (!isWaiting && !(isClaimed && tour is not null))
            ShowNext();
    }

    public override bool OnBackPressed() => true;
    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    public void onClickClamBack()
    {
        if (isClaimed)
            return;
        isClaimed = true;
        if (Data.completePayData is not null)
            DispatchEvent(UserEventType.UPDATE_SHOP_SHOW_LIST_EVENT, Data.completePayData);
        tour?.Prepare();
        if (Flying().ToList() is { Count: > 0 } cells)
            new ListFlight(cells, Data.changeReward).Start();
        CloseView(false);
        tour?.Start(this);
    }

    /// <summary>Lists that arrive at once are shown one after the other, each when the looks of the one before have been seen.</summary>
    internal static void ShowNext()
    {
        if (ViewManager.viewLogicList.Find(static view => view is CommonReceiveRewardsViewLogic { isWaiting: true }) is not CommonReceiveRewardsViewLogic next)
            return;
        next.isWaiting = false;
        next.SetViewVisible(true);
        next.Appear();
    }

    void Appear()
    {
        var canvas = ViewManager.Instance.canvas;
        (canvasOrder, canvas.SortingOrder) = (canvas.SortingOrder, OrderOverEffects);
        DispatchEvent(UserEventType.SHOP_EFFECT_ACTIVE_EVENT, false);
        // The shop pays right after it has opened the list. What was given long ago has been counted.
        this.After(0, () =>
        {
            foreach (var cell in Data.changeReward ? Flying() : [])
                ViewManager.viewLogicList.OfType<TopUIViewLogic>().FirstOrDefault()?.Counters.ShowWithout(cell.ItemVo);
        });
        new Sequence().Insert(0.1, imgTitle.FadeTo(1, 0.3)).Insert(LidOff, btnClam.FadeTo(1, 0.5)).InsertCallback(LidOff, MoveToTarget).SetTarget(this);
    }

    /// <summary>Decorations that Christmas also gives are shown on its own screen.</summary>
    void UpdateIsGOUnLockSlotValue(ShopVO product)
    {
        if (product?.Kind != ProductType.CHRISTMAS || !product.Costumes.Any(Player.christmasModel.IsDecoration))
            return;
        Data.isGOUnLockSlot = false;
        Data.cosplayCallBack = static () => ViewManager.Instance.ShowView<ChristmasPreheatViewLogic>(
            new ChristmasPreheatViewData { state = 2, isReward = true }, ViewManager.ViewLayer.NORMAL, true);
    }

    void PayItems()
    {
        foreach (var reward in Data.rewardList)
            if (Data is { isAddReward: false, isHaveDot: true })
                Items.GetItem(reward.id, reward.num, EItemChgReason.None, InfoReportSource.RichMan);
            else if (Data is { isAddReward: true, changeReward: true })
                Pay(reward);
    }

    void Pay(ItemVO reward)
    {
        if (reward.id == (int)EItemID.ProsperousNums)
            ProsperityLevelManager.Instance.ChangeProsperityNums(reward.num, false, (int)Data.from);
        else
            Items.Give(reward.id, reward.num);
        if (Data.from != InfoReportSource.None)
            Items.GetItem(reward.id, reward.num, EItemChgReason.None, Data.from);
    }

    /// <summary>The panel grows with its rows until they have to scroll; the whole stays in the middle.</summary>
    void LayOut()
    {
        var rows = RewardRows.OfList(Data.rewardList, Data.itemRewardList);
        bool scrolls = rows.Count > RowsInSight;
        float height = Math.Min(rows.Count, RowsInSight) * RewardRows.RowHeight + PanelMargin + (scrolls ? Peek : 0);
        Panel.SetSize(1, height);
        Panel.SetSelfActive(rows.Count > 0);
        Middle.LocalPosition += new Vector3(0, height * 0.46f, 0);
        btnClam.Transform.LocalPosition += new Vector3(0, Data.alterBtnClamPosY - height, 0);
        ScrollView.SetSelfActive(scrolls);
        ScrollView.Content.SetSize(1, rows.Count * RewardRows.RowHeight);
        bool hasOneLook = rows.Sum(static row => row.Count(RewardPicture.IsCostume)) == 1;
        awardList = RewardRows.Fill<CommonReceiveRewardsItemLogic>(scrolls ? ScrollView.Content : panelRewards, rows, m_Item,
            (cell, reward) => cell.UpdateView(reward, hasOneLook && rows.Exists(row => row.Count == 1 && row[0] == reward)));
    }

    /// <summary>Items go to where they are kept when the list closes.</summary>
    IEnumerable<AwardItemLogic> Flying()
        => awardList.Select(static item => item.Cell).Where(static cell => cell.ItemVo is not ItemRewardVO { itemType: not ItemRewardType.None });

    void MoveToTarget()
    {
        AudioManager.Instance.PlayEffect("sound_main_libao");
        beijing_light.SetSelfActive(true);
        foreach (var cell in awardList)
            RewardMotion.JumpIn(cell.Transform, beijing_light.Position, 60);
    }
}
