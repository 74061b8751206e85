using System.Globalization;
using QTK;

/// <summary>
/// Everything countable that the player owns. <see cref="Give"/> and <see cref="Spend"/> change a count and keep the books of what was gained and
/// spent in all.
/// </summary>
public sealed partial class ItemDataModel : BaseModel
{
    /// <summary>No count grows beyond this, so that no sum of two overflows.</summary>
    public const int MostOfAnItem = 999_999_999;

    const string itemMapKey = "ITEM_MAP_DATA";
    const string foodMapKey = "FOOD_MAP_DATA";
    const string limitItemMapKey = "LIMIT_ITEM_MAP_DATA";
    const string itemUsedMapKey = "ITEM_USED_MAP_DATA";
    const string itemGetMapKey = "ITEM_GET_MAP_DATA";
    const string videoNoReadyKey = "SIGN_VIDEO_NO_READY";
    const int Refused = -1;
    const int FirstCountInThousands = 100000;

    /// <summary>Counts that are also traits of the player.</summary>
    static readonly Dictionary<int, string> traits = new()
    {
        [(int)EItemID.Coin] = "g_user_current_coin_num",
        [(int)EItemID.Star] = "g_user_star_num",
        [(int)EItemID.Money] = "g_user_current_diamond_num",
        [(int)EItemID.Lightning] = "g_user_current_flash_num",
        [(int)EItemID.Hint] = "g_current_tip_num",
        [(int)EItemID.Finger] = "g_user_current_finger_num",
    };

    /// <summary>What the player has for good. An item stays in here when its count falls to 0.</summary>
    public Dictionary<int, ItemVO> itemMap = [];
    public Dictionary<int, ItemVO> foodMap = [];
    public Dictionary<int, int> itemUsedMap = [];
    public Dictionary<int, int> itemGetMap = [];

    public override void InitModel()
    {
        (itemMap, foodMap, limitItemMap, itemUsedMap, itemGetMap, owedItems) = ([], [], [], [], [], []);
        Restore(itemMapKey, text => itemMap = DicFromJson<int, ItemVO>(text));
        Restore(foodMapKey, text => foodMap = DicFromJson<int, ItemVO>(text));
        Restore(itemUsedMapKey, text => itemUsedMap = DicFromJson<int, int>(text));
        Restore(itemGetMapKey, text => itemGetMap = DicFromJson<int, int>(text));
        Restore(limitItemMapKey, text => limitItemMap = Json.Read<Dictionary<int, List<ItemVO>>>(text) ?? []);
        Restore(owedItemsKey, text => owedItems = ListFromJson<OwedItemVO>(text));
        MendCounts();
        CheckLimitItem();
        InitLimitItemNum();
    }

    /// <param name="hasLimit">Counts what runs out along with the rest.</param>
    public int GetItemNum(int itemID, bool hasLimit = false)
    {
        int count = MapOf(itemID).GetValueOrDefault(itemID)?.num ?? 0;
        if (hasLimit && limitItemMap.TryGetValue(itemID, out var stacks))
            foreach (var stack in stacks)
                count += stack.num;
        return count;
    }

    /// <summary>Whether the count would stay at 0 or above after this change.</summary>
    public bool judgeItemEnough(int itemID, int nOriginalChgNum) => (long)nOriginalChgNum + GetItemNum(itemID, true) >= 0;

    /// <summary>The count as counters show it: "99999", then "100K".</summary>
    public string GetItemNum_K(EItemID eItemId)
    {
        int count = GetItemNum((int)eItemId);
        return count < FirstCountInThousands ? count.ToString(CultureInfo.InvariantCulture) : $"{count / 1000}K";
    }

    /// <summary>What would be spent next: of a prop the stack that runs out first.</summary>
    public ItemVO GetItemByID(int itemID)
    {
        if (IsProp(itemID) && !limitItemMap.ContainsKey(itemID))
            return null;
        return IsProp(itemID) && limitItemMap[itemID] is [var first, ..] ? first : MapOf(itemID).GetValueOrDefault(itemID);
    }

    public IItemVO GetIItemVOById(int id) => StaticDataManager.instance.GetIItemVOByItemId(id);
    public int GetItemUsedMap(int itemid) => itemUsedMap.GetValueOrDefault(itemid);
    public int GetItemGetMap(int itemid) => itemGetMap.GetValueOrDefault(itemid);

    /// <summary>Gives items. What is shown only later is owed instead: <see cref="Owe"/>.</summary>
    /// <param name="source">For the books of all that was ever gained; null keeps it out of them.</param>
    /// <param name="needNotice">Counters hear of it now. Without it they do when the items have flown to them.</param>
    /// <returns>False when nothing has changed.</returns>
    public bool Give(int itemID, int num, InfoReportSource? source = null, EItemChgReason reason = EItemChgReason.None, bool needNotice = true)
    {
        if (ChangeItemNum(itemID, num, reason, needNotice) < 0)
            return false;
        if (source is { } from)
            GetItem(itemID, num, reason, from);
        return true;
    }

    /// <summary>Takes items, all or none.</summary>
    /// <param name="source">For the books of all that was ever spent; null keeps it out of them, apart from props, which are always booked.</param>
    /// <returns>False when the player has too few; nothing has changed then.</returns>
    public bool Spend(int itemID, int num, InfoReportSource? source = null, EItemChgReason reason = EItemChgReason.None, bool needNotice = true)
    {
        if (ChangeItemNum(itemID, -num, reason, needNotice) < 0)
            return false;
        if (source is { } where && !IsProp(itemID))
            UseItem(itemID, num, reason, where);
        return true;
    }

