using QTK;

/// <summary>Which places on the staff are open and who works there. It neither charges prices nor makes actors.</summary>
public class NPCEmployModel : BaseModel
{
    public const string userNPCEmployKey = "USER_NPC_EMPLOY_KEY";
    public const int HiringCondition = 21;
    const int FirstSlot = 1;
    const int FirstWaiter = 1;
    const int TutorialSlot = 2;

    public UserNPCEmployVO userNPCEmployVO = new();
    /// <summary>How the store was reached from the staff shop; empty when it was not.</summary>
    public string ShopOpenWay = "";
    public bool isInit;
    /// <summary>For each occupation, the most time that somebody who is owned but not at work would save.</summary>
    public readonly Dictionary<int, int> OccMaxBuffDic = [];
    public List<int> ShopNpcIDList = [];

    List<List<INPCEmploySlotVO>> _npcEmployNpcSlotList = [];
    List<INPCEmploySlotVO> _lockNpcSlotList = [];

    public static bool IsOpen => ConditionCtrl.GetConditionById(HiringCondition);
    Dictionary<int, NpcEmploySlotStateVO> States => userNPCEmployVO.NpcSlotStatusVODic;
    IEnumerable<INPCEmploySlotVO> Slots => _npcEmployNpcSlotList.SelectMany(static map => map);

    public override void InitModel()
    {
        userNPCEmployVO = new();
        Restore(userNPCEmployKey, text => userNPCEmployVO = Json.Read<UserNPCEmployVO>(text) ?? new());
        userNPCEmployVO.NpcSlotStatusVODic ??= [];
        userNPCEmployVO.ActivityNpcUnlockDic ??= [];
        isInit = true;

        var rows = StaticDataManager.instance.NPCEmploySlotList;
        if (States.Keys.Where(id => rows.GetItem(id) == null || States[id] == null).ToList() is { Count: > 0 } gone)
        {
            userNPCEmployVO.NpcSlotStatusVODic = States.ExceptBy(gone, static state => state.Key).ToDictionary();
            SaveUserData();
        }
        _npcEmployNpcSlotList = [.. rows.list.GroupBy(static row => row.MapID).OrderBy(static map => map.Key)
            .Select(static map => map.OrderBy(static row => row.RangeID).ToList())];
        _lockNpcSlotList = [.. Slots.Where(row => !isNpcSlotUnlock(row.Id))];
        JudgeUnlockNpcSlot_Properity(false);
        JudgeUnlockNpcSlot_Task(false);
        ShopNpcIDList = StaticDataManager.instance.NPCEmployShopList.list.ConvertAll(static offer => offer.NpcID);
        SetDefaultSlotData(false);
        UpdateOccMaxBuffTimeDic();
    }

    public void SaveUserData() => SaveItem(userNPCEmployKey, Json.Write(userNPCEmployVO));

    public void ClearNpcEmployData()
    {
        userNPCEmployVO = new();
        SaveUserData();
        RefreshRedPoint();
    }

    /// <summary>The slots of each map, room by room.</summary>
    public List<List<INPCEmploySlotVO>> GetNPCSlotData() => _npcEmployNpcSlotList;
    public NpcEmploySlotStateVO GetOneNpcSlotStateVO(int npcSlotID) => States.GetValueOrDefault(npcSlotID) ?? new();
    public bool isNpcSlotUnlock(int npcSlotID) => States.GetValueOrDefault(npcSlotID) is { unlock: true };
    public bool hasNewNpcSlot() => States.Values.Any(IsVacant);
    public string getUnlockNoNpcIDString() => string.Join(';', States.Where(static state => IsVacant(state.Value)).Select(static state => state.Key));

    static bool IsVacant(NpcEmploySlotStateVO state) => state is { unlock: true, npcID: < 0 };

    /// <summary>Opens a slot. Whoever works there stays, unless somebody else is named.</summary>
    public void SetNpcSlotUnlock(int npcSlotID, bool npcSlotSee, int npcSlotNpcID)
    {
        var state = States[npcSlotID] = GetOneNpcSlotStateVO(npcSlotID);
        state.unlock = true;
        state.see = npcSlotSee;
        if (npcSlotNpcID > 0)
        {
            state.npcID = npcSlotNpcID;
            UpdateOccMaxBuffTimeDic();
            var staff = States.Where(static place => place.Value.npcID > 0).ToDictionary(static place => place.Key, static place => place.Value.npcID);
            ServerManager.Instance.SaveServerItem(ServerKey.Staff, Json.Write(staff));
        }
        SaveUserData();
    }

