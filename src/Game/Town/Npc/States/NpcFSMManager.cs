/// <summary>The states of one brain. A change to a state that it doesn't have is ignored: that is how the roles share the work.</summary>
public sealed class NpcFSMManager(NpcAiBase npcAi)
{
    readonly Dictionary<NpcStateType, NpcState> mNpcStateDic = [];

    public NpcAiBase Npc { get; private set; } = npcAi;
    public NpcState CurrentState { get; private set; }
    public NpcStateType StateType => CurrentState?.StateType ?? NpcStateType.None;

    public void AddState(NpcState state) => mNpcStateDic.TryAdd(state.StateType, state);

    /// <summary>The current state stays so until the next change.</summary>
    public void RemoveState(NpcStateType stateType) => mNpcStateDic.Remove(stateType);

    public NpcState GetState(NpcStateType stateType) => mNpcStateDic.GetValueOrDefault(stateType);
    public bool HasState(NpcStateType stateType) => mNpcStateDic.ContainsKey(stateType);

    public void OnUpdate() => CurrentState?.OnUpdate();

    /// <summary>A state may change again while it is being entered.</summary>
    public void ChangeState(NpcStateType stateType)
    {
        if (stateType == StateType || GetState(stateType) is not { } next)
            return;
        CurrentState?.OnExit();
        CurrentState = next;
        next.OnEnter();
    }

    public void Dispose()
    {
        CurrentState?.OnExit();
        foreach (var state in mNpcStateDic.Values)
            state.Dispose();
        mNpcStateDic.Clear();
        (CurrentState, Npc) = (null, null);
    }

    public void PrintAllState() => QTK.Log.I($"{string.Concat(mNpcStateDic.Keys.Select(static type => $"[{type}] "))}currentState:[{StateType}]");
}
