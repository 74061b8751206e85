using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>
/// What the states of a level with several boards share. The boards are listed from the last to the first: the tour goes up that list, play down.
/// </summary>
public abstract class MultipleLevelState(StateMachine machine) : State(machine)
{
    /// <summary>The place in the list of the board that is to be played.</summary>
    protected int m_targetIndex = -1;

    protected static StageLogicData m_stageData => GameViewLogicData.Instance.StageData;
    protected static GamePlayCsvData m_gamePlayConfig => m_stageData.m_mainStage.GetMultiLevelGamePlayCsvData();
    protected static int BoardCount => m_gamePlayConfig.LevelList.Count;

    protected GameViewLogic View => m_Machine.GetHolder<GameViewLogic>();

    public override void OnLeave() { }
    public override void OnDestroy() => TimeManager.Instance.ClearSchedule(this);

    protected static void MakeCurrent(int index) => m_stageData.RefreshCurStage(m_gamePlayConfig.LevelList[index]);
    protected static void Dispatch(Level what, object data = null) => EventManager.Instance.DispatchEvent(what, data);
}
