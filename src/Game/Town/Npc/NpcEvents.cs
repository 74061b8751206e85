using QTK;

/// <summary>Lends guests and a waiter to the town's events, and takes the orders that the player pays for.</summary>
public static class NpcEvents
{
    const float FocusSeconds = 1.2f, FocusSize = 0.5f, FadeSeconds = 0.4f;
    static readonly Vector3 ChestHeight = new(0, 0.6f, 0);

    static TownWayPointManager Ways => TownWayPointManager.Instance;

    extension(NpcManager npcs)
    {
        /// <summary>A guest for an event: one who is there, else a new one, else one from elsewhere whom the player doesn't see. Null without any.</summary>
        public CharacterBase GetIdleCharacter(int _restaurantId)
        {
            if (_restaurantId == -1)
                return null;
            var free = npcs.m_CurGuestNcpDic.Keys.Select(npcs.BrainOf).OfType<NpcAiBase>().ToList();
            var roster = npcs.m_IdleNpcList.Count > 0 ? npcs.m_IdleNpcList : npcs.m_IdleSpecialNpcList;
            var guest = free.Find(npc => npc.CurRestaurantId == _restaurantId)
                ?? (roster.Count > 0 ? Bring(npcs, roster[npcs.RandomIndex(roster.Count)], _restaurantId) : MoveUnseen(npcs, free, _restaurantId));
            if (guest is null)
                return null;
            npcs.AddNpcToEventDic(guest.NpcItem.id, guest.Character);
            npcs.RemoveIdleGuest(guest.NpcItem.id, true);
            return guest.Character;
        }

        public void ClearOccupyPoint() => npcs.m_OccupyPointId.Clear();
        public void AddNpcToEventDic(int npcId, CharacterBase _character) => npcs.m_CurEventNpcDic.TryAdd(npcId, _character);
        public void RemoveNpcToEventDic(int npcId) => npcs.m_CurEventNpcDic.Remove(npcId);

        /// <summary>No event may pick this guest any more.</summary>
        public void RemoveIdleGuest(int npcId, bool isRemoveFromAll)
        {
            npcs.m_CurGuestNcpDic.Remove(npcId);
            if (isRemoveFromAll)
                npcs.m_AllGuestNpcDic.Remove(npcId);
        }

        public void AddCharacterToEvent(CharacterBase _character, CookieSenceSubEvent subEvent)
        {
            npcs.ClearOrderByCharacter(_character);
            if (BrainOn(_character) is not { } guest)
                return;
            guest.CurSubEvent = subEvent;
            guest.ChangeState(guest.IsWaitingAtTable ? NpcStateType.SceneEvent
                : guest.SeatPointId < 0 ? NpcStateType.ToSceneEvent : NpcStateType.ReadySceneEvent);
        }

        /// <summary>Takes a guest's order off the board, or out of the hands of whoever works on it.</summary>
        public void ClearOrderByCharacter(CharacterBase _character)
        {
            if (BrainOn(_character) is not { } guest)
                return;
            InformationManager.Instance.RemoveOrderByCharacter(guest);
            guest.SetCurOrderData(null);
            foreach (var staff in npcs.Brains.Where(npc => npc.CurOrderData?.FromCharacter == guest))
                staff.StopWork();
        }

        /// <summary>The waiter has yet to finish what the player has paid for.</summary>
        public bool IsServerAtWork => npcs.BrainOf(npcs.EventServerNpcId)?.CurSubEvent is not null;

        /// <summary>The player has opened something to do: the camera goes there, and the waiter comes near.</summary>
        public void ShowNpcToPoint(CookieSenceSubEvent subEvent)
        {
            if (subEvent?.SubEventVo is null || PlaceOf(subEvent) is not { } point)
                return;
            TownSlotManager.Instance.FocusToPosition(point.Point + ChestHeight, FocusSeconds, null, null, FocusSize, Tween.DefaultEase);
            if ((npcs.BrainOf(npcs.EventServerNpcId) ?? BringServer(npcs, subEvent.AreaId, point)) is not { } server)
                return;
            npcs.IsServerCalled = true;
            server.Character.SetOpa(1);
            server.ChangeRestaurantId(subEvent.AreaId);
            CallAway(server)?.StandBy(point.id);
        }

        /// <summary>The waiter walks there, does what was asked, and calls back. Nobody is called when he is not about, or can't do that.</summary>
        public void FinishEventByNpc(CookieSenceSubEvent subEvent, Action callback)
        {
            if (subEvent?.SubEventVo is null || npcs.BrainOf(npcs.EventServerNpcId) is not { } server
                || server.ActionOf((NpcActionType)subEvent.SubEventVo.action) is not { } action || CallAway(server) is not { } errand)
                return;
            server.CurSubEvent = subEvent;
            errand.Run(PlaceOf(subEvent)?.id ?? server.CurMoveEndPointID, action, subEvent.cookbookVo, () =>
            {
                server.CurSubEvent = null;
                if (npcs.IsServerCalled)
                    server.StopWork();
                else
                    SendBack(npcs, server);
                callback?.Invoke();
                subEvent.Dispose();
            });
        }

        /// <summary>The player has closed an event's list: its waiter goes back to his own tables, as soon as he has done what was paid for.</summary>
        public void ResetServerNpc(int npcId)
        {
            npcs.IsServerCalled = false;
            if (npcs.BrainOf(npcId) is { CurSubEvent: null } server)
                SendBack(npcs, server);
        }

