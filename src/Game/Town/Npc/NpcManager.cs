using QTK;

/// <summary>
/// Brings guests and staff into the town and takes them out again; in between their brains look after them. Its tables go by the id of an NPC's row,
/// the actors by that of its character. Staff, town events and actions are in <see cref="NpcStaff"/>, <see cref="NpcEvents"/> and <see cref="NpcActions"/>.
/// </summary>
public sealed class NpcManager : Singleton<NpcManager>
{
    const int GuestsCondition = 11;
    const int SeatedAtFirst = 4;

    /// <summary>The waiter who serves at the town's events.</summary>
    public readonly int EventServerNpcId = 1;
    /// <summary>The plate's character, and the food under which its clips are listed.</summary>
    public readonly int PanziID = 43, PanziFoodId = 0;
    public bool m_IsShowNpc = true;
    /// <summary>Seconds from one guest to the next.</summary>
    public float timeInterval = 20;
    public int m_SpecialMax = 1, m_NormalMax = 1;
    /// <summary>No guest's bubble has been pointed at yet.</summary>
    public bool IsShowArrow = true;

    /// <summary>The guests of this town who are not about. The special ones have dishes of their own.</summary>
    internal readonly List<int> m_IdleNpcList = [], m_IdleSpecialNpcList = [];
    /// <summary>The restaurants that guests come to.</summary>
    internal readonly List<int> m_UnlockAreaList = [];
    /// <summary>The hired staff who are about.</summary>
    internal readonly List<int> m_CurServerShowList = [];
    /// <summary>Everybody who is about.</summary>
    internal readonly OrderedDictionary<int, CharacterBase> m_CurShowNcpDic = [];
    /// <summary>The guests who are in no event, those of them who haven't begun to eat, and those who are in one.</summary>
    internal readonly OrderedDictionary<int, CharacterBase> m_AllGuestNpcDic = [], m_CurGuestNcpDic = [], m_CurEventNpcDic = [];
    /// <summary>Where the guests of an event have just been put.</summary>
    internal readonly List<int> m_OccupyPointId = [];
    /// <summary>The player looks at an event's list: its waiter stays near.</summary>
    internal bool IsServerCalled;
    /// <summary>The player has missed a day.</summary>
    internal bool WasLongAway;

    bool m_IsInit;
    bool m_IsPlayStory;
    int m_SpecialNpcNum, m_NormalNpcNum;
    /// <summary>While the staff are being placed: the points that somebody stands on.</summary>
    List<int> ruleoutIds;

    NpcManager() => StartUpdateNpc();

    public bool IsShowNpc { get => m_IsShowNpc; set => m_IsShowNpc = value; }

    /// <summary>The brains of all who are about, as a copy.</summary>
    public List<NpcAiBase> Brains => [.. m_CurShowNcpDic.Keys.Select(BrainOf).OfType<NpcAiBase>()];

    /// <summary>Null while the town is closed.</summary>
    internal static CharacterViewLogic People => QZStoryManager.Instance.Character;

    static TownWayPointManager Ways => TownWayPointManager.Instance;
    static int CurrentMap => TownMapCtrl.Instance.GetCurTownMapID();

    (UserEventType, Action<int, object>)[] Listeners =>
    [
        (UserEventType.START_STORY, OnStartStory), (UserEventType.END_STORY, OnEndStory), (UserEventType.STAGE_UPDATE, OnStageUpdate),
        (UserEventType.COOK_BOOK_LEARNING_COMPLETE, OnCookBookCompleted), (UserEventType.NPC_STORY_CLOSE_BUBBLE, OnHideNpcBubble),
    ];

    /// <summary>The town opens.</summary>
    public void Init()
    {
        // A story that was broken off for another save has told nobody of its end.
        (m_IsPlayStory, m_IsShowNpc) = (QZStoryManager.Instance.isStorying, true);
        Player.npcModel.UnlockNpcByStage();
        SetNpcMaxNum();
        AddEventListener();
        InitNpc();
    }

