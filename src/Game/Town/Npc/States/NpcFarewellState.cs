/// <summary>
/// Runs NpcGreetingState's line and gesture under a key of its own.
/// </summary>
public sealed class NpcFarewellState(NpcFSMManager fsm) : NpcGreetingState(fsm)
{
    public override NpcStateType StateType => NpcStateType.Farewell;
}
