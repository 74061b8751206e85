/*
 * Keeps the wishes of the open screens and brings the bar into line with the newest. PushSub and
 * PopSub only send events; OnPushSub and OnPopSub receive them and keep wishes, button states and
 * titles under the screen's key. They raise isSubViewChange and isAddIconChange, and OnFrame then
 * does the visible work through ApplyVisible, ApplyLayout and ApplyAddState. OnEnter has to come
 * before the first wish, since it registers the listeners and fills m_AllSubVisible. Handlers such
 * as OnHideSub change what is in sight and leave the wishes as they are.
 */
using QTK;
using static TopUIInfoType;

/// <summary>
/// The bar at the top with the player's coins, stars and more. It decides nothing itself: a screen says with <see cref="PushSub"/> what it wants to
/// see of it, and takes that back with <see cref="PopSub"/> when it closes. The newest wish counts.
/// </summary>
[PrefabPath("TopUIView")]
public sealed class TopUIViewLogic : BaseViewLogic
{
    /// <summary>
    /// Free space at the bar's right end, where ApplyLayout starts counting. The counters
    /// themselves stand edge to edge.
    /// </summary>
    const float Edge = 5;

    /// <summary>
    /// Stands in for a missing list in SetSubView, and as a story's wish it clears the bar.
    /// </summary>
    public static readonly TopUIInfoType[] EmptySubList = [];
    /// <summary>What the main screen shows.</summary>
    public static readonly TopUIInfoType[] AllSubList = [COIN, MONEY, STAR, MENU, BOOMING, ENTERTAIN];
    /// <summary>
    /// Taken from the enum, so a new value joins the loops by itself. It then needs a part in
    /// GetSubView, because LetAnswer uses the result without a null test.
    /// </summary>
    public static readonly TopUIInfoType[] AllGroupList = Enum.GetValues<TopUIInfoType>();

    /// <summary>The counters that lead to more of what they count.</summary>
    static readonly TopUIInfoType[] clickable = [COIN, MONEY, CHALLENGETICKE, STAR, BOOMING, ENTERTAIN];

    /// <summary>
    /// Static, so HoldLock and ReleaseLock work for callers that have no bar at hand.
    /// </summary>
    static Holds lockHolders = new();

    /// <summary>As wide as the bar.</summary>
    public RectTransform BasePos;
    public AniButton MenuNode, GoldNode, MoneyNode, StarNode, CollectionNode, SetNode, BackNode, BoomingNode, EntertainNode, ChallengeNode;
    public Text textTitle;
    public RectTransform MenuNodePos, GoldNodePos, MoneyNodePos, StarNodePos, CollectionNodePos, SetNodePos, BackNodePos, TextTitlePos,
        BoomingNodePos, EntertainNodePos, ChallengeTicketNodePos;
    public GameObject AddIconCoin, AddIconMoney, AddIconEntertain, AddIconChallenge;
    public GameObject ChallengeIconGo, ChallengeNewIconGo;

    /// <summary>What is in sight. It decides whether a part still has to come or go.</summary>
    [NotCopied] public Dictionary<TopUIInfoType, bool> m_AllSubVisible = [];
    [NotCopied] public TopUIViewData Data;
    /// <summary>The newest wish comes first.</summary>
    [NotCopied] public List<TopViewSubCell> m_TopList = [];
    /// <summary>
    /// Null until the first SetSubView, which never stores null. ApplyLayout can run earlier, on a
    /// resize, and therefore allows for it.
    /// </summary>
    [NotCopied] public IEnumerable<TopUIInfoType> m_Current_TopSub;
    /// <summary>
    /// Extra numbers that came with the wish, by part. ApplyVisible looks up COLLECTION here, whose
    /// number is an item id.
    /// </summary>
    [NotCopied] public Dictionary<TopUIInfoType, int> m_Current_TopSubDataDic;
    /// <summary>Which counters can be pressed: 1 can, and has a plus.</summary>
    [NotCopied] public ScreenStack<Dictionary<TopUIInfoType, int>> m_AddStateList = new();
    [NotCopied] public ScreenStack<string> m_AllTitleList = new();
    /// <summary>
    /// In the order of registration, which matters: onClickBack searches from the end. OnPopSub
    /// clears out a screen's entries.
    /// </summary>
    [NotCopied] public List<TopUIViewCloseData> m_AllCloseList = [];
    /// <summary>
    /// Raised by whatever changes a wish or a button state and lowered in OnFrame, so several
    /// changes within a frame cost one pass.
    /// </summary>
    [NotCopied] public bool isSubViewChange, isAddIconChange;

