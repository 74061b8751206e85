/// <summary>The hint button makes itself noticed.</summary>
public sealed class TishiShakeState(StateMachine machine) : TimedState(machine, StateType.TiShiShakeState, 1)
{
    public override void OnEnter()
    {
        base.OnEnter();
        m_Machine.GetHolder<GameObject>().GetComponent<Animation>()?.Play();
    }

    protected override void OnTimeout() => m_Machine.ChangeState(StateType.TiShiIdleState);
}
