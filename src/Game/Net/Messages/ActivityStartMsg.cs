using Newtonsoft.Json.Linq;

/// <summary>For the developer menu: lets an event begin now, whatever the calendar says.</summary>
public sealed class ActivityStartMsg(string activityId, long? seconds) : MsgBase
{
    public override string getRequestURI() => "/api/developer/activity";
    public override string GetData() => Json.Write(new JObject { ["activityId"] = activityId, ["seconds"] = seconds });
}
