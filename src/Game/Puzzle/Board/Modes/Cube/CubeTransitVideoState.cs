using QTK;

/// <summary>The cube stands back with its solved board, turns, and comes close again with the next one.</summary>
public sealed class CubeTransitVideoState(StateMachine machine) : TransitVideoState(machine)
{
    public override bool CheckFlyingLetters()
    {
        View.CubeAnimation.StandBack(CubeAnimation.StepSeconds);
        return true;
    }

    public override void SwitchToNextPlane()
    {
        base.SwitchToNextPlane();
        View.CubeAnimation.Turn(m_gamePlayConfig.IndexList[m_targetIndex], TurnSeconds);
        this.After(TurnSeconds - CubeAnimation.StepSeconds, View.CubeAnimation.ComeClose);
        this.After(TurnSeconds, OnAnimOver);
    }

    void OnAnimOver()
    {
        NoteFinishTime();
        m_Machine.ChangeState(StateType.DrawingWords);
    }
}
