/// <summary>A guest sits under an event's bubble, or its waiter stands by. Only the event ends this.</summary>
public sealed class NpcSceneEventState(NpcFSMManager fsm) : NpcSeatedState(fsm)
{
    const int SubEventBubble = 1;

    public override NpcStateType StateType => NpcStateType.SceneEvent;

    public override void OnEnter()
    {
        if (!IsGuest)
        {
            Npc.DestroyEquip();
            Npc.Character.PlayWait(true);
            Face(null);
            return;
        }
        ObjectManager.instance.sceneEventModel.AddSubEvent(Npc.CurSubEvent);
        Npc.Character.ShowEventBubble(new() { SceneEventType = SubEventBubble, SubEvent = Npc.CurSubEvent, TownPoint = Npc.CurPointInfo });
        base.OnEnter();
    }

    public override void OnUpdate()
    {
        if (IsGuest)
            PassTheTime(false);
    }
}
