/*
 * Opens a cube level with the crate standing back, and turns it to the boards' faces. The first
 * plane and the target level are set without any movement, while DoLevelAnim turns over time and
 * brings the cube close on the last turn.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The cube stands back and shows each of its boards.</summary>
public sealed class CubeWelcomVideoState(StateMachine machine) : MultipleLevelWelcomVideoState(machine)
{
    public override void SetFirstPlane()
    {
        base.SetFirstPlane();
        View.CubeAnimation.StandBack(0);
    }

    public override void SetTargetLevel(int stageIndex)
    {
        Log.I($"=====settargetlevel:{stageIndex}===index:{m_gamePlayConfig.IndexList[stageIndex]}");
        // The argument is a position in IndexList and not a stage number; the list gives the face.
        View.CubeAnimation.Turn(m_gamePlayConfig.IndexList[stageIndex], 0);
        MakeCurrent(stageIndex);
        Dispatch(Level.ShowLevelText);
    }

    public override void DoLevelAnim(float dt)
    {
        Step(TurnSeconds);
        Log.I("===m_gameIndex:" + m_gameIndex);
        View.CubeAnimation.Turn(m_gamePlayConfig.IndexList[m_gameIndex], TurnSeconds);
        // Coming close takes StepSeconds, so it starts that much before the end and finishes
        // together with the turn.
        if (m_gameIndex == m_targetIndex)
            this.After(TurnSeconds - CubeAnimation.StepSeconds, View.CubeAnimation.ComeClose);
    }
}
