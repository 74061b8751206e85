using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Which level and which of its boards it is, and a wheel that spins from one board to the next.</summary>
public sealed class BoardLabels(GameUIViewLogic view) : ScreenPart(view)
{
    const float SpinSeconds = 1;
    const float OutOfSight = -520;
    const int SpaceBeforeNumber = 10;

    public bool m_isLock;

    /// <summary>Boards are played from the last to the first.</summary>
    int BoardNumber => Stage.GetStateCount() - Stage.GetCurStageIndex();

    public void InitMultipleLevelUI()
    {
        m_isLock = false;
        screen.MaskUI.SetActive(false);
        screen.CubeMap.Hide();
        screen.FanMap.Hide();
        screen.LevelFinishText.Transform.Parent.GameObject.SetActive(false);
    }

    public override void Listen()
    {
        Hear(Level.ShowCubeMap, ShowCubeMap);
        Hear(Level.LockUI, LockUI);
        Hear(Level.UnLockUI, UnLockUI);
        Hear(Level.SwitchPanel_UIAnimatin, SwitchPanel_UIAnimatin);
        Hear(Level.ShowLevelText, ShowLevelText);
        Hear(Level.ShowCurLevelInfo, ShowCurLevelInfo);
        Hear(Level.ShowFanMap, ShowFanMap);
        Hear(Level.ShowFanTile, (_, blade) => screen.FanMap.SetCurFan((int)blade));
        Hear(Level.UIFanRotate, UIFanRotate);
        Hear(Level.ShowOneFanTile, (_, blade) => screen.FanMap.ShowOneFanTile((int)blade));
        Hear(Level.FinishOneFanTile, (_, _) => screen.FanMap.FinishOneFanTile());
        Hear(Level.SetTargetFan, SetTargetFan);
        Hear(UserEventType.TOP_SUB_SHOWN, MakeRoom);
    }

    void LockUI(int tag, object data)
    {
        if (Stage.StageType != StageType.Single)
            ShowBoardNumber(BoardNumber);
        m_isLock = true;
        screen.MaskUI.SetActive(true);
        // A level that is left while it opens never unlocks: the top bar's lock goes with the screen.
        TopUIViewLogic.HoldLock(screen);
    }

    void UnLockUI(int tag, object data)
    {
        m_isLock = false;
        screen.MaskUI.SetActive(false);
        TopUIViewLogic.ReleaseLock(screen);
    }

    /// <summary>Only the coins have room beside the level's number.</summary>
    void MakeRoom(int tag, object counters)
    {
        bool isFull = ((IEnumerable<TopUIInfoType>)counters).Any(static part => part != TopUIInfoType.COIN);
        screen.levelLb.GameObject.GetOrAdd<CanvasGroup>().FadeTo(isFull ? 0 : 1, 0.2);
    }

    void ShowCurLevelInfo(int tag, object data) => ShowBoardNumber(Record.gameIndex + 1);
    void ShowLevelText(int tag, object data) => WriteLevel($"{Stage.m_mainStage.level_id}-{BoardNumber}");

    void ShowBoardNumber(int number)
    {
        screen.LevelFinishText.Transform.Parent.GameObject.SetActive(true);
        screen.LevelFinishText.Value = $"{number}/{Stage.GetStateCount()}";
    }

    /// <summary>The wheel spins, its letters change places, and the level's number comes back as the next board's.</summary>
    void SwitchPanel_UIAnimatin(int tag, object data)
    {
        ShowBoardNumber(BoardNumber);
        screen.LetterPanel.Transform.SpinTo(-1080, SpinSeconds).SetEase(Ease.OutSine);
        var rest = screen.Wheel.LetterObjects.ToList();
        for (int k = 0; rest.Count > 0; k++)
        {
            var letter = rest[Rng.Shared.Next(rest.Count)];
            rest.Remove(letter);
            letter.PlayRotateEffect(k);
        }
        screen.levelLb.Transform.LocalMoveXTo(OutOfSight, 0.3).OnComplete(() =>
        {
            ShowLevelText(0, null);
            float home = screen.levelLb.Transform.LocalPosition.X;
            screen.levelLb.Transform.LocalPosition = screen.levelLb.Transform.LocalPosition with { X = OutOfSight };
            screen.levelLb.Transform.LocalMoveXTo(home, 0.3);
        });
    }

    /// <summary>Letters of a solved board fly to the map.</summary>
    void ShowFanMap(int tag, object count)
    {
        StaticGameUIViewData.Instance.LetterFlyPosition = screen.FanMap.Transform.Position;
        screen.FanMap.Show();
        screen.FanMap.ResetFans((int)count);
    }

    void SetTargetFan(int tag, object blade)
    {
        screen.FanMap.BgImage.Transform.LocalEulerAngles = new(0, 0, -((int)blade + 1) * screen.FanMap.m_fanAngle);
        screen.FanMap.SetTargetFan((int)blade);
    }

    /// <summary>The welcome turns the map one way, play the other.</summary>
    void UIFanRotate(int tag, object seconds) => screen.FanMap.Turn(Record.welcomeFinish ? -screen.FanMap.m_fanAngle : screen.FanMap.m_fanAngle, (int)seconds);

    void ShowCubeMap(int tag, object data)
    {
        screen.CubeMap.Texture = data as Texture;
        screen.CubeMap.Show();
        StaticGameUIViewData.Instance.LetterFlyPosition = screen.CubeMap.Transform.Position;
    }

    public void UpdateStageLbView(GameCsvData stage)
        => WriteLevel(Stage.StageType == StageType.Single ? $"{stage.level_id}" : $"{stage.level_id}-{BoardNumber}");

    /// <summary>Word and number stand in the middle together.</summary>
    void WriteLevel(string number)
    {
        screen.LevelNumLab.Value = number;
        var (word, rest) = (screen.levelLb.PreferredWidth, screen.LevelNumLab.PreferredWidth + SpaceBeforeNumber);
        screen.levelLb.RectTransform.SetSize(0, word);
        screen.levelLb.RectTransform.AnchoredPosition = screen.levelLb.RectTransform.AnchoredPosition with { X = -rest / 2 };
        screen.LevelNumLab.RectTransform.AnchoredPosition = screen.LevelNumLab.RectTransform.AnchoredPosition with { X = SpaceBeforeNumber };
    }
}
