using QTK;

/// <summary>The closed areas of the map that is shown: their locks, what a tap on them says, and how they open when the player has come far enough.</summary>
public sealed class AreaLocks
{
    const string areaUnLockAnim = "areaLock_begin_ani";
    const string areaLockAnim = "areaLock_dianji_ani";
    const string areaUnLockEffect = "Effect_areaLock_open";
    const string areaLockClickEffect = "Effect_areaLock_click";
    const string areaLockPrefab = "areaLock";
    const int Hall = 3;
    const int Lobby = 4;
    const float FocusSeconds = 0.5f;
    /// <summary>When several open at once, the others follow the first without a show.</summary>
    const float OthersAfter = 2.2f;
    const float OthersEvery = 0.5f;
    const float ShowSeconds = 3;
    const float TipSeconds = 2;
    const float LabelMargins = 32;

    readonly TownMapCtrl map;
    /// <summary>By the areas' numbers.</summary>
    readonly Dictionary<int, SimplePolygonTouchMono> simpleTouchMonoDic = [];
    /// <summary>Those whose lock is springing open.</summary>
    readonly HashSet<SimplePolygonTouchMono> opening = [];
    Action showHotViewAction;

    internal AreaLocks(TownMapCtrl map)
    {
        this.map = map;
        var events = EventManager.Instance;
        events.AddEventListener(UserEventType.SCENE_CLICK_EVENT, OnTap);
        events.AddEventListener(UserEventType.START_STORY, (_, _) => ShowLocks(false));
        events.AddEventListener(UserEventType.END_STORY, (_, _) => ShowLocks(true));
        events.AddEventListener(UserEventType.BACK_HOT_DOWNLOAD_SHOW, (_, data) => showHotViewAction = data as Action ?? showHotViewAction);
        events.AddEventListener(EventManager.EVENT_SET_LOCALIZATION, (_, _) => Closed().ForEach(WriteLabel));
    }

    internal void Clear()
    {
        simpleTouchMonoDic.Clear();
        opening.Clear();
    }

    internal void Collect(GameObject bigMap)
    {
        foreach (var area in bigMap.GetComponentsInChildren<SimplePolygonTouchMono>())
            if (area.areaID != MapPartName.None)
                simpleTouchMonoDic[area.areaID.Area] = area;
    }

    internal void Hide(int areaID) => simpleTouchMonoDic.GetValueOrDefault(areaID).SetSelfActive(false);

    /// <summary>While a map is built: what prosperity has reached stands open, and all else gets its lock.</summary>
    internal void OpenOrLockAll(int mapID)
    {
        foreach (var area in Closed())
            if (RowOf(area) is { unlockType: AreaUnLockType.ProsperityLevel } row && IsReached(row))
                foreach (int areaID in row.areaID == Hall ? [Hall, Lobby] : (int[])[row.areaID])
                    map.CheckAreaIsCreaetAndCreate(mapID, map.GetTownMapAreaByAreaID(mapID, areaID)?.GetAreaName(), areaID, true, null);
        foreach (var area in Closed())
            Lock(mapID, area.areaID.Area);
    }

    internal void Lock(int mapID, int areaID)
    {
        if (!simpleTouchMonoDic.TryGetValue(areaID, out var area) || area.saveTKV.v.Exists()
            || map.CreateMap(areaLockPrefab, area.Transform) is not { } padlock)
            return;
        var effect = map.CreateMap(areaLockClickEffect, padlock.Transform);
        effect?.Name(areaLockClickEffect).SetActive(false);
        area.saveTKV = new(effect, padlock);
        WriteLabel(area);
    }

    /// <summary>The closed areas of a kind that ask for no more than this, and don't have to be fetched first.</summary>
    internal List<SimplePolygonTouchMono> Reached(AreaUnLockType type, int number)
    {
        var reached = Closed().FindAll(area => RowOf(area) is { } row && row.unlockType == type && row.unlockNumber <= number && !opening.Contains(area));
        reached.ForEach(WriteLabel);
        return reached.FindAll(area => !map.IsNeedHotUpdateCompleteByArea(RowOf(area)));
    }

    /// <summary>Opens every area of a kind that the player has reached, the last of them before the player's eyes.</summary>
    /// <returns>Seconds that the caller should wait; 0 when nothing opens.</returns>
    internal float OpenReached(AreaUnLockType type)
    {
        if (Reached(type, ProgressOf(type)) is not [.. var others, var last])
            return 0;
        Unlock(last);
        foreach (var (i, area) in others.Index())
            map.After(OthersAfter + i * OthersEvery, () => map.GoOpenMapPart(area.areaID));
        return ShowSeconds;
    }

