using QTK;

/// <summary>Looks around. When the player does nothing for long, the dog falls asleep.</summary>
public sealed class IdleState(StateMachine machine) : MascotState(machine, StateType.IdleState, "01idle", true, 30)
{
    public override void OnEnter()
    {
        base.OnEnter();
        EventManager.Instance.AddEventListener(CustomEvent.EventTypeVal.AwakeDog, WaitAnew);
    }

    public override void OnLeave() => EventManager.Instance.RemoveEventListener(CustomEvent.EventTypeVal.AwakeDog, WaitAnew);
    public override void OnDestroy() => OnLeave();

    protected override void OnTimeout() => m_Machine.ChangeState(StateType.SleepyState);

    void WaitAnew(int tag, object data) => m_curTime = 0;
}
