using QTK;

/// <summary>Says that the server is out of reach, and offers to try again.</summary>
[PrefabPath("NetworkInfoView")]
public sealed class NetworkInfoViewLogic : DialogLogic
{
    public GameObject CancelBtn, ConfirmBtn;

    [NotCopied] public NetworkInfoViewData Data;

    public override bool ClosesWithPlace => false;

    public override void OnEnter() => Data = DataOrNew<NetworkInfoViewData>();

    public void OnClickCancel() => CloseViewAin();
    public void OnClickRetry() => CloseViewAin(ServerManager.Instance.SendServerVoToServer, false);
}
