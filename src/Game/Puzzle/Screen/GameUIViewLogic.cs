using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>
/// The screen that a level is played on: the wheel with its stroke, the props, the combo and the dog. It lies over the board and talks to it only
/// by the level's own events.
/// </summary>
[PrefabPath("GameUIView")]
public sealed partial class GameUIViewLogic : BaseViewLogic
{
    /// <summary>When the board's letters begin to rise, as a share of the way in.</summary>
    const float LettersRise = 0.3f;

    public static readonly TopUIInfoType[] TopSub = [TopUIInfoType.COIN];
    public static readonly TopUIInfoType[] TopNoneSub = [];
    public static readonly (TopUIInfoType, int)[] topUIInfoTypeData = [(TopUIInfoType.COIN, 1)];

    public Animation UIAnimation;
    public string EnterAnim;
    public string ExitAnim;
    public Text levelLb;
    public AniButton Set;
    public AniButton BackBtn;
    public GameObject TopUI;
    public GameObject BottomPanel;
    public Image WindowImage;
    /// <summary>The bonus words found, in this level and before.</summary>
    public GameObject Xingxing;
    public Puppet Dog;
    public GameObject DogWindow;

    [NotCopied] public GameUIViewData Data;
    [NotCopied] public StageLogicData m_stageData;
    /// <summary>The progress on the line being played, and on the main line.</summary>
    [NotCopied] public GameDataVO curGameVO;
    [NotCopied] public GameDataVO m_mainLineGameVO;
    [NotCopied] public int curStage;
    [NotCopied] public GameCsvData gameConfig;
    [NotCopied] public bool isFirstStage;
    [NotCopied] public StateMachine m_dogStateMachine;
    [NotCopied] public StateMachine m_tishiStateMachine;
    /// <summary>Coins fly here.</summary>
    [NotCopied] public Transform GoldIcon;
    [NotCopied] public Camera mUICamera;
    /// <summary>The screen is on its way out.</summary>
    [NotCopied] public bool isExitUI;
    /// <summary>Something lies over the level.</summary>
    [NotCopied] public bool DisableDraw;
    [NotCopied] public bool isClickBackHome;

    /// <summary>How many things lie over the level: the last one to go gives the wheel back.</summary>
    int bans;

    static GameCSVType Line => GameViewLogicData.Instance.GameCsvType;
    static ObjectManager Player => ObjectManager.GetInstance();

    bool IsVeryFirst => isFirstStage && Line == GameCSVType.MainLine;
    PlaneLogicData Board => m_stageData.m_NowPlaneData;
    /// <summary>Buttons don't answer during a stroke, nor once the board is solved.</summary>
    bool IsBusy => isDrawingLetter || Board is { m_isWin: true };

