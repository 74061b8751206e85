/// <summary>An event's guest goes to the door, and in if there is a seat.</summary>
public sealed class NpcToSceneEventState(NpcFSMManager fsm) : NpcState(fsm)
{
    public override NpcStateType StateType => NpcStateType.ToSceneEvent;

    public override void OnEnter() => WalkTo(PointOf(MapPointType.DoorEnterPoint));

    public override void OnUpdate()
    {
        if (!HasArrived)
            return;
        // GetIdleSeatPointId gives -1 when no built seat is free or the area has no seats, so the
        // test below accepts 0. Unlike NpcToMealState, no waiter is required here.
        int seat = Ways.GetIdleSeatPointId(Npc.CurRestaurantId);
        if (seat >= 0)
        {
            // The seat is reserved before the state changes, since ReadySceneEvent is entered only
            // with a place found.
            Npc.ReserveSeat(seat);
            FSM.ChangeState(NpcStateType.ReadySceneEvent);
            return;
        }
        QTK.Log.I("<color=#ff0000>执行事件，没有找到空位,改为离开</color> (no free place at the event: leaves)");
        FSM.ChangeState(NpcStateType.Exit);
        Npc.BubblePop(Npc.NpcItem.dialogue5);
    }
}
