using QTK;

/// <summary>
/// The brain of a guest or of a member of the staff. It walks the actor along the ways, turns it and lets it speak; what to do next is up to its states.
/// A role is the states that it has.
/// </summary>
public abstract class NpcAiBase : Component
{
    /// <summary>Seconds for which a remark stays.</summary>
    protected const float RemarkSeconds = 6;

    const float LongestTap = 200;
    const int PictureBubble = 1;
    const float DishInBubble = 0.75f;

    public NpcVO NpcVo = new();
    public float InitialHunger;
    public float ConsumeHunger;
    /// <summary>For each fixed step.</summary>
    public float MoveSpeed = 0.013f;
    /// <summary>Milliseconds for which the last press lasted.</summary>
    public float TouchInterval;

    /// <summary>The last picture over its head was one that stays.</summary>
    protected bool m_IsKeepShow;

    /// <summary>The points that follow the leg that is being walked.</summary>
    readonly Queue<int> m_Path = [];
    /// <summary>The tick in which the leg that is being walked began; null while standing.</summary>
    long? legBegan;
    Vector3 legEnd;
    int stove = -1;
    long m_StartTime;
    Vector3 m_ResidentIconScale = Vector3.One;

    public abstract CharacterAiType ChaAiType { get; }
    public CharacterBase Character { get; private set; }
    public INpcItem NpcItem { get; private set; }
    public NpcFSMManager FSM { get; private set; }
    public NpcStateType StateType => FSM?.StateType ?? NpcStateType.None;

    /// <summary>Where guests leave, and idle staff go back to.</summary>
    public int BornPointID { get; private set; }
    /// <summary>The point that was reached last.</summary>
    public int CurPointID { get; private set; }
    public int TargetPointID { get; private set; }
    /// <summary>The point that is walked to, or stood on.</summary>
    public int CurMoveEndPointID { get; private set; }
    public ITownMapPathPoint CurPointInfo => Ways.GetTownMapPointById(CurMoveEndPointID);
    /// <summary>The point at which a strolling guest next thinks of food.</summary>
    public int EndPointID { get; set; }
    public bool IsWalking => legBegan is not null;
    public bool IsAtTarget => !IsWalking && CurPointID == TargetPointID;

    /// <summary>-1 without a seat.</summary>
    public int SeatPointId { get; private set; } = -1;
    public bool IsSeated { get; internal set; }
    public bool IsWaitingAtTable => StateType is NpcStateType.WaitOrder or NpcStateType.Ordering or NpcStateType.WaitFood;

    public int CurRestaurantId { get; private set; } = 1;
    /// <summary>The restaurants whose orders it sees to.</summary>
    public List<int> ServerIdList { get; private set; } = [];
    /// <summary>What a guest has ordered, or one of the staff works on.</summary>
    public RestaurantOrderData CurOrderData { get; private set; }
    public CookieSenceSubEvent CurSubEvent { get; set; }
    /// <summary>The dishes that a guest's bubble may ask for.</summary>
    public List<ICookBookVO> OrderCbList { get; } = [];
    /// <summary>The picture that belongs over its head; null for none.</summary>
    public string ResidentIconName { get; private set; }

    protected static TownWayPointManager Ways => TownWayPointManager.Instance;
    protected static NpcManager Npcs => NpcManager.Instance;

    protected bool WasTapped => !GuideManager.Instance.IsPlayGuide() && TouchInterval <= LongestTap;
    /// <summary>Bubbles belong to the interface, and would hang over a level.</summary>
    protected bool IsShown => Npcs.m_IsShowNpc && GameObject.ActiveInTree && TownCamera.Current is { IsActiveAndEnabled: true };

    int WalkerKind => ChaAiType == CharacterAiType.Guest ? TownWayPointManager.Guest : TownWayPointManager.Staff;

    /// <param name="startId">Where the actor stands, if not on the point that it was born on.</param>
    public void Init(INpcItem npcItem, int _bornId, int _restaurantId, int startId = -1)
    {
        (Character, NpcItem) = (GetComponent<CharacterBase>(), npcItem);
        NpcVo = Player.npcModel.GetNpcVoById(npcItem.id);
        ChangeRestaurantId(_restaurantId);
        SetBornPointID(_bornId);
        SetCurrentPointId(startId < 0 ? _bornId : startId);
        SetHunger();
        AddEventListener();
        FSM = new(this);
        foreach (var state in States())
            AddFsmState(state);
        ChangeState(ChaAiType == CharacterAiType.Guest ? NpcStateType.IdleAbout : NpcStateType.Birth);
    }

    protected abstract IEnumerable<NpcState> States();
    public virtual void AddEventListener() { }
    public virtual void RemoveEventListener() { }

    protected override void OnFrame() => FSM?.OnUpdate();
    protected override void OnDestroy() => OnBeforeDestroy();

    /// <summary>Gives back all that it holds. It may be called twice: a brain that has never been active hears nothing of its own end.</summary>
    public void OnBeforeDestroy()
    {
        if (FSM is null)
            return;
        RemoveEventListener();
        FSM.Dispose();
        FSM = null;
        LeaveSeat();
        LeaveStove();
        Ways.RemovePointStateByNPC(NpcItem.id, WalkerKind);
        DestroyEquip();
        (CurOrderData, CurSubEvent) = (null, null);
    }