    public override void OnEnter()
    {
        Data = DataOrNew<GameUIViewData>();
        resLoader ??= new();
        m_stageData = GameViewLogicData.Instance.StageData;
        m_mainLineGameVO = Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine);
        curGameVO = Player.gameDataModel.GetGameDataVO(Line);
        curStage = curGameVO.stage;
        isFirstStage = curStage == 1;
        Input.IsMultiTouch = false;
        LocalizedLang.SetUITextLocalization(levelLb, "Level");
        AddCacheLetters();
        ReadStage();
        LineImageCache = resLoader.LoadSync<GameObject>("LineImage");
        Dress();
        ShowWhatTheStageHas();
        InitMascot();
        InitListener();
        InitMultipleLevelUI();
        RefreshMainFullComboReward();
        curGameVO.beginTime = Clock.SinceScene;
        Enter();
        GuideManager.Instance.mGameUIViewLogic = this;
        ShowOpenProps();
        TopUIViewLogic.PushSub(new() { cKey = GameObject, uiList = TopSub }, false);
        Dispatch(UserEventType.TOP_ADD_SUB_UPDATE, topUIInfoTypeData);
        Dispatch(UserEventType.MAIN_PUSH_SUB_UPDATE, MainUIInfoType.EMPTY);
        Dispatch(UserEventType.PLAY_COLLECT_ANIM, (Action<object[]>)GetCoinTransform);
    }

    public override void OnExit()
    {
        base.OnExit();
        Input.IsMultiTouch = true;
        LineImageCache = null;
        // A sleeping dog listens for the player, and must not go on doing so in the next level.
        m_dogStateMachine.OnDestroy();
        m_tishiStateMachine.OnDestroy();
        m_flyLetterCache.Clear();
        GuideManager.Instance.mGameUIViewLogic = null;
        Dispatch(UserEventType.TOP_HIDE_ALL_SUB_UPDATE);
        TopUIViewLogic.PopSub(GameObject);
        Dispatch(UserEventType.MAIN_POP_SUB_UPDATE);
    }

    /// <summary>The back key is the same as the settings button, where there is one.</summary>
    public override bool OnBackPressed()
    {
        if (Set.GameObject.ActiveSelf)
            DoCloseView();
        return true;
    }

    protected override void OnFrame()
    {
        if (isExitUI || Board is { m_isWin: true })
        {
            // The last item may land while the next word is being drawn.
            if (TouchStart)
                ClearLetterPanel(0, null);
            return;
        }
        AwaitFinger();
        if (Input.PointerUp)
            isDrawingLetter = false;
        m_dogStateMachine.OnUpdate();
        m_tishiStateMachine.OnUpdate();
        if (!DisableDraw && !m_isLock)
            Swipe();
    }

    /// <summary>The camera that shows this screen.</summary>
    public Camera GetLocalCamera() => mUICamera ??= GetComponentInParent<Canvas>()?.RootCanvas.Camera;

    /// <summary>The top bar's counters: star, coin, diamond, prosperity.</summary>
    public void GetCoinTransform(object[] datas) => GoldIcon = datas[1] as Transform ?? (datas[1] as GameObject)?.Transform;

    /// <summary>Opens the level's settings.</summary>
    public void DoCloseView()
    {
        if (IsBusy)
            return;
        PlaySound("sound_button_click");
        isClickBackHome = true;
        ViewManager.Instance.ShowView<GameStageSettingViewLogic>(new GameStageSettingViewData { action = home => isClickBackHome = home },
            ViewManager.ViewLayer.POP, true);
    }

    /// <summary>The small package has no settings here, only a way back.</summary>
    public void OnClickBack()
    {
        if (IsBusy)
            return;
        Board?.UploadGameOverData(false);
        PlayExitAnim(0, null);
        After(UIAnimation[ExitAnim].Length, static () =>
        {
            Dispatch(Level.CLOSE_GAME);
            ViewManager.Instance.ShowView<UILevelMainLogic>(null, ViewManager.ViewLayer.NORMAL, false);
        });
    }

    /// <summary>Everything leaves the screen: the level is won, or the player goes home.</summary>
    public void PlayExitAnim(int tag, object data)
    {
        FrameLand(false);
        HideComboScreenFx();
        isExitUI = true;
        HideLines();
        ComboView.HideUI();
        LevelFinishText.Transform.Parent.GameObject.SetActive(false);
        foreach (Component part in (Component[])[Set, Preview, ExtraWordCount.Transform.Parent, ComboBtn, levelLb, BackBtn])
            part.Hide();
        ComboFullCoin.SetActive(false);
        ComoboTipsTraceEffect.SetActive(false);
        foreach (var button in PropButtons)
            button.CountBg.Hide();
        // Nor do letters and sparks on their way stay in the air.
        foreach (var child in Transform)
            if (child.GetComponent<ParticlePlayHelper>().Exists())
                child.ScaleTo(0, 0.2);
        UIAnimation.Play(ExitAnim);
        PlaySound("sound_level_entrance_off");
        foreach (var letter in LetterObjects)
        {
            letter.m_Obj.Transform.KillTweens();
            letter.m_Obj.Transform.ScaleTo(0, 0.3).SetEase(Ease.InBack);
        }
        TimeManager.Instance.ClearSchedule(this);
        TimeManager.Instance.ClearSchedule(ComboView);
    }

    /// <summary>While the wall moves, the land shows around it.</summary>
    static void FrameLand(bool isFramed) => GuideManager.Instance.mGameViewLogic.BackBG.IsFramed = isFramed;

    void ReadStage()
    {
        var progress = Player.gameDataModel;
        gameConfig = Line switch
        {
            GameCSVType.Challenge => CsvDataCached.GetCsvLineData<GameCsvData>(progress.ChallengeFileName, curStage),
            GameCSVType.MainLine => CsvDataCached.GetCsvLineData<GameCsvData>($"{progress.stageFileName}_{GameDataModel.GetStageFileID()}", curStage),
            _ => null,
        };
        if (Line == GameCSVType.MainLine)
            gameConfig?.RejustCSVData(true);
    }

    /// <summary>Puts on the colours of the level.</summary>
    void Dress()
    {
        var (theme, language) = (CrossTools.GetColor(), GameConst.GetLanguage(false));
        if (Line == GameCSVType.MainLine)
            WindowImage.Sprite = resLoader.LoadSync<Sprite>(theme + "_window");
        LineImageCache.GetComponent<LineImage>().ImageLine.Sprite = resLoader.LoadSync<Sprite>($"{theme}_line_{language}");
        Preview.Sprite = resLoader.LoadSync<Sprite>($"{theme}_word_{language}");
    }

    /// <summary>The very first level shows only what it takes to play.</summary>
    void ShowWhatTheStageHas()
    {
        bool isMain = GameConst.GAME_TYPE == GameConstType.MAIN;
        if (IsVeryFirst)
            QZStoryManager.Instance.m_townCamera.SetSelfActive(true);
        ComboView.SetSelfActive(!IsVeryFirst);
        Shuaxin.SetSelfActive(!IsVeryFirst);
        Xingxing.SetSelfActive(!IsVeryFirst);
        BackBtn.SetSelfActive(!isMain);
        Set.SetSelfActive(isMain && !IsVeryFirst);
        levelLb.SetSelfActive(!isMain || !IsVeryFirst);
        UpdateExtraWordInfo(0, null);
        comboTipLogic = ComboTip;
        foreach (var thing in (GameObject[])[ComboTip.GameObject, Preview.GameObject, CookBook, Basket, ClearComboEffect, ComoboTipsTraceEffect])
            thing.SetActive(false);
    }

    void Enter()
    {
        UIAnimation.Play(EnterAnim);
        PlaySound("sound_level_entrance_on");
        float length = UIAnimation[EnterAnim].Length;
        After(length, AfterEnter);
        After(length * LettersRise, () => Dispatch(Level.LettersMove2Game));
    }

    void AfterEnter()
    {
        FrameLand(true);
        bool canRecover = curGameVO.commboCount < curGameVO.comboCountCache && !curGameVO.comboFinsh;
        ComboBtn.SetSelfActive(canRecover);
        if (canRecover)
        {
            ComboView.UpdateGrayBar(curGameVO.comboCountCache);
            ComboView.UpdateComboBubble(0, true);
        }
        m_tishiStateMachine.ChangeState(StateType.TiShiIdleState);
        m_dogStateMachine.ChangeState(StateType.HappyState);
        ComboView.UpdateView(ComboOfTheRecord, true, false);
        ComboView.resLoader = resLoader;
        ComboView.InitComboStar();
        if (curGameVO.newStage)
        {
            curGameVO.newStage = false;
            Player.gameDataModel.SaveGameData();
        }
        curGameVO.lastRightWordTime = Clock.SinceScene;
        if (IsVeryFirst && Board is { m_fillWordList.Count: 0 })
            LetterPanel.GetOrAdd<FirstWord>().Show(this, Board.WordList.Keys.First());
    }

    /// <summary>Another board has become the current one.</summary>
    void UpdateData(int tag, object data)
    {
        gameConfig = Board?.m_stage;
        if (gameConfig is null)
            return;
        CreateAllLetter(gameConfig.getWordStr());
        UpdateStageLbView(gameConfig);
        UpdateADItemView(0, null);
        Player.itemDataModel.CheckLimitItem();
        RefreshTimeLimitedProps(0, (int)EItemID.Lightning);
        RefreshTimeLimitedProps(0, (int)EItemID.Finger);
        RefreshTimeLimitedProps(0, (int)EItemID.Hint);
        UpdateComboBtnView();
        InitByRecord(m_comboPlayData);
        UpdateUICollectItem(0, null);
        if (GameConst.GAME_TYPE != GameConstType.MAIN)
            return;
        ComboView.initCombo = false;
        ComboView.InitComboStar();
    }

    /// <summary>A right word that uses a golden letter is paid for it.</summary>
    void OnRightWord(int tag, object data)
    {
        Player.userADDataModel.useItemID = EItemID.None;
        if (data is not List<int> letters)
            return;
        foreach (int i in letters)
            if (LetterObjects[i].m_RewarVo is { } reward)
            {
                Player.itemDataModel.ChangeItemNum(reward.Type, reward.Count, EItemChgReason.None, false);
                Player.itemDataModel.GetItem(reward.Type, reward.Count, EItemChgReason.GPT_COMBO_LETTER, InfoReportSource.UIGame);
                FlyToCounter(reward, LetterObjects[i].m_Obj.Transform.Position);
            }
    }

    void BanOpertion(int tag, object data)
    {
        bans = Math.Max(0, bans + (data is true ? 1 : -1));
        DisableDraw = bans > 0;
        if (DisableDraw && TouchStart)
            ClearLetterPanel(0, null);
    }

    void PlayLevelEndAinm(int tag, object data) => Preview.Hide();
    void OnCloseGame(int tag, object data) => CloseView(false);

    static void PlaySound(string name) => AudioManager.Instance.PlayEffect(name);

    /// <summary>Something to do later, unless the screen has closed by then.</summary>
    void After(float seconds, Action act) => TimeManager.Instance.Schedule(this, _ => act(), 0, 1, seconds);
}
