/// <summary>Serves, and does whatever nobody else was hired for.</summary>
public sealed class NpcWaiterAi : NpcAiBase
{
    public override CharacterAiType ChaAiType => CharacterAiType.Waiter;

    protected override IEnumerable<NpcState> States()
    {
        List<NpcState> states = [new NpcIdleState(FSM), new NpcIdleAboutState(FSM), new NpcTakefoodState(FSM), new NpcToSendFoodState(FSM)];
        // Taking orders falls to him only when no receptionist is found for his ServerIdList, as
        // checked when this list is built.
        if (!Npcs.HasNpcByType(ServerIdList, (int)CharacterAiType.Receptionist))
            states.Add(new NpcOrderState(FSM));
        // Without a chef he gets two of the chef's states, but not NpcCookSendState:
        // NpcTakefoodState and NpcToSendFoodState are already in his list.
        if (!Npcs.HasNpcByType(ServerIdList, (int)CharacterAiType.Chef))
            states.AddRange(new NpcCookState(FSM), new NpcCookTakefoodState(FSM));
        return [.. states, new NpcBirthState(FSM), new NpcErrandState(FSM)];
    }

    public override void OnTouchUp()
    {
        base.OnTouchUp();
        if (WasTapped)
            QTK.Log.I("<color=#ff0000>点击了ID为 {0} 的服务员</color> (waiter pressed)", NpcItem.id);
    }
}