    public void AddFsmState(NpcState state) => FSM?.AddState(state);
    public void RemoveFsmState(NpcStateType stateType) => FSM?.RemoveState(stateType);
    public void ChangeState(NpcStateType stateType) => FSM?.ChangeState(stateType);

    public void ChangeRestaurantId(int _restaurantId)
        => (CurRestaurantId, ServerIdList) = (_restaurantId, ChaAiType == CharacterAiType.Chef ? NpcItem.serverIdList : [_restaurantId]);

    public void SetHunger()
    {
        if (IdList.Read(NpcItem.hunger, ',') is [var least, ..] range)
            InitialHunger = Npcs.RandomIntervalScale(least, Math.Max(least, range.ElementAtOrDefault(1)));
    }

    public void SetBornPointID(int pointId)
    {
        BornPointID = pointId;
        SetCurrentPointId(pointId);
    }

    /// <summary>It stands on this point, holds no other, and wants to go nowhere.</summary>
    public void SetCurrentPointId(int pointId)
    {
        CurPointID = CurMoveEndPointID = EndPointID = TargetPointID = pointId;
        Reserve([]);
    }

    /// <summary>Puts the actor on a point at once.</summary>
    public void PutAt(int pointId)
    {
        StopWalk();
        SetCurrentPointId(pointId);
        Character.PlayWait();
        if (CurPointInfo is { } point)
            Character.SetPosition(point.Point);
    }

    /// <summary>Chooses a route, which <see cref="Move"/> walks. Whoever is between two points goes on to the next one first.</summary>
    public void SetTargetPointID(int pointId)
    {
        if (legBegan >= Clock.Tick - 1)
            StopWalk();
        TargetPointID = pointId;
        FindMovePath();
    }

    public void FindMovePath()
    {
        if (Ways.GetPathByWayPointID(CurMoveEndPointID, TargetPointID) is { Count: > 0 } routes && ChooseRoute(routes) is { } route)
            Reserve(route);
    }

    /// <returns>Its points; null when none will do.</returns>
    protected virtual List<int> ChooseRoute(List<WayPathInfo> routes) => Ways.GetServerWayPathByPointState(routes, false).PointIdList;

    public void Move()
    {
        if (IsWalking)
            Character.PlayWalk(MoveSpeed);
        else
            WalkOn();
        EndPointID = CurMoveEndPointID;
    }

    /// <summary>Walks a route of the caller's choice, which leads on from <see cref="CurMoveEndPointID"/>.</summary>
    internal void Follow(List<int> route)
    {
        TargetPointID = route is [.., var last] ? last : CurMoveEndPointID;
        Reserve(route);
        Move();
    }

    /// <summary>Counts at once, also in the middle of a leg.</summary>
    internal void SetSpeed(float speed)
    {
        MoveSpeed = speed;
        if (!IsWalking || !Character.Exists())
            return;
        Character.StopMove();
        Character.PlayWait();
        Character.MoveTo(legEnd, speed, MoveEnd);
    }

    /// <summary>A leg has been walked.</summary>
    public virtual void MoveEnd()
    {
        (legBegan, CurPointID) = (null, CurMoveEndPointID);
        WalkOn();
    }

    /// <summary>Breaks off a walk or a turn where it is. Nobody hears of its end.</summary>
    public void StopWalk()
    {
        Character.StopMove();
        (legBegan, CurMoveEndPointID) = (null, CurPointID);
    }

    /// <param name="rotation">0 is no turn at all.</param>
    public void Rotating(float rotation, Action callback)
    {
        if (rotation == 0 || !Character.Exists())
        {
            callback?.Invoke();
            return;
        }
        StopWalk();
        Character.AngleTo(rotation, callback);
    }

    /// <param name="time">How many runs.</param>
    public void PlayAction(string aniName, Action endCall, float time = 0, float delayTime = 0, bool isWait = true, WrapMode mode = WrapMode.Once)
        => Character.PlayAni(aniName, time, delayTime, endCall, isWait, mode);

    /// <summary>Null for an action that it has no clip for.</summary>
    public INpcActionItem ActionOf(NpcActionType type) => Npcs.GetNpcActionItemByType(NpcItem.id, (int)type) is { ActionRes.Length: > 0 } row ? row : null;

    /// <summary>Empties its hands: it will stand and walk as usual again.</summary>
    public void DestroyEquip()
    {
        if (!Character.Exists())
            return;
        Character.DestroyCharacterEquip();
        (Character.WaitAniName, Character.WalkAniName) = (Character.ChaData.waitAniName, Character.ChaData.walkAniName);
    }

    public void ReserveSeat(int seat) => Ways.SetSeatPointState(SeatPointId = seat, 1);

    public void LeaveSeat()
    {
        Ways.SetSeatPointState(SeatPointId, 0);
        (SeatPointId, IsSeated) = (-1, false);
    }

    internal void ReserveStove(int pointId) => Ways.SetSpecialPointState(stove = pointId, NpcItem.id);

