using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>
/// The screen that a level is played on: wheel, props, combo and dog, each a <see cref="ScreenPart"/> of its own. It lies over the board and talks to
/// it only by the level's own events.
/// </summary>
[PrefabPath("GameUIView")]
public sealed class GameUIViewLogic : BaseViewLogic
{
    /// <summary>When the board's letters begin to rise, as a share of the way in.</summary>
    const float LettersRise = 0.3f;
    const int ShopSceneOfLevels = 2;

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
    public Image WindowImage, WindowLeft, WindowRight;
    /// <summary>The bonus words found, in this level and before.</summary>
    public GameObject Xingxing;
    public Puppet Dog;
    public GameObject DogWindow;

    // The wheel, and the word above it.
    public GameObject LetterPanel;
    public RectTransform LetterPanelBg;
    /// <summary>The model for all letters.</summary>
    public GameObject TouchLetter;
    /// <summary>Where the finger is: the stroke ends there.</summary>
    public RectTransform MouseImage;
    public AniButton Shuaxin;
    public Image Preview;
    public Text PreviewText, PreviewLetter;
    /// <summary>Lies over the word's colour when it is wrong.</summary>
    public GameObject PreviewWrong;

    // Bonus words.
    public GameObject XingxingLogo;
    public Animation ExtraWordBtnAnim;
    public Text ExtraWordCount;
    public string ExtraWordAnim;

    // Buttons that fill no cells.
    public AniButton ADBtn, WheelBtn, CreamBtn, WordTabBtn, ExchangeBtn;
    /// <summary>Cuts the dictionary's button off while it slides out from beside the settings.</summary>
    public GameObject WordDictionaryBtnMask;
    public Text ADCountLb, ADRewardLb, ExchangeCount;
    public Animation ExchangeItemPanelAnim;
    public Image ExchangeItemImg;
    public Transform ExchangeTarget;

    // Hint, lightning, rocket, and the recovery of a combo.
    public GameButtonLogic Tishi, Shandian, Shouzhi, ComboBtn;

    // The combo.
    public ComboViewLogic ComboView;
    public ComboTipLogic ComboTip;
    /// <summary>Sparks on their way from the number to the bar.</summary>
    public GameObject ComoboTipsTraceEffect;
    public GameObject ClearComboEffect, ComboboxCoinParent, ComboFullCoin, Heap;
    public RectTransform ComboScreenEffectParent;
    public Image ComboFullRewardImg;
    public Text ComboFullRewardLab;

    // What is collected.
    public GameObject Basket, ChipImg, ChipLogo, CookFood, CookBook, CookParent, CookbookFinshObj;
    public Text BasketText;

    // Levels with several boards.
    public Text LevelNumLab;
    /// <summary>"1/3", on a plate of its own.</summary>
    public Text LevelFinishText;
    /// <summary>Keeps all touches away.</summary>
    public GameObject MaskUI;
    public FanMap FanMap;
    public RawImage CubeMap;

    [NotCopied] public GameUIViewData Data;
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

    public LetterWheel Wheel => field ??= new(this);
    public WheelStroke Stroke => field ??= new(this);
    public WordAnswers Answers => field ??= new(this);
    public PropControls Props => field ??= new(this);
    public PropEffects Effects => field ??= new(this);
    public ComboDisplay Combo => field ??= new(this);
    public ComboPrize Prize => field ??= new(this);
    public ComboGift Gift => field ??= new(this);
    public CollectCounters Counters => field ??= new(this);
    public GoalIntro Goals => field ??= new(this);
    public BoardLabels Labels => field ??= new(this);
    public ChallengeDisplay Challenge => field ??= new(this);
    public MascotMoods Moods => field ??= new(this);
    public KeyEffects Keys => field ??= new(this);
    public SideButtons Side => field ??= new(this);
    public ExchangePanel Exchange => field ??= new(this);
    public IdleOffers Offers => field ??= new(this);

