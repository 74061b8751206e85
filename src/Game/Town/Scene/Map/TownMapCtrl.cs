using System.Collections;
using QTK;

/// <summary>
/// Owns the map in the scene: its base, and an object for every area that is open. <see cref="AreaLocks"/> looks after the closed ones,
/// <see cref="TownAreas"/> answers from the table.
/// </summary>
public sealed class TownMapCtrl : Singleton<TownMapCtrl>
{
    /// <summary>So many slots are brought back in a frame while the town changes.</summary>
    const int loading_initSlotCount = 8;
    const float AnimalsAfterStory = 0.02f;

    readonly AreaLocks locks;
    /// <summary>The objects of the open areas, the oldest first.</summary>
    readonly List<GameObject> loading_openAllArea = [];
    readonly List<MainUIButtonType> loading_activityList = [];
    GameObject bigMap;
    /// <summary>The change of town that is under way: one step a frame, each with its progress.</summary>
    IEnumerator<float> switching;

    TownMapCtrl() => locks = new(this);

    public TownViewLogic townViewLogic { get; private set; }

    static TownModel townModel => Player.townModel;
    static TownSlotManager townSlotManager => TownSlotManager.Instance;

    /// <summary>The map that the player is on; -1 before there is one.</summary>
    public int GetCurTownMapID() => Player.userDataModel.userDataVo?.curTownMapID ?? -1;

    /// <summary>The base of the map that is shown; null when there is none.</summary>
    public GameObject GetBigMap() => bigMap.Exists() ? bigMap : null;

    /// <param name="townViewLogic">Null to stay in the same view.</param>
    /// <param name="switchMap">Only the base: the areas follow frame by frame.</param>
    public void InitMap(TownViewLogic townViewLogic, int mapID, bool switchMap)
    {
        this.townViewLogic = townViewLogic ?? this.townViewLogic;
        Unload(bigMap);
        loading_openAllArea.Clear();
        locks.Clear();
        if ((bigMap = CreateBigMapByMapID(mapID)) is null)
            return;
        Player.userDataModel.SaveCurTownMap(mapID);
        ResetMapData();
        locks.Collect(bigMap);
        if (!switchMap)
        {
            foreach (var part in OpenPartsOf(mapID))
                LoadMapPart(mapID, part);
            locks.OpenOrLockAll(mapID);
        }
        townModel.ChangeCurSlotDataByTownID();
        QZStoryManager.Instance.SetMoveRect();
    }

    /// <summary>Every area is as closed as its row says.</summary>
    public void ResetMapData()
    {
        foreach (var area in this.GetTownMapDic().Values.SelectMany(static areas => areas))
            area.isUnLock = area.defalutUnLock;
    }

    public void LoadMapPart(int mapID, TKV<string, int> mapPart)
    {
        if (mapPart.v > 0)
            CheckAreaIsCreaetAndCreate(mapID, mapPart.k, mapPart.v, false, null);
    }

    /// <summary>Puts a closed area on the map. Its slots are not looked after yet.</summary>
    /// <param name="callback">Called instead when the area has still to be fetched.</param>
    /// <returns>Null when it was open already, or can't be opened.</returns>
    public GameObject CheckAreaIsCreaetAndCreate(int mapID, string mapName, int areaID, bool isSave, Action callback)
    {
        if (mapName.IsNullOrEmpty() || !bigMap.Exists())
            return null;
        if (this.GetTownMapAreaByAreaName(mapID, mapName) is not { } row)
        {
            Log.W($"ITownMapArea ==null。。区域为空。。。。name。。。{mapName}。。。areaID。。。{areaID} (no such area on this map)");
            return null;
        }
        if (row.isUnLock)
        {
            Log.I("【TownMapCtrl】。。区域已经解锁。。已创建地图。。" + mapName + " (this area stands already)");
            if (row.defalutUnLock)
                HideOpenAreaReplaceIcon(mapID, areaID);
            return null;
        }
        if (IsNeedHotUpdateCompleteByArea(row))
        {
            callback?.Invoke();
            return null;
        }
        row.isUnLock = true;
        locks.Hide(areaID);
        HideOpenAreaReplaceIcon(mapID, areaID);
        if (CreateMap(mapName, bigMap.Transform) is not { } area)
            return null;
        loading_openAllArea.Add(area);
        area.Transform.SiblingIndex = (area.GetComponent<SlotMonoList>()?.specailAreaID_LowPolygonLayer is > 0 and var layer ? layer : areaID) - 1;
        if (isSave)
            townModel.SaveMapPartsByTownID(mapID, mapName, areaID, true);
        return area;
    }

    /// <summary>Hides the placeholder of an area that has opened.</summary>
    public void HideOpenAreaReplaceIcon(int mapID, int areaID)
    {
        foreach (var tag in GetBigMap()?.GetComponentsInChildren<TownMapAreaTag>() ?? [])
            if (tag.MapPartName.Map == mapID && tag.MapPartName.Area == areaID)
                tag.SetSelfActive(false);
    }

