/// <summary>Somebody new on the staff turns to the player and says hello.</summary>
public sealed class NpcBirthState(NpcFSMManager fsm) : NpcState(fsm)
{
    const float ToTheFront = 180;
    const int Hello = 15;

    public override NpcStateType StateType => NpcStateType.Birth;

    /// <summary>
    /// The greeting waits for the end of the turn, and BusyUntil drops it if the state is left
    /// before that.
    /// </summary>
    public override void OnEnter() => Npc.Rotating(ToTheFront, BusyUntil(Greet));

    void Greet()
    {
        if (Npc.Character.IsShowBirthBubble)
            Npc.BubblePop(Hello);
        if (Npc.ActionOf(NpcActionType.Birth) is { } action)
        {
            Do(action, Begin);
            return;
        }
        QTK.Log.E("没有找到角色ID为 {0} 的出生动画 (no animation for coming in)", Npc.NpcItem.CharacterID);
        Begin();
    }

    /// <summary>
    /// Not each role has IdleAbout, and ChangeState ignores a state that is missing, so without
    /// this choice such a person would stay in Birth.
    /// </summary>
    void Begin() => FSM.ChangeState(FSM.HasState(NpcStateType.IdleAbout) ? NpcStateType.IdleAbout : NpcStateType.Idle);
}
