/// <summary>Logs in on the way, without waiting for the answer.</summary>
public sealed class LoginGameState : LoadingStateBase
{
    public override void OnEnter()
    {
        ServerManager.Instance.LoginGameGetServerData();
        ExitState();
    }
}
