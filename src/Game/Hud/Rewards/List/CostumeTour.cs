using QTK;

/// <summary>Gives the costumes of a reward list, and after the list has closed leads the player to them. Pop-ups wait until it is over.</summary>
sealed class CostumeTour(CommonReceiveRewardsViewData data, HudCover cover)
{
    /// <summary>Where the camera looks when no slot says better.</summary>
    public const int UsualSlot = 1131;
    /// <summary>The picker tries on the costume that is added to this.</summary>
    const int Preview = 10000;

    /// <summary>The costumes that are new, by their slots.</summary>
    readonly Dictionary<int, int> slotDic = [];

    static TownSlotManager Slots => TownSlotManager.Instance;

    /// <returns>Null when there is no costume among the rewards.</returns>
    public static CostumeTour Give(CommonReceiveRewardsViewData data, HudCover cover)
    {
        CostumeTour tour = null;
        int? lastSlot = null;
        foreach (var costume in data.itemRewardList.Where(RewardPicture.IsCostume))
        {
            tour ??= new(data, cover);
            if (!ObjectManager.GetInstance().cosplayDataModel.isCosplayLock(costume.id, costume.itemValue))
                continue;
            tour.slotDic.TryAdd(costume.id, costume.itemValue);
            lastSlot = costume.id;
            Slots.CreateCmdAndSaveStatuSaveCosplay(costume.id, costume.itemValue, -1, data.isCreateSlotCmd);
        }
        if (lastSlot is { } slot && data.isCreateSlotCmd)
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
            OpenPicker(slot);
        else if (slotDic.Count == 0)
            Finish(slot, null);
        else
        {
            QZStoryManager.Instance.m_townCamera?.SetCameraScale(0.1f);
            Slots.OnebyOneShowSlotAnim(slotDic, 0.3f, cleanUp => Finish(slot, cleanUp), null, list);
        }
    }

    void OpenPicker(int slot)
    {
        int costume = data.cosplayId >= 1 ? data.cosplayId : slotDic.GetValueOrDefault(slot, 1);
        if (data.isCreateSlotCmd)
            Slots.PlaySlotAllCmd(slot, null);
        else
            Slots.CreateSlotPreviewCmdAndPlay(slot, costume, null, false);
        var choice = data.isGardenActivity
            ? new CosplayChoose_GardenActivity { unlock = true, previewCosplayId = costume + Preview }
            : new CosplayChoseViewData { selectCosplayIndex = costume };
        (choice.isFocus, choice.slotId) = (true, slot);
        choice.closeCallBack = _ => Tween.After(2, () => Finish(slot, data.cosplayCallBack));
        if (ViewManager.Instance.ShowView<CosplayChoseViewLogic>(choice, ViewManager.ViewLayer.NORMAL, false) is null)
            Finish(slot, data.cosplayCallBack);
    }

    void Finish(int slot, Action then)
    {
        MainPopManager.Instance.ReleasePopUps(this);
        cover.GiveBackMain();
        CosplayChoseViewLogic.PlayProsperousRewardEffect(slot, true, 1, false);
        then?.Invoke();
        EventManager.Instance.DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
    }

    /// <summary>The one new slot, or the way into the room of the first that lies in one.</summary>
    int GetFocusSlotID()
    {
        if (slotDic.Count == 1)
            return slotDic.Keys.First();
        foreach (int slot in slotDic.Keys)
            if (StoryDataManager.Instance.GetSlotById(slot) is { aiAreaID: >= 1 } row)
                return TownMapCtrl.Instance.GetTownMapAreaByAiAreaID(row.aiAreaID)?.enterAreaPosSlotID ?? UsualSlot;
        return UsualSlot;
    }
}
