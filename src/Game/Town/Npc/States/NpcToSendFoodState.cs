/// <summary>A waiter carries the dish to its guest.</summary>
public sealed class NpcToSendFoodState(NpcFSMManager fsm) : NpcState(fsm)
{
    public override NpcStateType StateType => NpcStateType.ToSendFood;

    public override void OnEnter()
    {
        // Matches only if the order, its guest and a seat of 0 or more exist; a SeatPointId of -1
        // ends here as well.
        if (Order?.FromCharacter is not { SeatPointId: >= 0 and var seat })
        {
            QTK.Log.E("服务员没有顾客的订单，进入待机状态 (the waiter has no order: waits)");
            DropOrder();
            return;
        }
        Npc.CarryDish(Order.TransactionId);
        // A negative serving point sends the waiter to the guest's seat itself.
        WalkTo(ServingPoint() is >= 0 and var sendPointId ? sendPointId : seat);
    }

    public override void OnUpdate()
    {
        if (HasArrived)
            Face(Serve);
    }

    void Serve()
    {
        Npc.PutDownDish(Order.TransactionId);
        Handle(NpcActionType.PutFood, () =>
        {
            // NpcWaitFoodState goes on to Eat when it sees Delivered, so this is set before the
            // order is dropped.
            Order.StateType = OrderStateType.Delivered;
            DropOrder();
        });
    }
}
