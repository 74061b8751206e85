/*
 * Handles the part of the play screen that belongs to levels with several boards, driven by events
 * that AddMultipleLevelEvent ties to its methods. InitMultipleLevelUI puts away the plate, the
 * mask and both maps, and the events bring them out as needed. The fan map and the cube map share
 * StaticGameUIViewData's LetterFlyPosition: whichever was shown last is where letters fly. Level
 * here is an alias for the event names and not the level's data.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Levels with several boards: which one it is, and a wheel that spins from one to the next.</summary>
public sealed partial class GameUIViewLogic
{
    const int FlyingLetters = 10;
    const float SpinSeconds = 1;
    const float OutOfSight = -520;

    /// <summary>"1/3", on a plate of its own.</summary>
    public Text LevelFinishText;
    /// <summary>Keeps all touches away.</summary>
    public GameObject MaskUI;
    public FanMap FanMap;
    public RawImage CubeMap;

    [NotCopied] public bool m_isLock;

    /// <summary>Boards are played from the last to the first.</summary>
    int BoardNumber => m_stageData.GetStateCount() - m_stageData.GetCurStageIndex();

    void InitMultipleLevelUI()
    {
        m_isLock = false;
        MaskUI.SetActive(false);
        CubeMap.Hide();
        FanMap.Hide();
        LevelFinishText.Transform.Parent.GameObject.SetActive(false);
    }

    /// <summary>
    /// Many of these events carry a boxed int that the handlers unbox with a cast, so a sender that
    /// passes null or another number type makes them throw.
    /// </summary>
    void AddMultipleLevelEvent()
    {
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
    }

    /// <summary>
    /// Makes the letters ahead of time and hides them. Each call adds another ten to
    /// m_flyLetterCache, as nothing is cleared first.
    /// </summary>
    void AddCacheLetters()
    {
        for (int i = 0; i < FlyingLetters; i++)
        {
            var letter = Instantiate(PreviewLetter.GameObject, TopUI.Transform).GetComponent<Text>();
            letter.Hide();
            m_flyLetterCache.Add(letter);
        }
    }

    void LockUI(int tag, object data)
    {
        // A single board has no number worth showing, but it is locked like the others.
        if (m_stageData.StageType != StageType.Single)
            ShowBoardNumber(BoardNumber);
        m_isLock = true;
        MaskUI.SetActive(true);
    }

    void UnLockUI(int tag, object data)
    {
        m_isLock = false;
        MaskUI.SetActive(false);
    }

    /// <summary>
    /// Counts up from the record's gameIndex, unlike BoardNumber, which counts back from the stage
    /// index: gameIndex 0 gives "1/3".
    /// </summary>
    void ShowCurLevelInfo(int tag, object data) => ShowBoardNumber(curGameVO.gameIndex + 1);
    void ShowLevelText(int tag, object data) => WriteLevel($"{m_stageData.m_mainStage.level_id}-{BoardNumber}");

    /// <summary>
    /// Switches the plate on as well, which InitMultipleLevelUI has put away. Of three boards,
    /// stage index 2 comes out of BoardNumber as "1/3" and index 0 as "3/3".
    /// </summary>
    void ShowBoardNumber(int number)
    {
        LevelFinishText.Transform.Parent.GameObject.SetActive(true);
        LevelFinishText.Value = $"{number}/{m_stageData.GetStateCount()}";
    }

    /// <summary>The wheel spins, its letters change places, and the level's number comes back as the next board's.</summary>
    void SwitchPanel_UIAnimatin(int tag, object data)
    {
        ShowBoardNumber(BoardNumber);
        LetterPanel.Transform.SpinTo(-1080, SpinSeconds).SetEase(Ease.OutSine);
        // Draws from a copy, so LetterObjects keeps its order. Each letter is drawn once and gets
        // the next k: with three letters, 0, 1 and 2 are dealt out by chance.
        var rest = LetterObjects.ToList();
        for (int k = 0; rest.Count > 0; k++)
        {
            var letter = rest[Rng.Shared.Next(rest.Count)];
            rest.Remove(letter);
            letter.PlayRotateEffect(k);
        }
        // The text changes only after the label has moved out, so the player doesn't see the
        // number switch in place.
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
        // Turns the background back by one blade more than the index: blade 2 with an angle of 60
        // gives -180, and blade 0 still gives -60.
        FanMap.BgImage.Transform.LocalEulerAngles = new(0, 0, -((int)blade + 1) * FanMap.m_fanAngle);
        FanMap.SetTargetFan((int)blade);
    }

    /// <summary>The welcome turns the map one way, play the other.</summary>
    void UIFanRotate(int tag, object seconds) => FanMap.Turn(curGameVO.welcomeFinish ? -FanMap.m_fanAngle : FanMap.m_fanAngle, (int)seconds);

    void ShowCubeMap(int tag, object data)
    {
        // Anything that isn't a texture leaves the map with none, rather than throwing.
        CubeMap.Texture = data as Texture;
        CubeMap.Show();
        StaticGameUIViewData.Instance.LetterFlyPosition = CubeMap.Transform.Position;
    }
}
