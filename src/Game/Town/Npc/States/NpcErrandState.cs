/// <summary>The waiter of a town event. He hurries near to what the player looks at; once it is paid for, he goes the rest of the way and does it.</summary>
public sealed class NpcErrandState(NpcFSMManager fsm) : NpcState(fsm)
{
    /// <summary>Times his usual speed.</summary>
    const float Haste = 2.5f;
    /// <summary>He stands by at least so many world units off, unless he is nearer already.</summary>
    const float LastStretch = 1.2f;
    /// <summary>All of him and his plate, from his feet.</summary>
    static readonly Rect Body = new(-0.5f, -0.2f, 1, 1.5f);

    float usualSpeed;
    int goal;
    /// <summary>Where he last looked for a short cut.</summary>
    int passed;
    Action onArrival;

    public override NpcStateType StateType => NpcStateType.SceneEvent;

    /// <summary>What was paid for has yet to begin.</summary>
    bool IsOnTheWay => onArrival is not null;

    public override void OnEnter() => usualSpeed = Npc.MoveSpeed;

    public void StandBy(int pointId)
    {
        DropAll();
        goal = pointId;
        SetOff();
    }

    /// <param name="dish">Null for a chore.</param>
    public void Run(int pointId, INpcActionItem action, ICookBookVO dish, Action done)
    {
        DropAll();
        if (dish is not null)
        {
            Npc.PickUpDish(dish.ID, NpcActionType.Food_Walk);
            Npc.CarryDish(dish.ID);
        }
        goal = pointId;
        onArrival = () =>
        {
            if (dish is not null)
                Npc.PutDownDish(dish.ID);
            Do(action, done);
        };
        SetOff();
    }

    public override void OnUpdate()
    {
        if (Npc.IsWalking && Npc.CurPointID != passed)
            SetOff();
        if (!IsOnTheWay || !HasArrived)
            return;
        var act = onArrival;
        onArrival = null;
        Face(act);
    }

    public override void OnExit()
    {
        base.OnExit();
        onArrival = null;
        Npc.SetSpeed(usualSpeed);
    }

    void DropAll()
    {
        OnExit();
        if (!Npc.IsWalking)
            Npc.StopWalk();
        Npc.DestroyEquip();
        Npc.Character.PlayWait(true);
        Npc.SetSpeed(usualSpeed * Haste);
    }

    /// <summary>What the player would not see of the way is left out.</summary>
    void SetOff()
    {
        var routes = Ways.GetPathByWayPointID(Npc.CurMoveEndPointID, goal);
        if (routes.Count == 0)
            Npc.PutAt(goal);
        List<int> way = routes.Count == 0 ? [] : routes.MinBy(route => LengthOf([Npc.CurMoveEndPointID, .. route.PointIdList])).PointIdList;
        // So many of its points lead to where he stands by.
        int near = Math.Max(0, way.Count - 1);
        while (near > 0 && LengthOf(way[(near - 1)..]) < LastStretch)
            near--;
        int unseen = IsSeen(Npc.Character.Transform.Position) ? -1 : way[..near].FindLastIndex(static id => !IsSeen(PlaceOf(id)));
        if (unseen >= 0)
            Npc.PutAt(way[unseen]);
        Npc.Follow(way[(unseen + 1)..(IsOnTheWay ? way.Count : near)]);
        passed = Npc.CurPointID;
    }

    static Vector3 PlaceOf(int pointId) => Ways.GetTownMapPointById(pointId).Point;
    static float LengthOf(List<int> way) => way.Zip(way.Skip(1), static (a, b) => (PlaceOf(a) - PlaceOf(b)).AsVector2().Length()).Sum();
    static bool IsSeen(Vector3 feet) => TownCamera.Current?.m_camera.Sees(new Rect(feet.X + Body.X, feet.Y + Body.Y, Body.Width, Body.Height)) ?? false;
}