    public TopBarCounters Counters => GetComponent<TopBarCounters>();
    public TopBarProsperity Prosperity => GetComponent<TopBarProsperity>();
    /// <summary>
    /// Made at the first access and kept from then on.
    /// </summary>
    public TopBarStars Stars => field ??= new(this);

    /// <summary>
    /// The holds are static and would outlast a reset together with their holders; a fresh set
    /// keeps an old hold from locking the bar afterwards.
    /// </summary>
    static TopUIViewLogic() => Frame.Resetting += static () => lockHolders = new();

    /// <summary>Somebody is at a moment at which nothing may open from here.</summary>
    public bool mLockUI { get => lockHolders.IsHeld; set => lockHolders.Set(this, value); }

    /// <summary>No part of the bar opens anything until the same one lets go.</summary>
    internal static void HoldLock(object holder) => lockHolders.Hold(holder);

    internal static void ReleaseLock(object holder) => lockHolders.Release(holder);

    /// <summary>Screens that also cover the main screen take <see cref="HudCoverExtension.CoverHud"/> instead.</summary>
    /// <param name="immediately">In this call, not in the next frame.</param>
    public static void PushSub(TopViewSubCell cell, bool immediately)
        => EventManager.Instance.DispatchEvent(immediately ? UserEventType.TOP_PUSH_SUB_LIST_IMMEDIATELY : UserEventType.TOP_PUSH_SUB_LIST, cell);

    /// <summary>
    /// The key has to be the object that was pushed as cKey, since entries are found by comparing
    /// the two.
    /// </summary>
    public static void PopSub(GameObject key) => EventManager.Instance.DispatchEvent(UserEventType.TOP_POP_SUB_LIST, key);

    protected override void OnCreate() => AddEventListener(UserEventType.ENTER_TOWN, OnEnterTown);

    /// <summary>
    /// A new screen size changes the bar's width and with it each counter's X. The event isn't tied
    /// to this bar's life, so OnDisable has to unsubscribe.
    /// </summary>
    protected override void OnEnable() => Screen.Resized += ApplyLayout;
    protected override void OnDisable() => Screen.Resized -= ApplyLayout;

    public override void OnEnter()
    {
        Data = DataOrNew<TopUIViewData>();
        InitSubPackage();
        Prosperity.Begin(this);
        Counters.Begin(this);
        Listen();
        // Gives each type its entry in m_AllSubVisible. ApplyVisible plays clips only for types
        // that have one, so without this call the parts would appear without their entrance.
        OnHideAllSub(0, null);
        StarNode.EnableClickSound = false;
    }

    protected override void OnFrame()
    {
        if (isSubViewChange)
        {
            // Lowered before the work, so a wish that arrives during it, say from a listener of
            // TOP_SUB_SHOWN, raises the flag again and gets a pass of its own.
            isSubViewChange = false;
            ApplyVisible();
            ApplyLayout();
            DispatchEvent(UserEventType.TOP_SUB_SHOWN, m_Current_TopSub);
        }
        // Separate from the wish, because OnAddState can change the buttons while the same parts
        // stay in sight.
        if (isAddIconChange)
        {
            isAddIconChange = false;
            ApplyAddState();
        }
    }

    /// <summary>Puts a wish on top, without a title or buttons of its own.</summary>
    public void PushSubView(TopViewSubCell cell)
    {
        // Index 0 is the newest wish, and PopSubView and onClickBack rely on that.
        m_TopList.Insert(0, cell);
        SetSubView(cell.uiList, cell.uiDataDic);
    }

