/// <summary>The last board of a cube is solved.</summary>
public sealed class CubeEndingVideoState(StateMachine machine) : EndingVideoState(machine);
