using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>The server's list of events. It is not saved: each event's model keeps its own run.</summary>
public sealed class ActivityModel : BaseModel
{
    public readonly Dictionary<string, ActivityVO> dataListDic = [];

    readonly HashSet<string> closedHere = [];

    /// <param name="isClose">The answer to a closing changes the list without telling anybody.</param>
    public void UpdateListData(string jsonData, bool isClose)
    {
        if (jsonData.IsNullOrEmpty() || Json.Parse(jsonData) is not JObject { Count: > 0 } list)
            return;
        foreach (var member in list.Properties())
            if (Read(member.Value) is { } entry)
                Take(entry);
        if (isClose)
            return;
        EventManager.Instance.DispatchEvent(UserEventType.REQUEST_ACTIVITY_LIST, null);
        EventManager.Instance.DispatchEvent(UserEventType.REQUEST_ACTIVITY_LIST_UPDATE, null);
    }

    /// <summary>The runs of one kind that are meant for this player; null when there are none.</summary>
    public List<ActivityVO> GetActivityDataList(string activityId)
    {
        var tags = Player.userTagModel;
        var found = dataListDic.Values.Where(entry => entry.activityId == activityId
            && (entry.IsFor(tags.GetUserTag()) || (tags.IsPayUser() && entry.IsFor(tags.userTagVO.univalenceTag)))).ToList();
        return found.Count > 0 ? found : null;
    }

    /// <summary>A list that was under way when the game closed this run still has it open, and must not begin it again.</summary>
    internal void Forget(string id)
    {
        closedHere.Add(id);
        dataListDic.Remove(id);
    }

    static ActivityVO Read(JToken member)
    {
        try
        {
            if (Json.Read<ActivityVO>(member.ToString()) is { id: not null } entry)
            {
                entry.KeepToMidnight(TimeZoneInfo.Local);
                return entry;
            }
        }
        catch (JsonException fault)
        {
            Log.W($"[Activity] {fault.Message}");
        }
        Log.E("解析活动数据出错：" + member.ToString(Formatting.None) + " (an event's data can't be read)");
        return null;
    }

    void Take(ActivityVO entry)
    {
        if (entry.closed == 1)
            dataListDic.Remove(entry.id);
        if (entry.closed != 0 || closedHere.Contains(entry.id))
            return;
        long now = TimeManager.Instance.GetTimeStamp(true);
        bool isExpired = now > Math.Max(entry.endTime, entry.showTime);
        if (entry.stop == 1 || (isExpired && !entry.EndsByModel))
        {
            dataListDic.Remove(entry.id);
            ActivityManager.Instance.Close(entry);
        }
        else if (isExpired || entry.beginTime <= now)
            dataListDic[entry.id] = entry;
    }
}
