using QTK;

/// <summary>The game's settings: music, sound, and whatever else this machine has. From here one reads on, or leaves the game.</summary>
[PrefabPath("GameSettingNewView")]
public sealed class GameSettingNewViewLogic : BaseViewLogic, IBaseViewAnimation, IBaseViewCounter
{
    const float MailAfter = 0.4f;

    public Graphic GrayBg, ContentBg;
    public Text titleTxt;
    public AniButton CloseBtn;
    public Toggle MusicBtn, AudioBtn;
    /// <summary>Only where the player can be told something outside the game.</summary>
    public GameObject NotificatNode;
    public Toggle NotificatBtn;
    public Text NotificatLab;
    /// <summary>Only when there is more than one.</summary>
    public AniButton LanguageBtn;
    public Text LanguageLab;
    /// <summary>Only when there is an address to write to.</summary>
    public AniButton MailBtn;
    public Text MailLab;
    public GameObject UidBtn;
    public Text UidLab;
    public Text TapText;

    [NotCopied] public GameSettingNewViewData Data;
    /// <summary>A mail is on its way.</summary>
    [NotCopied] public bool isClickBtn;

    static UserDefault Settings => UserDefault.Instance;
    static string UserId => ObjectManager.GetInstance().userDataModel?.UserId ?? "";

    public override void OnEnter()
    {
        Data = DataOrNew<GameSettingNewViewData>();
        AddEventListener(UserEventType.NOTICE_SET_UPDATE_EVENT, UpdateNoticeState);
        UidBtn.SetActive(UserId.Length > 0);
        UidLab.Value = "id:" + UserId;
        NotificatNode.SetActive(UserDefault.Notices?.GetPushState() is true);
        LanguageBtn.SetSelfActive(LanguageModel.PackageLanguageList.Count > 1 && Views.Has("ChooseLanguageView"));
        MailBtn.SetSelfActive(NativeManager.CanSendMail);
        (MusicBtn.Value, AudioBtn.Value, NotificatBtn.Value) = (Settings.IsMusicOn(), Settings.IsEffectOn(), Settings.IsNoticeOn());
        TopUIViewLogic.PushSub(new() { cKey = GameObject, uiList = TopUIViewLogic.EmptySubList }, false);
        DispatchEvent(UserEventType.MAIN_PUSH_SUB_UPDATE, MainUIInfoType.EMPTY);
        Report("g_setting_click");
    }

    public override void OnExit()
    {
        base.OnExit();
        TopUIViewLogic.PopSub(GameObject);
        DispatchEvent(UserEventType.MAIN_POP_SUB_UPDATE, null);
    }

    public override void SetLocalization(int tag, object data)
    {
        LocalizedLang.SetUITextLocalization(titleTxt, LangTypeKey.Settings);
        LocalizedLang.SetUITextLocalization(MailLab, LangTypeKey.Mail_Setting);
        LocalizedLang.SetUITextLocalization(LanguageLab, LangTypeKey.Language_Setting);
        LocalizedLang.SetUITextLocalization(NotificatLab, LangTypeKey.Notification_Setting);
        TapText.Value = $"({LocalizedLang.GetUIValueByKey(LangTypeKey.Copy_Setting)})";
    }

    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    public override bool OnBackPressed()
    {
        if (!isPlayAnimation)
            OnCloseClick();
        return true;
    }

    public void OnCloseClick()
    {
        Report("g_setting_close");
        CloseViewAin();
    }

    public void OnClickMusic(bool isOn) => Settings.SetMusicSwitch(isOn);
    public void OnClickAudio(bool isOn) => Settings.SetEffectSwitch(isOn);
    public void OnClickNotifications(bool isOn) => Settings.SetNoticeSwitch(isOn);

    public void OnClickUserId()
    {
        if (UserId.Length == 0)
            return;
        Device.Current.Clipboard = UserId;
        TipViewLogic.Show(LocalizedLang.GetUIValueByKey(LangTypeKey.Tip_IDCopied));
    }

    public void OnClickMail()
    {
        if (isClickBtn)
            return;
        isClickBtn = true;
        AnalyticInit.OnEvent("g_email", "{}");
        Schedule(_ =>
        {
            SDKManager.Instance.nativeManager.SendMail(LocalizedLang.GetUIValueByKey(LangTypeKey.Email_Title));
            isClickBtn = false;
        }, 0, 1, MailAfter);
    }

    public void OnClickSelectLang()
        => CloseViewAin(static () => ViewManager.Instance.ShowView("ChooseLanguageView", null, ViewManager.ViewLayer.POP, true), false);

    public void OnClickHelp() => Read(GameSettingNewHelpViewData.Page.Help);
    public void OnClickAbout() => Read(GameSettingNewHelpViewData.Page.About);
    public void OnClickQuit() => QuitGameAlertViewLogic.Ask();

    public void EnterAnimation(Action onComplete) => MotionUITools.DoEnterPopUIAnimation(ContentBg.Transform, GrayBg.Transform, null, onComplete);
    public void ExitAnimation(Action onComplete) => MotionUITools.DoExitPopUIAnimation(ContentBg.Transform, GrayBg.Transform, onComplete);

    static void Read(GameSettingNewHelpViewData.Page page)
        => ViewManager.Instance.ShowView<GameSettingNewHelpViewLogic>(new GameSettingNewHelpViewData { page = page }, ViewManager.ViewLayer.POP, true);

    void UpdateNoticeState(int tag, object data)
    {
        if (UserDefault.Notices?.GetPushState() is true)
            NotificatBtn.Value = true;
    }

    static void Report(string name) => AnalyticInit.OnEvent(name, SerializeHelper.ToJson(new Dictionary<string, int>
    {
        ["g_music_state"] = Settings.IsMusicOn() ? 1 : 0,
        ["g_sound_state"] = Settings.IsEffectOn() ? 1 : 0,
        ["g_notify_state"] = Settings.IsNoticeOn() ? 1 : 0,
    }));
}
