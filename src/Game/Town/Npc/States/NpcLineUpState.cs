/// <summary>No role has this state: whoever is given it stays as they are.</summary>
public sealed class NpcLineUpState(NpcFSMManager fsm) : NpcState(fsm)
{
    public override NpcStateType StateType => NpcStateType.LineUp;
}
