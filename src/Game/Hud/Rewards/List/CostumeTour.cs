using QTK;

/// <summary>Gives the costumes of a reward list, and after the list has closed leads the player to them. Pop-ups wait until it is over.</summary>
sealed class CostumeTour(CommonReceiveRewardsViewData data, HudCover cover)
{
    /// <summary>Where the camera looks when no slot says better.</summary>
    public const int UsualSlot = 1131;

    /// <summary>The costumes that are new, by their slots.</summary>
    readonly Dictionary<int, int> slotDic = [];
    /// <summary>Slots on which another costume stands: the player chooses between them.</summary>
    readonly Queue<int> taken = [];
    /// <summary>The camera shows all that was revealed, and stays.</summary>
    bool hasArrived;

    static TownSlotManager Slots => TownSlotManager.Instance;
    static CosplayDataModel Looks => Player.cosplayDataModel;

    /// <returns>Null when there is no costume among the rewards.</returns>
    public static CostumeTour Give(CommonReceiveRewardsViewData data, HudCover cover)
    {
        CostumeTour tour = null;
        int? lastSlot = null;
        foreach (var costume in data.itemRewardList.Where(RewardPicture.IsCostume))
        {
            tour ??= new(data, cover);
            if (!Looks.Give(costume.id, costume.itemValue))
                continue;
            tour.slotDic.TryAdd(costume.id, costume.itemValue);
            lastSlot = costume.id;
        }
        if (lastSlot is { } slot)
            TownMapCtrl.Instance.GOOpenTownMapAreaBySlotID(slot, false);
        ServerManager.Instance.SendServerVoToServer();
        return tour;
    }

    /// <summary>Before the list closes.</summary>
    public void Prepare()
    {
        MainPopManager.Instance.HoldPopUps(this);
        cover.KeepMain();
    }

    public void Start(BaseViewLogic list)
    {
        int slot = data.isMoreCreate ? GetFocusSlotID() : data.centerSpecialId;
        if (!data.isGOUnLockSlot)
            Finish(slot, data.cosplayCallBack);
        else if (!data.isMoreCreate)
            OpenPicker(slot, () => Finish(slot, data.cosplayCallBack));
        else if (slotDic.Count == 0)
            Finish(slot, null);
        else
        {
            var shown = new Dictionary<int, int>(slotDic);
            // A bought look needs no choosing: the player chose it when he paid.
            foreach (var (id, costume) in slotDic)
                if (data.completePayData is null && Looks.IsTaken(id, costume) && shown.Remove(id))
                    taken.Enqueue(id);
            if (shown.Count == 0)
            {
                Choose(slot);
                return;
            }
            QZStoryManager.Instance.m_townCamera?.SetCameraScale(0.1f);
            Slots.OnebyOneShowSlotAnim(shown, 0.3f, cleanUp => TimeToLook.Then(() =>
            {
                cleanUp();
                hasArrived = true;
                Choose(slot);
            }), null, list);
        }
    }

    void Choose(int slot)
    {
        if (taken.TryDequeue(out int next))
            OpenPicker(next, () => Choose(slot));
        else
            Finish(slot, null);
    }

    void OpenPicker(int slot, Action then)
    {
        hasArrived = false;
        int costume = slotDic.GetValueOrDefault(slot, Math.Max(1, data.cosplayId));
        Slots.CreateSlotPreviewCmdAndPlay(slot, costume, null, false);
        var choice = new CosplayChoseViewData
        {
            slotId = slot, selectCosplayIndex = costume, isFocus = true, closeCallBack = _ => TimeToLook.Then(then),
        };
        if (ViewManager.Instance.ShowView<CosplayChoseViewLogic>(choice, ViewManager.ViewLayer.NORMAL, false) is null)
            then();
    }

    void Finish(int slot, Action then)
    {
        MainPopManager.Instance.ReleasePopUps(this);
        cover.GiveBackMain();
        CosplayChoseViewLogic.PlayProsperousRewardEffect(slot, !hasArrived, 1, false);
        then?.Invoke();
        CommonReceiveRewardsViewLogic.ShowNext();
        EventManager.Instance.DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
    }

    /// <summary>The one new slot, the way into the room of the first that lies in one, or the middle one of those around the restaurant.</summary>
    int GetFocusSlotID()
    {
        if (slotDic.Count == 1)
            return slotDic.Keys.First();
        foreach (int slot in slotDic.Keys)
            if (StoryDataManager.Instance.GetSlotById(slot) is { aiAreaID: >= 1, cosplayTag: not 0 } row)
                return TownMapCtrl.Instance.GetTownMapAreaByAiAreaID(row.aiAreaID)?.enterAreaPosSlotID ?? UsualSlot;
        return Slots.GetSlotListSort(slotDic) is { Count: > 0 } sorted ? sorted[sorted.Count / 2].k : UsualSlot;
    }
}
