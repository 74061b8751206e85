using QTK;

/// <summary>One thing that a guest or a member of the staff does. What it waits for (a turn, a clip, a timer) no longer calls back once it is left.</summary>
public abstract class NpcState(NpcFSMManager fsm)
{
    /// <summary>Runs of a clip that is ended by something else.</summary>
    const int Endless = 10000;
    const float RemarkSeconds = 6;
    const int LeastBetweenPastimes = 60, MostBetweenPastimes = 120;

    int timesLeft;

    public abstract NpcStateType StateType { get; }
    public NpcFSMManager FSM { get; private set; } = fsm;
    /// <summary>Handed over before the state is entered.</summary>
    public object Parameter { get; private set; }
    /// <summary>It is busy with a turn, a clip or a timer.</summary>
    public bool IsPlayAction { get; protected set; }

    protected static NpcManager Npcs => NpcManager.Instance;
    protected static TownWayPointManager Ways => TownWayPointManager.Instance;
    protected static InformationManager Board => InformationManager.Instance;

    protected NpcAiBase Npc => FSM.Npc;
    protected RestaurantOrderData Order => Npc.CurOrderData;
    protected bool HasArrived => !IsPlayAction && Npc.IsAtTarget;
    protected bool IsGuest => Npc.ChaAiType == CharacterAiType.Guest;

    public void SetParameter(object _parameter) => Parameter = _parameter;

    public virtual void OnEnter() { }
    public virtual void OnUpdate() { }

    /// <summary>The other side of a talk over an order has spoken: the talk's id, and the number of the line to say.</summary>
    public virtual void OnReset(object[] args) { }

    public virtual void OnExit()
    {
        timesLeft++;
        IsPlayAction = false;
        TimeManager.Instance.ClearSchedule(this);
    }

    public void Dispose()
    {
        (Parameter, FSM, IsPlayAction) = (null, null, false);
        TimeManager.Instance.ClearSchedule(this);
    }

    /// <summary>Passes the time as a point of the ways suggests. Without a clip and without a remark nobody is called back.</summary>
    public void PlayStateAction(ActionInfo actionInfo, Action endCall, bool isTalk)
    {
        IsPlayAction = false;
        if (Npc.ActionOf((NpcActionType)actionInfo.ActionId) is not { } action)
            Log.I("没有找到NPC {0} 的 {1} 动作 (this person has no such action)", Npc.NpcItem.id, actionInfo.ActionId);
        else if (actionInfo.PlayTime > 0)
            KeepDoing(action, actionInfo.PlayTime, endCall);
        else
            Do(action, endCall);
        if (!isTalk || actionInfo.DiglogId < 1)
            return;
        Npc.BubblePop(actionInfo.DiglogId);
        if (!IsPlayAction)
            BusyFor(RemarkSeconds, endCall);
    }

    protected static float TimeToNextPastime() => Npcs.RandomIntervalScale(LeastBetweenPastimes, MostBetweenPastimes);

    /// <summary>Makes the state busy until what is returned is called.</summary>
    protected Action BusyUntil(Action then)
    {
        IsPlayAction = true;
        int visit = timesLeft;
        return () =>
        {
            if (visit != timesLeft)
                return;
            IsPlayAction = false;
            then?.Invoke();
        };
    }

    protected void BusyFor(float seconds, Action then) => this.After(seconds, BusyUntil(then));

    /// <summary>Turns the way that one looks at this point, if there is one.</summary>
    protected void Face(Action then) => Npc.Rotating(Npc.CurPointInfo?.RotationAngle ?? 0, BusyUntil(then));

    /// <summary>Plays an action once, with the things that belong to it.</summary>
    protected void Do(INpcActionItem action, Action then)
    {
        Npcs.SetCharacterEquip(action, Npc.Character);
        Npc.PlayAction(action.ActionRes, BusyUntil(EmptyHanded(then)));
    }

    protected void KeepDoing(INpcActionItem action, float seconds, Action then)
    {
        KeepDoing(action);
        BusyFor(seconds, EmptyHanded(then));
    }

    protected void KeepDoing(INpcActionItem action)
    {
        Npcs.SetCharacterEquip(action, Npc.Character);
        Npc.PlayAction(action.ActionRes, null, Endless, 0, true, WrapMode.Loop);
    }

    /// <summary>Plays an action once and keeps the dish; without a clip it goes on at once.</summary>
    protected void Handle(NpcActionType type, Action then)
    {
        if (Npc.ActionOf(type) is { } action)
            Npc.PlayAction(action.ActionRes, BusyUntil(then));
        else
            then();
    }

    /// <param name="pointId">With -1 the target stays as it is.</param>
    protected void WalkTo(int pointId)
    {
        if (pointId >= 0)
            Npc.SetTargetPointID(pointId);
        Npc.Move();
    }

    /// <summary>Any point of a kind in its own restaurant, or -1.</summary>
    protected int PointOf(MapPointType kind) => Ways.GetPointByDiningroodIdAndPointType(Npc.CurRestaurantId, kind, null, -1, false)?.id ?? -1;

    /// <summary>Where one stands to see to the guest of the order, or -1.</summary>
    protected int ServingPoint() => Ways.GetRecentlyPointByPointIdAndType(Order.RestaurantId, MapPointType.SendMealsPoint, Order.FromCharacter.SeatPointId);

    protected void DropOrder()
    {
        Npc.SetCurOrderData(null);
        FSM.ChangeState(NpcStateType.Idle);
    }

    /// <summary>Takes what the board has for this role: serving comes before cooking, and cooking before new orders.</summary>
    protected bool TakeWork()
        => FSM.HasState(NpcStateType.ToSendFood) && Take(static id => Board.GetFinishOrderByRestaurantID(id), OrderStateType.Sending, NpcStateType.TakeFood)
        || FSM.HasState(NpcStateType.Cook) && Take(static id => Board.GetRestaurantOrderByRestaurantID(id), OrderStateType.Making, NpcStateType.Cook)
        || FSM.HasState(NpcStateType.Order) && Take(static id => Board.GetNewOrderByRestaurantID(id), null, NpcStateType.Order);

    bool Take(Func<int, RestaurantOrderData> nextOf, OrderStateType? progress, NpcStateType work)
    {
        foreach (int restaurant in Npc.ServerIdList)
        {
            if (nextOf(restaurant) is not { } order)
                continue;
            (order.StateType, order.ToCharacter) = (progress ?? order.StateType, Npc);
            Npc.SetCurOrderData(order);
            FSM.ChangeState(work);
            return true;
        }
        return false;
    }

    Action EmptyHanded(Action then) => () =>
    {
        Npcs.ClearCharacterEquip(Npc.Character);
        then?.Invoke();
    };
}
