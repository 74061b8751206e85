using QTK;
using Level = CustomEvent.EventTypeVal;

// What the play screen asks of the board.
public sealed partial class GameViewLogic
{
    void Listen()
    {
        AddEventListener(Level.ADDWORDTOGAME, FillWord);
        AddEventListener(Level.CLICK_COMBOBTN, OnClickCombo);
        AddEventListener(Level.ON_CLICK_TIP, FillLetterAtShortestWord);
        AddEventListener(Level.ON_CLICK_LIGHTNING, FillLetter);
        AddEventListener(Level.ON_CLICK_FINGER, DoFinger);
        AddEventListener(Level.CLOSE_GAME, OnCloseGame);
        AddEventListener(Level.SwitchPlane, SwitchPlane);
        AddEventListener(Level.FillGroupLetters, FillGroupLetters);
        AddEventListener(Level.FlyCollectItemToLetter, FlyCollectItemToLetter);
        AddEventListener(Level.BoxFlyItem2Letter, BoxFlyItem2Letter);
        AddEventListener(Level.InitViewLogic, InitViewLogic);
        AddEventListener(Level.SwitchGameState, SwitchGameState);
        AddEventListener(Level.LettersMove2Game, LettersMove2Game);
        AddEventListener(Level.UnScheduleLastWord, UnScheduleLastWord);
        AddEventListener(Level.LetterPlayRocketFx, LetterPlayRocketFx);
        AddEventListener(Level.RefreshLetterAlpha, RefreshLetterAlpha);
        AddEventListener(Level.CheckCreateComboWord, CheckCreateComboWord);
        AddEventListener(Level.OnChallengeScoreFly, OnChallengeScoreFly);
        AddEventListener(Level.CheckHidePlane, CheckHidePlane);
        AddEventListener(EventManager.EVENT_DISPLAY_ALTER, FitBoards);
    }

    void FillWord(int tag, object data)
    {
        if (data is not TouchWordVo { Word: { Length: > 0 } word } touch || nowPlane is null)
            return;
        if (!GuideManager.Instance.CrossWordValid(word))
            DispatchEvent(Level.PlayErrorWordAni, 1);
        else if (nowPlane.FillWord(word))
            DispatchEvent(Level.RIGHTWORD, touch.TouchList);
    }

    void OnClickCombo(int tag, object data) => nowPlane?.ContinueCombo();

    /// <summary>The hint prop: one letter of the shortest word, uncovered by the lamp's light.</summary>
    void FillLetterAtShortestWord(int tag, object data)
    {
        var cells = nowPlane.GetEmptyLetters(1, true);
        FillLetters(cells, true, false);
        foreach (var cell in cells)
            DispatchEvent(Level.FlyLightToLetter, cell);
    }

    /// <summary>The lightning prop: so many letters, each uncovered by its own flash.</summary>
    void FillLetter(int tag, object data)
    {
        var cells = nowPlane.GetEmptyLetters((int)data, false);
        FillLetters(cells, true, false);
        DispatchEvent(Level.ShowLaserFx, cells.ConvertAll(static cell => cell.RectTransform));
    }

    /// <summary>The finger prop: the player picks a cell.</summary>
    void DoFinger(int tag, object data)
        => ViewManager.Instance.ShowView<FingerHintViewLogic>(
            new FingerHintViewData { letters = nowPlane.GetEmptyLetters(int.MaxValue, false), isAd = data is true }, ViewManager.ViewLayer.POP, false);

    void FillGroupLetters(int tag, object data) => FillLetters(data as List<GeneralLetter>, true, false);

    /// <summary>The rocket has reached the cell that the player picked.</summary>
    void LetterPlayRocketFx(int tag, object data)
    {
        if (nowPlane.GridObject.Find(cell => cell is not null && cell.ConfigData == data) is { } cell)
        {
            cell.PlayRocketFx();
            nowPlane.SetLetterAlpha(cell);
        }
        nowPlane.GetPlaneLogicData().PlayComboTips();
    }

    void RefreshLetterAlpha(int tag, object data)
    {
        if (data is GeneralLetter cell)
            nowPlane?.SetLetterAlpha(cell);
    }

    void UnScheduleLastWord(int tag, object data)
    {
        nowPlane?.CheckLastWord();
        nowPlane?.PlayChallengeScoreFly();
    }

    void OnChallengeScoreFly(int tag, object data) => nowPlane.PlayChallengeScoreFly();

    /// <summary>A goal wants to know on which letters its items lie.</summary>
    void FlyCollectItemToLetter(int tag, object data)
    {
        if (data is not UICollectItem goal)
            return;
        var cells = new List<GeneralLetter>();
        foreach (var item in goal.ItemVoList)
            if (item.Index < item.BelongWord.Length && nowPlane.FindLetter(item.BelongWord[item.Index].ToString(), item.Index, item.BelongWord) is { } cell)
                cells.Add(cell);
        goal.FlyCallBack?.Invoke(cells);
    }

    void BoxFlyItem2Letter(int tag, object data) => nowPlane.OpenComboRewardBox(default, true, data as List<GameObject>);

    /// <summary>The combo's box opens: if it has been earned, its coins are tied to a word. A wrong word since then takes nothing back.</summary>
    void CheckCreateComboWord(int tag, object data)
    {
        foreach (var (combo, item) in m_stageData.m_mainStage.comboPlayData?.ComboStarTab ?? [])
            if (item.id == (int)EItemID.ComboExtraWord && combo <= nowPlane.GetPlaneLogicData().BiggestCombo - 1)
            {
                nowPlane.CreatComboRewardWord();
                return;
            }
    }

    /// <summary>Another board becomes the current one, as it was left.</summary>
    void SwitchPlane(int tag, object data)
    {
        nowPlane = m_planeList[m_stageData.GetCurStageIndex()];
        nowPlane.InitLetterByRecord();
        nowPlane.InitCommboByRecord();
        DispatchEvent(Level.GAMEUIVIEW_UPDATE, null);
    }

    /// <summary>The letters rise, and the play screen shows its goals.</summary>
    void LettersMove2Game(int tag, object data)
    {
        if (nowPlane is null || m_stageData.StageType != StageType.Single)
            return;
        nowPlane.PlayLevelEnterAnim(() =>
        {
            DispatchEvent(Level.ShowUISlider, null);
            nowPlane?.CheckLastWord();
        });
    }

    /// <summary>Play begins.</summary>
    void SwitchGameState(int tag, object data)
    {
        if (m_stateMachine.GetCurStateType() == StateType.EndingVideo)
            return;
        m_stateMachine.ChangeState(StateType.DrawingWords);
        if (RobotPassLevelController.IsAutoPassLevel && RobotPassLevelController.UsesStrokes)
            GameObject.GetOrAdd<RobotFinger>();
        else if (RobotPassLevelController.IsAutoPassLevel)
            DispatchEvent(Level.AutoPressLighting, null);
        // The last goal may have been met just before the game was left.
        nowPlane?.GetPlaneLogicData().JudgeWinLogic();
    }

    /// <summary>The other boards of a cube show only while it turns.</summary>
    void CheckHidePlane(int tag, object data)
    {
        if (m_stageData.StageType == StageType.Multiple_Cube)
            foreach (var board in m_planeList)
                board.SetSelfActive(board == nowPlane || data is true);
    }

    void OnCloseGame(int tag, object data) => CloseView(false);

    void FitBoards(int tag, object data)
    {
        foreach (var board in m_planeList)
            board.Fit();
    }
}
