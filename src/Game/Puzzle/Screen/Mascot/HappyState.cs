/// <summary>Hops for joy.</summary>
public sealed class HappyState(StateMachine machine) : MascotState(machine, StateType.HappyState, "01kaixin", false, 1)
{
    protected override void OnTimeout() => m_Machine.ChangeState(StateType.IdleState);
}
