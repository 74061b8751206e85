using QTK;

/// <summary>
/// Parties in the restaurant's rooms: which are offered, and the clock and reward of the one that is on. It runs while the game is closed too.
/// </summary>
public sealed class SceneEventModel : BaseModel
{
    public const string Report = "g_senseEvent";
    /// <summary>What SCENE_EVENT_UPDATE says.</summary>
    public const int NoEvent = 0, Running = 1, Over = 2;
    const string userSceneEventKey = "USER_SCENE_EVENT_KEY";
    const int OpenCondition = 22, SecondsBetweenUpdates = 6, WoodenChest = 1;

    public UserSceneEventVO userSceneEventVO = new();
    /// <summary>By room, in the table's order.</summary>
    public readonly OrderedDictionary<int, List<ISceneEventVO>> SenceEventVODic = [];
    public readonly List<CookieSenceSubEvent> CurSubEventVOList = [];
    /// <summary>Seconds since the state was last sent.</summary>
    public int MaxSecond;
    /// <summary>What led to the list: 1 a bubble, 2 the store, 3 the tasks.</summary>
    public int sceneEventViewFrom = 1;

    public int CurSceneEventRestID => userSceneEventVO.CurSceneEventRestID;
    public bool IsRunning => CurSceneEventRestID > 0;
    public ISceneEventVO RunningRow => StaticDataManager.instance.SenceEventMap.list.Find(row => row.id == userSceneEventVO.SceneEventID);
    public long SecondsLeft => userSceneEventVO.EventTime_Duration - GetSceneEventPassTime();
    public float Progress => Math.Clamp((float)GetSceneEventPassTime() / Math.Max(1, userSceneEventVO.EventTime_Duration), 0, 1);

    static TownMapCtrl Maps => TownMapCtrl.Instance;
    static long Now => TimeManager.Instance.GetTimeStamp(true);
    static int Today => TimeManager.GetTodayDayID().ToInt();

