using QTK;

/// <summary>The hint button waits. Whatever the player does, it waits anew.</summary>
public sealed class TishiIdleState(StateMachine machine) : TimedState(machine, StateType.TiShiIdleState, 30)
{
    public override void OnEnter()
    {
        base.OnEnter();
        EventManager.Instance.AddEventListener(CustomEvent.EventTypeVal.AwakeDog, WaitAnew);
    }

    public override void OnLeave() => EventManager.Instance.RemoveEventListener(CustomEvent.EventTypeVal.AwakeDog, WaitAnew);
    public override void OnDestroy() => OnLeave();

    protected override void OnTimeout() => m_Machine.ChangeState(StateType.TiShiShakeState);

    void WaitAnew(int tag, object data) => m_curTime = 0;
}
