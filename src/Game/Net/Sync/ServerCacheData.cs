using Newtonsoft.Json.Linq;

/// <summary>One value of the archive, or one change of it.</summary>
public sealed class ServerCacheData
{
    public string ServerKey = "";
    /// <summary>Never changed in place, so that queue and mirror can't change each other's.</summary>
    public JToken ServerData;
}
