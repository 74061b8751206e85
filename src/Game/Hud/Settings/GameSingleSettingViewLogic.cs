using QTK;

/// <summary>The only settings of the package that has nothing but levels.</summary>
[PrefabPath("GameSingleSettingView")]
public sealed class GameSingleSettingViewLogic : SettingsDialogLogic
{
    public void OnClickTerms() => Read(GameSettingNewHelpViewData.Page.Terms);

    public void OnClickShare() => HandOver(static ()
        => Native.SendShare(LocalizedLang.GetUIValueByKey(LangTypeKey.Share_Message), LocalizedLang.GetUIValueByKey(LangTypeKey.Share_DialogTitle), ""));

    /// <summary>The device has asked whether notices are welcome.</summary>
    protected override void OnPause(bool paused)
    {
        if (!paused)
            NoticeBtn.Value = Settings.IsNoticeOn();
    }
}
