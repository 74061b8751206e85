using QTK;
using static TopUIInfoType;

/// <summary>
/// The bar at the top with the player's coins, stars and more. It decides nothing itself: a screen says with <see cref="PushSub"/> what it wants to
/// see of it, and takes that back with <see cref="PopSub"/> when it closes. The newest wish counts.
/// </summary>
[PrefabPath("TopUIView")]
public sealed partial class TopUIViewLogic : BaseViewLogic
{
    public static readonly TopUIInfoType[] EmptySubList = [];
    /// <summary>What the main screen shows.</summary>
    public static readonly TopUIInfoType[] AllSubList = [COIN, MONEY, STAR, MENU, BOOMING, ENTERTAIN];
    public static readonly TopUIInfoType[] AllGroupList = Enum.GetValues<TopUIInfoType>();

    /// <summary>The counters that lead to more of what they count.</summary>
    static readonly TopUIInfoType[] clickable = [COIN, MONEY, CHALLENGETICKE, STAR, BOOMING, ENTERTAIN];

    [NotCopied] public TopUIViewData Data;
    /// <summary>The newest wish comes first.</summary>
    [NotCopied] public List<TopViewSubCell> m_TopList = [];
    [NotCopied] public IEnumerable<TopUIInfoType> m_Current_TopSub;
    [NotCopied] public Dictionary<TopUIInfoType, int> m_Current_TopSubDataDic;
    /// <summary>Which counters can be pressed: 1 can, and has a plus.</summary>
    [NotCopied] public Stack<Dictionary<TopUIInfoType, int>> m_AddStateList = [];
    [NotCopied] public Stack<string> m_AllTitleList = [];
    [NotCopied] public List<TopUIViewCloseData> m_AllCloseList = [];
    [NotCopied] public bool isSubViewChange, isAddIconChange;
    /// <summary>The level is at a moment at which nothing may open.</summary>
    [NotCopied] public bool mLockUI;

    /// <param name="immediately">In this call, not in the next frame.</param>
    public static void PushSub(TopViewSubCell cell, bool immediately)
        => EventManager.Instance.DispatchEvent(immediately ? UserEventType.TOP_PUSH_SUB_LIST_IMMEDIATELY : UserEventType.TOP_PUSH_SUB_LIST, cell);

    public static void PopSub(GameObject key) => EventManager.Instance.DispatchEvent(UserEventType.TOP_POP_SUB_LIST, key);

    protected override void OnCreate() => AddEventListener(UserEventType.ENTER_TOWN, OnEnterTown);

    public override void OnEnter()
    {
        Data = DataOrNew<TopUIViewData>();
        InitSubPackage();
        RefreshCounters();
        Listen();
        OnHideAllSub(0, null);
        StarNode.EnableClickSound = false;
        EntertainCountDownText.SetSelfActive(false);
        EntertainFullText.SetSelfActive(false);
    }

    protected override void OnFrame()
    {
        ShowCounting();
        if (isSubViewChange)
        {
            isSubViewChange = false;
            ApplyVisible();
            ApplyLayout();
        }
        if (isAddIconChange)
        {
            isAddIconChange = false;
            ApplyAddState();
        }
    }

    /// <summary>Puts a wish on top, without a title or buttons of its own.</summary>
    public void PushSubView(TopViewSubCell cell)
    {
        m_TopList.Insert(0, cell);
        SetSubView(cell.uiList, cell.uiDataDic);
    }

    /// <summary>Takes the newest wish of a key away, wherever it lies. The uppermost counts.</summary>
    public void PopSubView(GameObject key)
    {
        int index = m_TopList.FindIndex(cell => cell.cKey == key);
        if (index >= 0)
            m_TopList.RemoveAt(index);
        SetSubView(m_TopList is [var top, ..] ? top.uiList : null, m_TopList is [var same, ..] ? same.uiDataDic : null);
        isAddIconChange = true;
    }

    public void SetSubView(IEnumerable<TopUIInfoType> visibleArr, Dictionary<TopUIInfoType, int> visibleInfoDic)
    {
        (m_Current_TopSub, m_Current_TopSubDataDic) = (visibleArr ?? EmptySubList, visibleInfoDic);
        isSubViewChange = true;
    }

    public void updateTitleNameView(string title) => textTitle.Value = title;

