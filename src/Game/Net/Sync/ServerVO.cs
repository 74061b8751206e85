using Newtonsoft.Json.Linq;
using QTK;

/// <summary>A numbered record: a change on its way to the server, or all values of one type in the mirror.</summary>
public sealed class ServerVO : BaseVO
{
    public long id;
    public int type;
    public long ts;
    public List<ServerCacheData> payload = [];

    internal static ServerVO Of(long id, string key, JToken value) => new()
    {
        id = id,
        type = ArchiveRules.GetServerType(key),
        ts = TimeManager.Instance.GetTimeStamp(true),
        payload = [new() { ServerKey = key, ServerData = value }],
    };

    /// <summary>Takes in a later change.</summary>
    internal void Merge(string key, JToken change)
    {
        if (payload.Find(entry => entry.ServerKey == key) is { } known)
            known.ServerData = ArchiveRules.Merge(key, known.ServerData, change);
        else
            payload.Add(new() { ServerKey = key, ServerData = change });
    }
}