        public void HideEventCharacterBubble()
        {
            foreach (var actor in npcs.m_CurEventNpcDic.Values.Where(static actor => actor.Exists()).ToArray())
                actor.HideEventBubble();
        }

        /// <summary>The event is over: its guests order as any others, and its waiter goes back to his own tables.</summary>
        public void ResetEventCharacter()
        {
            foreach (var (npcId, actor) in npcs.m_CurEventNpcDic.Where(static pair => pair.Value.Exists()).ToArray())
            {
                if (actor.GetNpcAi() is { StateType: NpcStateType.SceneEvent } guest)
                {
                    actor.HideEventBubble();
                    guest.ChangeState(NpcStateType.WaitOrder);
                }
                // Who is still on the way must not bring this wish to the next event.
                actor.GetNpcAi()?.CurSubEvent = null;
                npcs.m_AllGuestNpcDic[npcId] = npcs.m_CurGuestNcpDic[npcId] = actor;
            }
            npcs.m_CurEventNpcDic.Clear();
            if (npcs.IsServerCalled)
                npcs.ResetServerNpc(npcs.EventServerNpcId);
        }

        /// <summary>The player treats a guest to a dish. Whoever isn't waiting at a table, or goes before it has come, gets it next time.</summary>
        public void SpecialGuestOrder(int chaId, int foodId)
        {
            if (Player.npcModel.GetNpcByCharacterId(chaId) is not { } row)
                return;
            Log.I("<color=#ff0000>特殊顾客手动点餐</color> (a special guest's order was taken by hand)");
            Player.npcModel.OwePaidDish(row.id, foodId);
            if (npcs.BrainOf(row.id) is not { IsWaitingAtTable: true } guest)
                return;
            npcs.ClearOrderByCharacter(guest.Character);
            guest.PostOrder(foodId);
        }
    }

    static NpcAiBase BrainOn(CharacterBase actor) => actor.Exists() ? actor.GetNpcAi() : null;
    static NpcAiBase GuestOf(CookieSenceSubEvent subEvent) => subEvent.SubEventVo?.type is 1 or 2 ? BrainOn(subEvent.character) : null;

    /// <summary>Where the waiter does it.</summary>
    static ITownMapPathPoint PlaceOf(CookieSenceSubEvent subEvent)
        => Ways.GetTownMapPointById(Ways.GetRecentlyPointByPointIdAndType(subEvent.AreaId, MapPointType.SendMealsPoint, GuestOf(subEvent)?.SeatPointId ?? -1))
            ?? subEvent.TownPoint;

    /// <summary>A waiter who is not on this map comes in where the player doesn't look.</summary>
    static NpcAiBase BringServer(NpcManager npcs, int area, ITownMapPathPoint otherwise)
    {
        var start = Ways.GetOutFrustumPointByType(area, MapPointType.EventPoint, MapPointType.WaiterWalkPoint, null) ?? otherwise;
        return BrainOn(npcs.ShowNpc(npcs.EventServerNpcId, area, CharacterAiType.Waiter, start, true));
    }

    /// <summary>The waiter leaves what he is at: an order goes back to the kitchen, and a guest whom he was to serve eats at once.</summary>
    static NpcErrandState CallAway(NpcAiBase server)
    {
        if (server.CurSubEvent is { } earlier)
        {
            if (GuestOf(earlier) is { CurOrderData: not null } served)
                served.ChangeState(NpcStateType.Eat);
            earlier.Dispose();
            server.CurSubEvent = null;
        }
        server.PassOrderToKitchen();
        server.ChangeState(NpcStateType.SceneEvent);
        return server.FSM.CurrentState as NpcErrandState;
    }

    /// <summary>Whoever has no place on this map's staff leaves again.</summary>
    static void SendBack(NpcManager npcs, NpcAiBase server)
    {
        var own = NpcStaff.Hired().FirstOrDefault(hire => hire.Npc == server.NpcItem).Slot;
        bool isHired = own is not null && NpcStaff.IsAtWork((RestaurantID)own.RangeID);
        if (isHired)
            server.ChangeRestaurantId(own.RangeID);
        server.PassOrderToKitchen();
        server.StopWork();
        if (!isHired)
            server.Character.FadeOut(FadeSeconds, () => npcs.TakeOut(server.NpcItem.id));
    }

    static NpcAiBase Bring(NpcManager npcs, int npcId, int restaurant)
    {
        var guest = BrainOn(npcs.ShowNpc(npcId, restaurant, CharacterAiType.Guest, UnseenDoor(npcs, restaurant), true));
        guest?.PutAt(guest.CurPointID);
        return guest;
    }

    static NpcAiBase MoveUnseen(NpcManager npcs, List<NpcAiBase> free, int restaurant)
    {
        if (free.Find(static npc => !NpcManager.People.IsPointInFrustum(npc.Character.GetModelRenderer())) is not { } guest)
            return null;
        // While the guest still belongs to the restaurant that has the order.
        npcs.ClearOrderByCharacter(guest.Character);
        guest.LeaveSeat();
        guest.PutAt(UnseenDoor(npcs, restaurant)?.id ?? guest.CurPointID);
        guest.ChangeRestaurantId(restaurant);
        guest.ChangeState(NpcStateType.Idle);
        return guest;
    }

    static ITownMapPathPoint UnseenDoor(NpcManager npcs, int restaurant)
    {
        var point = Ways.GetOutFrustumPointByType(restaurant, MapPointType.DoorEnterPoint, MapPointType.WalkPoint, npcs.m_OccupyPointId);
        if (point is not null)
            npcs.m_OccupyPointId.Add(point.id);
        return point;
    }
}