    /// <summary>Takes the newest wish of a key away, wherever it lies. The uppermost counts.</summary>
    public void PopSubView(GameObject key)
    {
        // Searches from the newest, so a key pushed twice loses its later wish and keeps the
        // earlier one.
        int index = m_TopList.FindIndex(cell => cell.cKey == key);
        if (index >= 0)
            m_TopList.RemoveAt(index);
        // Runs even if the key wasn't found, which just applies the top wish again. With no wish
        // left both values are null, and SetSubView makes an empty bar of that.
        SetSubView(m_TopList is [var top, ..] ? top.uiList : null, m_TopList is [var same, ..] ? same.uiDataDic : null);
        isAddIconChange = true;
    }

    /// <summary>The word game alone counts coins only.</summary>
    public void SetSubView(IEnumerable<TopUIInfoType> visibleArr, Dictionary<TopUIInfoType, int> visibleInfoDic)
    {
        visibleArr ??= EmptySubList;
        // ToArray settles the filter once; a lazy query would run again at each Contains in
        // ApplyVisible. In the other game types the caller's own collection is kept, so changing
        // it later also changes what the next pass sees.
        if (GameConst.GAME_TYPE == GameConstType.SUB)
            visibleArr = visibleArr.Where(static type => type is not (MONEY or STAR)).ToArray();
        (m_Current_TopSub, m_Current_TopSubDataDic) = (visibleArr, visibleInfoDic);
        isSubViewChange = true;
    }

    public void updateTitleNameView(string title) => textTitle.Value = title;

    public void PlayCoinAddedAnim(int initial, int endValue, float duration) => Counters.PlayCoinAddedAnim(initial, endValue, duration);
    public void PlayMoneyAddedAnim(int initial, int endValue, float duration) => Counters.PlayMoneyAddedAnim(initial, endValue, duration);
    public void PlayProsperityAddExpAnim() => Prosperity.Refresh();

    public void onClickBack()
    {
        // Without a wish, or with one that has no key, nobody can be asked to close.
        if (m_TopList is not [{ cKey: { } key }, ..])
            return;
        // A key may have registered several times, and the latest counts. Exists comes first,
        // because a listed view may be gone by now.
        var close = m_AllCloseList.FindLast(close => close.viewLogic.Exists() && close.viewLogic.GameObject == key);
        if (close?.callBack is { } callBack)
            callBack();
        else
            close?.viewLogic.CloseViewAin();
    }

    void Listen()
    {
        // The bar's own object serves as the key, so the end of the story finds exactly this wish,
        // even if a screen has pushed another on top meanwhile.
        AddEventListener(UserEventType.START_STORY, (_, _) => PushSubView(new() { cKey = GameObject, uiList = EmptySubList }));
        AddEventListener(UserEventType.END_STORY, (_, _) => PopSubView(GameObject));
        AddEventListener(UserEventType.TOP_PUSH_SUB_LIST, OnPushSub);
        AddEventListener(UserEventType.TOP_PUSH_SUB_LIST_IMMEDIATELY, OnPushSubImmediately);
        AddEventListener(UserEventType.TOP_POP_SUB_LIST, OnPopSub);
        AddEventListener(UserEventType.TOP_HIDE_ALL_SUB_UPDATE, OnHideAllSub);
        AddEventListener(UserEventType.TOP_HIDE_SUB_UPDATE, OnHideSub);
        AddEventListener(UserEventType.TOP_UI_SHOW_CHANGE, OnShowChange);
        AddEventListener(UserEventType.TOP_ADD_SUB_UPDATE, OnAddState);
        AddEventListener(UserEventType.TOP_NAME_SUB_UPDATE, OnName);
        AddEventListener(UserEventType.TOP_BACK_SUB_UPDATE, OnBack);
        // Anything but a boxed true hides the energy.
        AddEventListener(UserEventType.TOP_UI_ENERGY_ICON, (_, data) => EntertainNodePos.SetSelfActive(data is true));
        AddEventListener(UserEventType.TOPUI_STAR_FLY, Stars.onPlayStarFly);
        AddEventListener(UserEventType.PLAY_COLLECT_ANIM, PlayCollectAnim);
        AddEventListener(UserEventType.PLAY_BUY_CHALLENGETICKET_ANIM, PlayBuyTicketAnim);
        AddEventListener(UserEventType.SETTLEMENT_COIN_COLLECT_ANIM, OnSettlementAnim);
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
        // States and title start from defaults under the wish's key. OnAddState and OnName
        // overwrite the top entry, so a screen has to push first and send its states and title
        // afterwards; sent earlier, they would land on the screen below.
        m_AddStateList.Push(cell.cKey, DefaultAddState());
        isAddIconChange = true;
        m_AllTitleList.Push(cell.cKey, "");
        ShowTitle();
    }

