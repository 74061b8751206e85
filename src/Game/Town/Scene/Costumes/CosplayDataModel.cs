using QTK;

/// <summary>Which costumes each slot owns, and the boxes that decorating earns. What a slot wears is in its record in the <see cref="TownModel"/>.</summary>
public class CosplayDataModel : BaseModel
{
    public const string cosplayRewardKey = "COSPLAY_REWARD_DATA";
    public const string cosplayMapKey = "COSPLAY_MAP_DATA";
    public const string ownCosplayListKey = "OWN_COSPLAY_LIST_KEY";

    /// <summary>No slot has more things to clear away, whatever the server says.</summary>
    const int MostDeletes = 32;

    /// <summary>For each slot the ids that it owns, the oldest first, separated by ';'.</summary>
    public Dictionary<int, string> cosplayMap = [];
    public List<CosplayAnimVO> ownCosplayList = [];
    public CosplayRewardDataVO cosplayRewardDataVO;

    static TownModel Town => Player.townModel;
    static StoryDataManager Tables => StoryDataManager.Instance;

    public override void InitModel()
    {
        cosplayRewardDataVO = new();
        if (!Restore(cosplayRewardKey, cosplayRewardDataVO))
            SaveCosplayRewardData();
        Restore(cosplayMapKey, json => cosplayMap = DicFromJson<int, string>(json));
        InitOwnCosplayAnimList();
        InfoReportAllCosplayUnLock();
        Player.userTagModel.InitOldPlayCosplayTagBuyNum();
    }

    /// <summary>
    /// A look becomes the player's. Every prize, purchase and letter comes through here: its prosperity is paid, once, and a slot that is empty
    /// wears it at once. Another look that stands there stays until the player says otherwise.
    /// </summary>
    /// <param name="flies">Its points fly to the top bar as soon as home is free. Otherwise the caller shows them.</param>
    /// <returns>Whether it is new.</returns>
    public bool Give(int slotId, int cosplayId, bool flies = true)
    {
        if (!isCosplayLock(slotId, cosplayId))
            return false;
        if (IsBare(slotId))
            PutOn(slotId, cosplayId);
        else
            SaveCosplaySlot(slotId, cosplayId, false);
        PayProsperity(slotId, cosplayId, flies);
        return true;
    }

    /// <summary>Older games left looks that were won lying about: they go onto their slots as well, and pay what they are worth.</summary>
    public void PutOnWhatLiesAbout()
    {
        foreach (int slotId in cosplayMap.Keys.Where(static id => !IsBuiltByStory(id)).ToArray())
        {
            var slot = Town.GetSlotVOById(slotId);
            if (slot?.GetCurCosplayValue() is not null && slot.BuildStatus == SlotBuildStatus.SBS_UNBUILD)
                Town.SetSlotVoStatus(slotId, SlotBuildStatus.SBS_COSPLAYED);
            if (slot is null || slot.GetCurCosplayValue() is not null || GetSlotCosplayIds(slotId) is not [.., var newest] owned)
                continue;
            PutOn(slotId, newest);
            foreach (int id in owned.ToArray())
                PayProsperity(slotId, id, true);
        }
    }

    /// <param name="play">Whether the player has seen it in its place.</param>
    public void SaveCosplaySlot(int slotId, int cosplayId, bool play)
    {
        bool isNew = !cosplayMap.ContainsKey(slotId) || isCosplayLock(slotId, cosplayId);
        SetCosplayAnimState(slotId, cosplayId, true, play);
        if (!isNew)
            return;
        cosplayMap[slotId] = string.Join(';', GetSlotCosplayIdsBySplite(slotId).Append($"{cosplayId}"));
        SaveCosplayMapData();
        if (!IdList.Read(ServerValue.Cached<Dictionary<int, string>>(ServerKey.UnlockSlotData)?.GetValueOrDefault(slotId), ',').Contains(cosplayId))
            ServerValue.Send(ServerKey.UnlockSlotData, new Dictionary<int, string> { [slotId] = $"{cosplayId}" });
    }

