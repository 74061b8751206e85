/// <summary>An event's guest goes to the seat. Who comes too late for the event orders as any other.</summary>
public sealed class NpcReadySceneEventState(NpcFSMManager fsm) : NpcState(fsm)
{
    public override NpcStateType StateType => NpcStateType.ReadySceneEvent;

    public override void OnEnter() => WalkTo(Npc.SeatPointId);

    public override void OnUpdate()
    {
        if (!HasArrived)
            return;
        var events = Player.sceneEventModel;
        bool isOn = Npc.CurSubEvent is not null && !events.GetEventFinishState() && events.CurSceneEventRestID == Npc.CurRestaurantId;
        FSM.ChangeState(isOn ? NpcStateType.SceneEvent : NpcStateType.WaitOrder);
    }
}