    public bool IsNeedHotUpdateCompleteByArea(ITownMapArea area) => area is null || area.hotUpdateArea == 1 && !StaticDataManager.instance.IsLoadFinish(false);

    /// <summary>Opens parts for good. Those of the other town are open when the player gets there.</summary>
    public void OpenMapPart(params MapPartName[] partName)
    {
        foreach (var part in partName ?? [])
        {
            if (this.GetMapPartNameByEnum(part, out int areaID) is not { } name)
                continue;
            var area = part.Map == GetCurTownMapID() && areaID > 0 ? CheckAreaIsCreaetAndCreate(part.Map, name, areaID, false, null) : null;
            // Recording a part also lets the player into its town, which a reward alone must not do.
            if (part.Map == GetCurTownMapID() || townModel.IsCanOpenMapByTownID(part.Map))
                townModel.SaveMapPartsByTownID(part.Map, name, areaID, true);
            if (area is not null)
                BringToLife(area);
        }
    }

    /// <summary>The hall takes the lobby along, unless that has a condition of its own.</summary>
    public void GoOpenMapPart(MapPartName mapPart)
    {
        OpenMapPart(mapPart);
        if (mapPart == MapPartName.HallPart && this.GetTownMapAreaByMapPartName(1, MapPartName.LobbyPart) is { unlockType: AreaUnLockType.None })
            OpenMapPart(MapPartName.LobbyPart);
    }

    /// <summary>Opens the area in which a slot lies.</summary>
    /// <returns>That area; None when the slot has none.</returns>
    public MapPartName GOOpenTownMapAreaBySlotID(int slotID, bool isPlaySlotCmd)
    {
        if (StoryDataManager.Instance.GetSlotById(slotID) is not { aiAreaID: > 0 } slot || this.GetTownMapAreaByAiAreaID(slot.aiAreaID) is not { } row)
            return MapPartName.None;
        var part = (MapPartName)this.GetMapNameByMapIDAreaID(row.id, row.areaID);
        if (row.isUnLock)
            return part;
        OpenMapPart(part == MapPartName.HallPart ? [part, MapPartName.LobbyPart] : [part]);
        if (isPlaySlotCmd)
            townSlotManager.PlaySlotCacheLastCmd(slotID);
        return part;
    }

    /// <summary>Opens parts in the next frame. They are stored now, together with whatever has opened them.</summary>
    public void StartIEnumerator(Action finish, params MapPartName[] partName)
    {
        foreach (var part in partName.Where(part => part.Map == GetCurTownMapID()))
            townModel.SaveMapPartsByTownID(part.Map, this.GetMapPartNameByEnum(part, out int areaID), areaID, true);
        TouchManager.Instance.StartRoutine(Later());

        IEnumerator Later()
        {
            yield return null;
            OpenMapPart(partName);
            finish?.Invoke();
        }
    }

    /// <inheritdoc cref="AreaLocks.OpenReached"/>
    public float CheckAreaIsNeedOpen(AreaUnLockType unLockType) => locks.OpenReached(unLockType);

    public List<SimplePolygonTouchMono> GetNeedUnLockSimpleListByUnLockType(AreaUnLockType unLockType, int needNum) => locks.Reached(unLockType, needNum);
    public void PlayAreaUnLockAnim(SimplePolygonTouchMono area) => locks.Unlock(area);
    public void LoadAreaLock(int mapID, int areaID) => locks.Lock(mapID, areaID);

    /// <summary>For developers: opens a part the way its story would.</summary>
    public static void TestOpenMap(MapPartName mapPartName)
    {
        (int Slot, string Name)[] doors = mapPartName switch
        {
            MapPartName.HallPart => [(1050, "slot_kitchen_door_0"), (1051, "slot_openar_men1_0")],
            MapPartName.KitchenPart => [(1026, "slot_openar_men_0")],
            _ => [],
        };
        foreach (var door in doors)
            townSlotManager.SlotBuildOrDelete(door.Slot, SlotAtionCmd.Slot_Delete, door.Name, null);
        if (doors.Length == 0)
            Instance.OpenMapPart(mapPartName);
    }

    /// <summary>Begins to change the town, behind the clouds.</summary>
    public void StartLoadingMap(int mapID, Action loadingSuccessAction)
    {
        Player.userDataModel.SaveCurTownMap(mapID);
        switching = Switch(mapID).GetEnumerator();
        ViewManager.Instance.ShowView<UISwitchMapSliderLogic>(new UISwitchMapSliderData { finish = loadingSuccessAction }, ViewManager.ViewLayer.DIALOG, false);
    }

