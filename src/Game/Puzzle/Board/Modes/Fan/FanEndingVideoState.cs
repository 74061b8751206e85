/// <summary>The last board of a fan is solved.</summary>
public sealed class FanEndingVideoState(StateMachine machine) : EndingVideoState(machine);
