/*
 * Adds the player id, the language button and usage reports to the basic settings. The notice
 * switch works only while the device permits notices; otherwise it opens a view about them, and
 * the update event later turns the switch on if permission has come. Music, sound and notice
 * states are reported on entering and again on closing, so the two reports show what changed.
 */
using QTK;

/// <summary>Settings of the package with the restaurant: they cover home, show who the player is, and report how they were left.</summary>
public abstract class MainSettingsDialogLogic : SettingsDialogLogic, IBaseViewCounter
{
    /// <summary>Only when there is more than one.</summary>
    public AniButton LanguageBtn;
    public GameObject UidBtn;
    public Text UidLab;
    public Text TapText;

    static string UserId => Player.userDataModel.UserId ?? "";
    /// <summary>
    /// Missing notice support and an unknown state both count as no.
    /// </summary>
    static bool MayNotify => UserDefault.Notices?.GetPushState() is true;

    public override void OnEnter()
    {
        AddEventListener(UserEventType.NOTICE_SET_UPDATE_EVENT, UpdateNoticeState);
        PlayerPortrait.GiveDefaults();
        // An empty id hides the button, and OnClickUserId checks for it again.
        UidBtn.SetActive(UserId.Length > 0);
        UidLab.Value = Spell(UserId);
        LanguageBtn.SetSelfActive(LanguageModel.PackageLanguageList.Count > 1);
        base.OnEnter();
        this.CoverHud();
        Report("g_setting_click");
    }

    public override void SetLocalization(int tag, object data) => TapText.Value = $"({LocalizedLang.GetUIValueByKey(LangTypeKey.Copy_Setting)})";
    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    public override void OnCloseClick()
    {
        // Reported before the base class handles the close.
        Report("g_setting_close");
        base.OnCloseClick();
    }

    public override void OnClickMail()
    {
        // A press while another click is being handled isn't counted, though the base method still
        // gets it.
        if (!isClickBtn)
            AnalyticInit.OnEvent("g_email", "{}");
        base.OnClickMail();
    }

    public void OnClickHelp() => Read(GameSettingNewHelpViewData.Page.Help);

    public void OnClickUserId()
    {
        if (UserId.Length == 0)
            return;
        // Copies the full id, not the spelling on the label.
        Device.Current.Clipboard = UserId;
        TipViewLogic.Show(LocalizedLang.GetUIValueByKey(LangTypeKey.Tip_IDCopied));
    }

    /// <summary>The player's id as this dialog shows it.</summary>
    protected virtual string Spell(string id) => "id:" + id;

    protected override void SwitchNotices(bool isOn)
    {
        // Without permission the wish isn't passed on to the base class.
        if (MayNotify)
            base.SwitchNotices(isOn);
        else
            ViewManager.Instance.ShowView<PushNoticeViewLogic>(null, ViewManager.ViewLayer.POP, true);
    }

    /// <summary>Whoever has just allowed notices wants them.</summary>
    void UpdateNoticeState(int tag, object data)
    {
        // Only ever turns the switch on; an update without permission leaves it as it stands.
        if (MayNotify)
            NoticeBtn.Value = true;
    }

    /// <summary>
    /// Reads the settings at the moment of the call and sends each as 1 or 0.
    /// </summary>
    static void Report(string name) => AnalyticInit.OnEvent(name, SerializeHelper.ToJson(new Dictionary<string, int>
    {
        ["g_music_state"] = Settings.IsMusicOn() ? 1 : 0,
        ["g_sound_state"] = Settings.IsEffectOn() ? 1 : 0,
        ["g_notify_state"] = Settings.IsNoticeOn() ? 1 : 0,
    }));
}
