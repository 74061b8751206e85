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
    const float MusicSeconds = 1;

    /// <summary>The land behind the boards.</summary>
    public LevelScene BackBG;
    /// <summary>Holds the boards and is as large as they may get.</summary>
    public RectTransform Cube;
    public RectTransform FanAnchor;
    /// <summary>Under it letters travel from board to board.</summary>
    public Transform ViewTrans;

    /// <summary>In the order of their level.</summary>
    [NotCopied] public List<Plane> m_planeList = [];
    [NotCopied] public Plane nowPlane;
    [NotCopied] public StateMachine m_stateMachine;
    /// <summary>The stage that the level was opened with.</summary>
    [NotCopied] public GameCsvData csvData;
    [NotCopied] public GameMusicController m_musicController = new();

    static StageLogicData m_stageData => GameViewLogicData.Instance.StageData;
    static GameDataModel Progress => ObjectManager.GetInstance().gameDataModel;
    static GameCSVType Line => GameViewLogicData.Instance.GameCsvType;
    static bool IsFirstStage => Progress.GetGameDataVO(GameCSVType.MainLine).stage == 1;

    public override void OnEnter()
    {
        Schedule(_ => SaveNowAndThen(), SaveSeconds, -1, 0);
        Progress.LoadLetterRecords();
        csvData = CsvDataCached.GetCsvLineData<GameCsvData>(LevelFile(), (int)viewData);
        csvData.InitGamePlayList();
        CrossTools.InitCurStageStyle(csvData);
        FxEffectManagerHelper.PreloadLevelFx(resLoader);
        BackBG.Show(Load<GameObject>("scene_" + CrossTools.GetColor()));
        Listen();
        if (!IsFirstStage)
            DispatchEvent(UserEventType.GAME_STATUS, true);
        m_musicController.PlayMusic();
        // The last level's music may still be fading away.
        AudioManager.Instance.FadeInOutGameMusic(MusicSeconds, true);
        ViewManager.Instance.ShowView<GameUIViewLogic>(null, ViewManager.ViewLayer.NORMAL, false);
        InitViewLogic(0, null);
        GuideManager.Instance.mGameViewLogic = this;
        ObjectManager.GetInstance().signInModel.SaveEnterLevel();
        ObjectManager.GetInstance().userADDataModel.JudgeVideoCount();
        if (RobotPassLevelController.IsAutoPassLevel)
            Schedule(CheckPassLevelException, 0, 1, Math.Max(1, csvData.extraStageList.Count) * LongestBoard);
    }

    public override void OnExit()
    {
        base.OnExit();
        m_musicController.StopMusic();
        AudioManager.Instance.StopMusic();
        m_stageData.Clear();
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
        m_stateMachine.ChangeState(StateType.WelcomeVideo);
    }

    /// <param name="gameplayType">How the boards of the level are joined; 0 for a single one. Cube, strip and fan will bring states of their own.</param>
    public void InitStateMachine(int gameplayType)
    {
        m_stageData.StageType = StageType.Single;
        m_stateMachine.AddState(new SingleWelcomVideoState(m_stateMachine));
        m_stateMachine.AddState(new NormalEndingVideoState(m_stateMachine));
        m_stateMachine.AddState(new DrawingWordsState(m_stateMachine));
    }

    public void CreatePlanes(GameCsvData config)
    {
        config.RejustCSVData(Line == GameCSVType.MainLine);
        m_stageData.Init([config], config, config);
        CreateOnePlane(m_stageData.GetPlaneLogicData(config.stage), 0);
        m_stageData.RefreshCurStage(config.stage);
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
            Cube.LocalMoveXTo(x, time).SetDelay(delay);
        else
            Cube.LocalPosition = Cube.LocalPosition with { X = x };
    }

    static string LevelFile() => Line switch
    {
        GameCSVType.Challenge => Progress.ChallengeFileName,
        GameCSVType.MainLine => $"{Progress.stageFileName}_{GameDataModel.GetStageFileID()}",
        _ => "stage_halloween",
    };

    static void SaveNowAndThen()
    {
        if (Clock.SinceScene - Progress.lastSaveTime >= SaveSeconds)
            Progress.SaveGameData();
    }

    /// <summary>The robot has not solved the level in time: it is written down and won all the same.</summary>
    void CheckPassLevelException(float dt)
    {
        if (m_stateMachine is null || m_stateMachine.GetCurStateType() == StateType.EndingVideo)
            return;
        RobotPassLevelController.Instance.TryToWritePassLevelResult(m_stageData.GetAllGamCsvData(), Progress.GetGameDataVO(GameCSVType.MainLine));
        DispatchEvent(CustomEvent.EventTypeVal.LevelWin, null);
    }
}
