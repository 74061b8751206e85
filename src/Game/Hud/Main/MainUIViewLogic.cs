using QTK;

/// <summary>
/// Home: the way into the next level, and around it whatever is on. It lies over the town. While another screen or a story covers it, its buttons are
/// out of sight: whoever covers it says so with <see cref="UserEventType.MAIN_PUSH_SUB_UPDATE"/> and takes it back when it goes.
/// </summary>
[PrefabPath("MainUIView")]
public sealed partial class MainUIViewLogic : BaseViewLogic
{
    const string showAnim = "TopUIView_begin_ani";
    const string hideAnim = "TopUIView_over_ani";

    [NotCopied] public MainUIViewData Data;
    [NotCopied] public Stack<MainUIInfoType> m_TopSubList = [];
    [NotCopied] public MainUIInfoType m_Current_TopSub;
    [NotCopied] public bool m_SubVisible;
    [NotCopied] public bool isSubViewChange;
    /// <summary>Hidden icons wait here.</summary>
    [NotCopied] public GameObject cacheObjectParent;

    static ObjectManager Player => ObjectManager.GetInstance();

    /// <summary>It is made while the game loads, and waits out of sight until the player comes home.</summary>
    protected override void OnCreate()
    {
        AddEventListener(UserEventType.ENTER_TOWN, _enterLogic);
        AddEventListener(UserEventType.STAGE_TO_HOMESCENE_END, OnToHomeScene);
        cacheObjectParent = GameObject.Find("CacheObjecParent") ?? new GameObject("CacheObjecParent");
    }

    public override void OnEnter()
    {
        Data = DataOrNew<MainUIViewData>();
        Player.mailModel.Animation_TargetPosition = PlayGameBtn.Transform.Position;
        var profile = Player.userDataModel;
        if (profile.userDataVo is not null)
        {
            if (profile.CharacterID < 1 && Player.albumCollectionModel.GetAllCollectionCharacter() is [var first, ..])
                profile.CharacterID = first.CharacterID;
            if (profile.UserName.IsNullOrEmpty())
                profile.UserName = StaticDataManager.instance.GetUserNameByRandom(true, 0);
        }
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
    }

    protected override void OnFrame()
    {
        if (isSubViewChange)
        {
            isSubViewChange = false;
            UpdateSubVisble(m_Current_TopSub);
        }
        UpdateArrow();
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
        (m_Current_TopSub, isSubViewChange) = (visibleType, true);
    }

    public void PopSubView()
    {
        if (m_TopSubList.TryPop(out var saved))
            (m_Current_TopSub, isSubViewChange) = (saved, true);
    }

    public void UpateView()
    {
        UpateTaskBtnView();
        UpatePlayBtnView();
        UpdateCookBookView();
    }

    /// <summary>Lets all buttons come or go.</summary>
    public void UpdateSubVisble(MainUIInfoType visibleType)
    {
        bool show = visibleType == MainUIInfoType.ALL;
        if (show == m_SubVisible)
            return;
        m_SubVisible = show;
        if (show)
            DispatchEvent(UserEventType.RED_POINT, RedPointConditionType.Condition_MonthCardBtn);
        SubPlayAnimation(PlayGameBtn.GameObject, PlayGameBtnAni, show);
        CheckRightTopPopShow(true);
        foreach (var (type, icon) in systemButtonMap)
            if (icon.ActiveSelf)
                LogicOf(type, icon)?.PlayAim(show);
        PlayTownButtons(show);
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
        RecipeBtn.SetSelfActive(false);
        NpcEmployBtnPosition.SetSelfActive(false);
        foreach (var icon in systemButtonMap.Values)
            icon.SetActive(false);
    }

    void _enterLogic(int tag, object data)
    {
        SetViewVisible(true);
        Listen();
        DispatchEvent(UserEventType.RED_POINT, RedPointConditionType.Condition_TopMenuBtn);
        MainPopManager.Instance.currentSceneType = CurrentSceneType.MAIN;
        ServerManager.Instance.BringUpToDate();
        UpateView();
        TopUIViewLogic.PushSub(new() { cKey = GameObject, uiList = TopUIViewLogic.AllSubList }, false);
        PushSubView(MainUIInfoType.ALL);
        Player.npcEmployModel.NpcEmployGuide();
        Player.townModel.CheckMapGuide();
        Player.moneyForSkinModel.CheckMoneyForSkinGuide();
        MarkExchangeDay();
        Player.rankingModel.UpdateLocalMarkData();
        Player.prosperityLevelModel.UpdateUnlockState(0);
        GreetPlayer();
        ViewManager.Instance.ReleaseUnusedAssets();
        CheckRightTopPopShow(true);
        HideAllSubVisble(0, null);
        EventSideIconAlign(0, ProsperityLevelManager.Instance.JudgeEnergySysIsOpen());
        DispatchEvent(UserEventType.ENTER_MAIN_UI, null);
    }