    /// <summary>Sends everybody away and begins anew on the map that is shown.</summary>
    public void InitNpc()
    {
        Brains.ForEach(static brain => brain.OnBeforeDestroy());
        People?.RemoveAllNpcCharacter();
        People?.RemoveAllNpcItemCharacter();
        InitDataInfo();
        InitNpcInfo();
        if (IsOpenNpcAI())
            Begin();
        SceneEventManager.Instance.InitEvent();
    }

    public void AddEventListener()
    {
        foreach (var (tag, listener) in Listeners)
            EventManager.Instance.AddEventListener(tag, listener);
    }

    public void RemoveEventListener()
    {
        foreach (var (tag, listener) in Listeners)
            EventManager.Instance.RemoveEventListener(tag, listener);
    }

    public override void Dispose()
    {
        base.Dispose();
        RemoveEventListener();
        TimeManager.Instance.ClearSchedule(this);
    }

    /// <summary>Whether the restaurant has opened. From then on the story's cast is seen only in stories.</summary>
    public bool IsOpenNpcAI() => OpenWhenDue() && Player.userDataModel.GetEnergyBusinessSwitch();

    /// <summary>Stores that opening day has come, if it has.</summary>
    internal static bool OpenWhenDue()
    {
        if (Player.userDataModel.userDataVo is not { } profile)
            return false;
        if (!profile.isOpenAI && ConditionCtrl.GetConditionById(GuestsCondition))
            Player.userDataModel.SetIsOpenAI(true);
        return profile.isOpenAI;
    }

    public void SetNpcMaxNum()
    {
        if (StaticDataManager.instance.getConfigConstant("SceneNpcNumLimit", null) is not { } limits)
        {
            Log.E("没有找到常量表中key为SceneNpcNumLimit的NPC数量限制字段 (table of constants: no SceneNpcNumLimit)");
            return;
        }
        string version = SDKManager.Instance.nativeManager.getOSVersion() is { Length: > 0 } known ? known : "10.0.0";
        // The server's record is missing, or behind, for whoever plays without it.
        int done = StaticDataManager.instance.TaskMap.list.FindLast(static row => Player.townTaskModel.IsTaskCompleteById(row.TaskID))?.TaskID ?? 0;
        int task = Math.Max(ServerManager.Instance.serverModel.serverDataVO.LastTaskId, done);
        if (new NpcLimitCtrl(limits).GetLimitData(version, task) is not { } limit)
        {
            Log.E("没有找到系统版本为{0}，任务进度为{1}的npc数量限制数据 (no limit of guests for this version and task)", version, task);
            return;
        }
        (m_NormalMax, m_SpecialMax) = (limit.NormalLimit, limit.SpecialLimit);
        Log.I("系统版本：{0} 任务进度：{1} 普通npc数量限制: {2} 特殊npc数量限制: {3} (version, task, most usual guests, most special guests)", version, task, m_NormalMax, m_SpecialMax);
    }

    /// <summary>Counts from the next <see cref="StartUpdateNpc"/>.</summary>
    public void SetRefeshInterval(float _time) => timeInterval = _time;
    public void SetSpecialMax(int _max) => m_SpecialMax = _max;
    public void SetNormalMax(int _max) => m_NormalMax = _max;

    public void StartUpdateNpc()
    {
        TimeManager.Instance.ClearSchedule(this);
        TimeManager.Instance.Schedule(this, _ => RandomShowNpc(), timeInterval, -1, -1);
    }

    /// <summary>One more guest comes up the street, if there is room.</summary>
    public void RandomShowNpc()
    {
        if (m_IsPlayStory || !IsOpenNpcAI() || CookBookManager.Instance.MakeCookbookOngoing)
            return;
        if (m_UnlockAreaList.FindAll(NpcStaff.CanBeServed) is { Count: > 0 } areas && RandomGetNpcId(false) is > 0 and var npcId)
            ShowNpc(npcId, areas[RandomIndex(areas.Count)], CharacterAiType.Guest, null, true);
    }

