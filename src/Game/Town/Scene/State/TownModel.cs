using QTK;

/// <summary>The town as it is stored: which parts of which maps are open, and a record for every slot.</summary>
public class TownModel : BaseModel
{
    public const string TOWN_KEY = "town_scene_key";
    public const string TOWN_MAP_KEY = "town_map_key";
    public const string SLOT_KEY_PRE = "town_slot_key_";
    public const string KITCHEN_KEY_WINDOW = "kitchen_key_window";
    public const string FIRST_ENTER_R2_MAP = "first_enter_r2_map_key";
    /// <summary>The conditions under which the coast is announced, and under which it can be visited.</summary>
    public const int CoastKnownCondition = 16;
    public const int CoastOpenCondition = 17;
    public const int Coast = 2;
    const int CoastTables = 2021;
    const string WayToCoastGuide = "Guide_9_002";
    /// <summary>The server is told of a cleared slot by this and the number of its commands.</summary>
    public const int ClearedSkin = 999;

    const string AreaCompleteKey = "town_area_complete_key";

    public List<TownVO> townVoList = [];
    public readonly Dictionary<int, TownSlotVO> slotVOdic = [];

    /// <summary>What the town was last told to dress up for. It is not stored: the seasons say so at every start.</summary>
    public CosplayChooseType Season { get; private set; }

    static CosplayDataModel Costumes => Player.cosplayDataModel;

    public override void InitModel()
    {
        EventManager.Instance.AddEventListener(UserEventType.TOWNMAP_ACTIVE_HANDLE, (_, data) => Season = data as CosplayChooseType? ?? Season);
        Restore(TOWN_MAP_KEY, json => townVoList = Json.Read<List<TownVO>>(json) ?? []);
        townVoList.RemoveAll(static town => town is null);
        if (townVoList.Count == 0)
        {
            var first = new TownVO();
            Restore(TOWN_KEY, json => first = Json.Read<TownVO>(json) ?? first);
            townVoList.Add(first);
        }
        foreach (var town in townVoList)
        {
            if (town.townID == 1)
                town.isCanOpen = town.isUnLock = true;
            town.unLockAnimFinish |= IsUnLockMapByTownID(town.townID);
        }
        InitSlotData();
        SaveTownMap();
    }

    public bool IsUnLockMapByTownID(int townID) => TownOf(townID) is { isUnLock: true };
    public bool IsCanOpenMapByTownID(int townID) => TownOf(townID) is { isCanOpen: true };
    public bool IsUnLockAnimFinishByTownID(int townID) => TownOf(townID) is { unLockAnimFinish: true };
    public List<TKV<string, int>> GetMapPartsByTownID(int townID) => TownOf(townID)?.mapParts;
    public List<TKV<string, int>> GetMapPartsAllUnLock() => [.. townVoList.SelectMany(static town => town.mapParts ?? [])];
    public bool AreaIsOpen(string areaName) => townVoList.Exists(town => town.mapParts?.Exists(part => part.k == areaName) is true);

    /// <summary>Whether more of a map is open than its base.</summary>
    public bool IsUnlock_Map(int mapID) => mapID == 1 || GetMapPartsByTownID(mapID) is { Count: > 1 } or [{ v: not 0 }];

    public void SetUnLockAnimFinishByTownID(int townID)
    {
        if (TownOf(townID) is not { } town)
            return;
        town.unLockAnimFinish = true;
        SaveTownMap();
    }

    /// <param name="open">True: the map can be visited from now on. False: it is only announced.</param>
    public void SaveMapPartsByTownID(int townID, string cmd, int num, bool open)
    {
        var town = TownOf(townID);
        if (town is null)
            townVoList.Add(town = new() { townID = townID });
        town.mapParts ??= [];
        if (open)
            town.isCanOpen = true;
        else
            town.isUnLock = true;
        if (cmd.IsNotNullAndEmpty() && !town.mapParts.Exists(part => part.k == cmd))
            town.mapParts.Add(new(cmd, num));
        SaveTownMap();
    }

    public void SaveTownMap()
    {
        SaveItem(TOWN_MAP_KEY, SerializeHelper.ToJson(townVoList));
        SaveOpenAreaToServer();
    }

    /// <summary>Reads the ways of the map that is shown.</summary>
    public void ChangeCurSlotDataByTownID() => StoryDataManager.Instance.LoadSlotJsonDataByTownID(Math.Max(1, TownMapCtrl.Instance.GetCurTownMapID()));

    public void IsCanOpenTownMapFunByCondition()
    {
        if (ConditionCtrl.GetConditionById(CoastKnownCondition))
            OpenTownMapFunByTownID(Coast, true);
        if (ConditionCtrl.GetConditionById(CoastOpenCondition))
            OpenTownMapFunByTownID(Coast, false);
    }