    internal void LeaveStove()
    {
        Ways.RemoveSpecialPointState(stove, NpcItem.id);
        stove = -1;
    }

    public void SetCurOrderData(RestaurantOrderData orderData) => CurOrderData = orderData;

    /// <summary>A guest wants a dish.</summary>
    internal void PostOrder(int recipe)
    {
        CurOrderData = new() { TransactionId = recipe, RestaurantId = CurRestaurantId, FromCharacter = this };
        InformationManager.Instance.AddOrderToNewDic(CurRestaurantId, CurOrderData);
    }

    /// <summary>One of the staff hands the kitchen the order that they hold, to be cooked from the start.</summary>
    internal void PassOrderToKitchen()
    {
        if (CurOrderData is { FromCharacter: not null } order)
        {
            order.StateType = OrderStateType.HaveOrder;
            InformationManager.Instance.AddOrderToRestaurantDic(order.RestaurantId, order);
        }
        CurOrderData = null;
    }

    /// <summary>One of the staff drops everything and strolls. Whoever calls this has seen to the order.</summary>
    internal void StopWork()
    {
        CurOrderData = null;
        DestroyEquip();
        ChangeState(NpcStateType.IdleAbout);
    }

    /// <summary>Says a line of the guests' and staff's own table.</summary>
    /// <param name="endCall">After its time, or at once for a line that doesn't exist; for a picture, when it is tapped.</param>
    /// <param name="replace">The name of whoever is spoken to.</param>
    public void BubblePop(int langId, Action endCall = null, float time = RemarkSeconds, bool canClick = false, bool isKeep = false, string replace = null)
    {
        if (StaticDataManager.instance.NpcAiLangMap.GetItem(langId) is not { } line)
            endCall?.Invoke();
        else if (line.type == PictureBubble)
            BubbleImagePop(line.value, endCall, time, canClick, isKeep);
        else
            BubbleTextPop(string.IsNullOrEmpty(replace) ? line.value : StoryTools.ParseNpcDialogText(line.value, replace), endCall, time);
    }

    public void BubbleTextPop(string talk, Action endCall, float time)
    {
        if (endCall is not null)
            this.After(time, endCall);
        if (IsShown && Character.CanBeRead)
            Character.SayAIBubble(talk, Character.HasRoomToLeft, time, false);
    }

    public void BubbleImagePop(string talk, Action endCall, float time, bool canClick, bool isKeep)
    {
        m_IsKeepShow = isKeep;
        if (IsShown)
            Character.SayEmojiBubble(talk, canClick, time, endCall, isKeep, m_ResidentIconScale);
    }

    /// <summary>Chooses the picture for what it has to offer.</summary>
    public void SetResidentBubble(NpcBubbleType offer)
    {
        switch (offer)
        {
            case NpcBubbleType.Bubble_None:
                Character.HideEmojiBubble();
                HideEmojiBubble();
                break;
            case NpcBubbleType.Bubble_Eat when OrderCbList is [var dish, ..]:
                ChangeEmojiImage(dish.PicName, new(DishInBubble));
                break;
            case NpcBubbleType.Bubble_Answer:
                ChangeEmojiImage("ui_common_questions", Vector3.One);
                break;
            case NpcBubbleType.Bubble_Dialog:
                ChangeEmojiImage("ui_common_story", Vector3.One);
                break;
        }
    }

    public void ChangeEmojiImage(string imageName, Vector3 scale) => (ResidentIconName, m_ResidentIconScale) = (imageName, scale);
    public void HideEmojiBubble() => ChangeEmojiImage(null, Vector3.One);

    public virtual void OnTouchDown()
    {
        if (!GuideManager.Instance.IsPlayGuide())
            m_StartTime = TimeManager.Instance.GetTimeStamp(false);
    }

    public virtual void OnTouchUp()
    {
        if (!GuideManager.Instance.IsPlayGuide())
            TouchInterval = TimeManager.Instance.GetTimeStamp(false) - m_StartTime;
    }

    /// <summary>Where it aims at to reach a point.</summary>
    protected virtual Vector3 Aim(ITownMapPathPoint from, ITownMapPathPoint to) => to.Point;

    void Reserve(List<int> route)
    {
        m_Path.Clear();
        Ways.RemovePointStateByNPC(NpcItem.id, WalkerKind);
        Ways.SetPointState(CurMoveEndPointID, NpcItem.id, WalkerKind);
        foreach (int point in route)
        {
            m_Path.Enqueue(point);
            Ways.SetPointState(point, NpcItem.id, WalkerKind);
        }
    }

    void WalkOn()
    {
        if (!m_Path.TryDequeue(out int next))
        {
            Character.PlayWait();
            return;
        }
        var from = CurPointInfo;
        // The actor takes no walk while it turns.
        Character.StopMove();
        Ways.RemovePointState(CurPointID, NpcItem.id, WalkerKind);
        (CurMoveEndPointID, legBegan) = (next, Clock.Tick);
        legEnd = Aim(from, CurPointInfo);
        Character.MoveTo(legEnd, MoveSpeed, MoveEnd);
    }
}
