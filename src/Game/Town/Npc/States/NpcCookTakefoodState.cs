/// <summary>Lifts the dish off the stove, which is free after that.</summary>
public sealed class NpcCookTakefoodState(NpcFSMManager fsm) : NpcState(fsm)
{
    public override NpcStateType StateType => NpcStateType.CookTakefood;

    public override void OnEnter()
    {
        if (Order?.StateType != OrderStateType.Completed)
        {
            DropOrder();
            return;
        }
        // Without a clip Handle goes on at once, so the dish is only picked up when there is a
        // clip to show it.
        if (Npc.ActionOf(NpcActionType.TakeFood) is not null)
            Npc.PickUpDish(Order.TransactionId);
        Handle(NpcActionType.TakeFood, () => FSM.ChangeState(Npc.ChaAiType == CharacterAiType.Waiter ? NpcStateType.ToSendFood : NpcStateType.CookSend));
    }

    public override void OnExit()
    {
        base.OnExit();
        // Ends the hold on the stove that NpcCookState left in place, also when OnEnter gave up.
        Npc.LeaveStove();
    }
}
