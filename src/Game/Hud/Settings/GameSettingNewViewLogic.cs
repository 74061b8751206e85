using QTK;

/// <summary>The settings behind the menu. From here one reads on, or leaves the game.</summary>
[PrefabPath("GameSettingNewView")]
public sealed class GameSettingNewViewLogic : MainSettingsDialogLogic
{
    public override void OnEnter()
    {
        base.OnEnter();
        // A package made for one other language keeps to it.
        LanguageBtn.Interactable = PackConfigVO.Load().Language == "en";
    }

    public void OnClickSelectLang()
    {
        var data = new ChooseLanguageViewData { mainMenuLogic = DataOrNew<GameSettingNewViewData>().mainMenuLogic };
        CloseViewAin(() => ViewManager.Instance.ShowView<ChooseLanguageViewLogic>(data, ViewManager.ViewLayer.POP, true), false);
    }

    public void OnClickAbout() => Read(GameSettingNewHelpViewData.Page.About);
    public void OnClickQuit() => QuitGameAlertViewLogic.Ask();
}
