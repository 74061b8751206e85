using QTK;

/// <summary>The lobby manager says a line and makes a gesture; both come as the state's parameter.</summary>
public abstract class NpcGreetingState(NpcFSMManager fsm) : NpcState(fsm)
{
    public override void OnEnter()
    {
        if (Parameter is not ActionInfo greeting)
        {
            Log.E("没有找到角色ID为 {0} 的欢迎动画信息 (no animation for greeting)", Npc.NpcItem.CharacterID);
            Finish();
            return;
        }
        Npc.StopWalk();
        Npc.BubblePop(greeting.DiglogId);
        if (Npc.ActionOf((NpcActionType)greeting.ActionId) is { } gesture)
        {
            Do(gesture, Finish);
            return;
        }
        Log.E("没有找到角色ID为 {0} 的动作ID为 {1} 的动作 (this person has no such action)", Npc.NpcItem.CharacterID, greeting.ActionId);
        Finish();
    }

    void Finish() => FSM.ChangeState(NpcStateType.Idle);
}
