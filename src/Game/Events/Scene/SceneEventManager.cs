using QTK;

/// <summary>Stages the town's events: a bubble in each room that offers one, and while one is on its guests and chores. Nothing of it is saved.</summary>
public sealed class SceneEventManager : Singleton<SceneEventManager>
{
    /// <summary>The first bubble of either kind gets an arrow while its guide is unfinished.</summary>
    public bool IsShowEventArrow = true, IsShowSubEventArrow = true;
    public readonly List<SceneEventBubbleLogic> sceneEventList = [];
    /// <summary>The chores' bubbles. Those of dishes belong to their guests.</summary>
    public readonly List<SceneEventBubbleLogic> subEventList = [];

    bool IsShowFinishIcon;
    CookieSenceSubEvent curOpenSubEvent;
    int lastId;

    static SceneEventModel Model => Player.sceneEventModel;
    static NpcManager Npcs => NpcManager.Instance;
    static BubbleViewLogic Bubbles => QZStoryManager.Instance.Bubble is { } view && view.Exists() ? view : null;

    SceneEventManager()
    {
        EventManager.Instance.AddEventListener(UserEventType.SCENE_EVENT_UPDATE, OnSceneEventUpdate);
        EventManager.Instance.AddEventListener(UserEventType.END_STORY, OnEndStory);
        EventManager.Instance.AddEventListener(UserEventType.STAGE_TO_HOMESCENE_END, OnStageSuccess);
    }

    /// <summary>Puts up all bubbles of this map anew.</summary>
    public void InitEvent()
    {
        ClearStage();
        IsShowFinishIcon = false;
        if (!Model.IsRunning)
        {
            foreach (int room in TownMapCtrl.Instance.GetAiAreaIDArrayByMapID(TownMapCtrl.Instance.GetCurTownMapID()) ?? [])
                if (Model.GetSceneEventList(room).Count > 0)
                    ShowEventBubble(room);
        }
        else if (Model.GetEventFinishState())
            ShowFinished();
        else if (Npcs.IsCurrentMapArea(Model.CurSceneEventRestID))
            InitSubEvent();
    }

    public void InitSubEvent()
    {
        HideSceneEventBubble();
        Model.ClearSubEvent();
        if (Model.RunningRow is not { } row)
            return;
        foreach (var kind in GetSubEventArray(row))
            Place(kind);
        Npcs.ClearOccupyPoint();
    }

    /// <summary>Dishes by their shares, and chores for the rest: each kind once before any comes again.</summary>
    public static ISceneSubEventVO[] GetSubEventArray(ISceneEventVO eventVo)
    {
        var (shares, chores) = (eventVo.GetProportions(), ChoresOf(eventVo));
        List<int> types = [.. Dishes(CookieSenceSubEvent.PlainDish), .. Dishes(CookieSenceSubEvent.FineDish)], unused = [.. chores];
        while (types.Count < eventVo.subEventNums && chores.Count > 0)
        {
            types.Add(AnyOf(unused.Count > 0 ? unused : chores));
            unused.Remove(types[^1]);
        }
        return [.. types.Select(Model.GetRandomSubEvent).OfType<ISceneSubEventVO>()];

        IEnumerable<int> Dishes(int type)
            => Enumerable.Repeat(type, (int)((float)shares.ElementAtOrDefault(type - 1) / Math.Max(1, shares.Sum()) * eventVo.subEventNums));
    }

    /// <summary>After a dish comes a dish, after a chore another one.</summary>
    public void AddSubEventByType(int type)
    {
        if (Model.GetEventFinishState() || Model.RunningRow is not { } row)
            return;
        if (!IsDish(type) && ChoresOf(row) is { Count: > 0 } chores)
        {
            List<int> fresh = Model.CurSubEventVOList.Count == 0 ? [] : [.. chores.Except([type, .. GetOtherSubEventTypeList()])];
            type = AnyOf(fresh.Count > 0 ? fresh : chores);
        }
        if (Model.GetRandomSubEvent(type) is { } kind)
            Place(kind);
        Npcs.ClearOccupyPoint();
    }

