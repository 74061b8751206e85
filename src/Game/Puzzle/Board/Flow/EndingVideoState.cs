/// <summary>The level is over; the results take it from here.</summary>
public class EndingVideoState : State
{
    public EndingVideoState(StateMachine machine) : base(machine) => m_Type = StateType.EndingVideo;

    /// <summary>
    /// Hands the level to a new GameSettlementBase, which plays the ending. This state schedules
    /// nothing and changes to no other state itself, so leaving it has nothing to undo.
    /// </summary>
    public override void OnEnter()
    {
        var level = m_Machine.GetHolder<GameViewLogic>();
        if (GameViewLogicData.Instance.GameCsvType == GameCSVType.Challenge)
            new GameSettlementBase().PlayChallengeScoreAnim(level);
        else
            new GameSettlementBase().PlayLevelEndAinm(level);
    }

    public override void OnLeave() { }
    public override void OnDestroy() { }
}
