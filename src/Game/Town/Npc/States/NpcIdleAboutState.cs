/// <summary>From point to point: a guest until hunger comes, the staff until work does.</summary>
public sealed class NpcIdleAboutState(NpcFSMManager fsm) : NpcState(fsm)
{
    /// <summary>Hunger grows with the cube of the seconds strolled.</summary>
    const float Appetite = 0.0005f;

    /// <summary>
    /// Seconds strolled since the state was entered, without those spent busy; hunger is worked out
    /// from it.
    /// </summary>
    float durationTime;
    float playActionTime;
    float playActionDuration;

    public override NpcStateType StateType => NpcStateType.IdleAbout;

    bool IsPurifier => Npc.ChaAiType == CharacterAiType.Purifier;

    public override void OnEnter()
    {
        (durationTime, playActionTime, playActionDuration) = (0, 0, TimeToNextPastime());
        Npc.DestroyEquip();
        Npc.Character.PlayWait(true);
        WalkTo(IsPurifier ? Ways.GetNextPointByPointId(Npc.NpcItem.id, Npc.CurPointID, MapPointType.PurifierWalkPoint) : NextPoint());
    }

    public override void OnUpdate()
    {
        if (IsPlayAction)
            return;
        durationTime += Clock.Delta;
        playActionTime += Clock.Delta;
        // The order matters: TakeWork may already have changed the state, and PassTheTime may have
        // begun a turn, so a new walk starts only if both return false.
        if (IsGuest)
            GrowHungry();
        else if (Npc.IsAtTarget && !TakeWork() && !PassTheTime())
            WalkTo(NextPoint());
    }

    void GrowHungry()
    {
        // Worked out afresh from the whole time, not added up: after 20 seconds it is 8000 *
        // 0.0005 = 4, after 100 seconds 500.
        Npc.ConsumeHunger = durationTime * durationTime * durationTime * Appetite;
        // Only at a point of the ways, and once for each.
        if (Npc.CurPointID != Npc.EndPointID)
            return;
        // Sets the next mark, so the check above stays shut until CurPointID reaches it.
        Npc.EndPointID = Npc.CurMoveEndPointID;
        // With InitialHunger 100 and hunger1 60, 40 must be used up, which takes about 43 seconds;
        // the guest then goes to eat from the next point reached.
        if (Npc.InitialHunger - Npc.ConsumeHunger <= Npc.NpcItem.hunger1)
            FSM.ChangeState(NpcStateType.ToMeal);
        else if (Npc.IsAtTarget)
            WalkTo(NextPoint());
    }

    /// <returns>Whether it has found something to do.</returns>
    bool PassTheTime()
    {
        if (playActionTime < playActionDuration || Npc.CurPointInfo?.AnyAction() is not { } pastime)
            return false;
        playActionTime = 0;
        Begin(pastime);
        // Face has made the state busy, so this is true unless the turn ended at once and the
        // pastime had neither clip nor remark. Then the caller walks on.
        return IsPlayAction;
    }

    void Begin(ActionInfo pastime) => Face(() => PlayStateAction(pastime, null, true));

    int NextPoint() => IsGuest
        ? Ways.GetGuestNextPoint(MapPointType.WalkPoint)
        : Ways.GetServerNextPoint(Npc.NpcItem.id, Npc.CurRestaurantId, IsPurifier ? MapPointType.PurifierWalkPoint : MapPointType.WaiterWalkPoint);
}
