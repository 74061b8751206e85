/// <summary>Proud of what was found.</summary>
public sealed class ShowOffState(StateMachine machine) : MascotState(machine, StateType.ShowOffState, "02dese", false, 2)
{
    protected override void OnTimeout() => m_Machine.ChangeState(StateType.IdleState);
}
