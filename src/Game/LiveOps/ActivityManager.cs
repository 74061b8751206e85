/// <summary>Holds the server's list of events. Nobody picks from it yet.</summary>
[StandIn]
public sealed class ActivityManager : QTK.Singleton<ActivityManager>
{
    ActivityManager() { }

    public void RequestActivityList(string activityId) => ServerManager.Instance.GetActivityList(activityId);
    public void GetActivityCallback(object data) { }
    public void CloseActivityCallback(object data) { }
}
