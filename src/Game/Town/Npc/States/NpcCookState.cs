/// <summary>Goes to a free stove, and cooks for as long as the recipe says.</summary>
public sealed class NpcCookState(NpcFSMManager fsm) : NpcState(fsm)
{
    const float SecondsWithoutRecipe = 10;

    public override NpcStateType StateType => NpcStateType.Cook;

    public override void OnEnter()
    {
        if (Order?.StateType != OrderStateType.Making)
        {
            DropOrder();
            return;
        }
        if (Ways.GetIdlePointByType(Npc.CurRestaurantId, MapPointType.KitchenwarePoint, Npc.CurPointID) is { } stove)
        {
            Npc.ReserveStove(stove.id);
            WalkTo(stove.id);
            return;
        }
        QTK.Log.E("ID为 {0} 的服务员没有找到区域ID为 {1} 对应的厨具点 (this waiter finds no stove in this room)", Npc.NpcItem.id, Npc.CurRestaurantId);
        // The order goes back to the board for somebody else. Cook is removed before DropOrder,
        // because TakeWork asks for that state: with it, this cook would take the same order again
        // from Idle and fail again.
        Board.AddOrderToRestaurantDic(Order.RestaurantId, Order);
        FSM.RemoveState(NpcStateType.Cook);
        DropOrder();
    }

    public override void OnUpdate()
    {
        if (HasArrived)
            Face(Cook);
    }

    public override void OnExit()
    {
        base.OnExit();
        // A completed order keeps the stove, as the dish still stands on it; NpcCookTakefoodState
        // frees it. On any other way out it is freed here.
        if (Order?.StateType != OrderStateType.Completed)
            Npc.LeaveStove();
    }

    void Cook()
    {
        // A recipe that isn't found takes 10 seconds. Without a clip the dish is done at once,
        // whatever its CookTime.
        if (Npc.ActionOf(NpcActionType.CookFood) is { } cooking)
            KeepDoing(cooking, NpcActions.RecipeOf(Order.TransactionId)?.CookTime ?? SecondsWithoutRecipe, Finish);
        else
            Finish();
    }

    void Finish()
    {
        // Set before the change of state, since both OnExit here and OnEnter of the next state
        // test for Completed.
        Order.StateType = OrderStateType.Completed;
        FSM.ChangeState(NpcStateType.CookTakefood);
    }
}
