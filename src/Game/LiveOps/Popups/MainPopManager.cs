namespace QTK;

/// <summary>Lets screens pop up by themselves when the player comes home: one after another, only while home is free, and few.</summary>
public sealed class MainPopManager
{
    public const int MaxPopCount = 3;
    const float Delay = 0.8f;
    const int MailFunction = 8;

    static readonly int[] popOrder =
    [
        42, 12, 18, 6, 22, 4, 1, 20, 28, 29, 30, 35, 36, 34, 27, 26, 19, 8, 13, 7, 2, 3, 14, 15, 16, 17, 10, 5, 23, 9, 11, 31, 32, 33, 38, 39, 40, 41, 44, 43,
    ];

    public readonly List<MainPopOrderData> m_PopOrderList = [];
    public readonly Dictionary<MainPopId, MainPopData> popDic = [];
    /// <summary>How many have popped up in this visit.</summary>
    public int popNum;
    /// <summary>Where the player is. <see cref="PlaceChange"/> sets it.</summary>
    public CurrentSceneType currentSceneType;
    /// <summary>Whose turn it is when several want to open.</summary>
    public readonly HomeTurns Turns = new();

    /// <summary>Who keeps pop-ups away at the moment, such as rewards that are flying.</summary>
    readonly Holds popHolders = new();
    /// <summary>Holds while one is about to open.</summary>
    readonly object opening = new();
    Dictionary<MainPopId, MainPop> pops;
    bool hasOffered;

    static MainPopManager() => Frame.Resetting += static () => Instance = new();

    public static MainPopManager Instance { get; private set; } = new();
    public static MainPopManager GetInstance() => Instance;

    internal Dictionary<MainPopId, MainPop> Pops => pops ??= typeof(MainPop).Assembly.GetTypes()
        .Where(static type => !type.IsAbstract && type.IsSubclassOf(typeof(MainPop)))
        .Select(static type => (MainPop)Activator.CreateInstance(type)).ToDictionary(static pop => pop.Id);

    static bool IsPlayerBusy => QZStoryManager.Instance.isStorying || GuideManager.Instance.HasOpenGuide || GuideManager.Instance.IsPlayGuide()
        || CookBookManager.Instance.IsHaveCompleteCookBook();

    /// <summary>The player is at home and nothing has him: no screen, no story, nothing that flies or lies over the town.</summary>
    public bool IsHomeFree => currentSceneType == CurrentSceneType.MAIN && CanPop && !QZStoryManager.Instance.isStorying
        && !ViewManager.Instance.HasDialog && !ViewManager.Instance.touchMaskActive && Pointers.Enabled && !SDKManager.Instance.IsCovered;

    public void InitAutoBoardOrderConfig()
    {
        var rows = StaticDataManager.instance.autoBoardOrderList.list;
        m_PopOrderList.Clear();
        m_PopOrderList.AddRange(rows.Count > 0
            ? rows.Select(static row => new MainPopOrderData((MainPopId)row.BoardId, row.Screen))
            : popOrder.Select(static id => new MainPopOrderData((MainPopId)id, 0)));
    }

    /// <summary>Nothing pops up until each that holds has let go.</summary>
    public bool CanPop
    {
        get => !popHolders.IsHeld;
        set => popHolders.Set(this, !value);
    }

    /// <summary>False while one is about to open.</summary>
    public bool isCanPop
    {
        get => !popHolders.Holders.Contains(opening);
        set => popHolders.Set(opening, !value);
    }

    internal void HoldPopUps(object holder) => popHolders.Hold(holder);
    internal void ReleasePopUps(object holder) => popHolders.Release(holder);

    public void SetMarkPopState(bool isCan) => CanPop = isCan;
    public bool GetMarkPopState() => CanPop;
    public void SetCurrentSceneType(CurrentSceneType sceneType) => currentSceneType = sceneType;
    public CurrentSceneType GetCurrentSceneType() => currentSceneType;

    /// <summary>Asks everyone who may pop up whether there is a reason to.</summary>
    public void EnterUpdatePopList()
    {
        foreach (var place in m_PopOrderList)
            if (CheckPopIdValue(place.popId, MainPopType.DEFALUT) is { popId: not MainPopId.None } request)
                AddMainPop(request, 0);
    }

    /// <summary>A race that has just ended shows its result.</summary>
    public void UpdateTimePopList()
    {
        if (CheckPopIdValue(MainPopId.RANKING, MainPopType.TIME) is not { popId: not MainPopId.None, popType: MainPopType.TIME } request)
            return;
        request.isForcePop = true;
        AddMainPop(request, 0);
    }

    /// <summary>Lets the gift strategies add their offers. The ice gift counts for them only while it is among those that will show.</summary>
    public void EnterUpdatePreferentialGiftPopList()
    {
        var strategies = Player.activityUserDataModel;
        strategies.UpdateGroupOpenDataList();
        strategies.CheckIsNextDayUpdate();
        bool countsIce = IsNewIceGiftWaiting() && WillShow(MainPopId.ICE_GIFT);
        if (countsIce)
            strategies.AddGroupIceGiftUpdateMark();
        UpdateStrategyGroups();
        if (!countsIce || !IsNewIceGiftWaiting() || WillShow(MainPopId.ICE_GIFT))
            return;
        strategies.RemoveGroupIceGiftUpdateMark();
        UpdateStrategyGroups();
    }

