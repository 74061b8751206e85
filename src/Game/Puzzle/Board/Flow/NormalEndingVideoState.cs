/// <summary>The end of a level with a single board.</summary>
public sealed class NormalEndingVideoState(StateMachine machine) : EndingVideoState(machine);
