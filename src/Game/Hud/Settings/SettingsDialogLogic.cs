using QTK;

/// <summary>What all settings dialogs have: the three switches, and the ways to write to us and to read.</summary>
public abstract class SettingsDialogLogic : DialogLogic
{
    /// <summary>The click is heard before another program takes over.</summary>
    const float HandOverAfter = 0.4f;

    public Toggle MusicBtn, AudioBtn, NoticeBtn;
    /// <summary>Only when there is an address to write to.</summary>
    public AniButton MailBtn;

    /// <summary>A mail or something to share is on its way.</summary>
    [NotCopied] public bool isClickBtn;

    protected static UserDefault Settings => UserDefault.Instance;
    protected static NativeManager Native => SDKManager.Instance.nativeManager;

    public override void OnEnter()
    {
        MailBtn.SetSelfActive(NativeManager.CanSendMail);
        (MusicBtn.Value, AudioBtn.Value, NoticeBtn.Value) = (Settings.IsMusicOn(), Settings.IsEffectOn(), Settings.IsNoticeOn());
    }

    public override bool OnBackPressed()
    {
        if (!isPlayAnimation)
            OnCloseClick();
        return true;
    }

    public virtual void OnCloseClick() => CloseViewAin();

    public void OnClickMusic(bool isOn) => Settings.SetMusicSwitch(isOn);
    public void OnClickAudio(bool isOn) => Settings.SetEffectSwitch(isOn);

    /// <summary>The switch stays off while the device forbids notices.</summary>
    public void OnClickNotice(bool isOn)
    {
        if (isOn == Settings.IsNoticeOn())
            return;
        SwitchNotices(isOn);
        NoticeBtn.Value = Settings.IsNoticeOn();
    }

    public virtual void OnClickMail() => HandOver(NativeManager.WriteToSupport);
    public void OnClickPrivacy() => Read(GameSettingNewHelpViewData.Page.Privacy);

    protected virtual void SwitchNotices(bool isOn) => Settings.SetNoticeSwitch(isOn);

    protected static void Read(GameSettingNewHelpViewData.Page page)
        => ViewManager.Instance.ShowView<GameSettingNewHelpViewLogic>(new GameSettingNewHelpViewData { page = page }, ViewManager.ViewLayer.POP, true);

    /// <summary>A second tap meanwhile is ignored.</summary>
    protected void HandOver(Action request)
    {
        if (isClickBtn)
            return;
        isClickBtn = true;
        this.After(HandOverAfter, () =>
        {
            isClickBtn = false;
            request();
        });
    }
}
