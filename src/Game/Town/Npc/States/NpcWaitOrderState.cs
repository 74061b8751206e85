/// <summary>A guest sits down, makes up their mind and waits for somebody to come.</summary>
public sealed class NpcWaitOrderState(NpcFSMManager fsm) : NpcSeatedState(fsm)
{
    public override NpcStateType StateType => NpcStateType.WaitOrder;

    public override void OnEnter()
    {
        Npc.PostOrder(Player.npcModel.PaidDishOf(Npc.NpcItem.id) ?? CookBookManager.Instance.GetRecipeByRandom());
        base.OnEnter();
    }

    public override void OnUpdate()
    {
        if (Order?.StateType == OrderStateType.Ordering)
            FSM.ChangeState(NpcStateType.Ordering);
        else if (Order?.StateType >= OrderStateType.HaveOrder)
            FSM.ChangeState(NpcStateType.WaitFood);
        else
            AwaitService();
    }
}
