/// <summary>A hungry guest goes to the door, and in if there is a seat and a waiter.</summary>
public sealed class NpcToMealState(NpcFSMManager fsm) : NpcState(fsm)
{
    public override NpcStateType StateType => NpcStateType.ToMeal;

    public override void OnEnter()
    {
        Npc.BubblePop(Npc.NpcItem.dialogue1);
        WalkTo(PointOf(MapPointType.DoorEnterPoint));
    }

    public override void OnUpdate()
    {
        if (!HasArrived)
            return;
        int seat = Ways.GetIdleSeatPointId(Npc.CurRestaurantId);
        bool isServed = Npcs.CheckAreaHasNpcByType(Npc.CurRestaurantId, CharacterAiType.Waiter);
        if (seat < 0 || !isServed)
        {
            FSM.ChangeState(NpcStateType.Exit);
            Npc.BubblePop(isServed ? Npc.NpcItem.dialogue5 : Npc.NpcItem.dialogue6);
            return;
        }
        Npc.ReserveSeat(seat);
        FSM.ChangeState(NpcStateType.ReadySit);
    }
}
