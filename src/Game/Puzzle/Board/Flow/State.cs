/// <summary>One of the things that a <see cref="StateMachine"/> can be at.</summary>
public abstract class State(StateMachine machine)
{
    public StateType m_Type;
    public StateMachine m_Machine = machine;

    public abstract void OnEnter();
    /// <summary>Every frame, while the machine is in this state.</summary>
    public virtual void OnUpdate() { }
    public abstract void OnLeave();
    /// <summary>The machine is taken apart.</summary>
    public abstract void OnDestroy();

    public StateType GetStageType() => m_Type;
}
