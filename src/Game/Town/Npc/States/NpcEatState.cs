/// <summary>The dish is on the table for as long as this lasts.</summary>
public sealed class NpcEatState(NpcFSMManager fsm) : NpcState(fsm)
{
    /// <summary>
    /// Kept from OnEnter, so that OnExit clears the place where the dish was laid even if
    /// CurPointID has changed by then.
    /// </summary>
    int seat;

    public override NpcStateType StateType => NpcStateType.Eat;

    public override void OnEnter()
    {
        Npcs.RemoveIdleGuest(Npc.NpcItem.id, false);
        // A guest may get here without an order; then nothing is served or laid, but the eating
        // goes on.
        if (Order is not null)
            Player.npcModel.ServePaidDish(Npc.NpcItem.id, Order.TransactionId);
        Npc.BubblePop(Npc.NpcItem.dialogue3);
        seat = Npc.CurPointID;
        if (Order is not null)
            NpcDishes.Lay(Order.TransactionId, Npc.CurRestaurantId, seat);
        if (Npc.ActionOf(NpcActionType.SitEat) is { } eating)
        {
            KeepDoing(eating, Npc.NpcItem.eatTime, Finish);
            return;
        }
        QTK.Log.E("没有找到角色ID为 {0} 的吃饭动画，改为离开状态 (no animation for eating: leaves)", Npc.NpcItem.CharacterID);
        // This leaves the state while it is still being entered: OnExit clears the dish just laid,
        // and nothing may follow here that counts on still eating.
        Finish();
    }

    public override void OnExit()
    {
        base.OnExit();
        NpcDishes.Clear(seat);
        Npc.Character.HideEmojiBubble();
    }

    void Finish()
    {
        Npc.LeaveSeat();
        FSM.ChangeState(NpcStateType.ReadyExit);
    }
}
