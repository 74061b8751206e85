/// <summary>The level opens. The play screen and the board lead each other through it by their events.</summary>
public sealed class SingleWelcomVideoState : State
{
    public SingleWelcomVideoState(StateMachine machine) : base(machine) => m_Type = StateType.WelcomeVideo;

    public override void OnEnter()
    {
        QTK.EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.LockUI, null);
        Player.gameDataModel.GetGameDataVO(GameViewLogicData.Instance.GameCsvType).welcomeFinish = true;
    }

    public override void OnLeave() { }
    public override void OnDestroy() { }
}
