using Newtonsoft.Json.Linq;
using QTK;

/// <summary>An archive: as the server has sent it, or as it should stand there once all changes have arrived.</summary>
public sealed class ServerDataVO : BaseVO
{
    /// <summary>Counts the changes.</summary>
    public long ArchiveID;
    public int Commit;
    /// <summary>The session's cookie, locked with the device's secret.</summary>
    public string Token = "";
    /// <summary>Seconds by which the developer menu has moved the server's clock.</summary>
    public int TimeDifference;
    public int OnLineDay;
    public int SignDay;
    public long SignTime;
    public int LastTaskId;
    public bool IsShowSign = true;
    /// <summary>"prefs" has changed since it was last queued.</summary>
    public bool ServerPrefsChange;
    /// <summary>The queue has been dropped: no change may leave before both games have been compared, even after a restart.</summary>
    public bool IsUnsettled;
    /// <summary>Part of this device's save was lost: until both games have been compared, the server's counts if it is as far.</summary>
    public bool HasLost;
    /// <summary>The map below as it is stored.</summary>
    public string BeforeText = "";
    /// <summary>One record for each type. Stored under a key of its own.</summary>
    [NonSerialized] public List<ServerVO> ServerVos = [];

    JObject before;

    internal IEnumerable<ServerCacheData> Entries => ServerVos.SelectMany(static record => record.payload);

    internal JToken Find(string key) => Entries.FirstOrDefault(entry => entry.ServerKey == key)?.ServerData;

    /// <summary>What the server had under each key that has changed here since, until it has all changes.</summary>
    internal JObject Before => before ??= ServerRecords.TryParse(BeforeText) as JObject ?? [];

    internal void KeepBefore(string key, JToken value)
    {
        if (Before.ContainsKey(key))
            return;
        Before[key] = value?.DeepClone() ?? JValue.CreateNull();
        BeforeText = Json.Write(before);
    }

    /// <summary>The server has stored these.</summary>
    internal void MoveBefore(IEnumerable<ServerVO> records)
    {
        foreach (var change in records.SelectMany(static record => record.payload))
            if (Before.TryGetValue(change.ServerKey, out var known))
                Before[change.ServerKey] = ArchiveRules.Merge(change.ServerKey, known, change.ServerData);
        BeforeText = Json.Write(Before);
    }

    internal void ForgetBefore() => (before, BeforeText) = ([], "");

    internal bool IsChangedBy(string key, JToken change)
        => Find(key) is not { } known || !JToken.DeepEquals(known, ArchiveRules.Merge(key, known, change));

    internal void Merge(string key, JToken change)
    {
        var fresh = ServerVO.Of(ArchiveID, key, change);
        if (ServerVos.Find(record => record.type == fresh.type) is not { } known)
        {
            ServerVos.Add(fresh);
            return;
        }
        (known.id, known.ts) = (fresh.id, fresh.ts);
        known.Merge(key, change);
    }

    internal void Remove(string key) => ServerVos.ForEach(record => record.payload.RemoveAll(entry => entry.ServerKey == key));
}
