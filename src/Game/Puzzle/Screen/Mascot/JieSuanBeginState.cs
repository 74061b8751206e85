/// <summary>Enters the results.</summary>
public sealed class JieSuanBeginState(StateMachine machine) : MascotState(machine, StateType.JieSuanBeginState, "02jiesuan_begin", false, 1.53f)
{
    protected override void OnTimeout() => m_Machine.ChangeState(StateType.JieSuanIdleState);
}