    /// <param name="isSpecial">A special guest comes first, while none is about.</param>
    /// <returns>-1 when nobody may come.</returns>
    public int RandomGetNpcId(bool isSpecial)
    {
        bool special = m_SpecialNpcNum < m_SpecialMax && m_IdleSpecialNpcList.Count > 0;
        bool normal = m_NormalNpcNum < m_NormalMax && m_IdleNpcList.Count > 0;
        if (!special && !normal)
            return -1;
        var roster = special && (!normal || isSpecial && m_SpecialNpcNum == 0 || RandomIndex(2) == 1) ? m_IdleSpecialNpcList : m_IdleNpcList;
        return roster[RandomIndex(roster.Count)];
    }

    /// <summary>One of these restaurants that has a waiter, or -1.</summary>
    public int RandomGetRestaurantId(List<int> areas)
        => areas.FindAll(area => this.CheckAreaHasNpcByType(area, CharacterAiType.Waiter)) is { Count: > 0 } served ? served[RandomIndex(served.Count)] : -1;

    public void RandomNpcToSeat()
    {
        if (RandomGetNpcId(true) is >= 0 and var npcId && RandomGetRestaurantId(m_UnlockAreaList) is >= 0 and var area
            && Ways.GetIdleSeatPointId(area) is >= 0 and var seat)
            ShowSeated(npcId, area, seat);
    }

    internal void ShowSeated(int npcId, int area, int seat)
    {
        if (ShowNpc(npcId, area, CharacterAiType.Guest, null, true)?.GetNpcAi() is not { } guest)
            return;
        guest.ReserveSeat(seat);
        guest.PutAt(seat);
        guest.ChangeState(NpcStateType.WaitOrder);
    }

    /// <param name="chaBornPoint">Null: where somebody of that role begins.</param>
    /// <returns>Null for somebody who is unknown, or about already.</returns>
    public Character ShowNpc(int npcId, int restaurantId, CharacterAiType aiType, ITownMapPathPoint chaBornPoint, bool isShowBrithBubble)
    {
        if (RowOrReport(npcId) is not { } row)
            return null;
        if (m_CurShowNcpDic.ContainsKey(npcId))
        {
            Log.I("ID为{0}的NPC已经在场景中了 (is in the town already)", npcId);
            return null;
        }
        People?.RemoveNpcCharacter(row.CharacterID);
        if (CreateCharacter(row, restaurantId, aiType, chaBornPoint, isShowBrithBubble) is not { } actor)
            return null;
        m_NormalNpcNum += m_IdleNpcList.Remove(npcId) ? 1 : 0;
        m_SpecialNpcNum += m_IdleSpecialNpcList.Remove(npcId) ? 1 : 0;
        m_CurShowNcpDic[npcId] = actor;
        if (row.IsGuest)
            m_AllGuestNpcDic[npcId] = m_CurGuestNcpDic[npcId] = actor;
        return actor;
    }

    public Character CreateCharacter(INpcItem row, int restaurantId, CharacterAiType aiType, ITownMapPathPoint chaBornPoint, bool isShowBrithBubble)
    {
        var home = HomeOf(aiType, restaurantId);
        var start = chaBornPoint ?? home;
        if (People?.CreateNpcCharacter<Character>(row.CharacterID, start?.Point ?? Vector3.Zero, start?.RotationAngle ?? 0) is not { } actor)
            return null;
        if (chaBornPoint is null && home is not null)
            ruleoutIds?.Add(home.id);
        (actor.IsNPC, actor.IsShowBirthBubble) = (true, isShowBrithBubble);
        actor.RemoveAI();
        actor.AddNpcAI(aiType);
        actor.GetNpcAi().Init(row, home?.id ?? 0, restaurantId, start?.id ?? 0);
        actor.GameObject.SetActive(m_IsShowNpc);
        return actor;
    }

    /// <summary>A guest has left, and may come again.</summary>
    public void HideNpc(int npcId)
    {
        TakeOut(npcId);
        if (RowOrReport(npcId) is not { IsGuest: true } row || !Enlist(row))
            return;
        if (row.IsSpecial)
            m_SpecialNpcNum--;
        else
            m_NormalNpcNum--;
    }

