/// <summary>Goes to a guest, talks the order over line by line, and hands it to the kitchen.</summary>
public sealed class NpcOrderState(NpcFSMManager fsm) : NpcState(fsm)
{
    internal const float LineSeconds = 3;

    public override NpcStateType StateType => NpcStateType.Order;

    /// <summary>
    /// Null also when the order still names a guest who no longer exists, so ask this and not
    /// FromCharacter.
    /// </summary>
    NpcAiBase Guest => Order?.FromCharacter is { } guest && guest.Exists() ? guest : null;

    public override void OnEnter()
    {
        if (Guest is null)
        {
            DropOrder();
            return;
        }
        // ServingPoint reads the order's guest, so it may only be called after the check above. It
        // gives -1 when there is no such point.
        if (ServingPoint() is >= 0 and var orderPointId)
        {
            WalkTo(orderPointId);
            return;
        }
        QTK.Log.E(Npc.NpcItem.id + "没有找到座位点 {0} 对应的点餐点 (no place to order from at this seat)", Guest.SeatPointId);
        Finish();
    }

    public override void OnUpdate()
    {
        if (!HasArrived)
            return;
        Order.StateType = OrderStateType.Ordering;
        Face(TakeOrder);
    }

    public override void OnReset(object[] args)
    {
        if (args is [int talk, int line] && StoryDataManager.Instance.NpcOrderDialogMap.GetItem(talk)?.waiterList is { } lines && line < lines.Count)
            Say(lines[line], talk, line);
        else
            Finish();
    }

    /// <summary>What the guest calls after speaking, for the waiter to go on with this line.</summary>
    internal Action AwaitAnswer(int talk, int line) => BusyUntil(() => OnReset([talk, line]));

    void TakeOrder()
    {
        if (Npc.ActionOf(NpcActionType.OrderDishes) is not { } writing)
        {
            Finish();
            return;
        }
        // Loops without a callback behind the whole talk; the bubbles or the timer below decide
        // when it goes on.
        KeepDoing(writing);
        if (Npcs.GetRandomOrderDialog() is { waiterList: [var first, ..] } talk)
            Say(first, talk.id, 0);
        else
            BusyFor(LineSeconds, Finish);
    }

    void Say(int text, int talk, int line)
    {
        string name = Guest is { } guest ? StoryTools.ParseDialogText(guest.Character.ChaData.gameName) : null;
        Npc.BubblePop(text, BusyUntil(() => HandOver(talk, line)), LineSeconds, replace: name);
    }

    void HandOver(int talk, int line)
    {
        // The guest may still be on the way to the seat, or hold another order by now. Nobody
        // would answer then, so the talk ends here instead of waiting for ever.
        if (Guest is { FSM.CurrentState: NpcOrderingState answering } guest && guest.CurOrderData == Order)
            answering.OnReset([talk, line]);
        else
            Finish();
    }

    /// <summary>
    /// The talk is only for show: a missing point, clip or answer also leads here, so the order
    /// still reaches the kitchen. Only a missing guest makes OnEnter drop it.
    /// </summary>
    void Finish()
    {
        Npc.PassOrderToKitchen();
        FSM.ChangeState(NpcStateType.Idle);
    }
}
