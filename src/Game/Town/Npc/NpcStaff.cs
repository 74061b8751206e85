using static CharacterAiType;

/// <summary>The hired staff in the town: who comes, who goes, and who takes work off whom.</summary>
public static class NpcStaff
{
    extension(NpcManager npcs)
    {
        /// <summary>Somebody begins to work, if the room is open and in this town.</summary>
        public void AddServiceNpc(RestaurantID randId, int npcId, bool isShowBrithBubble)
        {
            if (NpcManager.RowOf(npcId) is not { } row || !IsAtWork(randId))
                return;
            // An event may have brought them in before they had a place on the staff.
            npcs.RemoveServiceNpc(randId, npcId);
            npcs.ShowNpc(npcId, (int)randId, row.Role, null, isShowBrithBubble);
            if (!npcs.m_CurServerShowList.Contains(npcId))
                npcs.m_CurServerShowList.Add(npcId);
            npcs.CheckRemoveNpcState(randId, npcId);
        }

        /// <summary>Somebody leaves at once. The kitchen begins their order again.</summary>
        public void RemoveServiceNpc(RestaurantID randId, int npcId)
        {
            if (npcs.BrainOf(npcId) is not { } leaving)
                return;
            leaving.PassOrderToKitchen();
            npcs.TakeOut(npcId);
        }

        /// <summary>With a receptionist the waiters no longer take orders, and with a chef they no longer cook.</summary>
        public void CheckRemoveNpcState(RestaurantID randId, int id)
        {
            if (npcs.BrainOf(id) is not { ChaAiType: Receptionist or Chef } newcomer)
                return;
            foreach (var waiter in npcs.Brains.Where(npc => npc.ChaAiType == Waiter && npc.ServerIdList.Exists(newcomer.ServerIdList.Contains)))
                if (newcomer.ChaAiType == Chef)
                    LeaveCooking(waiter);
                else
                    LeaveOrders(waiter);
        }

        /// <summary>Whether somebody of a role works for one of these restaurants. Who was hired for a closed room, or in the other town, doesn't.</summary>
        public bool HasNpcByType(List<int> areaList, int type)
            => Hired().Any(hire => hire.Npc.occupationType == type && IsAtWork((RestaurantID)hire.Slot.RangeID)
                && (hire.Npc.Role == Chef ? hire.Npc.serverIdList.Exists(areaList.Contains) : areaList.Contains(hire.Slot.RangeID)));

        /// <summary>Whether somebody of a role was hired for a room, and hasn't been called away to an event.</summary>
        public bool CheckAreaHasNpcByType(int _areaId, CharacterAiType _type)
            => Hired().Any(hire => hire.Slot.RangeID == _areaId && hire.Npc.Role == _type
                && (hire.Npc.id != npcs.EventServerNpcId || npcs.BrainOf(hire.Npc.id) is not { } server || server.CurRestaurantId == _areaId));
    }

    /// <summary>In the order of the player's record.</summary>
    internal static IEnumerable<(INPCEmploySlotVO Slot, INpcItem Npc)> Hired()
    {
        foreach (var (slotId, state) in Player.npcEmployModel.userNPCEmployVO?.NpcSlotStatusVODic ?? [])
            if (StaticDataManager.instance.NPCEmploySlotList.GetItem(slotId) is { } slot && NpcManager.RowOf(state.npcID) is { } npc)
                yield return (slot, npc);
    }

    /// <summary>Nobody comes to a room that isn't built yet, or that has no place for a waiter.</summary>
    internal static bool CanBeServed(int room) => TownWayPointManager.Instance.GetAreaIsUnlock((RestaurantID)room)
        && StaticDataManager.instance.NPCEmploySlotList.list.Exists(slot => slot.RangeID == room && slot.Occupation == (int)Waiter
            && Player.npcEmployModel.isNpcSlotUnlock(slot.Id));

    internal static bool IsAtWork(RestaurantID room) => NpcManager.Instance.IsCurrentMapArea(room) && TownWayPointManager.Instance.GetAreaIsUnlock(room);

    static void LeaveOrders(NpcAiBase waiter)
    {
        waiter.RemoveFsmState(NpcStateType.Order);
        if (waiter.CurOrderData is not { StateType: < OrderStateType.HaveOrder })
            return;
        waiter.PassOrderToKitchen();
        waiter.StopWork();
    }

    static void LeaveCooking(NpcAiBase waiter)
    {
        waiter.RemoveFsmState(NpcStateType.Cook);
        waiter.RemoveFsmState(NpcStateType.CookTakefood);
        if (waiter.CurOrderData is not { } order)
            return;
        if (order.StateType < OrderStateType.HaveOrder)
        {
            // The guest hasn't finished ordering: somebody has to come again.
            order.StateType = OrderStateType.None;
            InformationManager.Instance.AddOrderToNewDic(order.RestaurantId, order);
        }
        else
            waiter.PassOrderToKitchen();
        waiter.StopWork();
    }
}
