/// <summary>The guest's side of the talk over an order.</summary>
public sealed class NpcOrderingState(NpcFSMManager fsm) : NpcSeatedState(fsm)
{
    public override NpcStateType StateType => NpcStateType.Ordering;

    public override void OnEnter()
    {
        Npc.Character.HideEmojiBubble();
        base.OnEnter();
    }

    public override void OnUpdate()
    {
        if (!IsPlayAction && Order?.StateType >= OrderStateType.HaveOrder)
            FSM.ChangeState(NpcStateType.WaitFood);
    }

    public override void OnReset(object[] args)
    {
        if (args is not [int talk, int line] || Order?.ToCharacter?.FSM?.CurrentState is not NpcOrderState waiter)
            return;
        // The waiter knows whether he still waits for this answer when it comes.
        var answered = waiter.AwaitAnswer(talk, line + 1);
        if (StoryDataManager.Instance.NpcOrderDialogMap.GetItem(talk)?.customerList is { } lines && line < lines.Count)
            Npc.BubblePop(lines[line], answered, NpcOrderState.LineSeconds);
        else
            answered();
    }
}
