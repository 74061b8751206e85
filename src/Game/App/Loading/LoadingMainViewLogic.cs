/*
 * Shows sky, logo, tips and bar while the base class runs the loading states, then scrolls the
 * picture and offers Play. LoadFinish starts the scroll, whose end calls OfferPlay; from there the
 * player's tap leads to EnterGame. A player who has been in before goes straight to EnterLogic, a
 * new one first sees the opening story, whose end event leads there too. EnterLogic then chooses
 * between the first level and the town and closes this view. Listeners added in OnEnter are taken
 * off in OnExit.
 */
using QTK;

/// <summary>The first screen: the sky over the restaurant while the game loads, then the restaurant itself and the way in.</summary>
[PrefabPath("LoadingMainView")]
public sealed class LoadingMainViewLogic : LoadingViewLogic
{
    const float TipSeconds = 3;
    const float StartSeconds = 0.333f, StartWay = 13, ScrollSpeed = 874;
    const float FadeSeconds = 0.1f;
    /// <summary>The bar is seen to be full before it goes.</summary>
    const float FullBarSeconds = 0.2f;

    /// <summary>Higher than the stage: it rests on its upper end and scrolls down to its lower one.</summary>
    public RectTransform BgPanelNode;
    public GameObject SpineNode;
    public CanvasGroup Bar;
    public Text TipsRandomLab;
    public Text Version;
    public Animation BgCloudAni;
    public Animation LogoAni;
    public GameObject loginBtn;
    public Text playBtnText;
    public GameObject facebookBtn;
    public Text lbFacebookLogin;
    public GameObject NoticeBtnNode;
    public GameObject BackScreen;
    public float scale = 1;

    public override void OnEnter()
    {
        viewData ??= new LoadingMainViewData();
        base.OnEnter();
        ComponentUtil.CreateGameObject(resLoader.LoadSync<GameObject>("LoadingNormalSpineNode"), SpineNode.Transform);
        // Fits the picture to the design width: one half as wide as the design gets a scale of 2.
        // ScrollDown needs the same scale to know the picture's real height.
        scale = Display.DesignWidth / BgPanelNode.Rect.Width;
        BgPanelNode.LocalScale(scale, scale, 1);
        Version.Value = SDKManager.Instance.nativeManager.GetVersionCode();
        PlaceChange.To(CurrentSceneType.LOADING);
        var events = EventManager.Instance;
        // The base class has already queued the states, but they start only after a short delay,
        // so these listeners are in place before GameInit sends the tips event.
        events.AddEventListener(UserEventType.LOADING_RANDOM_TIPS, StartTips);
        events.AddEventListener(UserEventType.LOGIN_CG_END, EnterAfterStory);
        events.AddEventListener(UserEventType.VERSION_UPDATE_POP, ShowVersion);
        loginBtn.SetSelfActive(false);
        facebookBtn.SetSelfActive(false);
        lbFacebookLogin.SetSelfActive(false);
        NoticeBtnNode.SetSelfActive(false);
        TipsRandomLab.SetSelfActive(false);
        AudioManager.Instance.PlayMusic("music_loading_home_page", true, true);
    }

    public override void OnExit()
    {
        base.OnExit();
        UnSchedule(RefreshTips);
        var events = EventManager.Instance;
        events.RemoveEventListener(UserEventType.LOADING_RANDOM_TIPS, StartTips);
        events.RemoveEventListener(UserEventType.LOGIN_CG_END, EnterAfterStory);
        events.RemoveEventListener(UserEventType.VERSION_UPDATE_POP, ShowVersion);
    }

    /// <summary>Before the player's state is there, the key does nothing; then it asks whether to leave.</summary>
    public override bool OnBackPressed()
    {
        if (GameConst.isFinishInit)
            QuitGameAlertViewLogic.Ask();
        return true;
    }

    /// <summary>The Play button.</summary>
    public void EnterGame()
    {
        // The button's own visibility is the lock. A second tap, or a login answer that comes
        // after Play was pressed, finds it hidden and does nothing.
        if (!loginBtn.ActiveSelf)
            return;
        loginBtn.SetSelfActive(false);
        facebookBtn.SetSelfActive(false);
        NoticeBtnNode.SetSelfActive(false);
        Player.userTagModel.setOneLinkUserTag();
        Player.userDataModel.InitUserData();
        // Read only after InitUserData. A returning player skips the story and the first task
        // below.
        if (Player.userDataModel.userDataVo.isFinishEnterGame)
        {
            EnterLogic();
            return;
        }
        BackScreen.SetSelfActive(true);
        if (StaticDataManager.instance.TaskMap.list.FirstOrDefault() is { } first)
            Player.townTaskModel.AddTaskItem(first.TaskID, true);
        // EnterLogic is not called here: it follows when LOGIN_CG_END reaches EnterAfterStory.
        PlayLoginAnimation();
    }

    public void PlayLoginAnimation() => Scenes.Load("LoginAnimation", resLoader.LoadSync<GameObject>("LoginAnimation"), true);

