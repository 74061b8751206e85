/*
 * Sends a claimed chest's rewards out one by one and tidies up after the last. Start takes the
 * touch mask and runs Fly on TouchManager, so the routine goes on when the chest's view is gone.
 * Fly gives each cell its turn and passes costumes to TryOn, the rest to Send. Both lead to Land,
 * which takes the cell out of the flying set; once that is empty, End releases the mask and the
 * pop-ups. The opener has to hold the pop-ups for this object before Start, because nothing here
 * does.
 */
using System.Collections;
using QTK;

/// <summary>Takes a claimed chest's cells to where each reward is kept. It outlives the chest, and always ends with touches and pop-ups free.</summary>
sealed class ChestFlight
{
    const float PickerDelay = 1.3f;
    /// <summary>A cell that nobody reports as landed counts as landed after this.</summary>
    const float LongestFlight = 4;
    /// <summary>The picker shows a slot's newest costume.</summary>
    const int NewestCostume = 10000;
    const int SceneEventSource = 9;

    readonly List<AwardItemLogic> cells;
    readonly HashSet<AwardItemLogic> flying;
    readonly TaskView_openbox_nodeData chest;
    readonly EItemChgReason reason;
    readonly CellFlight flight;

    /// <summary>Lifts the cells off the chest, which may close then.</summary>
    public ChestFlight(List<AwardItemLogic> awardList, TaskView_openbox_nodeData chest, EItemChgReason reason)
    {
        (cells, flying, this.chest, this.reason) = ([.. awardList], [.. awardList], chest, reason);
        flight = new(cells);
    }

    static TouchManager Host => TouchManager.Instance;

    public void Start()
    {
        ViewManager.Instance.HoldTouchMask(this);
        // A day's gift leads back to the tasks; a costume opens the picker instead.
        if (chest.boxType < 1 && !cells.Exists(static cell => RewardPicture.IsCostume(cell.ItemVo)))
            MainPopManager.Instance.Turns.Ask(HomeTurn.NewDay, static () => TaskViewLogic.Show(null, null));
        Host.StartRoutine(Fly());
    }

    IEnumerator Fly()
    {
        yield return Wait.Seconds(0.1f);
        // An empty chest has no cell whose landing could call End, so it is called here.
        if (cells.Count == 0)
            End();
        // The picker holds back only if something other than a costume flies too.
        bool pickerWaits = !chest.isUseOutData && !cells.TrueForAll(cell => RewardPicture.IsCostume(cell.ItemVo));
        foreach (var cell in cells)
        {
            yield return Wait.Seconds(0.2f);
            // Counts from the cell's own turn. Three cells have theirs at 0.3, 0.5 and 0.7
            // seconds, so the last has landed by about 4.7.
            Host.After(LongestFlight, () => Land(cell));
            if (RewardPicture.IsCostume(cell.ItemVo))
                Host.After(pickerWaits ? PickerDelay : 0, () => TryOn(cell));
            else
                Host.After(0, () => Send(cell));
        }
    }

    void TryOn(AwardItemLogic cell)
    {
        var costume = (ItemRewardVO)cell.ItemVo;
        var choice = new CosplayChoose_PreviewOwn { slotId = costume.id, isFocus = true };
        if (!chest.isUseOutData)
        {
            choice.previewCosplayId = NewestCostume;
            ViewManager.Instance.ShowView<CosplayChoseViewLogic>(choice, ViewManager.ViewLayer.NORMAL, false);
        }
        else if (Player.cosplayDataModel.IsTaken(costume.id, costume.itemValue))
        {
            TownSlotManager.Instance.CreateSlotPreviewCmdAndPlay(costume.id, costume.itemValue, null, false);
            choice.selectCosplayIndex = costume.itemValue;
            ViewManager.Instance.ShowView<CosplayChoseViewLogic>(choice, ViewManager.ViewLayer.NORMAL, false);
        }
        // A costume does not fly, so it counts as landed at once, even if no picker was opened.
        Land(cell);
    }

    void Send(AwardItemLogic cell)
    {
        var reward = cell.ItemVo;
        // The chest gave the amount when it opened; this books it, including a video's share if
        // that came before the claim.
        Player.itemDataModel.GetItem(reward.id, reward.num, reason, chest.reportTag);
        if (IsProsperity(cell) && chest.reportTag == InfoReportSource.SceneEventGet)
            ProsperityLevelManager.Instance.EventDotMethod(SceneEventSource, reward.num);
        flight.Send(cell, () => Land(cell));
    }

    void Land(AwardItemLogic cell)
    {
        // The flight and the timer both end up here. Only the first call finds the cell in the
        // set, so End runs once.
        if (!flying.Remove(cell))
            return;
        if (!RewardPicture.IsCostume(cell.ItemVo))
            EventManager.Instance.DispatchEvent(UserEventType.ITEM_UPDATE, cell.ItemVo.id);
        cell.DestroyGameObjGracefully();
        if (flying.Count == 0)
            End();
    }

    void End()
    {
        flight.Dispose();
        ViewManager.Instance.ReleaseTouchMask(this);
        MainPopManager.Instance.ReleasePopUps(this);
        if (chest.JudgeCloseShowViewCount)
            EventManager.Instance.DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
        if (cells.Exists(IsProsperity))
            EventManager.Instance.DispatchEvent(UserEventType.PLAY_ANIM_PROSPERITY, (Func<bool>)ProsperityLevelManager.Instance.JudgeIsCanUpgrade);
    }

    /// <summary>
    /// A costume's id is its slot, which might equal an item's id, so costumes are ruled out first.
    /// </summary>
    static bool IsProsperity(AwardItemLogic cell) => !RewardPicture.IsCostume(cell.ItemVo) && cell.ItemVo.id == (int)EItemID.ProsperousNums;
}