    public void Update(float tTime)
    {
        if (switching is null)
            return;
        // A step that fails ends the steps: the clouds still part.
        bool goesOn = switching.MoveNext();
        float progress = goesOn ? switching.Current : 1;
        if (!goesOn)
            switching = null;
        EventManager.Instance.DispatchEvent(UserEventType.SWITCH_MAP_LOADING_EVENT, progress);
    }

    /// <summary>The other town stands: its music, people and animals begin.</summary>
    /// <param name="isDelay">The picture story of the first visit has just ended.</param>
    public void LoadingSuccess(bool isDelay)
    {
        if (townViewLogic.Exists())
            townViewLogic.musicController.ResetData();
        PolygonTouchMrg.Instance.InitPolygonTouch();
        TownWayPointManager.Instance.Init();
        InformationManager.Instance.Init();
        NpcManager.Instance.InitNpc();
        TownCamera.FocusToCharacter();
        if (isDelay)
            this.After(AnimalsAfterStory, static () => AnimalMrg.Instance.Init());
        else
            AnimalMrg.Instance.Init();
    }

    /// <summary>Keeps count of what is on at the main screen, for the reports.</summary>
    public void AddOpenActivity(MainUIButtonType type, bool add)
    {
        if (!add)
            loading_activityList.Remove(type);
        else if (type is not (MainUIButtonType.BigEventIconUIView_Fixed or MainUIButtonType.UIMainMapBtn_Fixed) && !loading_activityList.Contains(type))
            loading_activityList.Add(type);
    }

    /// <returns>Such as "3;12;", or null.</returns>
    public string GetOpenActivity() => loading_activityList.Count == 0 ? null : string.Concat(loading_activityList.Select(static type => $"{(int)type};"));

    /// <summary>A copy of a template in the middle of its parent, for the town's camera to see. Null when there is no such template.</summary>
    internal GameObject CreateMap(string mapName, Transform parent)
    {
        Log.I("加载地图...name.。" + mapName + " (loads an area)");
        if (!townViewLogic.Exists() || townViewLogic.Load<GameObject>(mapName) is not { } template)
            return null;
        Log.I("加载地图...name..成功" + mapName + " (area loaded)");
        var thing = EngineObject.Instantiate(template, parent);
        thing.Transform.ResetLocal();
        Tools.changeLayer(thing.Transform, TownSlotManager.TownViewLayer);
        return thing;
    }

    static List<TKV<string, int>> OpenPartsOf(int mapID) => [.. townModel.GetMapPartsByTownID(mapID) ?? []];

    static void Unload(GameObject part)
    {
        if (!part.Exists())
            return;
        EngineObject.DestroyNow(part);
        townSlotManager.resLoader.Dispose();
    }

    /// <summary>Slots of an area that has just opened may have been given costumes while it was closed.</summary>
    static void BringToLife(GameObject area)
    {
        townSlotManager.InitMapPartList(null);
        townSlotManager.InitSlotHandle();
        PolygonTouchMrg.Instance.AddTargetPolygonBySlotMonoList(area);
        foreach (var slot in area.GetComponent<SlotMonoList>()?.SlotMonoDataList ?? [])
            if (!Player.cosplayDataModel.isSlotLock(slot.slotID))
                townSlotManager.PlaySlotCacheLastCmd(slot.slotID);
    }

    GameObject CreateBigMapByMapID(int mapID)
    {
        if (this.GetTownMapAreaListByMapID(mapID) is not [var row, ..] || !townViewLogic.Exists())
            return null;
        townViewLogic.SetTownViewVisible(true);
        townViewLogic.setUIVisible(true);
        townModel.SaveMapPartsByTownID(mapID, row.GetAreaName(), row.areaID, true);
        Log.I("加载地图...name.。" + row.GetMapName() + " (loads an area)");
        return CreateMap(row.GetMapName(), townViewLogic.Transform);
    }

    IEnumerable<float> Switch(int mapID)
    {
        const float Percent = 100;
        int frames = 0;
        foreach (var area in loading_openAllArea.ToArray())
        {
            Unload(area);
            yield return ++frames / Percent;
        }
        InitMap(null, mapID, true);
        ViewManager.Instance.ReleaseUnusedAssets();
        // Or both towns would be in memory for a while.
        Sheets.FreeUnused();
        yield return ++frames / Percent;
        foreach (var part in OpenPartsOf(mapID))
        {
            LoadMapPart(mapID, part);
            yield return ++frames / Percent;
        }
        locks.OpenOrLockAll(mapID);
        List<int> slots = [];
        townSlotManager.InitMapPartList(slots);
        townSlotManager.InitSlotHandle();
        // One step more than there are, so that the progress reaches 1 only at the end.
        float total = frames + slots.Count / loading_initSlotCount + 2;
        foreach (int[] some in slots.Chunk(loading_initSlotCount))
        {
            foreach (int slotId in some)
                townSlotManager.InitSlotBySlotID(null, slotId);
            yield return ++frames / total;
        }
        TownCamera.FocusToCharacter();
    }
}
