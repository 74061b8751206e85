/// <summary>
/// Runs NpcGreetingState's behaviour under the state Welcome, adding nothing else.
/// </summary>
public sealed class NpcWelcomeState(NpcFSMManager fsm) : NpcGreetingState(fsm)
{
    public override NpcStateType StateType => NpcStateType.Welcome;
}
