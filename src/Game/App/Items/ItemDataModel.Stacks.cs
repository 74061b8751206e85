using System.Globalization;
using System.Text;
using QTK;

/// <summary>Items that run out: stacks that count towards another item until their time is over.</summary>
public sealed partial class ItemDataModel
{
    const int SecondsPerHour = 3600;

    /// <summary>By the item that they count towards; the stack that runs out first comes first.</summary>
    public Dictionary<int, List<ItemVO>> limitItemMap = [];
    /// <summary>How many the player holds, by the stacks' own items.</summary>
    public Dictionary<int, int> limitItemNumMap = [];

    /// <summary>Takes away what has run out.</summary>
    public void CheckLimitItem()
    {
        bool hasChanged = false;
        foreach (var stacks in limitItemMap.Values)
            for (int i = 0; i < stacks.Count;)
            {
                if (!IsRemove(stacks[i]))
                {
                    i++;
                    continue;
                }
                UseItem(stacks[i].id, stacks[i].num, EItemChgReason.None, InfoReportSource.None, 1);
                stacks.RemoveAt(i);
                hasChanged = true;
            }
        SaveItemMapData();
        if (hasChanged)
            SaveLimitItemToServer();
    }

    public bool IsRemove(ItemVO stack) => stack.num <= 0 || EndOf(stack) is not { } end || TimeManager.Instance.GetTimeStamp(true) >= end;

    public void InitLimitItemNum()
    {
        limitItemNumMap.Clear();
        foreach (var stacks in limitItemMap.Values)
            foreach (var stack in stacks)
                limitItemNumMap[stack.id] = limitItemNumMap.GetValueOrDefault(stack.id) + stack.num;
        ReportLimitItems();
    }

    public void LimitItemAnalytic(int itemID, int num)
    {
        if (GetIItemVOById(itemID) is not { lifetime: not 0, relatedID: not 0 })
            return;
        int count = limitItemNumMap.GetValueOrDefault(itemID) + num;
        if (count < 1)
            limitItemNumMap.Remove(itemID);
        else
            limitItemNumMap[itemID] = count;
        ReportLimitItems();
    }

    /// <summary>Such as "2102:3,".</summary>
    public string GetLimitItemAnalytic()
    {
        var text = new StringBuilder();
        foreach (var (id, count) in limitItemNumMap)
            text.Append(CultureInfo.InvariantCulture, $"{id}:{count},");
        return text.ToString();
    }

    int AddStack(IItemVO row, int num, bool needNotice)
    {
        AddStack(row, new() { id = row.id, num = num, startTime = TimeManager.Instance.GetTimeStamp(true) });
        SaveItemMapData();
        SaveLimitItemToServer();
        LimitItemAnalytic(row.id, num);
        if (needNotice)
            NotifyChanged(row.id);
        return num;
    }

    void AddStack(IItemVO row, ItemVO stack)
    {
        if (!limitItemMap.TryGetValue(row.relatedID, out var stacks))
            limitItemMap[row.relatedID] = stacks = [];
        stacks.Add(stack);
        SortByTime(stacks);
    }

    /// <summary>Spends what runs out first.</summary>
    /// <returns>The rest of the change, for the items that last.</returns>
    int SpendStacks(int itemID, int change)
    {
        if (!limitItemMap.TryGetValue(itemID, out var stacks) || stacks.Count == 0)
            return change;
        while (change < 0 && stacks.Count > 0)
        {
            var stack = stacks[0];
            int spent = Math.Min(stack.num, -change);
            stack.num -= spent;
            if (stack.num == 0)
                stacks.RemoveAt(0);
            change += spent;
            LimitItemAnalytic(stack.id, -spent);
            UseItem(itemID, spent, EItemChgReason.CutStock, InfoReportSource.UIGame);
        }
        SaveLimitItemToServer();
        return change;
    }

    void SortByTime(List<ItemVO> stacks) => stacks.Sort((a, b) => Nullable.Compare(EndOf(a), EndOf(b)));

    /// <summary>The second at which a stack runs out; null when there is no such item any more.</summary>
    long? EndOf(ItemVO stack) => stack.startTime + GetIItemVOById(stack.id)?.lifetime * (long)SecondsPerHour;

    void ReportLimitItems()
    {
        string text = GetLimitItemAnalytic();
        Log.I("[g_user_limit_item]:" + text);
        AnalyticInit.OnUserSet("g_user_limit_item", text);
    }
}
