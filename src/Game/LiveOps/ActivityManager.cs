/// <summary>Asks the server which events are on.</summary>
[StandIn]
public sealed class ActivityManager : QTK.Singleton<ActivityManager>
{
    /// <summary>
    /// Private, since the implicit constructor would be public and let other code make a second
    /// manager.
    /// </summary>
    ActivityManager() { }

    public void RequestActivityList(string activityType) => ServerManager.Instance.GetActivityList(activityType);

    /// <summary>
    /// Accepts the reply and drops it.
    /// </summary>
    public void GetActivityCallback(object data) { }
    public void CloseActivityCallback(object data) { }
}