    public void PlayLoginVideo()
        => ViewManager.Instance.ShowView<LoginVideoLogic>(
            new LoginVideoData { videoFilePath = "Video/video2", audioFilePath = "music_CG_R2", endCallback = EnterLogic }, ViewManager.ViewLayer.POP, false);

    /// <summary>Into the first level behind the curtain, or home to the restaurant.</summary>
    public void EnterLogic()
    {
        EnterLogEvent(1);
        if (Player.userDataModel.userDataVo.isPlayFirstStory)
            EnterLevel();
        else
            DispatchEvent(UserEventType.ENTER_TOWN, null);
        EnterLogEvent(2);
        PolygonTouchMrg.Instance.InitPolygonTouch();
        ServerManager.Instance.isEnterGame = true;
        EnterLogEvent(3);
        // Comes after the branch above because EnterLevel still moves the picture and the logo out
        // of this view.
        CloseView(false);
        EnterLogEvent(4);
        SDKManager.Instance.nativeManager.SetGameAppearListener(true);
    }

    /// <summary>The same behind a curtain that waits until all screens are there.</summary>
    public void EnterLogicAsync()
    {
        EnterLogEvent(1);
        var screens = mPreViewList;
        // The steps are handed over as a list and the closing of this view as the last argument,
        // so this view covers the screens until the curtain calls back.
        CutLoadingViewLogic.Show(resLoader ??= new(), [ShowScreens, Finish], () => CloseView(false));

        void ShowScreens()
        {
            EnterLogEvent(2);
            foreach (var screen in screens)
                if (screen is TownViewLogic town)
                {
                    town.SetTownViewVisible(true);
                    // Sent only when the town is among the prepared screens, and after it has been
                    // made visible.
                    EventManager.Instance.DispatchEvent(UserEventType.ENTER_TOWN, null);
                }
                else
                    screen.SetViewVisible(true);
        }

        static void Finish()
        {
            EnterLogEvent(3);
            PolygonTouchMrg.Instance.InitPolygonTouch();
            ServerManager.Instance.isEnterGame = true;
            EnterLogEvent(4);
        }
    }

    /// <summary>Goes in with an account of elsewhere, or without one if that fails. The button stays hidden as long as there is no such place.</summary>
    public void OnClickFacebook()
    {
        // Three cases: tables not loaded shows the failure view, an existing login enters
        // directly, and otherwise the login is started. Its answer is ignored, so a failed login
        // enters as well.
        if (!StaticDataManager.instance.IsLoadFinish(false))
            ViewManager.Instance.ShowView<FacebookLoginFailViewLogic>(
                new FacebookLoginFailViewLogicData { UnHotUpdatedTipsView = true }, ViewManager.ViewLayer.POP, true);
        else if (Player.facebookModel.isFBLogin())
            EnterGame();
        else
            SDKManager.Instance.thridAccountManager.FacebookLogin(_ => EnterGame());
    }

    public void OnClickNoticeBack() => ViewManager.Instance.ShowView<GameNoticeViewLogic>(null, ViewManager.ViewLayer.NORMAL, true);

    protected override void LoadFinish()
    {
        Log.I("[ResMgr] Init total LoadFinish end {0}", (int)(Clock.SinceScene * 1000));
        SendStep("6");
        UnSchedule(RefreshTips);
        ServerManager.Instance.GetGameNotice();
        // The bar slides down by its own height from 0.2 to 0.4 seconds. The fade below starts at
        // 0.2 * 2 - 0.1 = 0.3 and so ends together with the slide, after which the bar is switched
        // off.
        Bar.Transform.LocalMoveYTo(-Bar.RectTransform.Rect.Height, FullBarSeconds).SetRelative().SetEase(Ease.InQuad).SetDelay(FullBarSeconds);
        Bar.FadeTo(0, FadeSeconds).SetDelay(FullBarSeconds * 2 - FadeSeconds).OnComplete(() => Bar.SetSelfActive(false));
        BgCloudAni.Play();
        LogoAni.Play("UILOGO2_biaoti_over_ani");
        ScrollDown(OfferPlay);
    }

    /// <summary>
    /// Draws a new tip at once, so the text does not stay in the former language until the next
    /// turn of the timer.
    /// </summary>
    protected override void UpdateLocalized(int tag, object val) => RefreshTips(0);

    /// <summary>
    /// With two dollar signs only double braces insert a value, so the single ones stay as JSON:
    /// step 1 gives {"g_enter_step":1}.
    /// </summary>
    static void EnterLogEvent(int step) => AnalyticInit.OnEvent("g_loading_enter", $$"""{"g_enter_step":{{step}}}""");

