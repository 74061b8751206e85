using QTK;

/// <summary>What the states at the table share: sitting down, and passing the time.</summary>
public abstract class NpcSeatedState(NpcFSMManager fsm) : NpcState(fsm)
{
    const float Patience = 10;

    float playActionTime;
    float playActionDuration;
    float unserved;

    /// <summary>Each of them sits down if need be: the waiter may be quicker than the guest.</summary>
    public override void OnEnter()
    {
        (playActionTime, playActionDuration, unserved) = (0, TimeToNextPastime(), 0);
        if (Npc.IsSeated)
            Settle();
        else
            Face(SitDown);
    }

    /// <summary>An event seats guests also where nobody serves. Afterwards they leave.</summary>
    protected void AwaitService()
    {
        if ((unserved += Clock.Delta) >= Patience)
        {
            unserved = 0;
            if (!Npcs.HasNpcByType(Npc.ServerIdList, (int)CharacterAiType.Waiter))
            {
                Npcs.ClearOrderByCharacter(Npc.Character);
                Npc.LeaveSeat();
                FSM.ChangeState(NpcStateType.ReadyExit);
                return;
            }
        }
        PassTheTime(true);
    }

    protected void PassTheTime(bool isTalk)
    {
        if (IsPlayAction || (playActionTime += Clock.Delta) < playActionDuration || Npc.CurPointInfo?.AnyAction() is not { } pastime)
            return;
        playActionTime = 0;
        PlayStateAction(pastime, Settle, isTalk);
    }

    void SitDown()
    {
        Npc.IsSeated = true;
        if (Npc.ActionOf(NpcActionType.SitDown) is null)
            Log.E("没有找到角色ID为 {0} 坐下的动画，进入坐着待机 (no animation for sitting down: sits at once)", Npc.NpcItem.CharacterID);
        Handle(NpcActionType.SitDown, Settle);
    }

    void Settle()
    {
        if (Npc.ActionOf(NpcActionType.SitIdle) is not { } sitting)
        {
            Log.E("没有找到角色ID为 {0} 坐着的待机动画，进入站立待机 (no animation for sitting: stands)", Npc.NpcItem.CharacterID);
            Npc.Character.PlayWait();
            return;
        }
        Npc.Character.SetSitWaitAni(sitting.ActionRes);
        Npc.Character.PlaySitWait();
    }
}
