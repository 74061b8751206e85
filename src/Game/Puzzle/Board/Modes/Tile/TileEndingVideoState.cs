/// <summary>The last board of a strip is solved.</summary>
public sealed class TileEndingVideoState(StateMachine machine) : EndingVideoState(machine);