    /// <summary>The change behind <see cref="Give"/> and <see cref="Spend"/>: gives items, or takes them when the number is below 0.</summary>
    /// <param name="needNotice">Counters hear of it.</param>
    /// <returns>Below 0 when nothing has changed: there are too few, or no such item.</returns>
    public int ChangeItemNum(int itemID, int nOriginalChgNum, EItemChgReason vReason = EItemChgReason.None, bool needNotice = true)
    {
        GameViewLogicData.m_Instance.m_stageData?.m_NowPlaneData?.ChangeItemNum(itemID, nOriginalChgNum, vReason);
        if (nOriginalChgNum == 0 || !judgeItemEnough(itemID, nOriginalChgNum) || GetIItemVOById(itemID) is not { } row)
            return Refused;
        if (nOriginalChgNum > 0 && row.lifetime > 0)
            return AddStack(row, nOriginalChgNum, needNotice);
        int change = nOriginalChgNum;
        if (change < 0 && IsProp(itemID))
        {
            change = SpendStacks(itemID, change);
            if (change == 0)
            {
                if (needNotice)
                    NotifyChanged(itemID);
                return GetItemNum(itemID, true);
            }
            UseItem(itemID, -change, EItemChgReason.CutStock, InfoReportSource.UIGame);
        }
        int count = (int)Math.Min((long)GetItemNum(itemID) + change, MostOfAnItem);
        SetCount(itemID, count);
        SaveItemMapData();
        SaveItemToServer(itemID, change);
        if (traits.TryGetValue(itemID, out string trait))
            AnalyticInit.OnUserSet(trait, count);
        if (needNotice)
            NotifyChanged(itemID);
        return count;
    }

    /// <summary>Books what <see cref="ChangeItemNum"/> has given.</summary>
    public void GetItem(int itemID, int nOriginalChgNum, EItemChgReason reason, InfoReportSource infoSource)
    {
        itemGetMap[itemID] = GetItemGetMap(itemID) + nOriginalChgNum;
        SaveItem(itemGetMapKey, DicToJson(itemGetMap));
        InfoReport.ReportPropInfo(itemID, nOriginalChgNum, reason, infoSource, true, 0);
    }

    /// <summary>Books what <see cref="ChangeItemNum"/> has taken, as a number above 0. Spent props are booked already.</summary>
    /// <param name="limitUseType">1 for items that ran out unused.</param>
    public void UseItem(int itemID, int nOriginalChgNum, EItemChgReason reason, InfoReportSource infoSource, int limitUseType = 0)
    {
        itemUsedMap[itemID] = GetItemUsedMap(itemID) + nOriginalChgNum;
        SaveItemMapData();
        InfoReport.ReportPropInfo(itemID, nOriginalChgNum, reason, infoSource, false, limitUseType);
        if (!IsProp(itemID))
            return;
        int all = GetItemUsedMap((int)EItemID.Lightning) + GetItemUsedMap((int)EItemID.Hint) + GetItemUsedMap((int)EItemID.Finger);
        Player.analyticsModel.OnFirebaseEvent(FirebaseEventType.useProp_h_prop, all);
    }

    /// <summary>Counts a video that the player wanted and that wasn't ready.</summary>
    public void SaveSignInNoReady() => SaveNumber(videoNoReadyKey, GetItem(videoNoReadyKey).ToInt() + 1);

    /// <summary>The stored count plus one, or 0 when none is stored.</summary>
    public int GetSaveSignNoReadyCount() => GetItem(videoNoReadyKey) is { Length: > 0 } stored ? stored.ToInt() + 1 : 0;

    public void SaveItemMapData()
    {
        SaveItem(itemMapKey, DicToJson(itemMap));
        SaveItem(foodMapKey, DicToJson(foodMap));
        SaveItem(limitItemMapKey, SerializeHelper.ToJson(limitItemMap));
        SaveItem(itemUsedMapKey, DicToJson(itemUsedMap));
        SaveItem(itemGetMapKey, DicToJson(itemGetMap));
    }

    static bool IsProp(int itemID) => itemID is >= (int)EItemID.Lightning and <= (int)EItemID.Finger;
    static bool IsFood(int itemID) => ItemVO.GetItemType(itemID) == EItemType.CookFood;

    /// <summary>Counters look again.</summary>
    internal static void NotifyChanged(int itemID)
        => EventManager.Instance.DispatchEvent(IsFood(itemID) ? UserEventType.FOOD_ITEM_UPDATE : UserEventType.ITEM_UPDATE, itemID);

    Dictionary<int, ItemVO> MapOf(int itemID) => IsFood(itemID) ? foodMap : itemMap;

    void MendCounts()
    {
        foreach (var item in itemMap.Values.Concat(foodMap.Values).Concat(owedItems))
            Mend(ref item.num, 0, MostOfAnItem, $"the count of item {item.id}");
    }

    void SetCount(int itemID, int count)
    {
        var map = MapOf(itemID);
        if (!map.TryGetValue(itemID, out var item))
            map[itemID] = item = new() { id = itemID };
        item.num = count;
    }
}
