using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Play itself, and the win: what it earns, and the next level, are kept before anything is shown.</summary>
public sealed class DrawingWordsState : State
{
    /// <summary>The letters land, the dog is glad, and on it goes: whoever has won wants to see the results.</summary>
    const float ShortEnd = 1, CoinsEnd = 1.7f;

    /// <summary>Seconds from the last word to the end of the level: time for what the word has set off.</summary>
    public float WaitFinishAnimTime = ShortEnd;

    /// <summary>A board is won only once, whoever says so.</summary>
    PlaneLogicData won;

    public DrawingWordsState(StateMachine machine) : base(machine)
    {
        m_Type = StateType.DrawingWords;
        EventManager.Instance.AddEventListener(Level.LevelWin, OnLevelWin);
    }

    static StageLogicData Stage => GameViewLogicData.Instance.StageData;
    static GameCSVType Line => GameViewLogicData.Instance.GameCsvType;

    public override void OnEnter()
    {
        EventManager.Instance.DispatchEvent(UserEventType.ENTER_STAGE, null);
        EventManager.Instance.DispatchEvent(Level.CheckHidePlane, false);
        EventManager.Instance.DispatchEvent(Level.UnLockUI, null);
        BonusWordChest.OpenIfFull();
        RobotPassLevelController.Instance.Look(GuideManager.Instance.mGameViewLogic.nowPlane);
    }

    public override void OnLeave() { }

    public override void OnDestroy()
    {
        EventManager.Instance.RemoveEventListener(Level.LevelWin, OnLevelWin);
        ViewManager.Instance.ReleaseTouchMask(this);
        TimeManager.Instance.ClearSchedule(this);
    }

    void OnLevelWin(int tag, object data)
    {
        if (won == Stage.NowPlaneData)
            return;
        won = Stage.NowPlaneData;
        if (Stage.PlayIndex > 0)
            GoToNextBoard();
        else
            GoToNextLevel();
        DelayAnimationToEndState();
        Player.pushNoticeModel.SetPopPassStageNum(false, 1);
    }

    /// <summary>Letters that the solved board gives away are the next one's at once, also when the game ends before they get there.</summary>
    static void GoToNextBoard()
    {
        var progress = Player.gameDataModel;
        progress.NextGameIndex();
        var (next, rule) = (Stage.GetAllGamCsvData()[Stage.PlayIndex], Stage.m_mainStage.GetMultiLevelGamePlayCsvData());
        foreach (var letter in next.InitWordPools.Where(letter => rule.LetterIsPit(letter, next.stage)))
            progress.KeepLetter(new(letter.RightColumn + letter.RightRow * next.width, letter.Letter));
        progress.SaveGameData();
    }

    void GoToNextLevel()
    {
        var (progress, record) = (Player.gameDataModel, Stage.Record);
        RobotPassLevelController.Instance.TryToWritePassLevelResult(Stage.GetAllGamCsvData(), record);
        Player.wheelModel.GameWheelPassLevel();
        DifficultySwitch.CheckDynamicStageData(record);
        ViewManager.Instance.HoldTouchMask(this, m_Machine.GetHolder<GameViewLogic>());
        Stage.NowPlaneData.UploadGameOverData(true);
        if (Line == GameCSVType.MainLine)
        {
            CsvDataCached.LoadGamePlayData(CsvDataCached.FileNumber(record.stage + record.gameIndex + 1));
            LevelRewards.OweWin();
        }
        if (Line == GameCSVType.Halloween)
            LevelRewards.PayHalloweenWin();
        Stage.LetGoOfRecord();
        progress.DoNextStageLogic(Stage.m_mainStage);
        if (Line == GameCSVType.MainLine)
            CsvDataCached.LoadGamePlayData(GameDataModel.GetStageFileID());
        ChangeUserData();
    }

    /// <summary>Tells everyone who counts won levels.</summary>
    static void ChangeUserData()
    {
        Player.userDataModel.AddTodayPassLevelNum();
        if (Line != GameCSVType.Challenge)
            Player.weekendGoLevelModel.AddWeekendGoLevelNum();
        Player.userTagModel.AddTag(UserTagTouchType.STAGE);
        Player.userTagModel.setOneLinkUserTag();
        Player.analyticsModel.StandardEvent_PassStage();
        Player.analyticsModel.OnFirebaseEvent(FirebaseEventType.completeLevel_h_level, Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine).stage - 1);
    }

    void DelayAnimationToEndState()
    {
        WaitFinishAnimTime = Stage.NowPlaneData.IsComboWordPaying ? CoinsEnd : ShortEnd;
        EndAfter(WaitFinishAnimTime);
    }

    void EndAfter(float seconds) => this.After(seconds, () =>
    {
        // A gift may have opened meanwhile, letters may be on the move, or a full combo is being cheered.
        if (Stage.m_busyUntil - Clock.SinceScene is > 0 and var rest)
        {
            EndAfter(rest);
            return;
        }
        Player.gameDataModel.SaveGameData();
        m_Machine.ChangeState(Stage.StageType == StageType.Single ? StateType.EndingVideo : StateType.TransitVideo);
    });
}
