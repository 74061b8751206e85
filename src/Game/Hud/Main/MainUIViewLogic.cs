using System.Globalization;
using QTK;

/// <summary>
/// Home: the way into the next level, and around it whatever is on. It lies over the town. While another screen or a story covers it, its buttons are
/// out of sight: whoever covers it says so with <see cref="UserEventType.MAIN_PUSH_SUB_UPDATE"/> and takes it back when it goes.
/// </summary>
[PrefabPath("MainUIView")]
public sealed class MainUIViewLogic : BaseViewLogic
{
    const string showAnim = "TopUIView_begin_ani";
    const string hideAnim = "TopUIView_over_ani";
    const int StaffCondition = 21;
    const int LastDayBeforeDownload = 7;
    const float LeaveSeconds = 0.4f;
    /// <summary>Before a screen that opens by itself the buttons stay away, but no longer than this.</summary>
    const float LongestPause = 5;
    const string LeafIcon = "icon_exchanger_leafs";

    /// <summary>New content can be fetched, has been fetched, and still has its reward to give.</summary>
    public static bool isShowHotUpdateUI, hotUpdateDone, isShowHotReward = true;
    /// <summary>1 when the player asked for the tasks, 2 when a place in the town did.</summary>
    public static int toTaskType;

    public AniButton PlayGameBtn;
    public Animation PlayGameBtnAni;
    public Text PlayBtnText;
    /// <summary>Covers the button's usual colour before a hard level.</summary>
    public GameObject HardLook;
    /// <summary>What the next level brings for an event.</summary>
    public Image ExchangeIcon;
    public AniButton TaskBtn;
    public Animation TaskBtnAni;
    public Puppet taskSkeleton;
    public GameObject NpcEmployBtnPosition;
    public Animation NpcEmployBtnAni;
    public GameObject StarGiftCloudParent;

    [NotCopied] public MainUIViewData Data;
    [NotCopied] public Stack<MainUIInfoType> m_TopSubList = [];
    [NotCopied] public MainUIInfoType m_Current_TopSub;
    [NotCopied] public bool m_SubVisible;
    [NotCopied] public bool isSubViewChange;

    GameObject starGiftMainUICloud;
    double pauseEnd;
    /// <summary>The day on which home was last brought up to date.</summary>
    DateTime lastDay;

    static MainUIViewLogic() => Frame.Resetting += static () => (isShowHotUpdateUI, hotUpdateDone, isShowHotReward, toTaskType) = (false, false, true, 0);

    public MainIcons Icons => field ??= GetComponent<MainIcons>();
    public MainRecipeButton Recipes => field ??= GetComponent<MainRecipeButton>();
    public PlayArrow Arrow => field ??= GetComponent<PlayArrow>();