    void OnPushSubImmediately(int tag, object data)
    {
        OnPushSub(tag, data);
        // Does the frame's work now, including changes already waiting from before. The flags are
        // down afterwards, so the next frame doesn't repeat it.
        OnFrame();
    }

    void OnPopSub(int tag, object data)
    {
        var key = data as GameObject;
        // States, wish, close entries and title all go by the same key. One left behind could
        // still decide what the bar shows after the screen has closed.
        m_AddStateList.Pop(key);
        PopSubView(key);
        // Entries of views that no longer exist go too, whoever they belonged to. The test for
        // that stands first, so that their GameObject isn't read.
        m_AllCloseList.RemoveAll(close => !close.viewLogic.Exists() || close.viewLogic.GameObject == key);
        m_AllTitleList.Pop(key);
        ShowTitle();
    }

    void OnAddState(int tag, object data)
    {
        // Replaces the top states as a whole and doesn't merge: a type left out is skipped by
        // ApplyAddState and stays as it is. An empty list changes nothing, and a type listed twice
        // makes ToDictionary throw.
        if (data is IEnumerable<(TopUIInfoType Type, int State)> pairs && pairs.Any())
            m_AddStateList.Top = pairs.ToDictionary(pair => pair.Type, pair => pair.State);
        isAddIconChange = true;
    }

    void OnName(int tag, object data)
    {
        if (data is null)
            return;
        // Belongs to the newest screen only. When that one is popped, ShowTitle finds the title of
        // the screen below again.
        m_AllTitleList.Top = data.ToString();
        ShowTitle();
    }

    void OnBack(int tag, object data)
    {
        if (data is TopUIViewCloseData close)
            m_AllCloseList.Add(close);
    }

    void ShowTitle() => updateTitleNameView(m_AllTitleList.Top ?? "");

    /// <summary>
    /// A new dictionary at each call, so no two screens share one. Each clickable part gets 1.
    /// </summary>
    static Dictionary<TopUIInfoType, int> DefaultAddState() => clickable.ToDictionary(type => type, _ => 1);

    /// <summary>The part itself; null for a number that no part has.</summary>
    public Component GetSubView(TopUIInfoType subType) => subType switch
    {
        MENU => MenuNode,
        COIN => GoldNode,
        MONEY => MoneyNode,
        STAR => StarNode,
        COLLECTION => CollectionNode,
        SETTING => SetNode,
        BACK => BackNode,
        TITLE => textTitle,
        BOOMING => BoomingNode,
        ENTERTAIN => EntertainNode,
        CHALLENGETICKE => ChallengeNode,
        _ => null,
    };

    /// <summary>The rectangle that positions a part.</summary>
    public RectTransform GetPosBySubView(TopUIInfoType subType) => subType switch
    {
        MENU => MenuNodePos,
        COIN => GoldNodePos,
        MONEY => MoneyNodePos,
        STAR => StarNodePos,
        COLLECTION => CollectionNodePos,
        SETTING => SetNodePos,
        BACK => BackNodePos,
        TITLE => TextTitlePos,
        BOOMING => BoomingNodePos,
        ENTERTAIN => EntertainNodePos,
        CHALLENGETICKE => ChallengeTicketNodePos,
        _ => null,
    };