    void ScrollDown(Action done)
    {
        string[] margins = SDKManager.Instance.nativeManager.getDispalyMarginMethod().Split('/');
        // Only the first and the third part of the margins count here.
        float covered = margins.ElementAtOrDefault(0).ToInt() + margins.ElementAtOrDefault(2).ToInt();
        // What the scaled picture has beyond the design height and the margins. A height of 2000
        // at scale 1, a design height of 1334 and margins of 66 leave 600; a picture that is too
        // short gives 0 instead of scrolling the wrong way.
        float way = Math.Max(0, BgPanelNode.Rect.Height * scale - Display.DesignHeight - covered);
        float from = BgPanelNode.LocalPosition.Y;
        // First a small dip of StartWay against the scroll, then the whole way. The second move
        // starts 13 lower, so its length is way + 13: for a way of 600 that is 613 / 874, about
        // 0.7 seconds. Dividing by the speed keeps the pace alike for pictures of different
        // height.
        new Sequence()
            .Append(BgPanelNode.LocalMoveYTo(from - StartWay, StartSeconds).SetEase(Ease.InSine))
            .Append(BgPanelNode.LocalMoveYTo(from + way, (way + StartWay) / ScrollSpeed).SetEase(UserCurve("LoadingBgCurve")))
            .OnComplete(done)
            .SetTarget(this);
    }

    void OfferPlay()
    {
        LogoAni.Play("UILOGO2_biaoti_begin_ani");
        var profile = Player.userDataModel;
        loginBtn.SetSelfActive(true);
        NoticeBtnNode.SetSelfActive(true);
        playBtnText.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.Play);
        loginBtn.GetComponent<CanvasGroup>().FadeTo(1, FadeSeconds);
        Opening.BeReady();
        // The story is read ahead only for a player who has not finished entering, the same
        // condition by which EnterGame plays it.
        ReadAhead.Start(!profile.userDataVo.isFinishEnterGame);
        Player.operatorRankingModel.SendOperatorRankingRewardEmail();
        var views = ViewManager.Instance;
        // A required upgrade comes before the optional news of a version, so at most one of the
        // two is shown.
        if (ServerManager.Instance.IsMandatoryUpgrade)
        {
            DispatchEvent(UserEventType.MANDATORY_UPGRADE_VERSION, null);
            views.ShowView<LowVersionUpgradeViewLogic>(null, ViewManager.ViewLayer.MESSAGE, true);
        }
        else if (profile.isPopVersionUpdate)
            views.ShowView<VersionUpdateViewLogic>(null, ViewManager.ViewLayer.POP, true);
        // The notice gives way to a view that is already open, such as one of those above.
        if (views.GetOpenViewIdx() != 0 || !profile.IsPopNotice())
            return;
        profile.ResetGameNoticeVersion();
        views.ShowView<GameNoticeViewLogic>(new GameNoticeViewData { openType = 0 }, ViewManager.ViewLayer.NORMAL, true);
    }

    /// <summary>
    /// Hangs the picture and the logo on the mask image before EnterLogic closes this view, since
    /// as its children they would go with it. PlayLevel is handed to the logo curtain as its
    /// callback and removes the mask again.
    /// </summary>
    void EnterLevel()
    {
        QZStoryManager.Instance.m_townCamera.SetSelfActive(false);
        var views = ViewManager.Instance;
        views.CreateMaskTownBackImage();
        // The picture stays until the curtain is down.
        BgPanelNode.SetParent(views.MaskTownBackImage.Transform);
        LogoAni.Transform.SetParent(views.MaskTownBackImage.Transform);
        UILOGO2Logic.Show(new(), PlayLevel);
        Player.userDataModel.SetFinishEnterGame(true, true);
        ServerManager.Instance.BringUpToDate();
    }

    static void PlayLevel()
    {
        ViewManager.Instance.DeleteMaskTownBackImage();
        var progress = Player.gameDataModel;
        // Any other level remembers how it looks since it was reached.
        if (progress.gameDataVO.stage == 1)
            progress.SaveFirstStageConfig();
        // A stage that does not exist, as when there is no further level, leads to the town
        // instead.
        if (progress.IsExistStage(progress.gameDataVO.stage))
            progress.DoPlayStageLogic();
        else
            EventManager.Instance.DispatchEvent(UserEventType.ENTER_TOWN, null);
    }

    void StartTips(int tag, object data)
    {
        TipsRandomLab.SetSelfActive(true);
        Schedule(RefreshTips, TipSeconds, -1, 0);
        // Shows the first tip now instead of after the three seconds of the timer.
        RefreshTips(0);
    }

    void RefreshTips(float dt)
    {
        int number = 1;
        // Takes a number from min to max, both included: "3|8" gives 3 to 8, and "8|3" gives 8
        // because max is raised to min. If the constant is missing or does not have exactly two
        // parts, the number stays 1.
        if (StaticDataManager.instance.getConfigConstant("Loadingtips", null)?.Split('|') is [var min, var max])
            number = Rng.Shared.Next(min.ToInt(1), Math.Max(min.ToInt(1), max.ToInt(1)) + 1);
        string key = "Loadingtips" + number;
        // A text that is missing or equals its own key leaves the former tip standing.
        if (LocalizedLang.GetUIValueByKey(key) is { } text && text != key)
            TipsRandomLab.Value = text;
    }

    void EnterAfterStory(int tag, object data) => EnterLogic();

    /// <summary>The new version is shown together with Play.</summary>
    static void ShowVersion(int tag, object data) { }
}
