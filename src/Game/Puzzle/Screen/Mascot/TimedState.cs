/// <summary>A state that does something after some time.</summary>
public abstract class TimedState : State
{
    public float m_curTime;
    public float m_animTime;
    /// <summary>The time runs.</summary>
    public bool m_canAnim;

    protected TimedState(StateMachine machine, StateType type, float seconds) : base(machine) => (m_Type, m_animTime) = (type, seconds);

    public override void OnEnter() => (m_curTime, m_canAnim) = (0, true);

    public override void OnUpdate()
    {
        if (!m_canAnim)
            return;
        m_curTime += Clock.Delta;
        if (m_curTime < m_animTime)
            return;
        m_curTime = 0;
        OnTimeout();
    }

    public override void OnLeave() { }
    public override void OnDestroy() { }

    protected virtual void OnTimeout() { }
}
