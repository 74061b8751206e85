using QTK;

/// <summary>The ways of the town that is shown: its points, the routes between them, and who holds which. What isn't there is null or -1.</summary>
public sealed class TownWayPointManager : Singleton<TownWayPointManager>
{
    /// <summary>The kinds of walker. Guests make way for guests, and staff for staff.</summary>
    public const int Guest = 0, Staff = 1;

    readonly Dictionary<int, ITownMapPathPoint> m_MapPointDic = [];
    readonly Dictionary<int, List<ITownMapPathPoint>> m_PointTypeDic = [];
    readonly Dictionary<(int Area, int Kind), List<int>> m_RestaurantPoint = [];
    readonly List<int> m_AreaIdList = [];
    /// <summary>1 for a seat that is taken.</summary>
    internal readonly Dictionary<int, int> m_SeatPointState = [];
    // By point: the NPC who holds it, or 0. The special points are the stoves.
    internal readonly Dictionary<int, int> m_CustomerPointState = [], m_ServerPointState = [], m_SpecialPointState = [];
    /// <summary>How often each NPC was sent to each point.</summary>
    readonly Dictionary<int, Dictionary<int, int>> m_NpcPointWeightDic = [];

    TownWayPointManager() { }

    static NpcManager Npcs => NpcManager.Instance;

    public void Init() => Init(StoryDataManager.Instance.GetTownMapPathPointList());

    internal void Init(List<ITownMapPathPoint> rows)
    {
        foreach (var table in new System.Collections.IDictionary[]
        {
            m_MapPointDic, m_PointTypeDic, m_RestaurantPoint, m_SeatPointState, m_CustomerPointState, m_ServerPointState, m_SpecialPointState,
            m_NpcPointWeightDic,
        })
            table.Clear();
        m_AreaIdList.Clear();
        m_AreaIdList.AddRange(Enum.GetValues<RestaurantID>().Where(Npcs.IsCurrentMapArea).Select(static area => (int)area));
        foreach (var row in rows)
        {
            m_MapPointDic[row.id] = row;
            foreach (int kind in row.ActionType)
                Entry(m_PointTypeDic, kind).Add(row);
            foreach (int area in m_AreaIdList.Where(row.ActionType.Contains))
                SetRestaurantPoint(row, area);
        }
    }

    public ITownMapPathPoint GetTownMapPointById(int id) => id < 0 ? null : m_MapPointDic.GetValueOrDefault(id);

    /// <summary>The squared distance.</summary>
    public static float GetDistance(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b);

    /// <summary>Every route without a loop. At each point the way that is listed last is tried first.</summary>
    public List<WayPathInfo> GetPathByWayPointID(int start, int end)
    {
        List<WayPathInfo> routes = [];
        List<int> walked = [];
        if (GetTownMapPointById(start) is { } first)
            Descend(first, 0);
        if (routes.Count == 0)
            Log.I("<color=#ff0000>没有找到路径点ID {0} 到 {1} 之间可到达的路线</color> (no way from the first point to the second)", start, end);
        return routes;

        void Descend(ITownMapPathPoint point, float weight)
        {
            if (point.id == end)
            {
                routes.Add(new(weight, [.. walked]));
                return;
            }
            for (int i = point.ToPoint.Count - 1; i >= 0; i--)
            {
                if (GetTownMapPointById(point.ToPoint[i]) is not { } next || next.id == start || walked.Contains(next.id))
                    continue;
                walked.Add(next.id);
                Descend(next, weight + GetDistance(point.Point, next.Point));
                walked.RemoveAt(walked.Count - 1);
            }
        }
    }

    public WayPathInfo GetGuestWayPathByPointState(List<WayPathInfo> routes, bool most) => LeastCrowded(routes, most, m_CustomerPointState);
    public WayPathInfo GetServerWayPathByPointState(List<WayPathInfo> routes, bool most) => LeastCrowded(routes, most, m_ServerPointState);

    /// <param name="most">Which of two equally busy routes is better: true the one with more points, false the one with fewer.</param>
    public static SelectWayPathInfo ComparePath(SelectWayPathInfo a, SelectWayPathInfo b, bool most)
    {
        if (a.BusyPointNum != b.BusyPointNum)
            return b.BusyPointNum < a.BusyPointNum ? b : a;
        int more = b.PathInfo.PointIdList.Count - a.PathInfo.PointIdList.Count;
        return (most ? more > 0 : more < 0) ? b : a;
    }

    /// <summary>Any point of a kind, in the whole town.</summary>
    public ITownMapPathPoint GetPointByPointType(MapPointType pointType) => m_PointTypeDic.TryGetValue((int)pointType, out var rows) ? AnyOf(rows) : null;

    /// <returns>The index itself: don't change it.</returns>
    public List<int> GetAllPointByType(int areaId, MapPointType pointType) => m_RestaurantPoint.GetValueOrDefault((areaId, (int)pointType));

