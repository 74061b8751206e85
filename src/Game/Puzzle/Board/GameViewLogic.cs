using QTK;

/// <summary>
/// The level on the screen: its boards, and the states that lead it from welcome to end. Opened with the number of its stage. The play screen lies
/// over it; both know each other only through the level's events.
/// </summary>
[PrefabPath("GameView")]
public sealed partial class GameViewLogic : BaseViewLogic
{
    const float SaveSeconds = 5;
    const float LongestBoard = 30;

    /// <summary>The land behind the boards.</summary>
    public LevelScene BackBG;
    /// <summary>Holds the boards and is as large as they may get.</summary>
    public RectTransform Cube;
    public RectTransform FanAnchor;
    /// <summary>Under it letters travel from board to board.</summary>
    public Transform ViewTrans;
    /// <summary>For the letters of words that lie across, and down.</summary>
    public TileRack HorizontalTileParent, VerticleTileParent;
    public CubeAnimation CubeAnimation;

    /// <summary>In the order of their level.</summary>
    [NotCopied] public List<Plane> m_planeList = [];
    [NotCopied] public Plane nowPlane;
    [NotCopied] public StateMachine m_stateMachine;
    /// <summary>The stage that the level was opened with.</summary>
    [NotCopied] public GameCsvData csvData;

    static StageLogicData m_stageData => GameViewLogicData.Instance.StageData;
    static GameDataModel Progress => Player.gameDataModel;
    static GameMusicController m_musicController => GameMusicController.OfLevels;
    static GameCSVType Line => GameViewLogicData.Instance.GameCsvType;
    static bool IsFirstStage => Progress.GetGameDataVO(GameCSVType.MainLine).stage == 1;

    public override void OnEnter()
    {
        Schedule(_ => SaveNowAndThen(), SaveSeconds, -1, 0);
        Progress.LoadLetterRecords();
        csvData = CsvDataCached.GetCsvLineData<GameCsvData>(LevelFile((int)viewData), (int)viewData);
        csvData.InitGamePlayList();
        CrossTools.InitCurStageStyle(csvData);
        FxEffectManagerHelper.PreloadLevelFx(resLoader);
        BackBG.Show(Load<GameObject>(CrossTools.GetLand()));
        Listen();
        if (!IsFirstStage)
            DispatchEvent(UserEventType.GAME_STATUS, true);
        m_musicController.PlayMusic();
        ViewManager.Instance.ShowView<GameUIViewLogic>(null, ViewManager.ViewLayer.NORMAL, false);
        InitViewLogic(0, null);
        GuideManager.Instance.mGameViewLogic = this;
        Player.signInModel.SaveEnterLevel();
        Player.userADDataModel.JudgeVideoCount();
        if (RobotPassLevelController.IsAutoPassLevel)
            this.After(Math.Max(1, csvData.extraStageList.Count) * LongestBoard, CheckPassLevelException);
    }

    /// <summary>The level's dialogs go with it, whether it was won or left.</summary>
    public override void OnExit()
    {
        base.OnExit();
        ViewManager.Instance.CloseDialogs();
        m_musicController.StopMusic();
        AudioManager.Instance.StopMusic();
        m_stageData.Clear();
        StaticGameUIViewData.Instance.CleanUp();
        m_stateMachine.OnDestroy();
        m_stateMachine = null;
        foreach (var board in m_planeList)
            board.CleanUp();
        m_planeList.Clear();
        nowPlane = null;
        if (!IsFirstStage)
            DispatchEvent(UserEventType.GAME_STATUS, false);
        GuideManager.Instance.mGameViewLogic = null;
    }

    protected override void OnDestroy()
    {
        // The stage may be cleared without a word to the views on it.
        m_stateMachine?.OnDestroy();
        base.OnDestroy();
    }

    protected override void OnFrame() => m_stateMachine?.OnUpdate();

    /// <summary>Builds the level, from its states to its letters, and begins.</summary>
    public void InitViewLogic(int tag, object data)
    {
        m_stateMachine = new(this);
        m_stageData.SetFanAnchor(FanAnchor.Position);
        InitStateMachine(csvData.GetMultiLevelGamePlayCsvData()?.gameplay_type ?? 0);
        GameConst.InitCubePos();
        CreatePlanes(csvData);
        if (Line == GameCSVType.Challenge)
            new ChallengeItems(this).CreateChallengeCollection();
        m_stateMachine.ChangeState(StateType.WelcomeVideo);
    }

    /// <param name="gameplayType">How the boards of the level are joined; 0 for a single one.</param>
    public void InitStateMachine(int gameplayType)
    {
        var m = m_stateMachine;
        (StageType Type, State[] States) mode = (GamePlayType)gameplayType switch
        {
            GamePlayType.GPT_MULTI_LEVEL_Fan => (StageType.Multiple_Fan, [new FanWelcomVideoState(m), new FanTransitVideoState(m), new FanEndingVideoState(m)]),
            GamePlayType.GPT_MULTI_LEVEL_Tile
                => (StageType.Multiple_Tile, [new TileWelcomVideoState(m), new TileTransitVideoState(m), new TileEndingVideoState(m)]),
            GamePlayType.GPT_MULTI_LEVEL_CUBE
                => (StageType.Multiple_Cube, [new CubeWelcomVideoState(m), new CubeTransitVideoState(m), new CubeEndingVideoState(m)]),
            _ => (StageType.Single, [new SingleWelcomVideoState(m), new NormalEndingVideoState(m)]),
        };
        m_stageData.StageType = mode.Type;
        foreach (var state in mode.States)
            m.AddState(state);
        m.AddState(new DrawingWordsState(m));
    }