    void Listen()
    {
        AddEventListener(UserEventType.START_STORY, (_, _) => PushSubView(MainUIInfoType.EMPTY));
        AddEventListener(UserEventType.END_STORY, (_, _) => PopSubView());
        AddEventListener(UserEventType.END_STORY_AFTER, (_, _) => Player.moneyForSkinModel.CheckMoneyForSkinGuide());
        AddEventListener(UserEventType.TASK_UPDATE, (_, _) => UpateTaskBtnView());
        AddEventListener(UserEventType.COOK_BOOK_UPDATE, (_, _) => UpdateCookBookView());
        AddEventListener(UserEventType.STAGE_UPDATE, (_, _) => UpatePlayBtnView());
        AddEventListener(UserEventType.MAIN_PUSH_SUB_UPDATE, (_, data) => PushSubView(data is MainUIInfoType type ? type : MainUIInfoType.EMPTY));
        AddEventListener(UserEventType.MAIN_POP_SUB_UPDATE, (_, _) => PopSubView());
        AddEventListener(UserEventType.SIGNIN_PROP_FLY, (_, data) => (data as Action<object>)?.Invoke(PlayGameBtn.Transform));
        AddEventListener(UserEventType.FROM_MAINUI_TO_STAGE, (_, _) => DoPlayGame());
        AddEventListener(UserEventType.MAIN_AUTO_POP_SHOW, UpdatePopList);
        AddEventListener(UserEventType.MAIN_POP_CLOSE_SHOW, (_, _) => MainPopManager.Instance.PopShowUpdate(false));
        AddEventListener(UserEventType.MAIN_SIDE_ICON_ALIGN, EventSideIconAlign);
        AddEventListener(UserEventType.MAIN_EXCHANGE_ICON_UPDATE, (_, _) => _UpdatePlayGameExchangeIcon());
        AddEventListener(UserEventType.REQUEST_ACTIVITY_LIST_UPDATE, UpdateServerActivityList);
        AddEventListener(EventManager.EVENT_BTN_TOUCH_BEGIN, (_, _) => UpdateArrowShow(0, 0, false));
    }

    /// <summary>The exchange opens for sure on the day after the player first came home.</summary>
    void MarkExchangeDay()
    {
        var (profile, exchange) = (Player.userDataModel, Player.exchangeModel);
        long sign = profile.userDataVo.exchangeSign;
        bool isNextDay = sign > 0 && TimeManager.Instance.isEqualToDay(sign * 1000) == 1;
        if (sign == 0)
            profile.SetExchangeSign(TimeManager.Instance.GetTimeStamp(true));
        exchange.UpdateLocalMarkData(isNextDay);
        if (isNextDay)
            profile.SetExchangeSign(-1);
    }

    /// <summary>Nothing pops up when the player sees home for the first time.</summary>
    static void GreetPlayer()
    {
        var profile = Player.userDataModel;
        if (profile.userDataVo.isFirstEnterMain)
        {
            profile.SetIsFirstEnterMain(false);
            return;
        }
        profile.SetFinishEnterGame(true);
        profile.SetSecondEnterGame(true);
        QueuePopups();
        MainPopManager.Instance.PopShowUpdate(true);
        TownCamera.FocusToCharacter();
    }

    static void QueuePopups()
    {
        var popups = MainPopManager.Instance;
        popups.EnterUpdatePopList();
        popups.UpdateTimePopList();
        popups.EnterUpdatePreferentialGiftPopList();
    }

    /// <summary>Whoever went from level to level since the start comes home for the first time now.</summary>
    void OnToHomeScene(int tag, object data)
    {
        if (isHide)
            DispatchEvent(UserEventType.ENTER_TOWN, null);
    }

    void UpdatePopList(int tag, object data)
    {
        Player.moneyForSkinModel.CheckMoneyForSkinGuide();
        if (data is MainPopEventData { isUpdata: true })
        {
            Player.exchangeModel.UpdateLocalMarkData(false);
            Player.prosperityLevelModel.UpdateUnlockState(0);
            Player.piggyBankModel.CheckPiggyBankOpen();
            Player.challengeLevelModel.CheckNewChallengeOpen();
            MainPopManager.Instance.currentSceneType = CurrentSceneType.MAIN;
            QueuePopups();
        }
        MainPopManager.Instance.PopShowUpdate(true);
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