    /// <summary>Lets a part come or go. Nobody is called back when it has no clip for that.</summary>
    public void SubPlayAnimation(TopUIInfoType subType, TopUIInfoAniType aniType, Action callback = null)
    {
        // The Animation is looked for on the part's parent. If any link of that chain is missing,
        // the callback runs immediately and not after a clip.
        if (GetSubView(subType)?.Transform.Parent?.GetComponent<Animation>() is not { } animation)
        {
            callback?.Invoke();
            return;
        }
        string name = ClipOf(subType, aniType);
        if (animation[name] is not { } clip)
            return;
        // A part called back halfway through leaving drops that clip here and starts the other.
        animation.Stop();
        animation.Play(name);
        if (callback is not null)
            this.After(clip.Length, callback);
    }

    static string ClipOf(TopUIInfoType subType, TopUIInfoAniType aniType) => (subType, aniType) switch
    {
        (BACK, TopUIInfoAniType.SHOW) => "TopUIView_begin2_ani",
        (BACK, _) => "TopUIView_back_over_ani",
        (TITLE, TopUIInfoAniType.SHOW) => "TopUIView_begin3_ani",
        (TITLE, _) => "TopUIView_over3_ani",
        (_, TopUIInfoAniType.SHOW) => "TopUIView_begin_ani",
        _ => "TopUIView_over_ani",
    };

    void ApplyVisible()
    {
        foreach (var type in AllGroupList)
        {
            bool isWanted = m_Current_TopSub.Contains(type);
            // Done for each type on each pass, not only on a change. A part that has left is still
            // switched on, so it would go on catching presses if this weren't taken from it.
            LetAnswer(type, isWanted);
            if (isWanted)
                GetSubView(type).SetSelfActive(true);
            // What is no longer wanted stays switched on: its clip takes it out of sight.
            if (m_AllSubVisible.TryGetValue(type, out bool isShown) && isShown != isWanted)
            {
                // Compares the wish with the record: shown and still wanted plays nothing, shown
                // and unwanted plays HIDE, hidden and wanted plays SHOW.
                SubPlayAnimation(type, isWanted ? TopUIInfoAniType.SHOW : TopUIInfoAniType.HIDE);
                m_AllSubVisible[type] = isWanted;
            }
            if (!isWanted)
                continue;
            // The wish's own item goes first, then the exchange model's, then 0 if there is no
            // model data.
            if (type == COLLECTION)
                Counters._updateCollection(m_Current_TopSubDataDic?.TryGetValue(COLLECTION, out int item) is true ? item
                    : Player.exchangeModel.modelData?.itemId ?? 0);
            if (type == CHALLENGETICKE)
            {
                // One of the two icons is on at a time: the new one at version 2, the other at any
                // different version.
                bool isNew = Player.challengeLevelModel.challengeLevelVo.challengeVersion == 2;
                ChallengeNewIconGo.SetActive(isNew);
                ChallengeIconGo.SetActive(!isNew);
            }
        }
    }

    /// <summary>On its way out of sight a part takes no presses.</summary>
    void LetAnswer(TopUIInfoType type, bool answers) => GetSubView(type).GameObject.GetOrAdd<CanvasGroup>().BlocksRaycasts = answers;

    /// <summary>Counters stand in a row from the right edge; the others have places of their own.</summary>
    void ApplyLayout()
    {
        float offset = Edge;
        foreach (var type in (m_Current_TopSub ?? []).Order())
        {
            // A comparison of enum numbers, so where a new type is placed in the enum decides
            // whether it joins the row or keeps its own place.
            if (type is >= SETTING and <= ENTERTAIN)
                continue;
            var place = GetPosBySubView(type);
            float half = place.Width / 2;
            offset += half;
            // The origin is the bar's middle. In a bar 800 wide, a counter of 120 gets 400 - (5 +
            // 60) = 335 and leaves the offset at 125; one of 60 after it gets 400 - (125 + 30) =
            // 245.
            place.LocalPosition = place.LocalPosition with { X = BasePos.Width / 2 - offset };
            offset += half;
        }
    }

