/*
 * Shows the switches for music, sound and notices during a level and leads the player home.
 * OnEnter bars play and OnExit allows it again, so the two have to come in pairs. Going home runs
 * through m_IsCloseGame: OnClickBackHome raises it and closes the dialog, and OnAfterHide sees it
 * and sends the play screen out. The notice switch shows the saved setting, which can be turned on
 * only with permission.
 */
using QTK;

/// <summary>The settings during a level, and the way home.</summary>
[PrefabPath("GameStageSettingView")]
public sealed class GameStageSettingViewLogic : BaseViewLogic, IBaseViewAnimation, IBaseViewCounter
{
    /// <summary>How long the play screen takes to leave.</summary>
    const float ExitSeconds = 0.7f;

    public Graphic GrayBg;
    public GameObject ContentBg;
    public Text TitleTxt;
    public Text HomeText;
    public Toggle MusicBtn, AudioBtn, NoticeBtn;

    [NotCopied] public GameStageSettingViewData Data;
    [NotCopied] public bool m_IsCloseGame;

    /// <summary>
    /// Without a Notices object the answer is no, the same as for a refusal.
    /// </summary>
    static bool MayNotify => UserDefault.Notices?.GetPushState() is true;

    public override void OnEnter()
    {
        Data = DataOrNew<GameStageSettingViewData>();
        DispatchEvent(CustomEvent.EventTypeVal.BAN_OPERTION, true);
        AddEventListener(UserEventType.NOTICE_SET_UPDATE_EVENT, UpdateNoticeState);
        MusicBtn.Value = UserDefault.Instance.IsMusicOn();
        AudioBtn.Value = UserDefault.Instance.IsEffectOn();
        ShowNotices();
    }

    public override void SetLocalization(int tag, object data)
    {
        LocalizedLang.SetUITextLocalization(TitleTxt, LangTypeKey.Settings);
        LocalizedLang.SetUITextLocalization(HomeText, LangTypeKey.Home_Setting);
    }

    public void EnterAnimation(Action onComplete) => MotionUITools.DoEnterPopUIAnimation(ContentBg.Transform, GrayBg.Transform, null, onComplete);
    public void ExitAnimation(Action onComplete) => MotionUITools.DoExitPopUIAnimation(ContentBg.Transform, GrayBg.Transform, onComplete);

    /// <summary>On the way home the level follows the dialog out.</summary>
    public override void OnAfterHide()
    {
        // A plain close ends here and the level goes on; the flag must therefore still be up when
        // this runs.
        if (!m_IsCloseGame)
            return;
        DispatchEvent(CustomEvent.EventTypeVal.PlayUIExitAnim, null);
        // The dialog itself is gone by then.
        Tween.After(ExitSeconds, static () => EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.CLOSE_GAME, null));
    }

    public override void OnExit()
    {
        base.OnExit();
        DispatchEvent(CustomEvent.EventTypeVal.BAN_OPERTION, false);
        m_IsCloseGame = false;
    }

    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    /// <summary>
    /// The press counts as handled even while the dialog is moving, when it does nothing.
    /// </summary>
    public override bool OnBackPressed()
    {
        if (!isPlayAnimation)
            OnCloseClick();
        return true;
    }

    public void OnCloseClick()
    {
        Data.action?.Invoke(false);
        CloseViewAin();
    }

    public void OnClickMusic(bool isOn) => UserDefault.Instance.SetMusicSwitch(isOn);
    public void OnClickAudio(bool isOn) => UserDefault.Instance.SetEffectSwitch(isOn);
    public void OnClickConsent() => SDKManager.Instance.nativeManager.ConsentReset();

    /// <summary>The switch stays off until the player has allowed notices.</summary>
    public void OnClickNotice(bool isOn)
    {
        // Also ends the call if ShowNotices, by writing the saved state to the toggle, sets off
        // this handler.
        if (isOn == UserDefault.Instance.IsNoticeOn())
            return;
        if (MayNotify)
            UserDefault.Instance.SetNoticeSwitch(isOn);
        else
            ViewManager.Instance.ShowView<PushNoticeViewLogic>(null, ViewManager.ViewLayer.POP, true);
        // Puts the toggle back to the saved state, so without permission it doesn't stay on while
        // the question is open.
        ShowNotices();
    }

    public void OnClickHelp() => ViewManager.Instance.ShowView<GameHelpViewLogic>(null, ViewManager.ViewLayer.POP, true);

    public void OnClickBackHome()
    {
        // A challenge asks first: this dialog just closes, with no upload and no flag, and the
        // alert takes over.
        if (GameViewLogicData.Instance.GameCsvType == GameCSVType.Challenge)
        {
            OnCloseClick();
            ViewManager.Instance.ShowView<ChallengeGoHomeAlert>(null, ViewManager.ViewLayer.POP, true);
            return;
        }
        // A second press during the closing would upload the result and report the way home twice.
        if (m_IsCloseGame)
            return;
        GameViewLogicData.Instance.StageData.m_NowPlaneData.UploadGameOverData(false);
        // Must be raised before OnCloseClick, since OnAfterHide decides by it whether the level
        // leaves too. The action hears false from OnCloseClick and then true from here.
        m_IsCloseGame = true;
        OnCloseClick();
        Data.action?.Invoke(true);
        NextPresses.ReportHome("home");
        // GoHome is static and uses nothing of the dialog, which may be gone when the curtain
        // calls it.
        UILOGO2Logic.Show(resLoader ??= new(), GoHome);
    }

    /// <summary>Behind the curtain.</summary>
    static void GoHome()
    {
        GameViewLogicData.Instance.GameCsvType = GameCSVType.MainLine;
        GameConst.GAME_SCENE = GameSceneType.MainScene;
        ResultsFlyOut.GoHome(1);
    }

    /// <summary>Whoever has just allowed notices wants them.</summary>
    void UpdateNoticeState(int tag, object data)
    {
        // Without permission the saved switch is left alone and merely shown again.
        if (MayNotify)
            UserDefault.Instance.SetNoticeSwitch(true);
        ShowNotices();
    }

    void ShowNotices() => NoticeBtn.Value = UserDefault.Instance.IsNoticeOn();
}
