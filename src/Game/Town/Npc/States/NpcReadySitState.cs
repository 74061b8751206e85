/// <summary>From the door to the seat.</summary>
public sealed class NpcReadySitState(NpcFSMManager fsm) : NpcState(fsm)
{
    public override NpcStateType StateType => NpcStateType.ReadySit;

    /// <summary>
    /// SeatPointId must be set before: with -1 WalkTo keeps the old target, and the guest would
    /// wait there.
    /// </summary>
    public override void OnEnter() => WalkTo(Npc.SeatPointId);

    public override void OnUpdate()
    {
        if (HasArrived)
            FSM.ChangeState(NpcStateType.WaitOrder);
    }
}