    void ApplyAddState()
    {
        var states = m_AddStateList.Top ?? DefaultAddState();
        foreach (var type in clickable)
        {
            // Parts out of sight are left alone; they are set when a later wish includes them,
            // because a push raises isAddIconChange too.
            if (!m_Current_TopSub.Contains(type) || !states.TryGetValue(type, out int state))
                continue;
            // State 0 switches the button off and hides its plus. In a game type other than MAIN,
            // COIN alone can be active, even where the state is 1.
            bool isActive = state == 1 && (GameConst.GAME_TYPE == GameConstType.MAIN || type == COIN);
            ((AniButton)GetSubView(type)).Enabled = isActive;
            AddIconOf(type)?.SetActive(isActive);
        }
    }

    GameObject AddIconOf(TopUIInfoType type) => type switch
    {
        COIN => AddIconCoin,
        MONEY => AddIconMoney,
        ENTERTAIN => AddIconEntertain,
        CHALLENGETICKE => AddIconChallenge,
        _ => null,
    };

    void InitSubPackage()
    {
        if (GameConst.GAME_TYPE != GameConstType.SUB)
            return;
        foreach (var icon in (GameObject[])[AddIconCoin, AddIconMoney, AddIconEntertain])
            icon.SetActive(false);
        // These texts belong to the counters component, so it has to be on the bar by the time
        // OnEnter gets here.
        foreach (var text in (Text[])[Counters.GoldText, Counters.MoneyText, Counters.ChallengeText])
            text.Transform.LocalPosition -= new Vector3(2, 0, 0);
        foreach (var type in AllGroupList)
            if (GetSubView(type) is AniButton button)
                button.Enabled = type is not (MONEY or STAR);
    }

    void OnHideAllSub(int tag, object data)
    {
        // No clips here, unlike OnHideSub: record and object change together, and the parts can
        // make their entrance anew.
        foreach (var type in AllGroupList)
        {
            m_AllSubVisible[type] = false;
            GetSubView(type).SetSelfActive(false);
        }
    }

    void OnHideSub(int tag, object data)
    {
        foreach (var type in data as IEnumerable<TopUIInfoType> ?? [])
            if (m_AllSubVisible.GetValueOrDefault(type))
            {
                // Presses stop before the clip starts, since the part stays switched on while it
                // plays. The wish remains, so the next ApplyVisible would bring the part back if
                // it is still listed.
                LetAnswer(type, false);
                SubPlayAnimation(type, TopUIInfoAniType.HIDE);
                m_AllSubVisible[type] = false;
            }
    }

    void OnShowChange(int tag, object data)
    {
        // Only for parts of the present wish. The record isn't changed, so this plays no clip and
        // lasts until ApplyVisible switches the wanted parts on again.
        foreach (var change in data as IEnumerable<TopUIChangeShow> ?? [])
            if (m_Current_TopSub?.Contains(change.uiType) is true)
                GetSubView(change.uiType).SetSelfActive(change.isShow);
    }

    /// <summary>Tells whoever lets rewards fly where the counters are.</summary>
    void PlayCollectAnim(int tag, object data)
        => (data as Action<object[]>)?.Invoke([StarNode.Transform, GoldNode.Transform, MoneyNode.Transform, BoomingNode.Transform]);

    /// <summary>
    /// The asker sends a callback as the event's data and is answered through it within the call;
    /// other data gets no answer. The handlers before and after this one work the same way. The
    /// receiver gets a bare array, so the order of its entries must stay.
    /// </summary>
    void PlayBuyTicketAnim(int tag, object data) => (data as Action<object[]>)?.Invoke([ChallengeNode.Transform]);

    /// <summary>For each kind of reward its counter, the counter's figure and this bar.</summary>
    void OnSettlementAnim(int tag, object data) => (data as Action<object[]>)?.Invoke(
    [
        GoldNode.Transform, Counters.GoldText, this,
        MoneyNode.Transform, Counters.MoneyText, this,
        BoomingNode.Transform, Counters.MoneyText, this,
        EntertainNode.Transform, Counters.EntertainText, this,
        StarNode.Transform, Counters.StarText, this,
    ]);
}