    public override void InitModel()
    {
        userSceneEventVO = new();
        Restore(userSceneEventKey, text => userSceneEventVO = Json.Read<UserSceneEventVO>(text) ?? new());
        if (SenceEventVODic.Count == 0)
            foreach (var room in StaticDataManager.instance.SenceEventMap.list.GroupBy(static row => row.rangeID))
                SenceEventVODic[room.Key] = [.. room];
        if (IsRunning)
            EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, TimeUpdate);
    }

    public static bool IsUnlocked(ISceneEventVO row) => ProsperityLevelManager.Instance.GetCurProsperityLevel() >= row.prosperityLevel;

    public List<ISceneEventVO> GetSceneEventList(int restaurantID)
        => ConditionCtrl.GetConditionById(OpenCondition) && SenceEventVODic.TryGetValue(restaurantID, out var rows) && IsBuilt(rows[0]) ? [.. rows] : [];

    /// <summary>All that can be started, and the first that can't yet.</summary>
    public List<ISceneEventVO> ShownEvents(int restaurantID)
    {
        var rows = GetSceneEventList(restaurantID);
        var next = rows.Find(static row => !IsUnlocked(row));
        return rows.FindAll(row => row == next || IsUnlocked(row));
    }

    public List<EventTaskVO> GetSceneEventListNew(int restaurantID)
        => [.. ShownEvents(restaurantID).Select(static (row, i) => new EventTaskVO().InitEventTaskVO(row, i == 0, EventTaskType.EVENT))];

    /// <summary>The first event of each of a map's rooms that offer any.</summary>
    public List<ISceneEventVO> GetRestaurantLastRangeID(int mapID)
        => [.. SenceEventVODic.Values.Select(static rows => rows[0])
            .Where(row => Maps.GetMapIDByAiAreaID(row.rangeID) == mapID && IsBuilt(row) && IsUnlocked(row))];

    /// <summary>The newest room that offers events; -1 for none.</summary>
    public int ExitShopEventRestaurantID_NEW()
        => ConditionCtrl.GetConditionById(OpenCondition) ? Maps.GetUnLockAllMap().SelectMany(GetRestaurantLastRangeID).LastOrDefault()?.rangeID ?? -1 : -1;

    /// <summary>The room of this map that pays most prosperity; -1 for none.</summary>
    public int ExitShopEventRestaurantID() => !ConditionCtrl.GetConditionById(OpenCondition) ? -1
        : GetRestaurantLastRangeID(Maps.GetCurTownMapID()).MaxBy(static row => row.RewardOf(EItemID.ProsperousNums))?.rangeID ?? -1;

    /// <param name="eventCost">1 free, 2 stars, 3 a video.</param>
    public void InitSceneEvent(ISceneEventVO eventVo, int buffTime, int buffProsperity, int eventLevel, int eventFrom, int eventCost)
    {
        if (IsRunning)
            return;
        var last = userSceneEventVO;
        userSceneEventVO = new()
        {
            FreeSceneEvent = last.FreeSceneEvent, finishEventTimeStamp = last.finishEventTimeStamp, todayVideoOpenEventNum = last.todayVideoOpenEventNum,
            SceneEventID = eventVo.id, CurSceneEventRestID = eventVo.rangeID, EventTime_Start = Now, EventTime_Duration = eventVo.duration,
            BuffTime = buffTime, BuffProsperityReward = buffProsperity, SceneEventBaseReward = eventVo.rewards, eventLevel = eventLevel,
        };
        SaveUserData();
        RecordFreeSceneEvent();
        EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, TimeUpdate);
        ReportStart(eventFrom, eventCost);
    }

    public long GetSceneEventPassTime()
    {
        if (TimeManager.BeginNow(ref userSceneEventVO.EventTime_Start))
            SaveUserData();
        return Now + userSceneEventVO.BuffTime - userSceneEventVO.EventTime_Start;
    }

    public bool GetEventFinishState() => SecondsLeft <= 0;

    public void AddBuffTime(int s)
    {
        if (!IsRunning)
            return;
        userSceneEventVO.BuffTime += s;
        SaveUserData();
        if (GetEventFinishState())
            Tell(Over);
    }

    public void TimeUpdate(int tag, object data)
    {
        if (++MaxSecond < SecondsBetweenUpdates)
            return;
        MaxSecond = 0;
        Tell(!IsRunning ? NoEvent : GetEventFinishState() ? Over : Running);
    }

    /// <summary>The chest pays as it opens, so the event ends in the same tick.</summary>
    public void ShowEventReward()
    {
        if (!IsRunning)
            return;
        ViewManager.Instance.ShowView<TaskView_openbox_nodeLogic>(new TaskView_openbox_nodeData
        {
            RewardList = userSceneEventVO.RaisedRewards(), JudgeCloseShowViewCount = false, boxType = WoodenChest, reportTag = InfoReportSource.SceneEventGet,
        }, ViewManager.ViewLayer.NORMAL, false);
        FinishSceneEvent();
    }

    public void FinishSceneEvent()
    {
        if (!IsRunning)
            return;
        int room = CurSceneEventRestID;
        (userSceneEventVO.CurSceneEventRestID, userSceneEventVO.finishEventTimeStamp) = (-1, Now);
        Stop();
        AnalyticInit.Send(Report, new { sceneEvent_finish = 1, sceneEvent_finish_range = room, sceneEvent_finish_eventLevel = userSceneEventVO.eventLevel });
    }

    public void ShowEventView(int restaurantID)
    {
        if (GetSceneEventList(restaurantID).Count > 0)
            ViewManager.Instance.ShowView<SceneEventViewLogic>(new SceneEventViewLogicData { restaurantID = restaurantID }, ViewManager.ViewLayer.NORMAL, true);
    }

    /// <summary>Travels to the event first, if need be.</summary>
    /// <param name="subEventID">What to show first; 0 for what pays best.</param>
    public void ShowSubEventView(int subEventID)
    {
        int map = Maps.GetMapIDByAiAreaID(CurSceneEventRestID);
        if (map <= 0)
            return;
        double delay = map == Maps.GetCurTownMapID() ? 0 : 0.4;
        Player.townModel.OpenTownMapByTownID(map, () => Tween.After(delay, Show), SwitchMapSource.SceneEvent);

        void Show()
        {
            if (IsRunning && CurSubEventVOList.Count > 0 && GameObject.FindComponent<SceneSubEventView2Logic>() is null)
                ViewManager.Instance.ShowView<SceneSubEventView2Logic>(new SceneSubEventView2Data { subEventID = subEventID }, ViewManager.ViewLayer.NORMAL,
                    true);
        }
    }

    public void AddSubEvent(CookieSenceSubEvent subEvent)
    {
        if (subEvent is not null && !CurSubEventVOList.Contains(subEvent))
            CurSubEventVOList.Add(subEvent);
    }

    public void RemoveSubEvent(CookieSenceSubEvent subEvent) => CurSubEventVOList.Remove(subEvent);
    public void ClearSubEvent() => CurSubEventVOList.Clear();
    public ISceneSubEventVO GetRandomSubEvent(int type) => StaticDataManager.instance.SenceSubEventMap.list.Find(row => row.type == type);

    public void RecordFreeSceneEvent()
    {
        if (!userSceneEventVO.FreeSceneEvent)
            return;
        userSceneEventVO.FreeSceneEvent = false;
        SaveUserData();
    }

    public int GetTodayVideoEventNum() => userSceneEventVO.todayVideoOpenEventNum is [var day, var count] && day == Today ? count : 0;

    public void AddTodayVideoEventNum()
    {
        userSceneEventVO.todayVideoOpenEventNum = [Today, GetTodayVideoEventNum() + 1];
        SaveUserData();
    }

    public void SaveUserData() => SaveItem(userSceneEventKey, Json.Write(userSceneEventVO));

    public void ClearSceneEvent_Debug()
    {
        userSceneEventVO = new() { FreeSceneEvent = false };
        Stop();
    }

    public static void Tell(int state) => EventManager.Instance.DispatchEvent(UserEventType.SCENE_EVENT_UPDATE, state);

    static bool IsBuilt(ISceneEventVO first) => Player.townTaskModel.IsTaskCompleteById(first.taskID);

    void Stop()
    {
        SaveUserData();
        EventManager.Instance.RemoveEventListener(UserEventType.UPDATE_TIMER, TimeUpdate);
        Tell(NoEvent);
        SceneEventManager.Instance.InitEvent();
    }

    void ReportStart(int eventFrom, int eventCost)
    {
        int map = Maps.GetCurTownMapID();
        var (looks, items, rooms) = (Player.cosplayDataModel, Player.itemDataModel, Maps.GetAiAreaIDArrayByMapID(map) ?? []);
        var values = new Dictionary<string, object>
        {
            ["sceneEvent_start"] = 1, ["sceneEvent_start_range"] = CurSceneEventRestID, ["sceneEvent_start_eventLevel"] = userSceneEventVO.eventLevel,
            ["sceneEvent_start_cosplay_buff"] = string.Join(';', rooms.Select(looks.GetAllCurAreaCosplayProsperityPlusByAreaID)),
            ["sceneEvent_start_NPC_buff"] = string.Join(';', rooms.Select(room => (int)Player.npcEmployModel.SceneEventNpcBuffTime(map, room))),
            ["sceneEvent_start_coin_num"] = items.GetItemNum((int)EItemID.Coin), ["sceneEvent_start_diamonds_num"] = items.GetItemNum((int)EItemID.Money),
            ["sceneEvent_start_energy_num"] = items.GetItemNum((int)EItemID.Energy),
            ["sceneEvent_start_interface_open_type"] = eventFrom, ["sceneEvent_start_cost_type"] = eventCost,
        };
        if (looks.GetValidAreaUnLockAllSlotProsperityPlusByMapID(map) is > 0 and var bonus)
            values["sceneEvent_start_range_buff"] = bonus;
        AnalyticInit.Send(Report, values);
    }
}
