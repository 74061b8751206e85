using QTK;

/// <summary>How a board comes and goes, and how one that was left is taken up again.</summary>
public sealed class BoardCurtain(Plane plane) : BoardPart(plane)
{
    const float RiseSeconds = 0.45f;
    /// <summary>Large boards come as fast as small ones.</summary>
    const float LastRiseAfter = 0.18f, NextCell = 0.02f;
    /// <summary>A board leaves faster than it comes, however many cells it has: before the window rises all of them are behind the counter.</summary>
    const float FallSeconds = 0.34f, LastFallAfter = 0.1f;
    /// <summary>The window takes longer to leave.</summary>
    const float EndSeconds = 0.65f;

    /// <summary>How far below its place a cell cannot be seen. Always the same, so that a window that changes its size misplaces nothing.</summary>
    public static readonly float BelowSight = 1.5f * Canvas.DesignSize.Y;

    /// <summary>Fills the letters that were found before the level was left.</summary>
    public void InitLetterByRecord()
    {
        if (Stage.GetPlaneIndex(Row.stage) == Stage.PlayIndex)
        {
            foreach (var cell in board.GridObject)
            {
                if (cell is null or { WaitForTile: true } || !Progress.IsLetterSuccess(board.SolutionOf(cell)))
                    continue;
                cell.SetLetter(false, true, false);
                board.Items.CheckIsElement(board.SolutionOf(cell), false, false, null);
            }
            board.Filling.UpdateFillWordList(true);
            foreach (var cell in board.GridObject)
                if (cell is not null)
                    board.SetLetterAlpha(cell);
        }
        board.Hidden.ShowHiddenWordAgain();
    }

    public void InitCommboByRecord()
    {
        if (Stage.m_mainStage.comboPlayData is not null)
            Events.DispatchEvent(CustomEvent.EventTypeVal.INIT_COMBO_VIEW, null);
        if (Record.comboRewardWord.IsNotNullAndEmpty() && Row.comboPlayData?.GetComboReward() is { Type: not 0 } reward)
            Logic.ComboRewardWord = new() { RewardVo = reward, Word = Record.comboRewardWord };
    }

    /// <summary>The cells rise into the window one after another.</summary>
    public void PlayLevelEnterAnim(Action callback)
    {
        var rise = new Sequence().SetTarget(board);
        double start = 0, next = Math.Min(NextCell, LastRiseAfter / board.GridObject.Count(static cell => cell is not null));
        foreach (var cell in board.GridObject)
        {
            if (cell is null)
                continue;
            start += next;
            rise.Insert(start, cell.Transform.LocalMoveYTo(board.GetGridPosition(cell.Index).Y, RiseSeconds).SetEase(Ease.OutCubic));
            rise.Insert(start, cell.Transform.ScaleTo(0.9f, RiseSeconds));
            rise.Insert(start + RiseSeconds, cell.Transform.ScaleTo(1, 0.3).SetEase(Ease.OutBack));
        }
        rise.Insert(start / 2, board.Marks.LocalMoveYTo(0, RiseSeconds).SetEase(Ease.OutCubic));
        rise.InsertCallback(start + next + RiseSeconds, callback);
    }

    /// <summary>The cells sink away, the last one first, and the music with them.</summary>
    public void PlayLevelEndAnim(Action callback)
    {
        Events.DispatchEvent(UserEventType.TOP_HIDE_SUB_UPDATE, new List<TopUIInfoType> { TopUIInfoType.COIN });
        var fall = new Sequence().SetTarget(board);
        // Small cells fall as fast as large ones.
        float depth = BelowSight / board.Transform.LocalScale.Y;
        for (int i = board.GridObject.Count - 1; i >= 0; i--)
        {
            if (board.GridObject[i] is not { } cell)
                continue;
            double start = LastFallAfter * (board.GridObject.Count - 1 - i) / board.GridObject.Count;
            fall.Insert(start, cell.Transform.LocalMoveYTo(board.GetGridPosition(i).Y - depth, FallSeconds).SetEase(Ease.InQuad));
        }
        fall.Insert(0, board.Marks.LocalMoveYTo(-depth, FallSeconds).SetEase(Ease.InQuad));
        AudioManager.Instance.FadeInOutGameMusic(EndSeconds + 1, false);
        fall.InsertCallback(EndSeconds, () => LeaveStage(callback));
    }

    void LeaveStage(Action callback)
    {
        if (Line == GameCSVType.MainLine)
            Player.rankingModel.UpdatePlayerTotalScore();
        foreach (var (id, item) in Stage.GetWinReward())
            Player.itemDataModel.Give(id, item.num, needNotice: false);
        callback?.Invoke();
    }
}