    /// <param name="startId">The point should be in reach from here; -1 when that doesn't matter.</param>
    /// <param name="isDefault">When all are ruled out, returns any of them in place of null.</param>
    public ITownMapPathPoint GetPointByDiningroodIdAndPointType(int areaId, MapPointType pointType, List<int> ruleoutIds, int startId, bool isDefault)
    {
        if (GetAllPointByType(areaId, pointType) is not { } all)
            return null;
        int id = RandomGetPointId(all.FindAll(point => ruleoutIds?.Contains(point) is not true), startId);
        return GetTownMapPointById(id < 0 && isDefault ? RandomGetPointId(all, startId) : id);
    }

    /// <summary>A random point. If the first one can't be reached from the start, a second one is drawn and taken as it is.</summary>
    public int RandomGetPointId(List<int> ids, int startId)
    {
        if (ids.Count == 0)
            return -1;
        int id = AnyOf(ids);
        return startId < 0 || GetPathByWayPointID(startId, id).Count > 0 ? id : RandomGetPointId(ids.FindAll(other => other != id), -1);
    }

    /// <summary>A stove that no cook uses; when all are in use, any.</summary>
    public ITownMapPathPoint GetIdlePointByType(int areaId, MapPointType pointType, int startId)
    {
        if (GetAllPointByType(areaId, pointType) is not { } all)
            return null;
        var free = all.FindAll(id => !IsHeld(m_SpecialPointState, id));
        return GetTownMapPointById(RandomGetPointId(free.Count > 0 ? free : all, startId));
    }

    /// <summary>The point of a kind that belongs to another one, or else lies nearest to it.</summary>
    public int GetRecentlyPointByPointIdAndType(int areaId, MapPointType pointType, int pointId)
    {
        if (GetAllPointByType(areaId, pointType) is not { } ids || GetTownMapPointById(pointId) is not { } other)
            return -1;
        var rows = ids.ConvertAll(GetTownMapPointById);
        return (rows.Find(row => other.AggregateId > 0 && row.AggregateId == other.AggregateId) ?? Nearest(rows, other)).id;
    }

    /// <summary>The point of the town nearest to one of an area's that the camera doesn't see.</summary>
    public ITownMapPathPoint GetOutFrustumPointByType(int areaId, MapPointType anchorType, MapPointType targetType, List<int> ruleoutIds)
    {
        if (GetAllPointByType(areaId, anchorType) is not { } anchors || !m_PointTypeDic.TryGetValue((int)targetType, out var rows))
            return null;
        var anchor = GetTownMapPointById(AnyOf(anchors));
        return Nearest(rows.FindAll(row => row != anchor && ruleoutIds?.Contains(row.id) is not true && !SceneEventManager.Instance.IsInFrustum(row.Point)),
            anchor);
    }

    /// <summary>The neighbour of a kind that this NPC has been to least.</summary>
    public int GetNextPointByPointId(int npcId, int pointId, MapPointType pointType)
    {
        var visits = Entry(m_NpcPointWeightDic, npcId);
        var next = GetTownMapPointById(pointId)?.ToPoint.Select(GetTownMapPointById)
            .Where(row => row is not null && row.Is(pointType) && IsUnlockByAreaId(row)).MinBy(row => visits.GetValueOrDefault(row.id));
        if (next is null)
            return -1;
        visits[next.id] = visits.GetValueOrDefault(next.id) + 1;
        return next.id;
    }

    /// <summary>A point that no guest holds; when all are held, any.</summary>
    public int GetGuestNextPoint(MapPointType pointType)
    {
        if (!m_PointTypeDic.TryGetValue((int)pointType, out var rows))
            return -1;
        var free = rows.FindAll(row => !IsHeld(m_CustomerPointState, row.id));
        return AnyOf(free.Count > 0 ? free : rows).id;
    }

    /// <summary>A point of the area; the less often this NPC has been there, the likelier.</summary>
    public int GetServerNextPoint(int npcId, int areaId, MapPointType pointType)
    {
        if (GetAllPointByType(areaId, pointType) is not { } ids)
            return -1;
        var visits = Entry(m_NpcPointWeightDic, npcId);
        foreach (int id in ids)
            visits.TryAdd(id, 1);
        int next = GetRandomIdlePoint([.. ids], ids.ConvertAll(id => visits[id]));
        visits[next]++;
        return next;
    }

    /// <summary>Draws until a point comes that none of the staff holds, or the last one. What was drawn in vain leaves both lists.</summary>
    public int GetRandomIdlePoint(List<int> targets, List<int> weights)
    {
        int drawn = GetRandomPoint(targets, weights);
        while (targets.Count > 1 && IsHeld(m_ServerPointState, drawn))
        {
            weights.RemoveAt(targets.IndexOf(drawn));
            targets.Remove(drawn);
            drawn = GetRandomPoint(targets, weights);
        }
        return drawn;
    }

