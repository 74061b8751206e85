/// <summary>
/// Names the states of the NPC state machine; ChangeState takes one to switch.
/// </summary>
public enum NpcStateType
{
    None, Birth, Idle, IdleAbout, ToMeal, ReadySit, WaitOrder, Ordering, WaitFood, Eat, ReadyExit, Exit, Order, Cook, CookTakefood, CookSend, TakeFood,
    ToSendFood, LineUp, Rest, Talk, Farewell, Welcome, ToSceneEvent, ReadySceneEvent, SceneEvent,
}