    public static MapPointType GetPointTypeByEventType(int eventType) => eventType is >= 4 and <= 8 ? (MapPointType)(eventType + 16) : MapPointType.PhonePoint;

    public List<int> GetOtherSubEventPointList() => [.. Chores().Select(static chore => chore.TownPoint.id)];
    public List<int> GetOtherSubEventTypeList() => [.. Chores().Select(static chore => chore.SubEventVo.type)];

    /// <summary>Brings what there is to do into the picture.</summary>
    public void ShowRoom()
    {
        var places = Chores().Select(static chore => chore.TownPoint.Point).ToList();
        if (places.Count > 0)
            TownSlotManager.Instance.FocusToMiddle(places.Aggregate(Vector3.Min), places.Aggregate(Vector3.Max), null);
    }

    /// <summary>The player looks at something to do: the waiter stands by, in place of its bubble.</summary>
    public void OpenSubEvent(CookieSenceSubEvent subEvent)
    {
        SetBubbleActive(curOpenSubEvent, true);
        curOpenSubEvent = subEvent;
        Npcs.ShowNpcToPoint(subEvent);
        SetBubbleActive(subEvent, false);
    }

    public void CloseSubEvent()
    {
        SetBubbleActive(curOpenSubEvent, true);
        Npcs.ResetServerNpc(Npcs.EventServerNpcId);
        curOpenSubEvent = null;
    }

    /// <summary>It is paid for: the waiter does it, and something else comes up.</summary>
    public void FinishSubEvent(CookieSenceSubEvent subEvent)
    {
        curOpenSubEvent = null;
        if (subEvent?.SubEventVo is not { type: var type })
            return;
        Model.RemoveSubEvent(subEvent);
        if (subEvent.IsDish)
            Serve(subEvent);
        else
        {
            if (BubbleOf(subEvent) is { } bubble && subEventList.Remove(bubble))
                bubble.HideBubble(false);
            Npcs.FinishEventByNpc(subEvent, null);
            subEvent.Dispose();
        }
        AddSubEventByType(type);
    }

    public void SetBubbleActive(CookieSenceSubEvent subEvent, bool active)
    {
        if (subEvent?.SubEventVo is null)
            return;
        if (subEvent.character.Exists())
            subEvent.character.SetEventBubbleActive(active);
        else if (BubbleOf(subEvent) is { } bubble)
        {
            bubble.SetSelfActive(active);
            bubble.Transform.LocalScale = Vector3.One;
        }
    }

    public void HideSceneEventBubble() => Hide(sceneEventList);
    public void HideSubEventBubble() => Hide(subEventList);

    public void SetEventBubbleActive(bool isShow)
    {
        foreach (var bubble in sceneEventList.Concat(subEventList).Where(static bubble => bubble.Exists()))
            bubble.SetSelfActive(isShow);
    }

    public Vector2 ConvertUIPosition(Vector3 position) => Bubbles?.PlaceOf(position) ?? default;
    public bool IsInFrustum(Vector3 worldPos) => TownCamera.Current?.m_camera.Sees(new Rect(worldPos.X, worldPos.Y, 0, 0)) ?? false;

    void OnSceneEventUpdate(int eventType, object state)
    {
        if (state is not SceneEventModel.Over || IsShowFinishIcon || QZStoryManager.Instance.isStorying)
            return;
        ClearStage();
        ShowFinished();
    }

    void OnEndStory(int eventType, object data)
    {
        if (data is EndStoryParams { isForceEnd: false })
            OnStageSuccess(eventType, data);
    }

    /// <summary>A room may offer events now that did not before.</summary>
    void OnStageSuccess(int eventType, object data)
    {
        if (!Model.IsRunning)
            InitEvent();
    }

