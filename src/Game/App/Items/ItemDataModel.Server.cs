using System.Diagnostics;
using System.Globalization;
using System.Text;
using QTK;

/// <summary>The player's items as the game's server keeps them.</summary>
public sealed partial class ItemDataModel
{
    /// <summary>The server's counts replace these.</summary>
    public void SyncServerData(object data, bool needNotice = false)
    {
        var watch = Stopwatch.StartNew();
        Log.I("刷新服务器道具数据：" + data + " (items from the server)");
        foreach (var (id, count) in CountsOf(data))
        {
            SetCount(id, count);
            if (needNotice)
                NotifyChanged(id);
        }
        SaveItemMapData();
        Log.I("刷新服务器道具数据耗时：<color=#00FFFF>{0}</color> (ms to take in the server's items)", watch.ElapsedMilliseconds);
    }

    /// <summary>These counts replace the server's.</summary>
    public void DataConflictChange(object data)
    {
        var counts = CountsOf(data);
        // What the server has never heard of is sent whole, or its first change would pass for the count.
        var differences = itemMap.Concat(foodMap).Where(own => own.Value.num > 0 && !counts.ContainsKey(own.Key))
            .ToDictionary(static own => own.Key, static own => own.Value.num);
        foreach (var (id, count) in counts)
            if (MapOf(id).TryGetValue(id, out var item))
            {
                if (item.num >= 0 && item.num != count)
                    differences[id] = item.num - count;
            }
            else
                SetCount(id, count);
        SaveItemMapData();
        ServerManager.Instance.UpdateDataToServer(ServerKey.GoodsData, differences);
    }

    /// <summary>Before a whole game is taken from the server.</summary>
    public void ClearCounts()
    {
        foreach (var item in itemMap.Values.Concat(foodMap.Values))
            item.num = 0;
        SaveItemMapData();
    }

    public object GetItemDataToServer()
    {
        var all = new Dictionary<int, int>();
        foreach (var map in new[] { itemMap, foodMap })
            foreach (var (id, item) in map)
                all.TryAdd(id, item.num);
        AnalyticInit.GetLocalDataAnalytic(1);
        return all;
    }

    public void SaveItemToServer(int itemId, int changeNum)
        => ServerManager.Instance.UpdateDataToServer(ServerKey.GoodsData, new Dictionary<int, int> { [itemId] = changeNum });

    /// <summary>Each stack as "item,count,second;".</summary>
    public void SaveLimitItemToServer()
    {
        var text = new StringBuilder();
        foreach (var stacks in limitItemMap.Values)
            foreach (var stack in stacks)
                text.Append(CultureInfo.InvariantCulture, $"{stack.id},{stack.num},{stack.startTime};");
        ServerManager.Instance.SaveServerItem(ServerKey.LimitItems, text.ToString());
    }

    /// <summary>The server's stacks replace these. An empty text means that there are none; no text at all, that the server knows of none.</summary>
    public void SyncServerLimitItem()
    {
        if (ServerManager.Instance.GetServerItem(ServerKey.LimitItems) is { } text)
        {
            limitItemMap.Clear();
            foreach (string part in text.Split(';'))
                if (part.Split(',') is [var id, var num, var time] && GetIItemVOById(id.ToInt()) is { lifetime: > 0 } row
                    && long.TryParse(time, NumberStyles.Integer, CultureInfo.InvariantCulture, out long startTime))
                    AddStack(row, new() { id = row.id, num = num.ToInt(), startTime = startTime });
        }
        CheckLimitItem();
        InitLimitItemNum();
    }

    /// <summary>Empty when the server's answer can't be read.</summary>
    static Dictionary<int, int> CountsOf(object data)
    {
        string text = data is Dictionary<int, int> ? SerializeHelper.ToJson(data) : data?.ToString();
        try
        {
            return text.IsNullOrEmpty() ? [] : Json.Read<Dictionary<int, int>>(text) ?? [];
        }
        catch (Newtonsoft.Json.JsonException fault)
        {
            Log.E(fault.Message);
            Log.E("解析服务器道具数据出错,道具信息:{0} (the server's items can't be read)", text);
            return [];
        }
    }
}