    public StageLogicData m_stageData => GameViewLogicData.Instance.StageData;
    public GameDataVO curGameVO => m_stageData.Record;
    /// <summary>Bonus words are counted there, whatever line they are found on.</summary>
    public GameDataVO m_mainLineGameVO => Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine);
    public List<LetterObject> LetterObjects => Wheel.LetterObjects;

    static GameCSVType Line => GameViewLogicData.Instance.GameCsvType;
    static ObjectManager Player => ObjectManager.GetInstance();

    public bool IsVeryFirst => isFirstStage && Line == GameCSVType.MainLine;
    PlaneLogicData Board => m_stageData.m_NowPlaneData;
    /// <summary>Buttons don't answer during a stroke, nor once the board is solved.</summary>
    public bool IsBusy => Stroke.isDrawingLetter || Board is { m_isWin: true };

    public override void OnEnter()
    {
        Data = DataOrNew<GameUIViewData>();
        resLoader ??= new();
        curStage = curGameVO.stage;
        isFirstStage = curStage == 1;
        Input.IsMultiTouch = false;
        LocalizedLang.SetUITextLocalization(levelLb, "Level");
        ShopViewLogic.EnterShopScene = ShopSceneOfLevels;
        Offers.Begin();
        Answers.AddCacheLetters();
        ReadStage();
        Wheel.LineImageCache = resLoader.LoadSync<GameObject>("LineImage");
        Dress();
        ShowWhatTheStageHas();
        Moods.InitMascot();
        InitListener();
        Labels.InitMultipleLevelUI();
        Prize.RefreshMainFullComboReward();
        curGameVO.beginTime = Clock.SinceScene;
        Enter();
        GuideManager.Instance.mGameUIViewLogic = this;
        Props.ShowOpenProps();
        CookBookManager.Instance.ViewJumping = false;
        TopUIViewLogic.PushSub(new() { cKey = GameObject, uiList = TopSub }, false);
        Dispatch(UserEventType.TOP_ADD_SUB_UPDATE, topUIInfoTypeData);
        Dispatch(UserEventType.MAIN_PUSH_SUB_UPDATE, MainUIInfoType.EMPTY);
        Dispatch(UserEventType.PLAY_COLLECT_ANIM, (Action<object[]>)GetCoinTransform);
        if (Line == GameCSVType.Challenge)
            Challenge.SwitchChallengeState();
    }

    public override void OnExit()
    {
        base.OnExit();
        Input.IsMultiTouch = true;
        Wheel.LineImageCache = null;
        // A sleeping dog listens for the player, and must not go on doing so in the next level.
        m_dogStateMachine.OnDestroy();
        m_tishiStateMachine.OnDestroy();
        Answers.m_flyLetterCache.Clear();
        GuideManager.Instance.mGameUIViewLogic = null;
        // Coins and diamonds that were still flying never reach their counters.
        Dispatch(UserEventType.ITEM_UPDATE, (int)EItemID.Coin);
        Dispatch(UserEventType.ITEM_UPDATE, (int)EItemID.Money);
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
        Challenge.UpdateChallengeTime();
        if (isExitUI || Board is { m_isWin: true })
        {
            // The last item may land while the next word is being drawn.
            if (Stroke.TouchStart)
                Stroke.ClearLetterPanel(0, null);
            return;
        }
        Offers.Watch();
        Stroke.AwaitFinger();
        if (Input.PointerUp)
            Stroke.isDrawingLetter = false;
        m_dogStateMachine.OnUpdate();
        m_tishiStateMachine.OnUpdate();
        if (!DisableDraw && !Labels.m_isLock)
            Stroke.Swipe();
    }

    /// <summary>The camera that shows this screen.</summary>
    public Camera GetLocalCamera() => mUICamera ??= GetComponentInParent<Canvas>()?.RootCanvas.Camera;

    /// <summary>The top bar's counters: star, coin, diamond, prosperity.</summary>
    public void GetCoinTransform(object[] datas) => GoldIcon = datas[1] as Transform ?? (datas[1] as GameObject)?.Transform;

    public void onClickHint() => Props.onClickHint();
    public void onClickLightning() => Props.onClickLightning();
    public void onClickFinger() => Props.onClickFinger();
    public void onClickCombo() => Props.onClickCombo();
    public void DoRefreshEffect() => Wheel.DoRefreshEffect();
    public void onClickADBtn() => Side.onClickADBtn();
    public void onClickExtraWord() => Side.onClickExtraWord();
    public void OnClickWordBtn() => Side.OnClickWordBtn();
    public void OnClickWheel() => Side.OnClickWheel();
    public void OnClickCreamBtn() => Side.OnClickCreamBtn();
    public void CallClickExchangeBtn() => Exchange.CallClickExchangeBtn();
    public void OnPressMask() => Goals.OnPressMask();

    public void UpdateExtraWordInfo(int tag, object data)
        => ExtraWordCount.Value = $"{m_mainLineGameVO.extraWordCount}/{m_mainLineGameVO.extraWordTargetNum}";

    /// <summary>Opens the level's settings.</summary>
    public void DoCloseView()
    {
        if (IsBusy)
            return;
        PlaySound("sound_button_click");
        if (GameConst.GAME_TYPE == GameConstType.SUB)
        {
            ViewManager.Instance.ShowView<GameSingleSettingViewLogic>(null, ViewManager.ViewLayer.POP, true);
            return;
        }
        isClickBackHome = true;
        ViewManager.Instance.ShowView<GameStageSettingViewLogic>(new GameStageSettingViewData { action = home => isClickBackHome = home },
            ViewManager.ViewLayer.POP, true);
    }

    /// <summary>Opens the designers' panel for a kind of editing; 0 closes it.</summary>
    public void ClickEditLevel(int type)
    {
        var editor = GameObject.FindComponent<EditLevelViewLogic>();
        if (type == 0)
        {
            editor?.CloseView(false);
            return;
        }
        if (editor is null)
            ViewManager.Instance.ShowView<EditLevelViewLogic>((EditLevelType)type, ViewManager.ViewLayer.NORMAL, false);
        else
        {
            editor.viewData = (EditLevelType)type;
            editor.OnEnter();
        }
        Dispatch(EditLevelEventType.EL_FillWords, type);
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
        Challenge.HideChallengeUI();
        Combo.HideComboScreenFx();
        isExitUI = true;
        Exchange.AutoHideExchangePanel(0);
        Wheel.HideLines();
        ComboView.HideUI();
        LevelFinishText.Transform.Parent.GameObject.SetActive(false);
        foreach (Component part in (Component[])[Set, Preview, ExtraWordCount.Transform.Parent, ComboBtn, levelLb, BackBtn, CreamBtn, WheelBtn, WordTabBtn])
            part.Hide();
        ComboFullCoin.SetActive(false);
        ComoboTipsTraceEffect.SetActive(false);
        foreach (var button in Props.PropButtons)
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

    void InitListener()
    {
        Dispatch(Level.AwakeDog);
        foreach (var part in (ScreenPart[])[Labels, Stroke, Answers, Props, Effects, Combo, Prize, Gift, Counters, Goals, Moods, Keys, Side])
            part.Listen();
        AddEventListener(UserEventType.UPDATE_EXTRAWORD_INFO, UpdateExtraWordInfo);
        AddEventListener(Level.GAMEUIVIEW_UPDATE, UpdateData);
        AddEventListener(Level.BAN_OPERTION, BanOpertion);
        AddEventListener(Level.PlayUIExitAnim, PlayExitAnim);
        AddEventListener(Level.PlayLevelEndAnim, PlayLevelEndAinm);
        AddEventListener(Level.CLOSE_GAME, OnCloseGame);
    }

    void ReadStage()
    {
        var progress = Player.gameDataModel;
        gameConfig = Line switch
        {
            GameCSVType.Challenge => CsvDataCached.GetCsvLineData<GameCsvData>(progress.ChallengeFileName, curStage),
            GameCSVType.MainLine => CsvDataCached.GetCsvLineData<GameCsvData>($"{progress.stageFileName}_{GameDataModel.GetStageFileID()}", curStage),
            _ => progress.HalloweenRow(curStage),
        };
        if (Line == GameCSVType.MainLine)
            gameConfig?.RejustCSVData(true);
    }

    /// <summary>Puts on the colours of the level.</summary>
    void Dress()
    {
        var (theme, language) = (CrossTools.GetColor(), GameConst.GetLanguage(false));
        if (Line != GameCSVType.Challenge)
            WindowImage.Sprite = resLoader.LoadSync<Sprite>(theme + "_window");
        else
            Challenge.UpdateWindowBg();
        Wheel.LineImageCache.GetComponent<LineImage>().ImageLine.Sprite = resLoader.LoadSync<Sprite>($"{theme}_line_{language}");
        Preview.Sprite = resLoader.LoadSync<Sprite>($"{theme}_word_{language}");
    }

    /// <summary>The very first level shows only what it takes to play.</summary>
    void ShowWhatTheStageHas()
    {
        bool isMain = GameConst.GAME_TYPE == GameConstType.MAIN;
        if (IsVeryFirst)
            QZStoryManager.Instance.m_townCamera.SetSelfActive(true);
        ComboView.SetSelfActive(!IsVeryFirst && (Line != GameCSVType.Halloween || gameConfig?.comboPlayData is not null));
        Shuaxin.SetSelfActive(!IsVeryFirst);
        Xingxing.SetSelfActive(!IsVeryFirst);
        BackBtn.SetSelfActive(!isMain);
        Set.SetSelfActive(isMain && !IsVeryFirst);
        levelLb.SetSelfActive(!isMain || !IsVeryFirst);
        UpdateExtraWordInfo(0, null);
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
        bool canRecover = curGameVO.commboCount < curGameVO.comboCountCache && !curGameVO.comboFinsh && m_stageData.IsRecoveryOfUse;
        ComboBtn.SetSelfActive(canRecover);
        if (canRecover)
        {
            ComboView.UpdateGrayBar(curGameVO.comboCountCache);
            ComboView.UpdateComboBubble(0, true);
        }
        m_tishiStateMachine.ChangeState(StateType.TiShiIdleState);
        m_dogStateMachine.ChangeState(StateType.HappyState);
        ComboView.UpdateView(Combo.ComboOfTheRecord, true, false);
        ComboView.resLoader = resLoader;
        ComboView.InitComboStar();
        Side.AfterEnter();
        Exchange.AfterEnter();
        LevelStartReport.UploadEnterGameData();
        if (curGameVO.newStage)
        {
            curGameVO.newStage = false;
            Player.gameDataModel.SaveGameData();
        }
        curGameVO.lastRightWordTime = Clock.SinceScene;
    }

    /// <summary>Another board has become the current one.</summary>
    void UpdateData(int tag, object data)
    {
        gameConfig = Board?.m_stage;
        if (gameConfig is null)
            return;
        Wheel.CreateAllLetter(gameConfig.getWordStr());
        Labels.UpdateStageLbView(gameConfig);
        Side.UpdateADBtnView(0, null);
        Props.UpdateADItemView(0, null);
        Player.itemDataModel.CheckLimitItem();
        Props.RefreshTimeLimitedProps(0, (int)EItemID.Lightning);
        Props.RefreshTimeLimitedProps(0, (int)EItemID.Finger);
        Props.RefreshTimeLimitedProps(0, (int)EItemID.Hint);
        Props.UpdateComboBtnView();
        Prize.InitByRecord(Combo.m_comboPlayData);
        Counters.UpdateUICollectItem(0, null);
        ComboView.initCombo = false;
        ComboView.InitComboStar();
    }

    void BanOpertion(int tag, object data)
    {
        bans = Math.Max(0, bans + (data is true ? 1 : -1));
        DisableDraw = bans > 0;
        if (DisableDraw && Stroke.TouchStart)
            Stroke.ClearLetterPanel(0, null);
    }

    void PlayLevelEndAinm(int tag, object data) => Preview.Hide();
    void OnCloseGame(int tag, object data) => CloseView(false);

    static void Dispatch(object what, object data = null) => EventManager.Instance.DispatchEvent((int)what, data);
    static void PlaySound(string name) => AudioManager.Instance.PlayEffect(name);

    /// <summary>Something to do later, unless the screen has closed by then.</summary>
    void After(float seconds, Action act) => TimeManager.Instance.Schedule(this, _ => act(), 0, 1, seconds);
}
