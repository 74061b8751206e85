using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>From a solved board to the next one, or to the end of the level.</summary>
public class TransitVideoState : MultipleLevelState
{
    protected const float Fly2TargetTime = 0.5f, TurnSeconds = 1;

    public TransitVideoState(StateMachine machine) : base(machine) => m_Type = StateType.TransitVideo;

    public override void OnEnter()
    {
        Dispatch(Level.LockUI);
        m_targetIndex = -1;
        if (m_stageData.IsWon)
        {
            this.After(Fly2TargetTime, () => m_Machine.ChangeState(StateType.EndingVideo));
            return;
        }
        Dispatch(Level.CheckHidePlane, true);
        if (CheckFlyingLetters())
            this.After(Fly2TargetTime, SwitchToNextPlane);
        else
            SwitchToNextPlane();
    }

    /// <returns>Whether the solved board needs a moment before it goes.</returns>
    public virtual bool CheckFlyingLetters()
    {
        View.nowPlane.LettersFlyToPosition(Fly2TargetTime, StaticGameUIViewData.Instance.LetterFlyPosition);
        return true;
    }

    public virtual void SwitchToNextPlane()
    {
        m_targetIndex = m_stageData.PlayIndex;
        MakeCurrent(m_targetIndex);
        this.After(0.1f, static () => Dispatch(Level.SwitchPanel_UIAnimatin));
    }

    /// <summary>The rule that joins the boards is done with when the last of them is reached.</summary>
    protected void NoteFinishTime()
    {
        if (m_targetIndex == 0)
            m_stageData.Record.AddGamePlayFinishTime(m_stageData.m_mainStage.stage, m_gamePlayConfig.gameplay_type);
    }
}
