/// <summary>The combo is lost: the dog sulks until a letter is found.</summary>
public sealed class SadState(StateMachine machine) : MascotState(machine, StateType.SadState, "02shiwang_begin", false, 2)
{
    protected override void OnTimeout()
    {
        Play("02shiwang_idle", true);
        m_canAnim = false;
    }
}