    /// <param name="unLock">True announces the map, false lets the player go there. The map button hears of either.</param>
    public void OpenTownMapFunByTownID(int townID, bool unLock)
    {
        var (isKnown, isOpen) = (IsUnLockMapByTownID(townID), IsCanOpenMapByTownID(townID));
        if (unLock ? isKnown : isOpen)
            return;
        string name = TownMapCtrl.Instance.GetMapPartNameByEnum((MapPartName)(townID * 10), out int number);
        SaveMapPartsByTownID(townID, name, number, !unLock);
        if (unLock || isKnown)
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.Open_TownMapBtn,
                !unLock ? MapMainUIButtonLogic.Opened : isOpen ? MapMainUIButtonLogic.AnnouncedOpen : MapMainUIButtonLogic.Announced);
    }

    /// <summary>The coast can be visited, and the button there is in sight.</summary>
    public bool ShowsWayToCoast => TownMapCtrl.Instance.GetCurTownMapID() != Coast
        && ConditionCtrl.GetConditionById(CoastKnownCondition) && ConditionCtrl.GetConditionById(CoastOpenCondition);

    public void CheckMapGuide()
    {
        if (ShowsWayToCoast)
            GuideManager.Instance.CheckOpenGuideByInfo(GuideStartType.NewFunction, (int)GuideNewFunctionType.Map);
    }

    /// <summary>Nobody is at the coast before its hall has a waiter and tables: until then each start of the game opens on the town.</summary>
    public static void BeginWherePeopleAre()
    {
        var map = TownMapCtrl.Instance;
        if (map.GetCurTownMapID() == Coast
            && (Player.cosplayDataModel.isSlotLock(CoastTables) || !map.GetAiAreaIDArrayByMapID(Coast).Any(NpcStaff.CanBeServed)))
            Player.userDataModel.SaveCurTownMap(1);
    }

    /// <summary>Goes to a town behind the clouds, and calls back there; at once when it is the one that is shown.</summary>
    public void OpenTownMapByTownID(int townID, Action action, SwitchMapSource source)
    {
        var map = TownMapCtrl.Instance;
        if (map.GetCurTownMapID() == townID)
        {
            action?.Invoke();
            return;
        }
        if (source != SwitchMapSource.None)
            UISwitchMapSliderLogic.switchMapSource = source;
        AnimalMrg.Instance.ResetData();
        UICloudFlipEffectViewLogic.Show(map.townViewLogic?.resLoader, part =>
        {
            // A screen that travels on its own business goes on with it there.
            if (source == SwitchMapSource.OnClick)
                PlaceChange.To(CurrentSceneType.MAIN);
            map.StartLoadingMap(townID, part);
        }, () =>
        {
            // A task's story must not begin under the picture story of the first visit.
            bool waits = source == SwitchMapSource.Task;
            PlayFirstEnterMapMovie(townID, waits ? action : null);
            if (!waits)
                action?.Invoke();
        });
    }

    public void PlayFirstEnterMapMovie(int townID, Action action)
    {
        if (townID != Coast || GetItem(FIRST_ENTER_R2_MAP).Length > 0)
        {
            Arrive(false);
            return;
        }
        SaveItem(FIRST_ENTER_R2_MAP, "1");
        var story = new LoginVideoData { videoFilePath = "Video/video2", audioFilePath = "music_CG_R2", endCallback = () => Arrive(true) };
        if (ViewManager.Instance.ShowView<LoginVideoLogic>(story, ViewManager.ViewLayer.POP, false) is null)
            Arrive(false);

        void Arrive(bool isAfterStory)
        {
            // Whoever was led there by a task needn't be told of the bus any more.
            if (townID == Coast)
                GuideManager.Instance.FinishGuide(WayToCoastGuide);
            // The picture story has hidden the town until now.
            if (isAfterStory)
                TimeToLook.Begin();
            TownMapCtrl.Instance.LoadingSuccess(isAfterStory);
            action?.Invoke();
        }
    }

    /// <summary>The templates of all open parts and of all that the slots wear. Not every name is an asset.</summary>
    public List<string> GetPreloadResList()
    {
        List<string> names = StaticDataManager.instance.IsLoadFinish(false) ? GetMapPartsAllUnLock().ConvertAll(static part => part.k) : [];
        foreach (var slot in slotVOdic.Values)
            names.AddRange(slot.cmdData.Where(static pair => pair.actionCmd == SlotAtionCmd.Slot_CosplayStatic).Select(static pair => pair.key));
        return names;
    }

    public string _getSlotKey(int slotId) => $"{SLOT_KEY_PRE}1_{slotId}";
    public TownSlotVO GetSlotVOById(int slotId) => slotVOdic.GetValueOrDefault(slotId);
    public List<TownSlotPair> GetTownSlotCmdPairBySlotID(int slotId) => GetSlotVOById(slotId)?.cmdData;

    /// <summary>What the slot wears; where that was never stored, what it got last. 0 for nothing.</summary>
    public int GetCurCosplayIdBySlotId(int slotId)
        => GetSlotVOById(slotId) is { curCosplayId: >= 0 } slot ? slot.curCosplayId : int.TryParse(Costumes.GetLastCosplayId(slotId), out int last) ? last : 0;

    public void SaveSlot(int slotId, bool isToServer)
    {
        if (GetSlotVOById(slotId) is not { } slot)
            return;
        SaveItem(_getSlotKey(slotId), slot.ToJson());
        if (isToServer)
            Costumes.SaveSlotCosplayToServer(slotId, slot);
    }

    public void SaveSlot(int slotId, TownSlotVO slotVO)
    {
        slotVOdic[slotId] = slotVO;
        SaveSlot(slotId, true);
    }

    public void SaveSlotByServerData(int slotId, TownSlotVO slotVO)
    {
        slotVOdic[slotId] = slotVO;
        SaveSlot(slotId, false);
    }

    public void SetSlotActionCmdAndSave(int slotId, int cosplayId, TownSlotPair cmdPair, bool isClearCmd) => Change(slotId, slot =>
    {
        if (isClearCmd)
            slot.ClearCmdData();
        slot.curCosplayId = cosplayId;
        slot.SetCmdPairValue(cmdPair);
    });

    public void SetSlotActionCmdListAndSave(int slotId, int cosplayId, List<TownSlotPair> cmdList)
    {
        // A list of its own: a replay that still runs on the old one must not eat into this.
        if (cmdList is { Count: > 0 })
            Change(slotId, slot => (slot.cmdData, slot.curCosplayId) = ([.. cmdList], cosplayId));
    }

    public void ClearCmdData(int slotID) => Change(slotID, static slot => slot.ClearCmdData());
    public void SetSlotVoStatus(int slotID, SlotBuildStatus status) => Change(slotID, slot => slot.BuildStatus = status);

    public void SetSlotVoStatusAndTaskId(int slotID, SlotBuildStatus status, int taskId)
        => Change(slotID, slot => (slot.BuildStatus, slot.buildTaskId) = (status, taskId));

    /// <summary>The slot that a task has built, or else the one that it is to build.</summary>
    public TownSlotVO GetUnLockSLotVoByTaskId(ITownTaskVO taskVo)
        => slotVOdic.Values.FirstOrDefault(slot => slot.id == taskVo.BuildID
            || slot.buildTaskId == taskVo.TaskID && slot.cmdData.Count > 0 && slot.BuildStatus != SlotBuildStatus.SBS_UNBUILD);

    /// <summary>The slots from which a task has taken something away.</summary>
    public List<TownSlotVO> GetCmdOpeSlotVoByTaskId(int taskId)
        => [.. slotVOdic.Values.Where(slot => slot.buildTaskId == taskId && slot.slotAtionCmd == SlotAtionCmd.Slot_Delete)];

    public string GetKitchenWindowStatus() => GetItem(KITCHEN_KEY_WINDOW);
    public void SaveKitchenWindow() => SaveItem(KITCHEN_KEY_WINDOW, GetKitchenWindowStatus().Length == 0 ? "Open" : "");

    /// <summary>Notes that the area which a task finishes has been celebrated.</summary>
    /// <returns>False when it has been before, in this run or an earlier one.</returns>
    public bool MarkAreaComplete(int taskId)
    {
        var shown = IdList.Read(GetItem(AreaCompleteKey), ';');
        if (shown.Contains(taskId))
            return false;
        SaveItem(AreaCompleteKey, string.Join(';', shown.Append(taskId)));
        return true;
    }

    public TownSlotVO StartBuildingByTask(int slotID, int taskId, bool isPropTimer) => Change(slotID, slot => slot.StartBuildingByTask(taskId, isPropTimer));

    /// <summary>Seconds that are left. An end that came nearer because the clock was put back is kept, or each start would begin anew.</summary>
    public long GetCompleteTime(int slotID)
    {
        if (GetSlotVOById(slotID) is not { CompleteTimestamp: var end } slot)
            return 0;
        long left = slot.GetCompleteTime();
        if (slot.CompleteTimestamp != end)
            SaveSlot(slotID, false);
        return left;
    }

    public void ReduceCompleteTime(int slotID, int reduceTime) => Change(slotID, slot => slot.ReduceCompleteTime(reduceTime));

    public void CompleteBuilding(int slotID)
    {
        if (Change(slotID, static slot => slot.BuildStatus = SlotBuildStatus.SBS_BUILDED) is not { } built)
            return;
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.SLOT_BUILD_STATUS_UPDATE, built.timerTaskId);
        EventManager.Instance.DispatchEvent(UserEventType.AWAIT_SLOT_BUILDOVER, slotID);
    }

    public void SaveOpenAreaToServer()
    {
        if (GetOpenAreaData() is { } areas)
            ServerValue.Send(ServerKey.openarea, areas);
    }

    /// <returns>Null while no part is open.</returns>
    public object GetOpenAreaData()
    {
        var areas = new Dictionary<string, int>();
        foreach (var part in GetMapPartsAllUnLock())
            areas.TryAdd(part.k, part.v);
        AnalyticInit.GetLocalDataAnalytic(9);
        return areas.Count > 0 ? areas : null;
    }

    public void DataConflictChange(object data) => SaveOpenAreaToServer();

    /// <summary>The server's open parts take the place of ours.</summary>
    public void SyncOpenAreaServerData(object data)
    {
        Log.I("获取的服务器开启区域数据：{0} (open areas, from the server)", data);
        using var timing = new ServerValue.Timing("刷新服务器开启区域数据耗时：", "open areas");
        if (ServerValue.Read<Dictionary<string, int>>(data) is not { } open)
            return;
        townVoList.Clear();
        foreach (var (map, areas) in TownMapCtrl.Instance.GetTownMapDic())
        {
            // A map that is only announced has nothing but its own name on the list.
            List<TKV<string, int>> parts = [.. open.Where(part => areas.Exists(area => part.Key == area.GetAreaName() || part.Key == area.GetMapName()))
                .Select(static part => new TKV<string, int>(part.Key, part.Value))];
            bool isOpen = map == 1 || ConditionCtrl.GetConditionById(CoastOpenCondition);
            if (parts.Count > 0)
                townVoList.Add(new() { townID = map, isCanOpen = isOpen, isUnLock = true, unLockAnimFinish = true, mapParts = parts });
        }
        SaveTownMap();
        ChangeCurSlotDataByTownID();
    }

    public object GetSlotCosplayDataToServer()
    {
        AnalyticInit.GetLocalDataAnalytic(3);
        return Skins(false);
    }

    public void DataConflictChangeSkin(object data)
    {
        if (Skins(true) is { Count: > 0 } skins)
            ServerValue.Send(ServerKey.Skins, skins);
    }

    void InitSlotData()
    {
        var lost = new Dictionary<int, int>();
        foreach (var row in StoryDataManager.Instance.GetAllTownSlot())
        {
            var slot = slotVOdic[row.id] = new() { id = row.id };
            // Every start stores them all: one that is missing or empty was lost, but the server has been told of its look.
            if ((!Restore(_getSlotKey(row.id), slot) || GetItem(_getSlotKey(row.id)) == "{}")
                && ServerValue.Cached<Dictionary<int, int>>(ServerKey.Skins)?.GetValueOrDefault(row.id) is > 0 and var look)
                lost[row.id] = look;
            if (slot.cmdData is [.., var last])
            {
                last.ConvertToCmd();
                last.value = null;
            }
            slot.curCosplayId = GetCurCosplayIdBySlotId(row.id);
            SaveSlot(row.id, true);
        }
        if (lost.Count > 0)
            Costumes.SyncSlotCosplayServerData(lost);
    }

    /// <summary>What each slot wears, or how much was cleared from it.</summary>
    Dictionary<int, int> Skins(bool withBareSlots)
    {
        var skins = new Dictionary<int, int>();
        foreach (var (id, slot) in slotVOdic)
        {
            int costume = GetCurCosplayIdBySlotId(id);
            // Sent as anything else, the weeds would grow again on the next device, and a door that is gone would count as dressed.
            if (slot is { slotAtionCmd: SlotAtionCmd.Slot_Delete, cmdData.Count: > 0 } && slot.GetCurCosplayValue() is null)
                skins[id] = ClearedSkin + slot.cmdData.Count;
            else if (costume > 0 || withBareSlots)
                skins[id] = costume;
        }
        return skins;
    }

    TownVO TownOf(int townID) => townVoList.Find(town => town.townID == townID);

    TownSlotVO Change(int slotId, Action<TownSlotVO> change)
    {
        if (GetSlotVOById(slotId) is not { } slot)
            return null;
        change(slot);
        SaveSlot(slotId, true);
        return slot;
    }
}
