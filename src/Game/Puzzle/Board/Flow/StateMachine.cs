/// <summary>Is in one state at a time, and goes from one to the next: a level from its welcome to its end, the dog from joy to sleep.</summary>
public sealed class StateMachine(object holder)
{
    readonly Dictionary<StateType, State> m_StateDic = [];
    State m_CurState;

    /// <summary>Whom the states act for.</summary>
    public T GetHolder<T>() where T : class => holder as T;

    public StateType GetCurStateType() => m_CurState?.m_Type ?? StateType.None;

    /// <returns>False when there is a state of that type already; it stays.</returns>
    public bool AddState(State state) => m_StateDic.TryAdd(state.m_Type, state);

    /// <summary>A change to the present state leaves it alone.</summary>
    /// <returns>Whether the machine is in that state now.</returns>
    public bool ChangeState(StateType type)
    {
        if (!m_StateDic.TryGetValue(type, out var next))
        {
            Log.I("m_StateDic don't contains key:" + type);
            return false;
        }
        if (next == m_CurState)
            return true;
        m_CurState?.OnLeave();
        m_CurState = next;
        next.OnEnter();
        return true;
    }

    public void OnUpdate() => m_CurState?.OnUpdate();

    public void Clear() => m_StateDic.Clear();

    public void OnDestroy()
    {
        foreach (var state in m_StateDic.Values)
            state.OnDestroy();
        m_StateDic.Clear();
    }
}
