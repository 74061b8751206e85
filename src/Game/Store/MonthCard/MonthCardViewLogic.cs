/*
 * Lists the month cards in the model's order, claimable ones first. OnEnter reports the opening,
 * then shows the no-network node or runs _collectServer after a short delay. That method fills the
 * list if the server's time is known; otherwise it spins an icon and tries a second and last time.
 * Once the list is shown, card update events rebuild it through UpdataList.
 */
using QTK;
using static TopUIInfoType;

/// <summary>The month cards. Their days are the server's, so it shows them only once the server has told its time.</summary>
[PrefabPath("MonthCardView")]
public sealed class MonthCardViewLogic : CountedDialogLogic
{
    const float Stagger = 0.05f;
    const float FirstLook = 0.3f, SpinSeconds = 3;

    public static readonly TopUIInfoType[] TopSub = [TITLE, COIN, MONEY];

    public ListView scrollView;
    public GameObject tipText, notNetNode, loadingNode;
    public Transform imgLoadingIcon;

    [NotCopied] public MonthCardViewData Data;
    [NotCopied] public List<ShopVO> proList = [];

    bool _hadCollectedServer;

    static MonthCardModel Cards => Player.monthCardModel;

    public static void Open() => ViewManager.Instance.ShowView<MonthCardViewLogic>(new MonthCardViewData { openType = 2 }, ViewManager.ViewLayer.NORMAL, true);

    public override void OnEnter()
    {
        Data = DataOrNew<MonthCardViewData>();
        this.CoverHud(TopSub).WithoutPlus().Title("");
        AnalyticInit.Send("g_monthlycard", new { monthlycard_open_type = Data.openType, g_level_id = StoreReports.Level, g_task_id = StoreReports.DoingTask });
        if (NetManager.Instance.IsNet)
            this.After(FirstLook, _collectServer);
        else
            notNetNode.SetActive(true);
    }

    public override void OnExit() => AnalyticInit.Send("g_monthlycard", new
    {
        monthlycard_close = 1, g_coin_num = StoreReports.Coins, g_diamond_num = StoreReports.Diamonds,
        g_monthlycard_unreceived = Cards.JudgeHaveCanCliamReward() ? 0 : 1,
    });

    public void OnClickCloseBtn() => CloseViewAin();

    /// <summary>Waits for the server at most once.</summary>
    void _collectServer()
    {
        loadingNode.SetActive(false);
        if (ServerManager.Instance.ServerTime > 0 && NetManager.Instance.IsNet)
        {
            // Added only on success, so no event can fill the list before the server's time is
            // known.
            AddEventListener(UserEventType.MONTH_CARD_UPDATE_ITEM_SHOW, (_, _) => ScheduleOnce(_ => UpdataList()));
            UpdataList();
            PlayEnterAnimation();
            tipText.SetActive(true);
        }
        else if (_hadCollectedServer)
            notNetNode.SetActive(true);
        else
        {
            loadingNode.SetActive(true);
            // Three full turns in three seconds are the waiting time; their end starts the second
            // try.
            imgLoadingIcon.SpinTo(-1080, SpinSeconds).SetEase(Ease.Linear).OnComplete(_collectServer);
        }
        // Set after the branches: set any earlier, the first try would already count as the second
        // and skip the wait.
        _hadCollectedServer = true;
    }

    void UpdataList()
    {
        proList = Cards.GetMonthCardViewShopList();
        if (proList.Count == 0)
            CloseViewAin();
        if (Cards.GetMonthCardGroupIdx() == 2)
            scrollView.SetCellGameObject(Load<GameObject>("MonthCardViewItem2"));
        scrollView.UpdateList<ShopVO, BaseViewLogic>(proList, this);
    }

    void PlayEnterAnimation()
    {
        for (int i = 0; i < scrollView.ItemCount; i++)
        {
            var cell = scrollView.GetItem(i).GetComponent<MonthCardViewItemLogic>();
            cell.SetCurBgNodeShow(false);
            // Cells are hidden first and appear in turn: the first after 0.05 seconds, the third
            // after 0.15.
            cell.After(Stagger * (i + 1), cell.PlayItemAnimation);
        }
    }
}
