/// <summary>Comes up again when the shop has closed.</summary>
public sealed class DogShow(StateMachine machine) : MascotState(machine, StateType.DogShow, "01show", false, 1.4f)
{
    protected override void OnTimeout() => m_Machine.ChangeState(StateType.IdleState);
}
