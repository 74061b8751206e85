/// <summary>A chef carries the dish to the pass.</summary>
public sealed class NpcCookSendState(NpcFSMManager fsm) : NpcState(fsm)
{
    public override NpcStateType StateType => NpcStateType.CookSend;

    public override void OnEnter()
    {
        if (Order?.StateType != OrderStateType.Completed)
        {
            DropOrder();
            return;
        }
        Npc.CarryDish(Order.TransactionId);
        WalkTo(PointOf(MapPointType.MealAreaPoint));
    }

    public override void OnUpdate()
    {
        // Face makes the state busy, which turns HasArrived false, so PutDown isn't started again
        // at the next update.
        if (HasArrived)
            Face(PutDown);
    }

    void PutDown()
    {
        Npc.PutDownDish(Order.TransactionId);
        Handle(NpcActionType.PutFood, () =>
        {
            // The order must be on the list before DropOrder clears it from the Npc, or nobody
            // could find it to serve it.
            Board.AddOrderToFinishList(Order.RestaurantId, Order);
            DropOrder();
        });
    }
}
