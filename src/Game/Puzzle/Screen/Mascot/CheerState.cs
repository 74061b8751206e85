/// <summary>Celebrates a full combo, and goes on celebrating once the level has been won.</summary>
public sealed class CheerState(StateMachine machine) : MascotState(machine, StateType.CheerState, "02zhuhe", false, 2.5f)
{
    protected override void OnTimeout()
    {
        var level = GameViewLogicData.Instance;
        if (level.StageData.m_NowPlaneData?.m_stage.stage == Player.gameDataModel.GetGameDataVO(level.GameCsvType).stage)
            m_Machine.ChangeState(StateType.IdleState);
    }
}
