/// <summary>Is glad about the results.</summary>
public sealed class JieSuanIdleState(StateMachine machine) : MascotState(machine, StateType.JieSuanIdleState, "02jiesuan_idle", true);
