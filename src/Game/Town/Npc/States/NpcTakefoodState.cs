/// <summary>A waiter fetches a dish from the pass.</summary>
public sealed class NpcTakefoodState(NpcFSMManager fsm) : NpcState(fsm)
{
    public override NpcStateType StateType => NpcStateType.TakeFood;

    public override void OnEnter()
    {
        // Without an order and its guest there is nobody to serve, so the waiter drops the order
        // and doesn't set out for the pass.
        if (Order?.FromCharacter is not null)
        {
            WalkTo(PointOf(MapPointType.TakeFoodPoint));
            return;
        }
        QTK.Log.E("服务员找不到取餐点进入待机状态 (no place to fetch food from: the waiter waits)");
        DropOrder();
    }

    public override void OnUpdate()
    {
        if (HasArrived)
            Face(PickUp);
    }

    void PickUp()
    {
        // The dish is picked up only when the NPC has a TakeFood action; Handle runs either way
        // and is given the change to ToSendFood.
        if (Npc.ActionOf(NpcActionType.TakeFood) is not null)
            Npc.PickUpDish(Order.TransactionId);
        Handle(NpcActionType.TakeFood, () => FSM.ChangeState(NpcStateType.ToSendFood));
    }
}
