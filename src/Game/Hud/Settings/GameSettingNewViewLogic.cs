using QTK;

/// <summary>The settings behind the menu. From here one reads on, or leaves the game.</summary>
[PrefabPath("GameSettingNewView")]
public sealed class GameSettingNewViewLogic : MainSettingsDialogLogic
{
    /// <summary>Only with a server that other computers can reach.</summary>
    public GameObject AccountBtn;
    public Text AccountLab;

    public override void OnEnter()
    {
        base.OnEnter();
        // A package made for one other language keeps to it.
        LanguageBtn.Interactable = PackConfigVO.Load().Language == "en";
        AccountBtn.SetActive(!ServerAddress.IsInside);
        AddEventListener(UserEventType.FB_LOGIN, ShowAccount);
        AddEventListener(UserEventType.FACEBOOK_BIND_SUCCESS, ShowAccount);
        ShowAccount(0, null);
    }

    public void OnClickSelectLang()
    {
        var data = new ChooseLanguageViewData { mainMenuLogic = DataOrNew<GameSettingNewViewData>().mainMenuLogic };
        CloseViewAin(() => ViewManager.Instance.ShowView<ChooseLanguageViewLogic>(data, ViewManager.ViewLayer.POP, true), false);
    }

    public void OnClickAccount() => AccountButton.Press();
    public void OnClickAbout() => Read(GameSettingNewHelpViewData.Page.About);
    public void OnClickQuit() => QuitGameAlertViewLogic.Ask();

    void ShowAccount(int tag, object data) => LocalizedLang.SetUITextLocalization(AccountLab,
        Player.facebookModel.isFBBinding() ? "Facebook_Setting_Connected" : "Facebook_Setting_Login");
}
