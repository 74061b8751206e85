using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Which level and which of its boards it is, and a wheel that spins from one board to the next.</summary>
public sealed class BoardLabels : ScreenPart
{
    const float OutOfSight = -520;
    const int SpaceBeforeNumber = 10;

    public Text levelLb, LevelNumLab;
    /// <summary>"1/3", on a plate of its own.</summary>
    public Text LevelFinishText;
    /// <summary>Keeps all touches away.</summary>
    public GameObject MaskUI;
    public FanMap FanMap;
    public RawImage CubeMap;

    /// <summary>The boards change: nobody plays.</summary>
    public bool m_isLock { get; private set; }

    /// <summary>The level's number is to be seen: it changes on its way only.</summary>
    bool isInSight;

    /// <summary>Boards are played from the last to the first.</summary>
    int BoardNumber => Stage.GetStateCount() - Stage.GetCurStageIndex();

    public override void Begin()
    {
        InitMultipleLevelUI();
        LocalizedLang.SetUITextLocalization(levelLb, "Level");
        levelLb.SetSelfActive(GameConst.GAME_TYPE != GameConstType.MAIN || !Screen.IsVeryFirst);
        Hear(Level.ShowCubeMap, ShowCubeMap);
        Hear(Level.LockUI, LockUI);
        Hear(Level.UnLockUI, UnLockUI);
        Hear(Level.SwitchPanel_UIAnimatin, SwitchPanel_UIAnimatin);
        Hear(Level.ShowLevelText, ShowLevelText);
        Hear(Level.ShowCurLevelInfo, ShowCurLevelInfo);
        Hear(Level.ShowFanMap, ShowFanMap);
        Hear(Level.ShowFanTile, (_, blade) => FanMap.SetCurFan((int)blade));
        Hear(Level.UIFanRotate, UIFanRotate);
        Hear(Level.ShowOneFanTile, (_, blade) => FanMap.ShowOneFanTile((int)blade));
        Hear(Level.FinishOneFanTile, (_, _) => FanMap.FinishOneFanTile());
        Hear(Level.SetTargetFan, SetTargetFan);
        Hear(UserEventType.TOP_SUB_SHOWN, MakeRoom);
    }

    public override void AfterEnter() => isInSight = true;

    public override void ShowBoard(GameCsvData board)
    {
        if (!isInSight)
            UpdateStageLbView(board);
    }

    public override void Leave()
    {
        LevelFinishText.Transform.Parent.SetSelfActive(false);
        levelLb.Hide();
    }

    void InitMultipleLevelUI()
    {
        MaskUI.SetActive(false);
        CubeMap.Hide();
        FanMap.Hide();
        LevelFinishText.Transform.Parent.SetSelfActive(false);
    }

    void LockUI(int tag, object data)
    {
        if (Stage.StageType != StageType.Single)
            ShowBoardNumber(BoardNumber);
        m_isLock = true;
        MaskUI.SetActive(true);
        // A level that is left while it opens never unlocks: the top bar's lock goes with the screen.
        TopUIViewLogic.HoldLock(Screen);
    }

    void UnLockUI(int tag, object data)
    {
        m_isLock = false;
        MaskUI.SetActive(false);
        TopUIViewLogic.ReleaseLock(Screen);
    }

    /// <summary>Only the coins have room beside the level's number.</summary>
    void MakeRoom(int tag, object counters)
    {
        bool isFull = ((IEnumerable<TopUIInfoType>)counters).Any(static part => part != TopUIInfoType.COIN);
        levelLb.GameObject.GetOrAdd<CanvasGroup>().FadeTo(isFull ? 0 : 1, 0.2);
    }

    void ShowCurLevelInfo(int tag, object data) => ShowBoardNumber(Record.gameIndex + 1);
    void ShowLevelText(int tag, object data) => WriteLevel($"{Stage.m_mainStage.level_id}-{BoardNumber}");

    void ShowBoardNumber(int number)
    {
        LevelFinishText.Transform.Parent.GameObject.SetActive(true);
        LevelFinishText.Value = $"{number}/{Stage.GetStateCount()}";
    }

    /// <summary>The wheel spins, its letters change places, and the level's number comes back as the next board's.</summary>
    void SwitchPanel_UIAnimatin(int tag, object data)
    {
        ShowBoardNumber(BoardNumber);
        GetComponent<LetterWheel>().Spin();
        levelLb.Transform.LocalMoveXTo(OutOfSight, 0.3).OnComplete(() =>
        {
            ShowLevelText(0, null);
            float home = levelLb.Transform.LocalPosition.X;
            levelLb.Transform.LocalPosition = levelLb.Transform.LocalPosition with { X = OutOfSight };
            levelLb.Transform.LocalMoveXTo(home, 0.3);
        });
    }

    /// <summary>Letters of a solved board fly to the map.</summary>
    void ShowFanMap(int tag, object count)
    {
        StaticGameUIViewData.Instance.LetterFlyPosition = FanMap.Transform.Position;
        FanMap.Show();
        FanMap.ResetFans((int)count);
    }

    void SetTargetFan(int tag, object blade)
    {
        FanMap.BgImage.Transform.LocalEulerAngles = new(0, 0, -((int)blade + 1) * FanMap.m_fanAngle);
        FanMap.SetTargetFan((int)blade);
    }

    /// <summary>The welcome turns the map one way, play the other.</summary>
    void UIFanRotate(int tag, object seconds) => FanMap.Turn(Record.welcomeFinish ? -FanMap.m_fanAngle : FanMap.m_fanAngle, (int)seconds);

    void ShowCubeMap(int tag, object data)
    {
        CubeMap.Texture = data as Texture;
        CubeMap.Show();
        StaticGameUIViewData.Instance.LetterFlyPosition = CubeMap.Transform.Position;
    }

    void UpdateStageLbView(GameCsvData stage)
        => WriteLevel(Stage.StageType == StageType.Single ? $"{stage.level_id}" : $"{stage.level_id}-{BoardNumber}");

    /// <summary>Word and number stand in the middle together.</summary>
    void WriteLevel(string number)
    {
        LevelNumLab.Value = number;
        var (word, rest) = (levelLb.PreferredWidth, LevelNumLab.PreferredWidth + SpaceBeforeNumber);
        levelLb.RectTransform.SetSize(0, word);
        levelLb.RectTransform.AnchoredPosition = levelLb.RectTransform.AnchoredPosition with { X = -rest / 2 };
        LevelNumLab.RectTransform.AnchoredPosition = LevelNumLab.RectTransform.AnchoredPosition with { X = SpaceBeforeNumber };
    }
}