    public void CreatePlanes(GameCsvData config)
    {
        var rule = config.GetMultiLevelGamePlayCsvData();
        var rows = rule?.LevelList.ConvertAll(static stage => CsvDataCached.GetCsvLineData<GameCsvData>(LevelFile(stage), stage)) ?? [config];
        for (int i = 0; i < rows.Count; i++)
        {
            rows[i].InitGamePlayList();
            rows[i].RejustCSVData(rows[i] == config && Line == GameCSVType.MainLine, i == rows.Count - 1 - m_stageData.Record.gameIndex);
        }
        m_stageData.Init(rows, rows[0], config);
        for (int i = 0; i < rows.Count; i++)
            CreateOnePlane(m_stageData.GetPlaneLogicData(rows[i].stage), rule?.IndexList[i] ?? 0);
        m_stageData.RefreshCurStage(rows[0].stage);
        if (rule is null)
            return;
        // Several boards don't rise cell by cell; they come when the window stands.
        var all = Cube.GameObject.GetOrAdd<CanvasGroup>();
        all.Alpha = 0;
        all.FadeTo(1, 0.3).SetDelay(0.4);
    }

    /// <param name="index">The board's place among those of its level.</param>
    public void CreateOnePlane(PlaneLogicData logicData, int index)
    {
        if (logicData is null)
        {
            Log.E("CreateOnePlane Error! config null");
            return;
        }
        var board = ResCacheManager.Instance.GetRes<Plane>();
        board.Transform.SetParent(Cube, false);
        board.GameObject.SetActive(true);
        board.Name = "Plane_" + logicData.StageConfig.stage;
        board.Init(logicData, index);
        m_planeList.Add(board);
    }

    public Plane GetNowPlane() => nowPlane;
    public Plane FindPlane(int stage) => m_planeList.Find(board => board.Stage() == stage);

    public GeneralLetter FindLetter(int stageId, string letter, string word, int letterIndex) => FindPlane(stageId)?.FindLetter(letter, letterIndex, word);

    public void FillLetters(List<GeneralLetter> letters, bool isHide, bool needFly)
    {
        if (letters is { Count: > 0 })
            nowPlane.FillLetter(letters, isHide, needFly, true);
    }

    public void PlanesFanToNext(float angle, float time, bool isClock, Action<RotateAroundItem> onOver)
    {
        foreach (var board in m_planeList)
            board.FanToNext(angle, time, isClock, onOver);
    }

    /// <summary>Moves a strip of boards on by one.</summary>
    public void PlanesTileToNext(float time, bool gotoRight, float delay)
    {
        float x = Cube.LocalPosition.X + (gotoRight ? 1.5f : -1.5f) * GameConst.width;
        if (time > 0)
            Cube.LocalMoveXTo(x, time).SetDelay(delay).SetEase(Ease.InOutCubic);
        else
            Cube.LocalPosition = Cube.LocalPosition with { X = x };
    }

    /// <summary>What the level's row promises: its item, if the game knows that by name, and its stars.</summary>
    public List<ItemVO> GetStageReward()
        => csvData?.RewardList.Where(static item => Enum.IsDefined((EItemID)item.id)).Select(static item => item.Copy()).ToList();

    /// <summary>Leaves for results that list only the row's own reward. A won level ends through <see cref="GameSettlementBase"/> instead.</summary>
    public void PlayLevelEndAinm()
    {
        if (nowPlane is null)
            return;
        var rewards = GetStageReward() ?? [];
        DispatchEvent(CustomEvent.EventTypeVal.PlayUIExitAnim, null);
        this.After(1, () => nowPlane.PlayLevelEndAnim(ShowResults));

        void ShowResults()
        {
            DispatchEvent(CustomEvent.EventTypeVal.PlayLevelEndAnim, null);
            DispatchEvent(CustomEvent.EventTypeVal.CLOSE_GAME, null);
            if (GameConst.GAME_TYPE == GameConstType.SUB)
                ViewManager.Instance.ShowView<SettlementViewLogic>(new SettlementViewData { rewardList = rewards }, ViewManager.ViewLayer.NORMAL, true);
            else
                ViewManager.Instance.ShowView<SuccessViewLogic>(new SuccessViewData { rewardList = rewards }, ViewManager.ViewLayer.NORMAL, false);
        }
    }

    static string LevelFile(int stage) => Line switch
    {
        GameCSVType.Challenge => Progress.ChallengeFileName,
        GameCSVType.MainLine => $"{Progress.stageFileName}_{CsvDataCached.FileNumber(stage)}",
        _ => "stage_halloween",
    };

    static void SaveNowAndThen()
    {
        if (Clock.SinceScene - Progress.lastSaveTime >= SaveSeconds)
            Progress.SaveGameData();
    }

    /// <summary>The robot has not solved the level in time: it is written down and won all the same.</summary>
    void CheckPassLevelException()
    {
        if (m_stateMachine is null || m_stateMachine.GetCurStateType() == StateType.EndingVideo)
            return;
        RobotPassLevelController.Instance.TryToWritePassLevelResult(m_stageData.GetAllGamCsvData(), Progress.GetGameDataVO(GameCSVType.MainLine));
        DispatchEvent(CustomEvent.EventTypeVal.LevelWin, null);
    }
}