    /// <summary>Nothing of an NPC stays in the town.</summary>
    internal void TakeOut(int npcId)
    {
        BrainOf(npcId)?.OnBeforeDestroy();
        m_AllGuestNpcDic.Remove(npcId);
        m_CurGuestNcpDic.Remove(npcId);
        m_CurEventNpcDic.Remove(npcId);
        m_CurServerShowList.Remove(npcId);
        Ways.RemoveNpcWeight(npcId);
        if (m_CurShowNcpDic.Remove(npcId))
            People?.RemoveNpcCharacter(RowOf(npcId).CharacterID);
    }

    /// <summary>Puts a thing on the point of this type that belongs to another point, such as a dish on the table of a seat.</summary>
    public CharacterItem CreateItemCharacter(int chaId, int restaurantId, MapPointType pointType, int targetId, int gameobjectId)
        => Ways.GetTownMapPointById(Ways.GetRecentlyPointByPointIdAndType(restaurantId, pointType, targetId)) is { } point
            ? People?.CreateItemCharacter<CharacterItem>(chaId, point.Point, point.RotationAngle, gameobjectId)
            : null;

    public void FocusToNpc(int id, float time, float _cameraSize, Ease ease)
    {
        if (RowOf(id) is { } row && People?.GetNpcCharacterById(row.CharacterID) is { } actor)
            TownSlotManager.Instance.FocusToTarget(actor.Transform, time, null, _cameraSize, ease);
    }

    /// <summary>Null for somebody who is not about.</summary>
    public NpcAiBase BrainOf(int npcId) => m_CurShowNcpDic.TryGetValue(npcId, out var actor) && actor.Exists() ? actor.GetNpcAi() : null;

    public void CheckUnlockNpc(int type, int id)
    {
        foreach (var row in StoryDataManager.Instance.NpcMap.list.FindAll(row => row.unlockType == type && row.unlockID == id))
        {
            if (Player.npcModel.IsUnlock(row.id))
                continue;
            Player.npcModel.UnlockNpc(row.id);
            if (VisitsThisTown(row) && !m_CurShowNcpDic.ContainsKey(row.id))
                Enlist(row);
        }
    }

    public bool IsCurrentMapArea(int restaurantId) => IsCurrentMapArea((RestaurantID)restaurantId);
    public bool IsCurrentMapArea(RestaurantID id) => (int)GetMapIdByArea(id) == CurrentMap;
    public RestaurantMapID GetMapIdByArea(RestaurantID id) => Enum.IsDefined(id) ? (RestaurantMapID)((int)id / 100) : RestaurantMapID.None;

    public int RandomIndex(int max) => Rng.Shared.Next(max);

    /// <summary>A random number from start to end, without the end.</summary>
    public int RandomIntervalScale(int start, int end) => Rng.Shared.Next(start, end);

    /// <summary>The constant lists them as "area,value|area,value".</summary>
    public float GetProsperityAwardById(int _areaId)
    {
        foreach (string entry in StaticDataManager.instance.getConfigConstant("ServerReward", "").Split('|'))
            if (entry.Split(',') is [var area, var value] && area.ToInt() == _areaId)
                return value.ToFloat();
        return 0;
    }

    internal static INpcItem RowOf(int npcId) => StoryDataManager.Instance.NpcMap.GetItem(npcId);

    void InitDataInfo()
    {
        m_SpecialNpcNum = m_NormalNpcNum = 0;
        m_CurServerShowList.Clear();
        foreach (var actors in new[] { m_CurShowNcpDic, m_AllGuestNpcDic, m_CurGuestNcpDic, m_CurEventNpcDic })
            actors.Clear();
        ListAreas();
    }

    void ListAreas()
    {
        m_UnlockAreaList.Clear();
        bool isTown = CurrentMap == (int)RestaurantMapID.R1;
        m_UnlockAreaList.Add((int)(isTown ? RestaurantID.OpenAirRestaurant : RestaurantID.Entertainment2));
        if (isTown && Ways.GetAreaIsUnlock(RestaurantID.Mainhall))
            m_UnlockAreaList.Add((int)RestaurantID.Mainhall);
    }

