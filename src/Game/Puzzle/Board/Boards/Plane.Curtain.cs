using QTK;

// How a board comes and goes, and how one that was left is taken up again.
public sealed partial class Plane
{
    const float RiseSeconds = 0.65f;
    /// <summary>Large boards come as fast as small ones.</summary>
    const float LastRiseAfter = 0.3f, NextCell = 0.02f;
    /// <summary>A board leaves faster than it comes, however many cells it has: before the window rises all of them are behind the counter.</summary>
    const float FallSeconds = 0.34f, LastFallAfter = 0.1f;
    /// <summary>The window takes longer to leave.</summary>
    const float EndSeconds = 0.65f;

    /// <summary>How far below its place a cell cannot be seen. Always the same, so that a window that changes its size misplaces nothing.</summary>
    static readonly float BelowSight = 1.5f * Canvas.DesignSize.Y;

    /// <summary>Fills the letters that were found before the level was left.</summary>
    public void InitLetterByRecord()
    {
        if (m_stageData.GetStateCount() - 1 - m_stageData.GetPlaneIndex(Row.stage) == m_curGameVO.gameIndex)
        {
            foreach (var cell in GridObject)
            {
                if (cell is null || !Progress.IsLetterSuccess(cell.Index))
                    continue;
                cell.SetLetter(false, true, false);
                CheckIsElement(SolutionOf(cell), false, false, null);
            }
            UpdateFillWordList(true);
            foreach (var cell in GridObject)
                if (cell is not null)
                    SetLetterAlpha(cell);
        }
        ShowHiddenWordAgain();
    }

    public void InitCommboByRecord()
    {
        if (m_stageData.m_mainStage.comboPlayData is not null)
            Events.DispatchEvent(CustomEvent.EventTypeVal.INIT_COMBO_VIEW, null);
        if (m_curGameVO.comboRewardWord.IsNotNullAndEmpty() && Row.comboPlayData?.GetComboReward() is { Type: not 0 } reward)
            m_logicData.ComboRewardWord = new() { RewardVo = reward, Word = m_curGameVO.comboRewardWord };
    }

    /// <summary>The cells rise into the window one after another.</summary>
    public void PlayLevelEnterAnim(Action callback)
    {
        var rise = new Sequence().SetTarget(this);
        double start = 0, next = Math.Min(NextCell, LastRiseAfter / GridObject.Count(static cell => cell is not null));
        foreach (var cell in GridObject)
        {
            if (cell is null)
                continue;
            start += next;
            rise.Insert(start, cell.Transform.LocalMoveYTo(GetGridPosition(cell.Index).Y, RiseSeconds).SetEase(Ease.OutCubic));
            rise.Insert(start, cell.Transform.ScaleTo(0.9f, RiseSeconds));
            rise.Insert(start + RiseSeconds, cell.Transform.ScaleTo(1, 0.3).SetEase(Ease.OutBack));
        }
        rise.InsertCallback(start + next + RiseSeconds, callback);
    }

    /// <summary>The cells sink away, the last one first, and the music with them.</summary>
    public void PlayLevelEndAnim(Action callback)
    {
        Events.DispatchEvent(UserEventType.TOP_HIDE_SUB_UPDATE, new List<TopUIInfoType> { TopUIInfoType.COIN });
        var fall = new Sequence().SetTarget(this);
        // Small cells fall as fast as large ones.
        float depth = BelowSight / Transform.LocalScale.Y;
        for (int i = GridObject.Count - 1; i >= 0; i--)
        {
            if (GridObject[i] is not { } cell)
                continue;
            double start = LastFallAfter * (GridObject.Count - 1 - i) / GridObject.Count;
            fall.Insert(start, cell.Transform.LocalMoveYTo(GetGridPosition(i).Y - depth, FallSeconds).SetEase(Ease.InQuad));
        }
        AudioManager.Instance.FadeInOutGameMusic(EndSeconds + 1, false);
        fall.InsertCallback(EndSeconds, () => LeaveStage(callback));
    }

    void LeaveStage(Action callback)
    {
        ViewManager.Instance.SetTouchMaskVisible(false);
        if (Line == GameCSVType.MainLine)
            RankingTypeBaseModel.UpdatePlayerTotalScore();
        foreach (var (id, item) in m_stageData.GetWinReward())
            ObjectManager.GetInstance().itemDataModel.ChangeItemNum(id, item.num, EItemChgReason.RewardGameOver, false);
        callback?.Invoke();
    }
}