    /// <summary>The camera goes there, the lock springs open, and the area stands.</summary>
    internal void Unlock(SimplePolygonTouchMono area)
    {
        opening.Add(area);
        var part = area.areaID;
        TownSlotManager.Instance.FocusToPosition(area.Transform.Position, FocusSeconds, null, () =>
        {
            var effect = area.Exists() ? map.CreateMap(areaUnLockEffect, area.Transform) : null;
            // The sparks outlive the closed look.
            effect?.Transform.SetParent(map.GetBigMap().Transform);
            AudioManager.Instance.PlayEffect("sound_area_unlock");
            if (RowOf(area) is { } row)
                InfoReport.ReportAreaUnLock(row.aiAreaID, ProgressOf(AreaUnLockType.ProsperityLevel));
            map.After(Play(area, areaUnLockAnim), () => map.GoOpenMapPart(part));
        }, SlotFocus.KeepZoom, Ease.OutCirc);
    }

    void OnTap(int tag, object data)
    {
        if (data is not SimplePolygonTouchMono { areaID: not MapPartName.None } area || opening.Contains(area))
            return;
        area.saveTKV.k.SetSelfActive(false);
        area.saveTKV.k.SetSelfActive(true);
        Play(area, areaLockAnim);
        AudioManager.Instance.PlayEffect("sound_area_locked");
        if (RowOf(area) is not { } row)
            return;
        bool byProsperity = row.unlockType == AreaUnLockType.ProsperityLevel;
        if (!IsReached(row))
            Tip(byProsperity ? nameof(LangTypeKey.Area_Unlock_Tips) : "Area_Unlock_DayTips", row);
        else if (map.IsNeedHotUpdateCompleteByArea(row))
            (showHotViewAction ?? ShowDownload)();
        else if (byProsperity)
            Unlock(area);
        else
            Tip("Area_Unlock_StoryTips", row);
    }

    /// <summary>No lock hangs in a story's picture. The rooms stay: without them there would be a hole in the house.</summary>
    void ShowLocks(bool isShown)
    {
        foreach (var area in Closed())
            area.saveTKV.v.SetSelfActive(isShown);
    }

    void WriteLabel(SimplePolygonTouchMono area)
    {
        if (!area.saveTKV.v.Exists() || area.saveTKV.v.GetComponentInChildren<Text>(true) is not { } label || RowOf(area) is not { } row)
            return;
        label.Transform.Parent.SetSelfActive(row.unlockType != AreaUnLockType.None);
        label.Value = TextOf(IsReached(row) && map.IsNeedHotUpdateCompleteByArea(row) ? nameof(LangTypeKey.Area_Unlock_HotFixRequires)
            : row.unlockType == AreaUnLockType.TaskDay ? "Area_Unlock_Day" : nameof(LangTypeKey.Area_Unlock_Prosperity), row);
        var pill = (RectTransform)label.Transform.Parent;
        pill.SizeDelta = pill.SizeDelta with { X = label.PreferredWidth + LabelMargins };
    }

    List<SimplePolygonTouchMono> Closed() => [.. simpleTouchMonoDic.Values.Where(area => area.Exists() && RowOf(area) is { isUnLock: false })];
    ITownMapArea RowOf(SimplePolygonTouchMono area) => map.GetTownMapAreaByMapPartName(area.areaID.Map, area.areaID);

    static bool IsReached(ITownMapArea row) => row.unlockType == AreaUnLockType.None || ProgressOf(row.unlockType) >= row.unlockNumber;

    static int ProgressOf(AreaUnLockType type)
        => type == AreaUnLockType.ProsperityLevel ? ProsperityLevelManager.Instance.GetCurProsperityLevel() : Player.townTaskModel.GetTaskDay();

    static string TextOf(string key, ITownMapArea row) => LocalizedLang.GetUIValueByKey(key, [$"{row.unlockNumber}"]);

    static void ShowDownload() => ViewManager.Instance.ShowView<HotViewLogic>(new HotViewData(null, false, false, null), ViewManager.ViewLayer.NORMAL, true);

    static void Tip(string key, ITownMapArea row)
        => ViewManager.Instance.ShowView<TipSpecialViewLogic>(new TipViewData { text = TextOf(key, row), duration = TipSeconds }, ViewManager.ViewLayer.POP,
            false);

    /// <returns>The clip's length; 0 without a lock.</returns>
    static float Play(SimplePolygonTouchMono area, string clip)
    {
        if (!area.saveTKV.v.Exists() || area.saveTKV.v.GetComponentInChildren<Animation>(true) is not { } player)
            return 0;
        player.Stop();
        return player.Play(clip)?.Length ?? 0;
    }
}
