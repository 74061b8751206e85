using QTK;

/// <summary>
/// The way to a slot's special behaviour. A slot without a handler, and a handler asked with arguments that mean nothing to it, does nothing and
/// answers the empty value: no caller needs to know which slots are special.
/// </summary>
public static class TownSlotSpecialHandle
{
    /// <summary>By the rows' specialLogic. All slots with the same one share a handler.</summary>
    static readonly Dictionary<ITownSlotType, SpecialHandleBase> dicHandle = [];

    static TownSlotSpecialHandle() => Frame.Resetting += dicHandle.Clear;

    public static void RegSpecialHandle(int slotId) => RegSpecialHandle(StoryDataManager.Instance.GetSlotById(slotId));

    public static void RegSpecialHandle(ITownSlotItem item)
    {
        if (item is not { specialLogic: > 0 })
            return;
        var kind = (ITownSlotType)item.specialLogic;
        if (dicHandle.TryGetValue(kind, out var known))
        {
            known.AddSlotId(item.id);
            return;
        }
        Log.I($"RegSpecialHandle.....slotID....{item.id}.....parms....{kind}");
        if (Create(kind, item.id) is { } handler)
            dicHandle[kind] = handler;
    }

    /// <summary>A slot's handler, turned to that slot; null when it has none.</summary>
    public static SpecialHandleBase GetSpecialHandleBaseSlotId(int slotId)
    {
        if (StoryDataManager.Instance.GetSlotById(slotId) is not { } row)
            return null;
        var kind = (ITownSlotType)row.specialLogic;
        if (!dicHandle.TryGetValue(kind, out var handler))
        {
            // An ordinary slot needs none, and is asked all the time.
            if (kind != ITownSlotType.None)
                Log.W("不包含SpecialHandleBase。。。slotType。。。{0}。。。slotId。。。{1} (no handler for this kind of slot)", kind, slotId);
            return null;
        }
        handler.SetCurSlotId(slotId);
        return handler;
    }

    public static void ExcuteHandle(int slotId, SpecialHandleType handleType)
    {
        if (handleType == SpecialHandleType.Create)
            GetSpecialHandleBaseSlotId(slotId)?.ExecuteCreate();
    }

    public static void ExcuteHandle<T>(int slotId, SpecialHandleType handleType, T t)
    {
        var handler = GetSpecialHandleBaseSlotId(slotId);
        switch (handleType, t)
        {
            case (SpecialHandleType.Create, _): handler?.ExecuteBuilt(); break;
            case (SpecialHandleType.Update, MenuCardState state): handler?.ExecuteUpdate(state); break;
            case (SpecialHandleType.Update, _): break;
            case (_, MenuCardState state): handler?.ExecuteDelete(state); break;
            case (_, TownSlotPair played): handler?.ExecuteDelete(played); break;
        }
    }

    public static void ExcuteHandle<T1, T2>(int slotId, SpecialHandleType handleType, T1 t1, T2 t2)
    {
        if (handleType == SpecialHandleType.Update && t1 is Dictionary<int, int> cosplayIds)
            GetSpecialHandleBaseSlotId(slotId)?.ExecuteUpdate(cosplayIds);
    }

    public static void ExcuteHandle<T1, T2, T3>(int slotId, SpecialHandleType handleType, T1 t1, T2 t2, T3 t3)
    {
        if (handleType == SpecialHandleType.Create && t1 is string parms && t3 is SlotAtionCmd command)
            GetSpecialHandleBaseSlotId(slotId)?.ExecuteCreate(parms, command);
    }

    /// <summary>As a text: <see cref="SpecialHandleBase.GetState"/>.</summary>
    public static T ExecuteHandleRetT<T>(int slotId) => As<T>(GetSpecialHandleBaseSlotId(slotId)?.GetState());

    /// <summary>With a text: what a story's name stands for. With a truth value: whether a long press is allowed. With a cue: what to replay.</summary>
    public static T ExecuteHandleRetT<T>(int slotId, T t) => As<T>((GetSpecialHandleBaseSlotId(slotId), t) switch
    {
        ({ } handler, string parms) => handler.Translate(parms),
        ({ } handler, bool) => handler.AllowsLongPress,
        ({ } handler, TKV<SlotAtionCmd, Action> cue) => handler.Cue(cue.k) ? cue : null,
        _ => (object)null,
    });

    /// <summary>With two numbers: the door's costume. With rows and a costume: the rows that the picker is to list.</summary>
    public static T1 ExecuteHandleRetT<T1, T2>(int slotId, T1 t1, T2 t2) => As<T1>((GetSpecialHandleBaseSlotId(slotId), t1, t2) switch
    {
        ({ } handler, int, _) => handler.GetShownCostume(),
        ({ } handler, List<ITownCosplayItem> rows, int costume) => handler.Narrow(rows, costume),
        _ => (object)null,
    });

    /// <summary>As a number: <see cref="SpecialHandleBase.GetPreviewCostume"/>.</summary>
    public static T1 ExecuteHandleRetT<T1, T2, T3>(int slotId, T1 t1, T2 t2, T3 t3) => As<T1>(GetSpecialHandleBaseSlotId(slotId)?.GetPreviewCostume());

    public static void ExcuteNotFinishedCmd() => StoryRepair.ExcuteNotFinishedCmd();
    public static void ExcuteConverDataCmd(int[] playSlotCmds, ITownTaskVO taskVo) => StoryRepair.ExcuteConverDataCmd(playSlotCmds, taskVo);

    static T As<T>(object answer) => answer is T fitting ? fitting : default;

    static SpecialHandleBase Create(ITownSlotType kind, int slotId) => kind switch
    {
        ITownSlotType.Wall => new SpeciaHandle_R2_LobbyCenterWall(slotId),
        ITownSlotType.Door => new SpecialHandleDoor(slotId),
        ITownSlotType.SlotMenu => new SpecialHandleMenuCard(slotId),
        ITownSlotType.Weeds or ITownSlotType.Carton => new SpecialHandleWeeds(slotId),
        ITownSlotType.WalkDoor or ITownSlotType.Open_hall_door => new SpecialHandleKitchenDoor(slotId),
        ITownSlotType.Kitchen_window => new SpecialHandleKitchenWindow(slotId),
        ITownSlotType.Scene_sculpture_or_scence => new SpecialHandleSculpture(slotId),
        ITownSlotType.Hall_Jukebox => new SpecialHandleHallJukebox(slotId),
        ITownSlotType.SpecialHandle_UnLockArea => new SpecialHandle_R2_Common_UnLockArea(slotId),
        ITownSlotType.SpecialHandle_CreateSpecialSlot => new SpecialHandle_Common_CreateSpecialSlot(slotId),
        _ => null,
    };
}