    /// <summary>A request without an id when the screen is not due.</summary>
    public MainPopCheckData CheckPopIdValue(MainPopId popId, MainPopType checkPopType)
    {
        var request = new MainPopCheckData { popId = popId };
        return Pops.GetValueOrDefault(popId)?.IsDue(request, checkPopType) is true ? request : new();
    }

    public void AddMainPop(MainPopCheckData popData, int param = 0)
    {
        if (!popDic.TryGetValue(popData.popId, out var waiting))
        {
            popDic[popData.popId] = new() { popId = popData.popId, param = param, popData = popData, stateMark = popData.popType };
            return;
        }
        if (popData.isForcePop)
        {
            waiting.showNum += waiting.stateMark == popData.popType ? 0 : 1;
            waiting.stateMark = popData.popType;
            waiting.popData.Merge(popData);
        }
        if (popData.replaceIdx < waiting.popData.replaceIdx)
            waiting.popData = popData;
    }

    /// <summary>Shows the next one in the order, as soon as home is free.</summary>
    /// <param name="isDelay">Leaves the player a moment to arrive.</param>
    public void PopShowUpdate(bool isDelay)
    {
        if (!m_PopOrderList.Exists(IsWaiting))
            return;
        if (isDelay && Turns.IsFree(HomeTurn.PopUps))
            ShowSoon();
        else
            Turns.Ask(HomeTurn.PopUps, ShowNext);
    }

    /// <summary>Nothing more will pop up in this visit.</summary>
    public bool IsShowPopOver()
        => !IsPlayerBusy && !popDic.Values.Any(waiting => m_PopOrderList.Exists(place => place.popId == waiting.popId)
            && (waiting.popData.isForcePop ? waiting.showNum >= 1 : popNum < MaxPopCount));

    /// <summary>The player leaves the main screen: what has not popped up by now waits for the next time.</summary>
    public void ExitUpdatePopList()
    {
        BeginVisit();
        CanPop = true;
        Turns.Forget(HomeTurn.PopUps);
        Turns.Forget(HomeTurn.Market);
    }

    /// <summary>As many may pop up again as for somebody who has just come home.</summary>
    public void BeginVisit()
    {
        popDic.Clear();
        Player.mainPopModel.MarkPopClear();
        (popNum, hasOffered) = (0, false);
    }

    /// <summary>The first mail brings its guide.</summary>
    public void PopGuide()
    {
        if (Player.mailModel.getIMailVOList(true).Count > 0)
            EventManager.Instance.DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, MailFunction);
    }

    public bool OpenPopView(MainPopCheckData popCheckData)
    {
        var pop = Pops.GetValueOrDefault(popCheckData.popId);
        pop?.Open(popCheckData);
        return pop is not null;
    }

    bool IsWaiting(MainPopOrderData place) => place.FitsScene && popDic.GetValueOrDefault(place.popId) is { showNum: >= 1 };

    void ShowNext()
    {
        if (!m_PopOrderList.Exists(IsWaiting) || ShowsNewChallenge())
            return;
        foreach (var place in m_PopOrderList.FindAll(IsWaiting))
        {
            var next = popDic[place.popId];
            var pop = Pops.GetValueOrDefault(place.popId);
            if ((!next.popData.isForcePop && popNum >= MaxPopCount) || pop is { IsOver: true } || pop is { IsOffer: true } && hasOffered)
            {
                next.showNum = 0;
                continue;
            }
            popNum++;
            hasOffered |= pop is { IsOffer: true };
            next.showNum--;
            OpenPopView(next.popData);
            return;
        }
    }

    /// <summary>A challenge that has just opened goes before all others.</summary>
    bool ShowsNewChallenge()
    {
        if (!Player.challengeLevelModel.ChallengeIsNewOpen)
            return false;
        Player.challengeLevelModel.ChallengeIsNewOpen = false;
        return CheckPopIdValue(MainPopId.CHALLENGE_LEVEL, default) is { popId: not MainPopId.None } request && OpenPopView(request);
    }

    /// <summary>Touches wait for it. The player may still be led away from home meanwhile.</summary>
    void ShowSoon()
    {
        isCanPop = false;
        ViewManager.Instance.HoldTouchMask(opening);
        this.After(Delay, () =>
        {
            isCanPop = true;
            ViewManager.Instance.ReleaseTouchMask(opening);
            PopShowUpdate(false);
        });
    }

    bool IsNewIceGiftWaiting()
        => popDic.ContainsKey(MainPopId.ICE_GIFT) && Player.specialGiftModel.GetIceCanOpen() && !Player.specialGiftModel.GetIceGiftOpenState();

    bool WillShow(MainPopId popId) => m_PopOrderList.Select(static place => place.popId).Where(popDic.ContainsKey).Take(MaxPopCount).Contains(popId);

    void UpdateStrategyGroups()
    {
        var strategies = Player.activityUserDataModel;
        for (int group = 1; group <= 2; group++)
        {
            strategies.UpdateGroupOpenInfo(group);
            var pending = strategies.GetGroupDataMainPopIdList(group)?.FindAll(popDic.ContainsKey) ?? [];
            foreach (var popId in pending)
                _AddStrategyPopData(popDic[popId].popData, group);
            if (pending.Count == 0)
                strategies.UpdateGroupPopInfo(group);
        }
    }

    static void _AddStrategyPopData(MainPopCheckData request, int groupIdx)
    {
        if (request.strategyGroupIdx == 0)
            request.strategyGroupIdx = groupIdx;
        if (request.strategyStageNum == 0)
            request.strategyStageNum = Player.activityUserDataModel.GetNextPopStageNum(groupIdx);
    }
}
