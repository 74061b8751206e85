/// <summary>Staff go back to their place and look out for work; when none comes they stroll, or pass the time. A guest just stands.</summary>
public sealed class NpcIdleState(NpcFSMManager fsm) : NpcState(fsm)
{
    const float waitTime = 10;

    float waitDelayTime;

    public override NpcStateType StateType => NpcStateType.Idle;

    public override void OnEnter()
    {
        waitDelayTime = 0;
        Npc.DestroyEquip();
        Npc.Character.PlayWait(true);
        WalkTo(IsGuest ? Npc.CurMoveEndPointID : Npc.BornPointID);
    }

    public override void OnUpdate()
    {
        if (IsPlayAction || IsGuest || TakeWork() || (waitDelayTime += Clock.Delta) <= waitTime)
            return;
        waitDelayTime = 0;
        if (FSM.HasState(NpcStateType.IdleAbout))
            FSM.ChangeState(NpcStateType.IdleAbout);
        else
            PassTheTime();
    }

    void PassTheTime()
    {
        if (Npc.CurPointInfo?.AnyAction() is { } pastime)
            Face(() => PlayStateAction(pastime, () => Npc.Character.PlayWait(), true));
    }
}
