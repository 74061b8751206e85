/// <summary>A guest has ordered.</summary>
public sealed class NpcWaitFoodState(NpcFSMManager fsm) : NpcSeatedState(fsm)
{
    public override NpcStateType StateType => NpcStateType.WaitFood;

    public override void OnUpdate()
    {
        // A dish that the player has paid for is ordered anew.
        if (Order?.StateType == OrderStateType.Ordering)
            FSM.ChangeState(NpcStateType.Ordering);
        else if (!IsPlayAction && Order?.StateType == OrderStateType.Delivered)
            FSM.ChangeState(NpcStateType.Eat);
        else
            AwaitService();
    }
}