    /// <summary>Gives a slot these costumes in place of those it had.</summary>
    public void SaveCosplaySlotOwn(int slotId, List<int> cosplayIds)
    {
        if (cosplayIds is not { Count: > 0 })
            return;
        cosplayMap[slotId] = string.Join(';', cosplayIds);
        foreach (int id in cosplayIds.ToArray())
            SetCosplayAnimState(slotId, id, true, true);
        SaveCosplayMapData();
    }

    /// <returns>The model's own list; null when the slot has never owned anything.</returns>
    public List<int> GetSlotCosplayIds(int slotId) => OwnOf(slotId)?.cosplayIds;

    public List<string> GetSlotCosplayIdsBySplite(int slotId)
        => [.. cosplayMap.GetValueOrDefault(slotId, "").Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)];

    public string GetLastCosplayId(int slotId) => cosplayMap.GetValueOrDefault(slotId)?.Split(';')[^1];
    public bool isCosplayLock(int slotId, int cosplayId) => GetSlotCosplayIds(slotId)?.Contains(cosplayId) is not true;

    /// <summary>Whether a slot owns no costume, or wears none.</summary>
    public bool isSlotLock(int slotId) => GetSlotCosplayIds(slotId) is not { Count: > 0 } || Town.GetCurCosplayIdBySlotId(slotId) < 1;

    /// <summary>The story has yet to build it. The events' own slots are empty, but never closed.</summary>
    public bool IsSlotClosed(int slotId) => isSlotLock(slotId) && IsBuiltByStory(slotId);

    /// <summary>Whether another look stands where this one belongs.</summary>
    public bool IsTaken(int slotId, int cosplayId) => Town.GetCurCosplayIdBySlotId(slotId) is > 0 and var worn && worn != cosplayId;

    /// <summary>Whether the player has seen a costume in its place.</summary>
    public bool GetCosplayAnimState(int slotId, int cosplayId) => OwnOf(slotId)?.ownCosplayAnimList.Exists(seen => seen.k == cosplayId && seen.v) is true;

    public void SetCosplayAnimState(int slotId, int cosplayId, bool isSave, bool play)
    {
        var own = OwnOf(slotId);
        if (own is null)
            ownCosplayList.Add(own = new() { slotId = slotId });
        int at = own.ownCosplayAnimList.FindIndex(seen => seen.k == cosplayId);
        if (at < 0)
            own.ownCosplayAnimList.Add(new(cosplayId, play));
        else
            own.ownCosplayAnimList[at] = new(cosplayId, play);
        if (!(own.cosplayIds ??= []).Contains(cosplayId))
            own.cosplayIds.Add(cosplayId);
        if (isSave)
            SaveCosplayAnimData();
    }

    public int GetAllCosplayUnLock() => ownCosplayList.Sum(static own => own.cosplayIds?.Count ?? 0);
    public void InfoReportAllCosplayUnLock() => AnalyticInit.OnUserSet("g_user_cosplay_num", GetAllCosplayUnLock());

    /// <summary>The prosperity of all that is owned.</summary>
    public int AllCosplayProsperityNum()
        => cosplayMap.Keys.Sum(slotId => GetSlotCosplayIds(slotId)?.Sum(id => Tables.GetCosplayProsperityBySlotIdAndCosplayId(slotId, id)) ?? 0);

    /// <summary>The prosperity of all that is worn in an AI area.</summary>
    public int GetAllCurAreaCosplayProsperityPlusByAreaID(int areaID)
        => DressedSlotsOf(areaID).Sum(slot => Tables.GetCosplayProsperityBySlotIdAndCosplayId(slot.id, Town.GetCurCosplayIdBySlotId(slot.id)));

    /// <summary>The bonuses of a map's areas in which every slot owns a costume.</summary>
    public int GetValidAreaUnLockAllSlotProsperityPlusByMapID(int mapID)
        => TownMapCtrl.Instance.GetValidAreadListByMapID(mapID)?.Where(area => IsAllDressed(area.aiAreaID)).Sum(static area => area.prosperityPlus) ?? 0;

    /// <summary>Dressed slots that count towards the present boxes.</summary>
    public int getCurrPro(int curAreaID)
    {
        int progress = Math.Max(0, cosplayMap.Count - cosplayRewardDataVO.TotalPreMaxPro(curAreaID));
        return Math.Min(progress, CurrentBoxes?.needNumber2 ?? progress);
    }

    public bool CheckCosplayRewardComplete(int curAreaID, int idx, Transform item)
        => CurrentBoxes is { } row && !cosplayRewardDataVO.IsGotted(idx) && getCurrPro(curAreaID) >= (idx == 1 ? row.needNumber1 : row.needNumber2);

    /// <summary>Opens a box that has been earned. The chest pays as it opens, in the step in which the box is marked as taken.</summary>
    public bool judgeCosplayRewardComplete(int curAreaID, int idx, Transform item, Action callBack)
    {
        if (!CheckCosplayRewardComplete(curAreaID, idx, item))
            return false;
        var chest = new TaskView_openbox_nodeData
        {
            RewardList = CurrentBoxes.GetItemList(idx),
            boxType = idx,
            starItem = item.Exists() ? item.Position : default,
            EndCallback = callBack,
            reportTag = InfoReportSource.CosplayBox,
            haveVideoDouble = 1,
        };
        if (ViewManager.Instance.ShowView<TaskView_openbox_nodeLogic>(chest, ViewManager.ViewLayer.NORMAL, false) is null)
            return false;
        cosplayRewardDataVO.AddReward(idx);
        SaveCosplayRewardData();
        ServerValue.Send(ServerKey.CurrentTownID, cosplayRewardDataVO.cAreaID);
        ServerValue.Send(ServerKey.CurrentTownReward, OpenedBoxes());
        return true;
    }

    /// <summary>What either side owns stays owned.</summary>
    public void SyncCosplayServerData(object data)
    {
        Log.I("获取的服务器皮肤数据：{0} (looks from the server)", data);
        using var timing = new ServerValue.Timing("刷新服务器皮肤数据耗时：", "looks");
        if (ServerValue.Read<Dictionary<int, string>>(data) is not { } owned)
            return;
        foreach (var (slotId, ids) in owned)
            cosplayMap[slotId] = string.Join(';', IdList.Read(cosplayMap.GetValueOrDefault(slotId), ';').Union(IdList.Read(ids, ',')));
        SaveCosplayMapData();
        InitOwnCosplayAnimList();
        Player.userTagModel.InitOldPlayCosplayTagBuyNum();
    }

    /// <summary>The slots wear what the server says.</summary>
    public void SyncSlotCosplayServerData(object data)
    {
        Log.I("获取的服务器插槽装扮数据：{0} (what slots wear, from the server)", data);
        using var timing = new ServerValue.Timing("<color=#ff0000>刷新服务器插槽装扮数据耗时：</color>", "what slots wear");
        foreach (var (slotId, value) in ServerValue.Read<Dictionary<int, int>>(data) ?? [])
        {
            if (value < 1)
                continue;
            var slot = Town.GetSlotVOById(slotId) ?? new() { id = slotId };
            if (value > TownModel.ClearedSkin)
                ClearAway(slot, value - TownModel.ClearedSkin);
            else
                Dress(slot, value);
        }
    }

    public void SyncTownIDServerData(object data)
    {
        Log.I("获取的服务器当前区域ID数据：{0} (area to be decorated, from the server)", data);
        using var timing = new ServerValue.Timing("刷新服务器区域ID数据耗时：", "the area to be decorated");
        if (!int.TryParse(data?.ToString(), out int area) || area <= 0 || area == cosplayRewardDataVO.cAreaID)
            return;
        // Its boxes come next, if any is open.
        (cosplayRewardDataVO.cAreaID, cosplayRewardDataVO.rewardPro) = (area, "");
        SaveCosplayRewardData();
    }

    public void SyncTownRewardServerData(object data)
    {
        Log.I("获取的服务器当前区域已领奖序号数据：{0} (decorating gifts claimed, from the server)", data);
        using var timing = new ServerValue.Timing("刷新服务器区域领奖数据耗时：", "decorating gifts");
        if (ServerValue.Read<List<int>>(data) is not { Count: > 0 } opened)
            return;
        cosplayRewardDataVO.rewardPro = "";
        // Each of two computers may have opened one, and the next area begins with the second.
        opened.ForEach(cosplayRewardDataVO.AddReward);
        SaveCosplayRewardData();
    }

    public object GetCosplayDataToServer()
    {
        AnalyticInit.GetLocalDataAnalytic(2);
        return OwnedForServer();
    }

    public object GetTownIDDataToServer() => cosplayRewardDataVO?.cAreaID;

    public object GetTownRewardDataToServer()
    {
        AnalyticInit.GetLocalDataAnalytic(8);
        return cosplayRewardDataVO is null ? null : OpenedBoxes();
    }

    public void DataConflictChangeSlot(object data)
    {
        if (cosplayMap.Count > 0)
            ServerValue.Send(ServerKey.UnlockSlotData, OwnedForServer());
    }

    public void DataConflictChangeTownID(object data) => ServerValue.Send(ServerKey.CurrentTownID, cosplayRewardDataVO.cAreaID);

    public void DataConflictChangeTownReward(object data)
    {
        if (OpenedBoxes() is { Count: > 0 } opened)
            ServerValue.Send(ServerKey.CurrentTownReward, opened);
    }

    /// <summary>Tells the server what a slot wears, or how much was cleared from it, unless it knows.</summary>
    public void SaveSlotCosplayToServer(int slotId, TownSlotVO slotVo)
    {
        if (slotVo is null || Tables.GetSlotById(slotId) is not { } row)
            return;
        int value = 0;
        if (slotVo.GetCurCosplayValue() is { } key)
            _ = int.TryParse((row.themePre.Length > 0 ? key.Replace(row.themePre, "") : key).Split('_')[0], out value);
        else if (slotVo is { slotAtionCmd: SlotAtionCmd.Slot_Delete, cmdData.Count: > 0 })
            value = TownModel.ClearedSkin + slotVo.cmdData.Count;
        if (value > 0 && ServerValue.Cached<Dictionary<int, int>>(ServerKey.Skins)?.GetValueOrDefault(slotId) != value)
            ServerValue.Send(ServerKey.Skins, new Dictionary<int, int> { [slotId] = value });
    }

    public int GetSlotCosplayIdByServerData(int slotId) => ServerValue.Cached<Dictionary<int, int>>(ServerKey.Skins)?.GetValueOrDefault(slotId, 1) ?? 1;

    /// <returns>Null for a slot that the tables don't know.</returns>
    public TownSlotPair GetLastCmd(int slotId, int cosplayId)
    {
        if (Tables.GetSlotById(slotId) is null)
            return null;
        // The server may answer before the town is built, and a door's key needs its handler.
        TownSlotSpecialHandle.RegSpecialHandle(slotId);
        return TownSlotManager.Instance.CreateSlotCmdPair(slotId, cosplayId, SlotAtionCmd.Slot_CosplayStatic);
    }

    CosplayRewardVO CurrentBoxes => cosplayRewardDataVO.GetCosplayRewardVOByAreaId(cosplayRewardDataVO.cAreaID);

    CosplayAnimVO OwnOf(int slotId) => ownCosplayList.Find(own => own.slotId == slotId);
    List<int> OpenedBoxes() => IdList.Read(cosplayRewardDataVO.rewardPro, ';').FindAll(static box => box > 0);
    Dictionary<int, string> OwnedForServer() => cosplayMap.ToDictionary(static slot => slot.Key, static slot => slot.Value.Replace(';', ','));
    List<ITownSlotItem> DressedSlotsOf(int aiAreaID) => Tables.GetCurAreaAllValidSlotByAreaID(aiAreaID)?.FindAll(slot => cosplayMap.ContainsKey(slot.id)) ?? [];
    /// <summary>Only what tasks build counts: weeds and boarded doors never own a costume, and the events' places are not part of the room.</summary>
    bool IsAllDressed(int aiAreaID) => Tables.GetCurAreaAllValidSlotByAreaID(aiAreaID)?.FindAll(static slot => slot.cosplayTag == 1) is { Count: > 0 } built
        && built.TrueForAll(slot => cosplayMap.ContainsKey(slot.id));

    static bool IsBuiltByStory(int slotId)
        => Tables.GetCosplayListBySlotId(slotId)?.Exists(static look => look.id is > 0 and <= SlotBuilding.LastPlainCostume) is true;

    bool IsBare(int slotId) => Town.GetSlotVOById(slotId) is not null && Town.GetCurCosplayIdBySlotId(slotId) < 1 && !IsSlotClosed(slotId);

    static void PutOn(int slotId, int cosplayId)
    {
        var slots = TownSlotManager.Instance;
        slots.CreateCmdAndSaveStatuSaveCosplay(slotId, cosplayId, -1, true);
        if (slots.GetSlotMonoDataBySlotID(slotId) is not null)
            slots.PlaySlotCacheLastCmd(slotId);
    }

    /// <summary>Before its first level nothing is paid: prosperity opens with the worth of all that is owned.</summary>
    static void PayProsperity(int slotId, int cosplayId, bool flies)
    {
        if (ProsperityLevelManager.Instance.GetCurProsperityLevel() < 1)
            return;
        TownSlotManager.Instance.ChangeProsperityNums(slotId, cosplayId, flies);
        // Whoever gives a look may be about to show it, and its points with it.
        if (flies)
            Tween.After(0, () => MainPopManager.Instance.Turns.Ask(
                HomeTurn.Points, () => CosplayChoseViewLogic.PlayProsperousRewardEffect(slotId, true, 1, false)));
    }

    /// <summary>After a start, and after the server's list, everything counts as seen.</summary>
    void InitOwnCosplayAnimList()
    {
        Restore(ownCosplayListKey, json => ownCosplayList = Json.Read<List<CosplayAnimVO>>(json) ?? []);
        foreach (var (slotId, ids) in cosplayMap)
            foreach (int id in IdList.Read(ids, ';'))
                SetCosplayAnimState(slotId, id, false, true);
        SaveCosplayAnimData();
    }

    void Dress(TownSlotVO slot, int costume)
    {
        (slot.BuildStatus, slot.curCosplayId) = (SlotBuildStatus.SBS_COSPLAYED, costume);
        if (GetLastCmd(slot.id, costume) is { } pair)
        {
            // Every login brings the value again.
            slot.cmdData.RemoveAll(known => known.key == pair.key);
            slot.cmdData.Add(pair);
        }
        Town.SaveSlotByServerData(slot.id, slot);
        SaveCosplaySlot(slot.id, costume, true);
    }

    /// <summary>The server only knows how many things are gone; they are named by the slot's prefix and a number from 0.</summary>
    static void ClearAway(TownSlotVO slot, int count)
    {
        count = Math.Min(count, MostDeletes);
        // This device knows better which ones they were.
        if (slot.slotAtionCmd == SlotAtionCmd.Slot_Delete && slot.cmdData.Count == count)
            return;
        slot.ClearCmdData();
        slot.slotAtionCmd = SlotAtionCmd.Slot_Delete;
        if (Tables.GetSlotById(slot.id) is { } row)
            for (int i = count - 1; i >= 0; i--)
                slot.cmdData.Add(new() { key = row.themePre + i, value = null, actionCmd = SlotAtionCmd.Slot_Delete });
        Town.SaveSlotByServerData(slot.id, slot);
    }

    void SaveCosplayMapData()
    {
        SaveItem(cosplayMapKey, DicToJson(cosplayMap));
        InfoReportAllCosplayUnLock();
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.COSPLAY_REWARD_DATA_CHANGE, null);
    }

    void SaveCosplayAnimData()
    {
        if (ownCosplayList.Count > 0)
            SaveItem(ownCosplayListKey, SerializeHelper.ToJson(ownCosplayList));
    }

    void SaveCosplayRewardData()
    {
        SaveItem(cosplayRewardKey, cosplayRewardDataVO.ToJson());
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.COSPLAY_REWARD_DATA_CHANGE, null);
    }
}
