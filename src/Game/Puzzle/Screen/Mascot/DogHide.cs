/// <summary>Ducks away while the shop is open.</summary>
public sealed class DogHide(StateMachine machine) : MascotState(machine, StateType.DogHide, "01over");
