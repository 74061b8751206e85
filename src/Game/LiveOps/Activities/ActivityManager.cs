using Newtonsoft.Json.Linq;

/// <summary>Asks the server which events there are for this player, and tells it which are over.</summary>
public sealed class ActivityManager : QTK.Singleton<ActivityManager>
{
    public readonly ActivityModel model = new();

    ActivityManager() { }

    public override void OnSingletonInit() => model.InitModel();

    /// <param name="activityId">Empty for all.</param>
    public void RequestActivityList(string activityId) => ServerManager.Instance.GetActivityList(activityId);

    /// <summary>Closes a run on the server, which knows nothing of those that the game started itself.</summary>
    public void RequestActivityAlter(string activityId)
    {
        if (ActivityVO.NumberOf(activityId) <= 0)
            return;
        model.Forget(activityId);
        ServerManager.Instance.CloseActivity(activityId);
    }

    public void GetActivityCallback(object data) => Apply(data, false);
    public void CloseActivityCallback(object data) => Apply(data, true);

    /// <summary>Ends a run for its model and on the server.</summary>
    internal void Close(ActivityVO entry)
    {
        QTK.EventManager.Instance.DispatchEvent(UserEventType.REQUEST_ACTIVITY_CLOSE, new[] { entry.id, entry.activityId });
        RequestActivityAlter(entry.id);
    }

    void Apply(object data, bool isClose)
    {
        if (data is not null && (data as JToken ?? JToken.FromObject(data)) is JObject reply && reply["activities"] is { } list)
            model.UpdateListData(list.ToString(), isClose);
    }
}