    /// <summary>The lower its weight, the likelier a target is.</summary>
    public static int GetRandomPoint(List<int> targets, List<int> weights)
    {
        var chances = GetNewWeights(weights);
        int left = Npcs.RandomIntervalScale(1, WeightsSum(chances) + 1);
        for (int i = 0; i < chances.Count; i++)
            if ((left -= chances[i]) <= 0)
                return targets[i];
        return -1;
    }

    public static List<int> GetNewWeights(List<int> weights)
    {
        int sum = WeightsSum(weights);
        return weights.ConvertAll(weight => 10 * sum / weight);
    }

    public static int WeightsSum(List<int> weights) => weights.Sum();

    /// <summary>A free seat whose table has been built.</summary>
    public int GetIdleSeatPointId(int areaId)
    {
        var looks = Player.cosplayDataModel;
        var free = GetAllPointByType(areaId, MapPointType.SeatPoint)
            ?.FindAll(id => m_SeatPointState[id] == 0 && (m_MapPointDic[id].SlotId < 1 || !looks.isSlotLock(m_MapPointDic[id].SlotId)));
        return free is { Count: > 0 } ? AnyOf(free) : -1;
    }

    public bool IsUnlockByAreaId(ITownMapPathPoint row)
        => row is null || row.ActionType.TrueForAll(kind => !m_AreaIdList.Contains(kind) || GetAreaIsUnlock((RestaurantID)kind));

    public bool GetAreaIsUnlock(RestaurantID area) => UnlockKeyOf(area) is not { } part || Player.townModel.AreaIsOpen(part);

    public void SetPointState(int pointId, int npcId, int npcType) => HoldersOf(npcType)[pointId] = npcId;
    public void RemovePointState(int pointId, int npcId, int npcType) => Release(HoldersOf(npcType), pointId, npcId);

    public void RemovePointStateByNPC(int npcId, int npcType)
    {
        foreach (int pointId in m_MapPointDic.Keys)
            RemovePointState(pointId, npcId, npcType);
    }

    public void SetSpecialPointState(int pointId, int npcId) => m_SpecialPointState[pointId] = npcId;
    public void RemoveSpecialPointState(int pointId, int npcId) => Release(m_SpecialPointState, pointId, npcId);

    /// <param name="state">1 taken, 0 free.</param>
    public void SetSeatPointState(int seatId, int state)
    {
        if (m_SeatPointState.ContainsKey(seatId))
            m_SeatPointState[seatId] = state;
    }

    public void ResetSeatPointState()
    {
        foreach (int seatId in m_MapPointDic.Keys)
            SetSeatPointState(seatId, 0);
    }

    public void RemoveNpcWeight(int npcId) => m_NpcPointWeightDic.Remove(npcId);

    void SetRestaurantPoint(ITownMapPathPoint row, int area)
    {
        foreach (int kind in row.ActionType.Where(kind => kind != area))
            Entry(m_RestaurantPoint, (area, kind)).Add(row.id);
        if (row.Is(MapPointType.SeatPoint))
            m_SeatPointState[row.id] = 0;
    }

    Dictionary<int, int> HoldersOf(int npcType) => npcType == Guest ? m_CustomerPointState : m_ServerPointState;

    static string UnlockKeyOf(RestaurantID area) => area switch
    {
        RestaurantID.Kitchen => "TownMap_1_part_2",
        RestaurantID.Mainhall => "TownMap_1_part_3",
        RestaurantID.Lobby => "TownMap_1_part_4",
        _ => null,
    };

    static WayPathInfo LeastCrowded(List<WayPathInfo> routes, bool most, Dictionary<int, int> holders)
        => routes.Select(route => new SelectWayPathInfo(route, route.PointIdList.Count(id => IsHeld(holders, id))))
            .Aggregate((best, next) => ComparePath(best, next, most)).PathInfo;

    static ITownMapPathPoint Nearest(List<ITownMapPathPoint> rows, ITownMapPathPoint other) => rows.MinBy(row => GetDistance(row.Point, other.Point));
    static bool IsHeld(Dictionary<int, int> holders, int pointId) => holders.GetValueOrDefault(pointId) > 0;
    static T AnyOf<T>(List<T> choices) => choices[Npcs.RandomIndex(choices.Count)];

    static void Release(Dictionary<int, int> holders, int pointId, int npcId)
    {
        if (holders.TryGetValue(pointId, out int holder) && holder == npcId)
            holders[pointId] = 0;
    }

    static TValue Entry<TKey, TValue>(Dictionary<TKey, TValue> index, TKey key) where TValue : new()
        => index.TryGetValue(key, out var entry) ? entry : index[key] = new();
}
