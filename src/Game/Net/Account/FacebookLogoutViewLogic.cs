using QTK;

/// <summary>Asks before the game is untied from its account.</summary>
[PrefabPath("FacebookLogoutView")]
public sealed class FacebookLogoutViewLogic : CountedDialogLogic
{
    public void OnClickCancel() => CloseViewAin();

    public void OnClickConfirm()
    {
        CloseViewAin();
        ServerManager.Instance.FacebookUnBinding();
    }
}
