using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The first time, a level shows all its boards one after another, and stops at the one to begin with.</summary>
public class MultipleLevelWelcomVideoState : MultipleLevelState
{
    protected const float StepSeconds = 2, TurnSeconds = 1;
    /// <summary>The play screen stands by then.</summary>
    const float EnterSeconds = 0.9f;

    /// <summary>The place in the list that the tour has reached.</summary>
    protected int m_gameIndex;

    public MultipleLevelWelcomVideoState(StateMachine machine) : base(machine) => m_Type = StateType.WelcomeVideo;

    public override void OnEnter()
    {
        (m_gameIndex, m_targetIndex) = (0, m_stageData.PlayIndex);
        Dispatch(Level.LockUI);
        if (m_stageData.Record.welcomeFinish)
        {
            SetTargetLevel(m_targetIndex);
            Dispatch(Level.ShowCurLevelInfo);
            Dispatch(Level.CheckHidePlane, false);
            // Its goals may not have been shown yet, and play has to begin in any case.
            this.After(EnterSeconds, static () => Dispatch(Level.ShowUISlider));
            return;
        }
        SetFirstPlane();
        initLastPlane();
        Loop2TargetLevel();
    }

    public virtual void SetFirstPlane() => SetTargetLevel(0);

    /// <summary>Shows a board at once.</summary>
    public virtual void SetTargetLevel(int targetIndex) { }

    public virtual void initLastPlane() { }

    /// <summary>One step of the tour.</summary>
    public virtual void DoLevelAnim(float dt) { }

    public virtual void OnWelcomOver()
    {
        m_stageData.Record.welcomeFinish = true;
        Player.gameDataModel.SaveGameData();
        Dispatch(Level.ShowUISlider);
    }

    /// <summary>Makes the tour's next board the current one. On the last one the welcome ends when it has come to rest.</summary>
    protected void Step(float restSeconds)
    {
        m_gameIndex = (m_gameIndex + 1) % BoardCount;
        MakeCurrent(m_gameIndex);
        Dispatch(Level.SwitchPanel_UIAnimatin);
        if (m_gameIndex == m_targetIndex)
            this.After(restSeconds, OnWelcomOver);
        else
            Loop2TargetLevel();
    }

    void Loop2TargetLevel() => this.After(StepSeconds, () => DoLevelAnim(StepSeconds));
}
