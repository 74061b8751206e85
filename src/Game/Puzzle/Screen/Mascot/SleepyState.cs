using QTK;

/// <summary>Lies down and sleeps until the player does something.</summary>
public sealed class SleepyState(StateMachine machine) : MascotState(machine, StateType.SleepyState, "03sleep_begin", false, 9)
{
    public override void OnEnter()
    {
        base.OnEnter();
        EventManager.Instance.AddEventListener(CustomEvent.EventTypeVal.AwakeDog, WakeUp);
    }

    public override void OnLeave() => EventManager.Instance.RemoveEventListener(CustomEvent.EventTypeVal.AwakeDog, WakeUp);
    public override void OnDestroy() => OnLeave();

    protected override void OnTimeout() => Play("03sleep_idle", true);

    void WakeUp(int tag, object data) => m_Machine.ChangeState(StateType.SleepOverState);
}
