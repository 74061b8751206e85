/// <summary>No role has this state: whoever is given it stays as they are.</summary>
public sealed class NpcRestState(NpcFSMManager fsm) : NpcState(fsm)
{
    public override NpcStateType StateType => NpcStateType.Rest;
}