    /// <summary>The player has taken the server's game: its staff go to work in place of ours.</summary>
    public void SyncStaffByServer()
    {
        var server = ServerManager.Instance;
        if (server.GetDataByJson<Dictionary<int, int>>(server.GetServerItem(ServerKey.Staff)) is not { } staff)
            return;
        foreach (var state in States.Values)
            state.npcID = -1;
        // Two computers may have hired the same person for two places.
        foreach (var row in Slots.Where(row => StaffRows.Npc(staff.GetValueOrDefault(row.Id)) is not null).DistinctBy(row => staff[row.Id]))
            SetNpcSlotUnlock(row.Id, true, staff[row.Id]);
        foreach (var row in Slots.Where(row => staff.ContainsKey(row.Id)))
            Fill(row);
        SetDefaultSlotData(false);
        RefreshRedPoint();
    }

    /// <summary>The first waiter is there from the start. He can't work in two places.</summary>
    public void SetDefaultSlotData(bool dealNpcModel)
    {
        if (GetOneNpcSlotStateVO(FirstSlot).npcID <= 0)
        {
            foreach (var state in States.Values.Where(static state => state.npcID == FirstWaiter))
                (state.unlock, state.see, state.npcID) = (true, true, -1);
            SetNpcSlotUnlock(FirstSlot, true, FirstWaiter);
        }
        foreach (var row in Slots)
            BringIn(row);
    }

    /// <summary>A room's first waiter comes with his place. If he works elsewhere already, whoever is free takes it.</summary>
    void BringIn(INPCEmploySlotVO row)
    {
        if (row.NpcID == 0 || !IsVacant(GetOneNpcSlotStateVO(row.Id)))
            return;
        Player.npcModel.UnlockNpc(row.NpcID);
        Fill(row);
    }

    void Fill(INPCEmploySlotVO row)
    {
        if (!IsVacant(GetOneNpcSlotStateVO(row.Id)))
            return;
        var free = InsertUnlockNpc(row.Occupation).Select(static offer => offer.NpcID).Except(States.Values.Select(static state => state.npcID)).ToList();
        if (free.Count == 0)
            return;
        int waiter = free.Contains(row.NpcID) ? row.NpcID : free[0];
        SetNpcSlotUnlock(row.Id, GetOneNpcSlotStateVO(row.Id).see, waiter);
        if (NpcManager.People is not null)
            NpcManager.Instance.AddServiceNpc((RestaurantID)row.RangeID, waiter, false);
    }

    public void JudgeUnlockNpcSlot_Properity(bool show)
    {
        int level = ProsperityLevelManager.Instance.GetCurProsperityLevel();
        UnlockWhere(row => row.IsUnlockType_Prosperity() && level >= row.Param, show);
    }

    public void JudgeUnlockNpcSlot_Task(bool show)
    {
        if (IsOpen)
            UnlockWhere(static row => row.IsUnlockType_Task() && Player.townTaskModel.IsTaskCompleteById(row.Param), show);
    }

    void UnlockWhere(Func<INPCEmploySlotVO, bool> isEarned, bool show)
    {
        var earned = _lockNpcSlotList.FindAll(row => Player.townModel.IsUnlock_Map(row.MapID) && !isNpcSlotUnlock(row.Id) && isEarned(row));
        foreach (var row in earned)
        {
            SetNpcSlotUnlock(row.Id, row.Id == FirstSlot, -1);
            BringIn(row);
            RefreshRedPoint();
        }
        if (show && earned.Count > 0)
            MainPopManager.Instance.Turns.Ask(HomeTurn.Staff, () => ShowNpcEmployNpcSlotView(false));
    }

    /// <summary>Map and slot of the last one that is open but was not seen yet; the slot is -1 without one.</summary>
    public List<int> getLastNewNpcSlotID(bool saveSee)
    {
        var unseen = Slots.Where(row => GetOneNpcSlotStateVO(row.Id) is { unlock: true, see: false }).ToList();
        if (unseen is not [.., var last])
            return [1, -1];
        if (saveSee)
        {
            unseen.ForEach(row => States[row.Id].see = true);
            SaveUserData();
        }
        return [last.MapID, last.Id];
    }

    /// <summary>Map and slot of the last one that is open.</summary>
    public List<int> getLastUnlockNpcSlotID() => Slots.LastOrDefault(row => isNpcSlotUnlock(row.Id)) is { } last ? [last.MapID, last.Id] : [1, FirstSlot];

    /// <summary>The seconds by which a room's staff shorten its events.</summary>
    public float SceneEventNpcBuffTime(int mapID, int restaurantID)
        => Slots.Where(row => row.MapID == mapID && row.RangeID == restaurantID).Sum(row => StaffRows.Npc(GetOneNpcSlotStateVO(row.Id).npcID)?.buffTime ?? 0);

    static IEnumerable<INpcItem> Owned => (Player.npcModel.UnlockNpcList ?? []).Select(StaffRows.Npc).Where(static npc => npc != null);

    /// <summary>Those who are owned, as offers that cost nothing.</summary>
    public List<INPCEmployShopVO> InsertUnlockNpc(int OccType)
        => [.. Owned.Where(npc => npc.occupationType == OccType).Select(static npc => new INPCEmployShopVO { NpcID = npc.id, ConsumeNum = 0 })];