    void InitNpcInfo()
    {
        m_IdleNpcList.Clear();
        m_IdleSpecialNpcList.Clear();
        foreach (int npcId in Player.npcModel.UnlockNpcList)
            if (RowOf(npcId) is { } row && VisitsThisTown(row))
                Enlist(row);
    }

    void Begin()
    {
        InitViewData();
        QuickAddNpc();
    }

    void InitViewData()
    {
        m_IsInit = true;
        if (!QZStoryManager.Instance.isStorying)
            People?.HideAllCharacter();
    }

    void QuickAddNpc()
    {
        PlaceStaff();
        for (int i = 0; i < SeatedAtFirst; i++)
            RandomNpcToSeat();
    }

    void PlaceStaff()
    {
        ruleoutIds = [];
        foreach (var (slot, staff) in NpcStaff.Hired().Where(hire => !m_CurShowNcpDic.ContainsKey(hire.Npc.id)))
            this.AddServiceNpc((RestaurantID)slot.RangeID, staff.id, false);
        ruleoutIds = null;
    }

    ITownMapPathPoint HomeOf(CharacterAiType role, int restaurantId)
    {
        if (role == CharacterAiType.Guest)
            return Ways.GetPointByPointType(MapPointType.BornPoint);
        var kind = role switch
        {
            CharacterAiType.Bartender => MapPointType.BartenderWalkPoint,
            CharacterAiType.LobbyManager => MapPointType.ServiceDeskPoint,
            CharacterAiType.Purifier => MapPointType.PurifierWalkPoint,
            _ => MapPointType.WaiterWalkPoint,
        };
        return Ways.GetPointByDiningroodIdAndPointType(restaurantId, kind, ruleoutIds, -1, true);
    }

    /// <returns>Whether the guest wasn't on the roster yet.</returns>
    bool Enlist(INpcItem guest)
    {
        var roster = guest.IsSpecial ? m_IdleSpecialNpcList : m_IdleNpcList;
        if (roster.Contains(guest.id))
            return false;
        roster.Add(guest.id);
        return true;
    }

    void OnStartStory(int tag, object data)
    {
        m_IsPlayStory = true;
        if (!IsOpenNpcAI())
            return;
        People?.HideAllNpcCharacter();
        People?.HideAllNpcItemCharacter();
    }

    void OnEndStory(int tag, object data)
    {
        if (data is EndStoryParams { storyId: > 0 } story)
            CheckUnlockNpc(NpcModel.ByStory, story.storyId);
        ListAreas();
        // Whoever waited for this story may have started the next one already.
        m_IsPlayStory = QZStoryManager.Instance.isStorying;
        if (!IsOpenNpcAI() || m_IsPlayStory)
            return;
        // The story may have opened a room for which somebody was hired.
        if (m_IsInit)
            PlaceStaff();
        else
            Begin();
        People?.HideAllCharacter();
        People?.ShowAllNpcCharacter(true);
        People?.ShowAllNpcItemCharacter(true);
    }

    void OnStageUpdate(int tag, object data)
    {
        if (Player.gameDataModel.GetStageId(GameCSVType.MainLine) is > 0 and var level)
            CheckUnlockNpc(NpcModel.ByLevel, level);
        if (IsOpenNpcAI() && !m_IsInit)
            Begin();
    }

    void OnCookBookCompleted(int tag, object data)
    {
        if (data is int recipe and > 0)
            CheckUnlockNpc(NpcModel.ByRecipe, recipe);
    }

    void OnHideNpcBubble(int eventType, object data)
    {
        if (data is NpcBubbleData bubble)
            BrainOf(bubble.npcID)?.SetResidentBubble(bubble.bubbleType);
    }

    static bool VisitsThisTown(INpcItem row) => row.IsGuest && (row.rangeID == 0 || row.rangeID == CurrentMap);

    static INpcItem RowOrReport(int npcId)
    {
        if (RowOf(npcId) is null)
            Log.I("<color=#ff0000>没有找到ID为</color><color=#0000ff>{0}</color><color=#ff0000>的NPC</color> (nobody has this id)", npcId);
        return RowOf(npcId);
    }
}
