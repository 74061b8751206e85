/// <summary>Looks around. When nothing happens for long, the dog falls asleep.</summary>
public sealed class IdleState(StateMachine machine) : MascotState(machine, StateType.IdleState, "01idle", true, 30)
{
    protected override void OnTimeout() => m_Machine.ChangeState(StateType.SleepyState);
}
