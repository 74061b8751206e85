/// <summary>A guest sits under an event's bubble. Only the event ends this.</summary>
public sealed class NpcSceneEventState(NpcFSMManager fsm) : NpcSeatedState(fsm)
{
    const int SubEventBubble = 1;

    public override NpcStateType StateType => NpcStateType.SceneEvent;

    public override void OnEnter()
    {
        Player.sceneEventModel.AddSubEvent(Npc.CurSubEvent);
        Npc.Character.ShowEventBubble(new() { SceneEventType = SubEventBubble, SubEvent = Npc.CurSubEvent, TownPoint = Npc.CurPointInfo });
        base.OnEnter();
    }

    public override void OnUpdate()
    {
        // A dish that is paid for is eaten, also when the waiter was called away from it.
        if (Order is { StateType: OrderStateType.Delivered } && Npcs.BrainOf(Npcs.EventServerNpcId)?.CurSubEvent?.character != Npc.Character)
            FSM.ChangeState(NpcStateType.Eat);
        else
            PassTheTime(false);
    }
}