    public static bool IsEveryLevelDone => GameDataModel.GetMaxStage() < Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine).stage;

    /// <summary>Buttons that came now would be covered before anybody can press them.</summary>
    bool IsPause => m_Current_TopSub == MainUIInfoType.ALL && Clock.Time < pauseEnd && !Recipes.isFilling && MainPopManager.Instance.Turns.HasNext;
    static bool IsStorying => QZStoryManager.Instance.isStorying;
    static bool CanHire => ConditionCtrl.GetConditionById(StaffCondition);

    /// <summary>It is made while the game loads, and waits out of sight until the player comes home.</summary>
    protected override void OnCreate()
    {
        AddEventListener(UserEventType.ENTER_TOWN, _enterLogic);
        AddEventListener(UserEventType.STAGE_TO_HOMESCENE_END, OnToHomeScene);
        AddEventListener(UserEventType.BACK_HOT_DOWNLOAD, (_, _) => Icons.ShowHotUpdate());
        AddEventListener(UserEventType.BACK_HOT_DOWNLOAD_SUCCEED, static (_, _) => hotUpdateDone = true);
    }

    public override void OnEnter()
    {
        Data = DataOrNew<MainUIViewData>();
        Player.mailModel.Animation_TargetPosition = PlayGameBtn.Transform.Position;
        isShowHotReward = HotViewLogic.CheckHotUpdateDone();
        PlayerPortrait.GiveDefaults();
        if (Player.townTaskModel.IsTaskCompleteById(UserDataModel.DogNamingTask))
            Player.userDataModel.OfferPetName();
        DispatchEvent(UserEventType.RED_POINT, RedPointConditionType.Condition_HasNewNpcSlot);
    }

    public override void OnExit()
    {
        base.OnExit();
        TopUIViewLogic.PopSub(GameObject);
        PushSubView(MainUIInfoType.EMPTY);
    }

    /// <summary>Every time that the player comes back from a level.</summary>
    protected override void OnEnable()
    {
        ViewManager.Instance.ReleaseUnusedAssets();
        PlayGameBtn.Interactable = true;
        UpateTaskBtnView();
        Recipes.ResetFoodAnim();
        Player.townModel.IsCanOpenTownMapFunByCondition();
        TownSlotManager.Instance.SetSlotCosplayBtnVisibleToTask(true, true);
    }

    protected override void OnFrame()
    {
        if (isSubViewChange && !IsPause)
        {
            isSubViewChange = false;
            UpdateSubVisble(m_Current_TopSub);
        }
        Arrow.Update(m_Current_TopSub == MainUIInfoType.ALL);
    }

    /// <summary>Whoever wants to leave the game is asked whether that was meant.</summary>
    public override bool OnBackPressed()
    {
        QuitGameAlertViewLogic.Ask();
        return true;
    }

    public void PushSubView(MainUIInfoType visibleType)
    {
        if (m_Current_TopSub != MainUIInfoType.NONE)
            m_TopSubList.Push(m_Current_TopSub);
        Change(visibleType);
    }

    public void PopSubView()
    {
        if (m_TopSubList.TryPop(out var saved))
            Change(saved);
    }

    void Change(MainUIInfoType visibleType) => (m_Current_TopSub, isSubViewChange, pauseEnd) = (visibleType, true, Clock.Time + LongestPause);

    public void UpateView()
    {
        UpateTaskBtnView();
        UpatePlayBtnView();
        Recipes.UpdateCookBookView();
    }

    /// <summary>Lets all buttons come or go.</summary>
    public void UpdateSubVisble(MainUIInfoType visibleType)
    {
        bool show = visibleType == MainUIInfoType.ALL;
        if (show == m_SubVisible)
            return;
        m_SubVisible = show;
        if (show)
        {
            DispatchEvent(UserEventType.RED_POINT, RedPointConditionType.Condition_MonthCardBtn);
            ShopViewLogic.EnterShopScene = 1;
        }
        SubPlayAnimation(PlayGameBtn.GameObject, PlayGameBtnAni, show);
        CheckRightTopPopShow(true);
        Icons.PlayAll(show);
        SubPlayAnimation(TaskBtn.GameObject, TaskBtnAni, show);
        Recipes.Play(show);
        if (CanHire)
            SubPlayAnimation(NpcEmployBtnPosition, NpcEmployBtnAni, show);
    }

    /// <summary>Looks at all features anew.</summary>
    /// <param name="isLocal">False when only the server has spoken.</param>
    public void CheckRightTopPopShow(bool isLocal)
    {
        Icons.UpdateAll(isLocal);
        NpcEmployBtnPosition.SetSelfActive(CanHire);
        _UpdatePlayGameExchangeIcon();
    }

    /// <summary>What goes stays switched on: its clip takes it out of sight.</summary>
    public static void SubPlayAnimation(GameObject sub, Animation btnAnimation, bool show)
    {
        if (show)
            sub.SetActive(true);
        if (!btnAnimation.Exists())
            return;
        btnAnimation.Stop();
        btnAnimation.Play(show ? showAnim : hideAnim);
    }

    /// <summary>Everything off at once, for the next frame to bring it in anew.</summary>
    public void HideAllSubVisble(int tag, object val)
    {
        m_SubVisible = false;
        PlayGameBtn.SetSelfActive(false);
        TaskBtn.SetSelfActive(false);
        Recipes.RecipeBtn.SetSelfActive(false);
        NpcEmployBtnPosition.SetSelfActive(false);
        foreach (var icon in Icons.systemButtonMap.Values)
            icon.SetActive(false);
    }

    public void DoPlayGame()
    {
        if (IsStorying || !PlayGameBtn.Interactable)
            return;
        Report(2);
        if (IsEveryLevelDone)
        {
            CommonCompleteViewLogic.showLevelOver();
            return;
        }
        PlayGameBtn.Interactable = false;
        ExitAnim(() =>
        {
            GameViewLogicData.Instance.GameCsvType = GameCSVType.MainLine;
            UILOGO2Logic.Show(resLoader ??= new(), Player.gameDataModel.DoPlayStageLogic);
        });
    }

    public void UpatePlayBtnView()
    {
        if (IsEveryLevelDone)
        {
            PlayBtnText.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.Level_Done);
            HardLook.SetActive(false);
            return;
        }
        var progress = Player.gameDataModel;
        int stage = progress.GetGameDataVO(GameCSVType.MainLine).stage;
        if (CsvDataCached.GetCsvLineData<GameCsvData>($"{progress.stageFileName}_{GameDataModel.GetStageFileID()}", stage) is not { } row)
            return;
        PlayBtnText.Value = $"{LocalizedLang.GetUIValueByKey("Level")} {row.level_id}";
        HardLook.SetActive(row.isHardLevel == 1);
    }

    /// <summary>All buttons leave; then the callback may change the place.</summary>
    void ExitAnim(Action callback)
    {
        DispatchEvent(UserEventType.TOP_HIDE_SUB_UPDATE, TopUIViewLogic.AllSubList);
        if (!CookBookManager.Instance.ViewJumping)
            UpdateSubVisble(MainUIInfoType.EMPTY);
        this.HoldTouchesFor(LeaveSeconds, callback);
    }

    /// <summary>Play shows what the next level brings, if there is one.</summary>
    void _UpdatePlayGameExchangeIcon()
    {
        bool isOn = !IsEveryLevelDone && (Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine).HasShowCollectPanel
            ? Player.gameDataModel.GetItem("GameDataModel_ExchangeItemConfigKey").IsNotNullAndEmpty()
            : Player.exchangeModel.GetStatus(true) == ActivityStatus.PLAYING);
        string icon = isOn ? LeafIcon : null;
        var easter = Player.commonEasterConversionModel;
        if (easter.HasHunt && Player.itemDataModel.GetIItemVOById(easter.GetConversionCurrencyId()) is { } currency)
            icon = currency.icon;
        ExchangeIcon.SetSelfActive(icon is not null);
        if (icon is null || ExchangeIcon.Sprite?.Name == icon)
            return;
        ExchangeIcon.Sprite = Load<Sprite>(icon);
    }

    public void showTaskView() => ShowTasks(1);

    void ShowTasks(int from)
    {
        if (IsStorying)
            return;
        toTaskType = from;
        Report(0);
        TaskViewLogic.Show(null, null);
    }

    public void showCookBookView()
    {
        if (!IsStorying && !MainUIButtonLogic.IsMutipleTouch())
            ViewManager.Instance.ShowView<CookBookViewLogic>(null, ViewManager.ViewLayer.NORMAL, true, Recipes.UpdateCookBookView);
    }

    public void DoCosplay()
    {
        if (IsStorying)
            return;
        Report(1);
        ViewManager.Instance.ShowView<CosplayViewLogic>(null, ViewManager.ViewLayer.NORMAL, false);
    }

    public void OnClickNpcEmploy()
    {
        if (!MainUIButtonLogic.IsMutipleTouch())
            Player.npcEmployModel.ShowNpcEmployNpcSlotView(true);
    }

    public void DoChallengeLevel() => Player.challengeLevelModel.OpenChallengeView(true);

    /// <summary>Waves when a task is done or can be paid for.</summary>
    public void UpateTaskBtnView()
    {
        var tasks = Player.townTaskModel;
        var received = tasks.GetReceiveTaskList();
        if (tasks.GetTaskDay() >= LastDayBeforeDownload && !StaticDataManager.instance.IsLoadFinish(false) || received.Count == 0 && tasks.IsAllTaskComplete())
            taskSkeleton.SetAnimation(0, "idle", true);
        else if (tasks.IsTaskComplete())
            taskSkeleton.SetAnimation(0, "show_T", true);
        else if (received is not [var first, ..])
            taskSkeleton.SetAnimation(0, "idle", true);
        else if (first.Props is (int)EItemID.Star or (int)EItemID.AD_Star)
            taskSkeleton.SetAnimation(0, Player.itemDataModel.GetItemNum((int)EItemID.Star) >= first.PropNum ? "show_W" : "idle", true);
    }

    static void Report(int button)
        => AnalyticInit.OnEvent("g_main_ui", string.Create(CultureInfo.InvariantCulture, $$"""{"g_open_UI":{{button}}}"""));

    void _enterLogic(int tag, object data)
    {
        SetViewVisible(true);
        lastDay = WallClock.Now.Date;
        Listen();
        DispatchEvent(UserEventType.RED_POINT, RedPointConditionType.Condition_TopMenuBtn);
        DispatchEvent(UserEventType.RED_POINT, RedPointConditionType.Condition_Prosperity);
        PlaceChange.ToHome();
        ServerManager.Instance.BringUpToDate();
        UpateView();
        TopUIViewLogic.PushSub(new() { cKey = GameObject, uiList = TopUIViewLogic.AllSubList }, false);
        PushSubView(MainUIInfoType.ALL);
        CookBookManager.Instance.CheckCookBookCollectComplete();
        // Before the day's gift, for which it waits: that may open at once, and then no longer counts as waiting.
        Player.moneyForSkinModel.CheckMoneyForSkinGuide();
        Player.townTaskModel.OfferDayGift();
        Player.npcEmployModel.NpcEmployGuide();
        Player.townModel.CheckMapGuide();
        bool mayPopUp = !Recipes.OpenIfDue() && !CookBookManager.Instance.IsHaveCompleteCookBook();
        MarkExchangeDay();
        Player.rankingModel.UpdateLocalMarkData();
        Player.prosperityLevelModel.UpdateUnlockState(0);
        Player.piggyBankModel.CheckPiggyBankOpen();
        GreetPlayer(mayPopUp);
        ViewManager.Instance.ReleaseUnusedAssets();
        CheckRightTopPopShow(true);
        HideAllSubVisble(0, null);
        Icons.Align(ProsperityLevelManager.Instance.JudgeEnergySysIsOpen());
        if (!starGiftMainUICloud.Exists())
            starGiftMainUICloud = ViewManager.Instance.ShowItem<StarGiftMainUICloudLogic>(null, StarGiftCloudParent, this);
        DispatchEvent(UserEventType.ENTER_MAIN_UI, null);
    }

    void Listen()
    {
        AddEventListener(UserEventType.START_STORY, (_, _) => PushSubView(MainUIInfoType.EMPTY));
        AddEventListener(UserEventType.END_STORY, EndStoryEvent);
        AddEventListener(UserEventType.END_STORY_AFTER, (_, _) => Player.moneyForSkinModel.CheckMoneyForSkinGuide());
        AddEventListener(UserEventType.TASK_UPDATE, (_, _) => UpateTaskBtnView());
        AddEventListener(UserEventType.STAGE_UPDATE, (_, _) => UpatePlayBtnView());
        AddEventListener(UserEventType.MAIN_PUSH_SUB_UPDATE, (_, data) => PushSubView(data is MainUIInfoType type ? type : MainUIInfoType.EMPTY));
        AddEventListener(UserEventType.MAIN_POP_SUB_UPDATE, (_, _) => PopSubView());
        AddEventListener(UserEventType.SIGNIN_PROP_FLY, (_, data) => (data as Action<object>)?.Invoke(PlayGameBtn.Transform));
        AddEventListener(UserEventType.FROM_MAINUI_TO_STAGE, (_, _) => DoPlayGame());
        AddEventListener(UserEventType.MAIN_AUTO_POP_SHOW, UpdatePopList);
        AddEventListener(UserEventType.MAIN_POP_CLOSE_SHOW, (_, _) => MainPopManager.Instance.PopShowUpdate(false));
        AddEventListener(UserEventType.MAIN_SIDE_ICON_ALIGN, (_, data) => Icons.Align(data is true));
        AddEventListener(UserEventType.MAIN_COLLECT_ANI, (_, data) => PlayButtonFlight.Start(this, data as List<Transform>));
        AddEventListener(CustomEvent.EventTypeVal.Open_TownMapBtn, (_, data) => Icons.Open_TownMapBtn(data as int? ?? 0));
        AddEventListener(CustomEvent.EventTypeVal.SLOTCOSPLAY_TOTASK, (_, _) => ShowTasks(2));
        AddEventListener(UserEventType.MAIN_EXCHANGE_ICON_UPDATE, (_, _) => _UpdatePlayGameExchangeIcon());
        AddEventListener(UserEventType.REQUEST_ACTIVITY_LIST_UPDATE, UpdateServerActivityList);
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => AskOnNewDay());
        AddEventListener(EventManager.EVENT_BTN_TOUCH_BEGIN, (_, _) => Arrow.UpdateArrowShow(0, 0, false));
        Recipes.Listen(this);
    }

    /// <summary>What a story has opened introduces itself now.</summary>
    void EndStoryEvent(int tag, object data)
    {
        PopSubView();
        Recipes.PlayFoodPropAnim();
        Player.townTaskModel.OfferDayGift();
        var prosperity = ProsperityLevelManager.Instance;
        if (data is not EndStoryParams { isForceEnd: true } && prosperity.JudgeProsperitySysIsOpen() && prosperity.GetCurProsperityLevel() == 0)
        {
            MainPopManager.Instance.AddMainPop(new MainPopCheckData { popId = MainPopId.BOOMING, isForcePop = true }, 0);
            MainPopManager.Instance.PopShowUpdate(true);
        }
        if (GuideManager.Instance.IsOpenCosplay() && !GuideManager.Instance.IsFinishCosplayAnim())
            GuideManager.Instance.SetFinishCosplayAnim(true);
    }

    /// <summary>The exchange opens for sure on the day after the player first came home.</summary>
    void MarkExchangeDay()
    {
        var (profile, exchange) = (Player.userDataModel, Player.exchangeModel);
        long sign = profile.userDataVo.exchangeSign;
        bool isNextDay = sign > 0 && TimeManager.Instance.isEqualToDay(sign * 1000) != 0;
        if (sign == 0)
            profile.SetExchangeSign(TimeManager.Instance.GetTimeStamp(true));
        exchange.UpdateLocalMarkData(isNextDay);
        if (!isNextDay)
            return;
        profile.SetOpenNextDayMethod();
        profile.SetExchangeSign(-1);
    }

    /// <summary>Nothing pops up when the player sees home for the first time.</summary>
    static void GreetPlayer(bool mayPopUp)
    {
        var profile = Player.userDataModel;
        if (profile.userDataVo.isFirstEnterMain)
        {
            profile.SetIsFirstEnterMain(false);
            QZStoryManager.Instance.FirstAddCharacter();
            return;
        }
        profile.SetFinishEnterGame(true);
        profile.SetSecondEnterGame(true);
        if (mayPopUp)
        {
            QueuePopups();
            MainPopManager.Instance.PopShowUpdate(true);
        }
        TownCamera.FocusToCharacter();
    }

    static void QueuePopups()
    {
        var popups = MainPopManager.Instance;
        popups.EnterUpdatePopList();
        popups.UpdateTimePopList();
        popups.EnterUpdatePreferentialGiftPopList();
    }

    /// <summary>Home may open here for the first time, after several levels in a row since the start.</summary>
    void OnToHomeScene(int tag, object data)
    {
        if (isHide)
            DispatchEvent(UserEventType.ENTER_TOWN, null);
        if (data is not 1)
            return;
        Recipes.foodPropList = null;
        CookBookManager.Instance.CheckCookBookCollectComplete();
    }

    void UpdatePopList(int tag, object data)
    {
        Player.moneyForSkinModel.CheckMoneyForSkinGuide();
        if (data is MainPopEventData { isUpdata: true })
        {
            lastDay = WallClock.Now.Date;
            Player.exchangeModel.UpdateLocalMarkData(false);
            Player.prosperityLevelModel.UpdateUnlockState(0);
            Player.piggyBankModel.CheckPiggyBankOpen();
            Player.challengeLevelModel.CheckNewChallengeOpen();
            PlaceChange.ToHome();
            ActivityManager.Instance.RequestActivityList("");
            QueuePopups();
        }
        MainPopManager.Instance.PopShowUpdate(true);
    }

    /// <summary>
    /// Events begin and end also while the player stays at home or at the challenge, has the game minimised there, or plays one level after another.
    /// </summary>
    void AskOnNewDay()
    {
        var pops = MainPopManager.Instance;
        bool isHome = pops.currentSceneType == CurrentSceneType.MAIN;
        if (WallClock.Now.Date == lastDay || !isHome && !SuccessViewLogic.isSuccessView && !Player.challengeLevelModel.ChallengeIsOpen)
            return;
        // Whoever has stayed at home overnight is greeted like everybody else, once the day's events are known. What still waited in the evening
        // no longer opens. What is open comes first: he may yet claim there what would be due.
        pops.BeginVisit();
        if (isHome && (ViewManager.Instance.HasDialog || GuideManager.Instance.IsPlayGuide()))
            return;
        lastDay = WallClock.Now.Date;
        ActivityManager.Instance.RequestActivityList("");
    }

    void UpdateServerActivityList(int tag, object data)
    {
        if (MainPopManager.Instance.currentSceneType != CurrentSceneType.MAIN)
            return;
        CheckRightTopPopShow(false);
        QueuePopups();
        MainPopManager.Instance.PopShowUpdate(false);
    }
}