    void Listen()
    {
        AddEventListener(UserEventType.START_STORY, (_, _) => PushSubView(new() { cKey = GameObject, uiList = EmptySubList }));
        AddEventListener(UserEventType.END_STORY, (_, _) => PopSubView(GameObject));
        AddEventListener(UserEventType.ITEM_UPDATE, OnItemUpdate);
        AddEventListener(UserEventType.TOP_PUSH_SUB_LIST, OnPushSub);
        AddEventListener(UserEventType.TOP_PUSH_SUB_LIST_IMMEDIATELY, OnPushSubImmediately);
        AddEventListener(UserEventType.TOP_POP_SUB_LIST, OnPopSub);
        AddEventListener(UserEventType.TOP_HIDE_ALL_SUB_UPDATE, OnHideAllSub);
        AddEventListener(UserEventType.TOP_HIDE_SUB_UPDATE, OnHideSub);
        AddEventListener(UserEventType.TOP_UI_SHOW_CHANGE, OnShowChange);
        AddEventListener(UserEventType.TOP_ADD_SUB_UPDATE, OnAddState);
        AddEventListener(UserEventType.TOP_NAME_SUB_UPDATE, OnName);
        AddEventListener(UserEventType.TOP_BACK_SUB_UPDATE, OnBack);
        AddEventListener(UserEventType.UPDATE_ENERGY_COUNTDOWN, OnEnergyCountdown);
        AddEventListener(UserEventType.TOP_UI_ENERGY_ICON, (_, data) => EntertainNodePos.SetSelfActive(data is true));
        AddEventListener(CustomEvent.EventTypeVal.LockUI, (_, _) => mLockUI = true);
        AddEventListener(CustomEvent.EventTypeVal.UnLockUI, (_, _) => mLockUI = false);
        AddEventListener(UserEventType.TOPUI_STAR_FLY, onPlayStarFly);
        AddEventListener(UserEventType.PLAY_COLLECT_ANIM, PlayCollectAnim);
        AddEventListener(UserEventType.PLAY_BUY_CHALLENGETICKET_ANIM, PlayBuyTicketAnim);
        AddEventListener(UserEventType.SETTLEMENT_COIN_COLLECT_ANIM, OnSettlementAnim);
        AddEventListener(UserEventType.PLAY_ANIM_PROSPERITY, OnProsperityAddAnim);
    }

    void OnEnterTown(int tag, object data) => SetViewVisible(true);

    void OnPushSub(int tag, object data)
    {
        if (data is not TopViewSubCell cell)
            return;
        // The very first level is played before the player has seen the town.
        if (isHide)
            SetViewVisible(true);
        Transform.SetAsLastSibling();
        PushSubView(cell);
        m_AddStateList.Push(DefaultAddState());
        isAddIconChange = true;
        m_AllTitleList.Push("");
        ShowTitle();
    }

    void OnPushSubImmediately(int tag, object data)
    {
        OnPushSub(tag, data);
        OnFrame();
    }

    void OnPopSub(int tag, object data)
    {
        var key = data as GameObject;
        m_AddStateList.TryPop(out _);
        PopSubView(key);
        m_AllCloseList.RemoveAll(close => !close.viewLogic.Exists() || close.viewLogic.GameObject == key);
        m_AllTitleList.TryPop(out _);
        ShowTitle();
    }

    void OnAddState(int tag, object data)
    {
        if (data is IEnumerable<(TopUIInfoType Type, int State)> pairs && pairs.Any())
        {
            m_AddStateList.TryPop(out _);
            m_AddStateList.Push(pairs.ToDictionary(pair => pair.Type, pair => pair.State));
        }
        isAddIconChange = true;
    }

    void OnName(int tag, object data)
    {
        if (data is null)
            return;
        m_AllTitleList.TryPop(out _);
        m_AllTitleList.Push(data.ToString());
        ShowTitle();
    }

    void OnBack(int tag, object data)
    {
        if (data is TopUIViewCloseData close)
            m_AllCloseList.Add(close);
    }

    void ShowTitle() => updateTitleNameView(m_AllTitleList.TryPeek(out string title) ? title : "");

    static Dictionary<TopUIInfoType, int> DefaultAddState() => clickable.ToDictionary(type => type, _ => 1);
}