    void ClearStage()
    {
        curOpenSubEvent = null;
        HideSubEventBubble();
        HideSceneEventBubble();
        Npcs.HideEventCharacterBubble();
        Npcs.ResetEventCharacter();
    }

    void ShowFinished()
    {
        IsShowFinishIcon = true;
        if (Npcs.IsCurrentMapArea(Model.CurSceneEventRestID))
            ShowEventBubble(Model.CurSceneEventRestID);
    }

    void ShowEventBubble(int room)
    {
        if (TownWayPointManager.Instance.GetPointByDiningroodIdAndPointType(room, MapPointType.EventPoint, null, -1, false) is not { } point
            || Bubbles?.CreateSceneBubble() is not { } bubble)
            return;
        bubble.SetData(new() { AreaId = room, TownPoint = point });
        sceneEventList.Add(bubble);
    }

    /// <summary>What finds no guest or no place is left out.</summary>
    void Place(ISceneSubEventVO kind)
    {
        var subEvent = new CookieSenceSubEvent { SubEventId = ++lastId, SubEventVo = kind, AreaId = Model.CurSceneEventRestID };
        if (subEvent.IsDish)
        {
            // The guest tells the model, and shows the bubble, on sitting down.
            if (Npcs.GetIdleCharacter(subEvent.AreaId) is not { } guest)
                return;
            (subEvent.cookbookVo, subEvent.character) = (CookBookManager.Instance.GetCookbookVoByRandom(kind.type), guest);
            subEvent.TownPoint = guest.GetNpcAi()?.CurPointInfo;
            Npcs.AddCharacterToEvent(guest, subEvent);
            return;
        }
        subEvent.TownPoint = TownWayPointManager.Instance
            .GetPointByDiningroodIdAndPointType(subEvent.AreaId, GetPointTypeByEventType(kind.type), GetOtherSubEventPointList(), -1, true);
        if (subEvent.TownPoint is null || Bubbles?.CreateSceneBubble() is not { } bubble)
            return;
        Model.AddSubEvent(subEvent);
        bubble.SetData(new() { SceneEventType = 1, TownPoint = subEvent.TownPoint, SubEvent = subEvent });
        subEventList.Add(bubble);
    }

    static void Serve(CookieSenceSubEvent dish)
    {
        var guest = dish.character.Exists() ? dish.character.GetNpcAi() : null;
        if (guest is not null)
        {
            dish.character.HideEventBubble();
            // Once the party's time was up, the guest has ordered like any other.
            Npcs.ClearOrderByCharacter(dish.character);
            guest.SetCurOrderData(new()
            {
                TransactionId = dish.cookbookVo.ID, FromCharacter = guest, RestaurantId = guest.CurRestaurantId, StateType = OrderStateType.Delivered,
            });
            Npcs.RemoveNpcToEventDic(guest.NpcItem.id);
        }
        Npcs.FinishEventByNpc(dish, () =>
        {
            if (guest.Exists() && guest.CurOrderData is not null)
                guest.ChangeState(NpcStateType.Eat);
        });
    }

    SceneEventBubbleLogic BubbleOf(CookieSenceSubEvent chore) => subEventList.Find(bubble => bubble.Exists() && bubble.Data?.SubEvent == chore);

    static void Hide(List<SceneEventBubbleLogic> bubbles)
    {
        foreach (var bubble in bubbles.Where(static bubble => bubble.Exists()))
            bubble.HideBubble(false);
        bubbles.Clear();
    }

    static IEnumerable<CookieSenceSubEvent> Chores() => Model.CurSubEventVOList.Where(static live => live is { SubEventVo: not null, IsDish: false });
    static List<int> ChoresOf(ISceneEventVO row) => [.. row.GetSuEventTypes().Where(static type => !IsDish(type))];
    static bool IsDish(int type) => type is CookieSenceSubEvent.PlainDish or CookieSenceSubEvent.FineDish;
    static int AnyOf(List<int> types) => types[Npcs.RandomIndex(types.Count)];
}
