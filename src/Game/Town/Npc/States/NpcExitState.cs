/// <summary>From the door down the street, and out of the town.</summary>
public sealed class NpcExitState(NpcFSMManager fsm) : NpcState(fsm)
{
    public override NpcStateType StateType => NpcStateType.Exit;

    public override void OnEnter()
    {
        WalkTo(Npc.BornPointID);
        Npc.SetCurOrderData(null);
    }

    public override void OnUpdate()
    {
        if (HasArrived)
            Npcs.HideNpc(Npc.NpcItem.id);
    }
}
