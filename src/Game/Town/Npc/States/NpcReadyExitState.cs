/*
 * Says a parting line, gets the guest up and walks to the exit of the restaurant, where
 * NpcExitState takes over. OnEnter reaches Leave through the end of the clip, or directly without
 * one. OnUpdate waits for the arrival, which doesn't count while the clip runs.
 */
using QTK;

/// <summary>From the seat to the door.</summary>
public sealed class NpcReadyExitState(NpcFSMManager fsm) : NpcState(fsm)
{
    public override NpcStateType StateType => NpcStateType.ReadyExit;

    public override void OnEnter()
    {
        // Without an order, or with one at any other stage, it is dialogue6.
        Npc.BubblePop(Order?.StateType == OrderStateType.Delivered ? Npc.NpcItem.dialogue4 : Npc.NpcItem.dialogue6);
        if (Npc.ActionOf(NpcActionType.StandUp) is { } rising)
        {
            Do(rising, Leave);
            return;
        }
        Log.E("没有找到角色ID为 {0} 的起立动画，直接移动到餐厅出口 (no animation for standing up: goes to the exit at once)", Npc.NpcItem.CharacterID);
        Leave();
    }

    public override void OnUpdate()
    {
        if (HasArrived)
            FSM.ChangeState(NpcStateType.Exit);
    }

    void Leave()
    {
        int door = PointOf(MapPointType.DoorExitPoint);
        if (door < 0)
            Log.E("角色ID为 {0} 的没有找到餐厅出口 (no way out of the restaurant)", Npc.NpcItem.CharacterID);
        // WalkTo(-1) would keep the old target, so BornPointID stands in for a missing door.
        WalkTo(door < 0 ? Npc.BornPointID : door);
    }
}
