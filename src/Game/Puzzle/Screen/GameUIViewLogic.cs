using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>
/// The screen that a level is played on: it comes and goes, and says when it may be played on. Wheel, props, combo and dog are its <see cref="ScreenPart"/>s.
/// It lies over the board and talks to it only by the level's own events.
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
    public AniButton Set;
    public AniButton BackBtn;
    public GameObject TopUI;
    public GameObject BottomPanel;
    public Image WindowImage;

    [NotCopied] public GameUIViewData Data;
    [NotCopied] public GameCsvData gameConfig;
    [NotCopied] public bool isFirstStage;
    /// <summary>Coins fly here.</summary>
    [NotCopied] public Transform GoldIcon;
    /// <summary>The screen is on its way out.</summary>
    [NotCopied] public bool isExitUI;
    /// <summary>Something lies over the level.</summary>
    [NotCopied] public bool DisableDraw;
    [NotCopied] public bool isClickBackHome;

    readonly List<ScreenPart> parts = [];
    /// <summary>How many things lie over the level: the last one to go gives the wheel back.</summary>
    int bans;
    int curStage;
    Camera mUICamera;

    public List<LetterObject> LetterObjects => GetComponent<LetterWheel>().LetterObjects;
    public bool IsVeryFirst => isFirstStage && Line == GameCSVType.MainLine;
    /// <summary>The board is solved, or the player goes home.</summary>
    public bool IsOver => isExitUI || IsSolved;
    /// <summary>Buttons don't answer during a stroke, nor once the board is solved.</summary>
    public bool IsBusy => Stroke.isDrawingLetter || IsSolved;

    /// <summary>The player draws a word, or has hardly finished one: what comes by itself waits.</summary>
    public bool IsSpelling => !DisableDraw && Stroke.IsUnderWay;

    static GameCSVType Line => GameViewLogicData.Instance.GameCsvType;
    static StageLogicData m_stageData => GameViewLogicData.Instance.StageData;
    static GameDataVO curGameVO => m_stageData.Record;
    static PlaneLogicData Board => m_stageData.m_NowPlaneData;
    static bool IsSolved => Board is { m_isWin: true };

    WheelStroke Stroke => field ??= GetComponent<WheelStroke>();

    public override void OnEnter()
    {
        Data = DataOrNew<GameUIViewData>();
        curStage = curGameVO.stage;
        isFirstStage = curStage == 1;
        Input.IsMultiTouch = false;
        ShopViewLogic.EnterShopScene = ShopSceneOfLevels;
        ReadStage();
        ShowWhatTheStageHas();
        InitListener();
        curGameVO.beginTime = Clock.SinceScene;
        Enter();
        GuideManager.Instance.mGameUIViewLogic = this;
        CookBookManager.Instance.ViewJumping = false;
        TopUIViewLogic.PushSub(new() { cKey = GameObject, uiList = TopSub }, false);
        Dispatch(UserEventType.TOP_ADD_SUB_UPDATE, topUIInfoTypeData);
        Dispatch(UserEventType.MAIN_PUSH_SUB_UPDATE, MainUIInfoType.EMPTY);
        Dispatch(UserEventType.PLAY_COLLECT_ANIM, (Action<object[]>)GetCoinTransform);
    }

    public override void OnExit()
    {
        base.OnExit();
        Input.IsMultiTouch = true;
        GuideManager.Instance.mGameUIViewLogic = null;
        // Coins and diamonds that were still flying never reach their counters.
        Dispatch(UserEventType.ITEM_UPDATE, (int)EItemID.Coin);
        Dispatch(UserEventType.ITEM_UPDATE, (int)EItemID.Money);
        Dispatch(UserEventType.TOP_HIDE_ALL_SUB_UPDATE);
        TopUIViewLogic.PopSub(GameObject);
        Dispatch(UserEventType.MAIN_POP_SUB_UPDATE);
    }

    /// <summary>The back key is the same as the settings button, where there is one. It waits for a new prop that would come across the settings.</summary>
    public override bool OnBackPressed()
    {
        if (Set.GameObject.ActiveSelf && !(GetComponent<BoardLabels>().m_isLock && GuideManager.Instance.BringsProp))
            DoCloseView();
        return true;
    }

    /// <summary>The camera that shows this screen.</summary>
    public Camera GetLocalCamera() => mUICamera ??= GetComponentInParent<Canvas>()?.RootCanvas.Camera;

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
        this.After(UIAnimation[ExitAnim].Length, static () =>
        {
            Dispatch(Level.CLOSE_GAME);
            ViewManager.Instance.ShowView<UILevelMainLogic>(null, ViewManager.ViewLayer.NORMAL, false);
        });
    }

    void InitListener()
    {
        Dispatch(Level.AwakeDog);
        GameObject.GetComponents(parts);
        foreach (var part in parts)
            part.Begin();
        AddEventListener(Level.GAMEUIVIEW_UPDATE, UpdateData);
        AddEventListener(Level.BAN_OPERTION, BanOpertion);
        AddEventListener(Level.PlayUIExitAnim, PlayExitAnim);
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

    /// <summary>The very first level shows only what it takes to play.</summary>
    void ShowWhatTheStageHas()
    {
        bool isMain = GameConst.GAME_TYPE == GameConstType.MAIN;
        if (IsVeryFirst)
            QZStoryManager.Instance.m_townCamera.SetSelfActive(true);
        if (Line != GameCSVType.Challenge)
            WindowImage.Sprite = Load<Sprite>(CrossTools.GetColor() + "_window");
        BackBtn.SetSelfActive(!isMain);
        Set.SetSelfActive(isMain && !IsVeryFirst);
    }

    void Enter()
    {
        if (curGameVO.openedAt == 0)
            curGameVO.openedAt = TimeManager.Instance.GetTimeStamp(true);
        UIAnimation.Play(EnterAnim);
        PlaySound("sound_level_entrance_on");
        float length = UIAnimation[EnterAnim].Length;
        this.After(length, AfterEnter);
        this.After(length * LettersRise, () => Dispatch(Level.LettersMove2Game));
    }

    void AfterEnter()
    {
        FrameLand(true);
        foreach (var part in parts)
            part.AfterEnter();
        LevelStartReport.UploadEnterGameData();
        if (curGameVO.newStage)
        {
            curGameVO.newStage = false;
            Player.gameDataModel.SaveGameData();
        }
        curGameVO.lastRightWordTime = Clock.SinceScene;
    }

    /// <summary>The top bar's counters: star, coin, diamond, prosperity.</summary>
    void GetCoinTransform(object[] datas) => GoldIcon = datas[1] as Transform ?? (datas[1] as GameObject)?.Transform;

    /// <summary>Another board has become the current one.</summary>
    void UpdateData(int tag, object data)
    {
        gameConfig = Board?.m_stage;
        if (gameConfig is null)
            return;
        foreach (var part in parts)
            part.ShowBoard(gameConfig);
    }

    void BanOpertion(int tag, object data)
    {
        bans = Math.Max(0, bans + (data is true ? 1 : -1));
        DisableDraw = bans > 0;
        if (DisableDraw)
            Stroke.Cancel();
    }

    /// <summary>Everything leaves the screen: the level is won, or the player goes home.</summary>
    void PlayExitAnim(int tag, object data)
    {
        FrameLand(false);
        isExitUI = true;
        foreach (var part in parts)
            part.Leave();
        Set.Hide();
        BackBtn.Hide();
        // Nor do letters and sparks on their way stay in the air.
        foreach (var child in Transform)
            if (child.GetComponent<ParticlePlayHelper>().Exists())
                child.ScaleTo(0, 0.2);
        UIAnimation.Play(ExitAnim);
        PlaySound("sound_level_entrance_off");
        TimeManager.Instance.ClearSchedule(this);
    }

    void OnCloseGame(int tag, object data) => CloseView(false);

    /// <summary>While the wall moves, the land shows around it.</summary>
    static void FrameLand(bool isFramed) => GuideManager.Instance.mGameViewLogic.BackBG.IsFramed = isFramed;

    static void Dispatch(object what, object data = null) => EventManager.Instance.DispatchEvent((int)what, data);
    static void PlaySound(string name) => AudioManager.Instance.PlayEffect(name);
}
