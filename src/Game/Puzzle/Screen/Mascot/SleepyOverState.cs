/// <summary>Wakes up and stretches.</summary>
public sealed class SleepyOverState(StateMachine machine) : MascotState(machine, StateType.SleepOverState, "03sleep_over", false, 3.5f)
{
    protected override void OnTimeout() => m_Machine.ChangeState(StateType.IdleState);
}