    /// <summary>Who could take a slot of this occupation: first the owned, then those for sale, and nobody who is at work.</summary>
    public List<INPCEmployShopVO> GetOccupationNpcList(int OccType)
    {
        var forSale = StaticDataManager.instance.NPCEmployShopList.list
            .Where(offer => offer.ShowInShop() && StaffRows.Npc(offer.NpcID)?.occupationType == OccType);
        return [.. InsertUnlockNpc(OccType).Concat(forSale)
            .ExceptBy(States.Values.Select(static state => state.npcID), static offer => offer.NpcID)
            .Where(static offer => offer.isTaskUnlock())];
    }

    public void ShowNpcEmployShopView(int OccType, int npcSlotID)
    {
        var data = new NpcEmployNewShopViewData { npcShopVOList = GetOccupationNpcList(OccType), npcSlotID = npcSlotID };
        ViewManager.Instance.ShowView<NpcEmployNewShopViewLogic>(data, ViewManager.ViewLayer.NORMAL, true);
    }

    public void ShowNpcEmployNpcSlotView(bool isClickOpen)
    {
        if (!IsOpen || ViewManager.Instance.openViewIdx >= 1)
            return;
        // A town may have opened after the level that one of its slots asks for.
        JudgeUnlockNpcSlot_Properity(false);
        var data = new NpcEmployNpcSlotViewLogicData { isClickOpen = isClickOpen };
        ViewManager.Instance.ShowView<NpcEmployNpcSlotViewLogic>(data, ViewManager.ViewLayer.NORMAL, false);
    }

    /// <summary>Shows how people are hired, once there is room for a second waiter.</summary>
    public void NpcEmployGuide()
    {
        if (!IsOpen || !IsVacant(GetOneNpcSlotStateVO(TutorialSlot)))
            return;
        GuideManager.Instance.CheckOpenGuideByInfo(GuideStartType.NewFunction, (int)GuideNewFunctionType.NpcEmploy);
        EventManager.Instance.DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, GuideNewFunctionType.NpcEmploy);
    }

    public void SetShopOpenWay(string openWay) => ShopOpenWay = openWay;

    public void ShopOpenWayEvent()
    {
        if (!string.IsNullOrEmpty(ShopOpenWay))
            StaffReports.StoreOpened(ShopOpenWay);
    }

    public void UpdateOccMaxBuffTimeDic()
    {
        OccMaxBuffDic.Clear();
        foreach (var npc in Owned.Where(npc => !States.Values.Any(state => state.unlock && state.npcID == npc.id)))
            OccMaxBuffDic[npc.occupationType] = Math.Max(OccMaxBuffDic.GetValueOrDefault(npc.occupationType), npc.buffTime);
    }

    public static void RefreshRedPoint() => EventManager.Instance.DispatchEvent(UserEventType.RED_POINT, RedPointConditionType.Condition_HasNewNpcSlot);

    /// <summary>The slot is vacant, or somebody better sits at home.</summary>
    public bool NpcSlotRedPoint_Single(INPCEmploySlotVO slotVO)
        => GetOneNpcSlotStateVO(slotVO.Id) is { unlock: true } state
            && (state.npcID < 0 || StaffRows.Npc(state.npcID)?.buffTime < OccMaxBuffDic.GetValueOrDefault(slotVO.Occupation));

    public bool NpcSlotRedPoint_All() => Slots.Any(NpcSlotRedPoint_Single);

    public string GetRedPointKey_Activity(int npcOcc, int npcID) => $"occ{npcOcc}_id{npcID}";

    public void AddRedPointNpc_Activity(int npcOcc, int npcID)
    {
        if (userNPCEmployVO.ActivityNpcUnlockDic.TryAdd(GetRedPointKey_Activity(npcOcc, npcID), npcID))
            SaveUserData();
    }

    public void RemoveRedPointNpc_Activity(int npcOcc, int npcID)
    {
        if (userNPCEmployVO.ActivityNpcUnlockDic.Remove(GetRedPointKey_Activity(npcOcc, npcID)))
            SaveUserData();
    }

    public bool HasRedPoint_Activity_newNpc() => userNPCEmployVO.ActivityNpcUnlockDic.Count > 0;

    public bool HasRedPoint_Activity_newNpcOfOcc(int npcOcc)
        => userNPCEmployVO.ActivityNpcUnlockDic.Keys.Any(key => key.StartsWith($"occ{npcOcc}_id", StringComparison.Ordinal));

    public bool HasRedPoint_Activity_newNpcOfNpc(int npcOcc, int npcID)
        => userNPCEmployVO.ActivityNpcUnlockDic.ContainsKey(GetRedPointKey_Activity(npcOcc, npcID));
}
