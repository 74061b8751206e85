using QTK;
using static NpcStateType;

/// <summary>Comes up the street, gets hungry, sits, orders, eats and leaves.</summary>
public sealed class NpcGuestAi : NpcAiBase
{
    const int AnyPoint = -1;
    const float SecondsBeforeWish = 1;
    /// <summary>Milliseconds for a press that means the guest. One that lasts longer opens the choice of looks for the table.</summary>
    const float LongestPress = 400;
    /// <summary>Guests keep to one side, so that those who meet can pass.</summary>
    static readonly Vector3 aside = new(0.1f);

    float nextWish = SecondsBeforeWish;

    public override CharacterAiType ChaAiType => CharacterAiType.Guest;

    /// <summary>A regular who waits shows the player what a tap would bring.</summary>
    bool MayWish => StateType is WaitOrder or WaitFood && IsSeated && NpcItem.IsSpecial && IsShown && ViewManager.Instance.openViewIdx == 0
        && !GuideManager.Instance.IsPlayGuide();

    protected override IEnumerable<NpcState> States() =>
    [
        new NpcIdleState(FSM), new NpcIdleAboutState(FSM), new NpcToMealState(FSM), new NpcReadySitState(FSM), new NpcWaitOrderState(FSM),
        new NpcOrderingState(FSM), new NpcWaitFoodState(FSM), new NpcEatState(FSM), new NpcReadyExitState(FSM), new NpcExitState(FSM),
        new NpcToSceneEventState(FSM), new NpcReadySceneEventState(FSM), new NpcSceneEventState(FSM),
    ];

    protected override void OnFrame()
    {
        base.OnFrame();
        if (FSM is null)
            return;
        if (!MayWish)
            HideWish();
        else if (Character.GetEmojiBubble() is null && Character.GetSayAIBubble() is null && (nextWish -= Clock.Delta) <= 0)
            ShowWish();
    }

    /// <summary>The kind of point that a route has to keep to: outside the restaurant, the guests' own.</summary>
    public int GetIncludeType() => StateType is IdleAbout or ToMeal or Exit or ToSceneEvent ? (int)MapPointType.WalkPoint : AnyPoint;

    protected override List<int> ChooseRoute(List<WayPathInfo> routes)
    {
        int kind = GetIncludeType();
        if (kind == AnyPoint)
            return routes.MinBy(static route => route.Weight).PointIdList;
        var allowed = routes.FindAll(route => route.PointIdList.TrueForAll(
            id => Ways.GetTownMapPointById(id).ActionType is var kinds && (kinds.Count == 0 || kinds.Contains(kind))));
        if (allowed.Count > 0)
            return (StateType == ToSceneEvent ? allowed.MinBy(static route => route.PointIdList.Count)
                : Ways.GetGuestWayPathByPointState(allowed, StateType != ToMeal)).PointIdList;
        // An event can fetch a guest from the middle of a room, and that one has to get out somehow.
        Log.I("没有找到能够到达的路径,当前点{0}目标点{1} (no way from the first point to the second)", CurPointID, TargetPointID);
        return routes.MinBy(static route => route.Weight).PointIdList;
    }

    protected override Vector3 Aim(ITownMapPathPoint from, ITownMapPathPoint to)
        => to.Is(MapPointType.SeatPoint) ? to.Point : to.Point.X > from.Point.X ? to.Point + aside : to.Point - aside;

    public override void MoveEnd()
    {
        var reached = CurPointInfo;
        base.MoveEnd();
        if (!reached.Is(MapPointType.HelloPoint) || reached.AnyAction() is not { } greeting)
            return;
        if (StateType is ReadyExit or Exit)
            EventManager.Instance.DispatchEvent(UserEventType.NPC_AI_LOBBY_MANAGER_FAREWELL, greeting);
        else if (StateType is ToMeal or ReadySit)
            EventManager.Instance.DispatchEvent(UserEventType.NPC_AI_LOBBY_MANAGER_WELCOME, greeting);
    }

    public override void OnTouchUp()
    {
        base.OnTouchUp();
        if (GuideManager.Instance.IsPlayGuide() || TouchInterval > LongestPress)
            return;
        if (WasTapped)
            Log.I("<color=#ff0000>点击了ID为 {0} 的顾客</color> (guest pressed)", NpcItem.id);
        if (IsWaitingAtTable || StateType == Eat)
            GuestChat.Open(this);
    }

    void ShowWish()
    {
        nextWish = SecondsBeforeWish;
        SetResidentBubble(GuestChat.WishOf(this));
        if (ResidentIconName is not null)
            BubbleImagePop(ResidentIconName, () => GuestChat.Open(this), 0, true, true);
    }

    void HideWish()
    {
        if (m_IsKeepShow)
            Character.HideEmojiBubble();
        m_IsKeepShow = false;
    }
}
