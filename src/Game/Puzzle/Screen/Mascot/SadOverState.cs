/// <summary>All is well again.</summary>
public sealed class SadOverState(StateMachine machine) : MascotState(machine, StateType.SadOverState, "02shiwang_over", false, 0.5f)
{
    protected override void OnTimeout()
    {
        m_canAnim = false;
        m_Machine.ChangeState(StateType.IdleState);
    }
}
