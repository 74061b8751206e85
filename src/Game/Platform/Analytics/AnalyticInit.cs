using System.Globalization;
using Newtonsoft.Json;
using QTK;

/// <summary>What players do, told in numbers. It ends in a file beside the save.</summary>
public static class AnalyticInit
{
    /// <summary>For tests: an event's name and the values that its sender gave, as JSON.</summary>
    public static Action<string, string> Events;
    /// <summary>For tests: a trait of the player and its value.</summary>
    public static Action<string, string> Traits;

    static AnalyticInit() => Frame.Resetting += static () => (Events, Traits) = (null, null);

    /// <param name="data">A JSON object. What says where the player stands is added to it.</param>
    public static void OnEvent(string eventName, string data)
    {
        Events?.Invoke(eventName, data);
        var values = new CommonParameters(data);
        SDKManager.Instance.OnAnalyticEvent(eventName, values.OfEvent.ToString(Formatting.None));
        SDKManager.Instance.analyticManager.SetPublicEventProperties(values.Public.ToString(Formatting.None));
    }

    public static void OnUserSet(string userKey, string value) => SetTrait(userKey, value);
    public static void OnUserSet(string userKey, int value) => SetTrait(userKey, value);
    public static void OnUserSet(string userKey, bool value) => SetTrait(userKey, value);

    public static void EnterGame(string eventName, string OpenValue)
        => Send(eventName, new { g_open_push = SDKManager.Instance.noticeManager.GetPushOpenValue() == "-1" ? "nopush" : "push" });

    /// <summary>Tells which notice brought the player here, if one did.</summary>
    public static void EnterGamePushNotice()
    {
        string notice = SDKManager.Instance.noticeManager.GetPushOpenValue() switch { "101" => "level", "102" => "build", _ => null };
        if (notice is not null)
            Send("g_notification", new { g_click_notification = notice });
    }

    /// <param name="dur">Milliseconds since the start.</param>
    public static void GameLoading(string eventName, string step, int dur) => Send(eventName, new { g_loading_step = step, g_loading_dur = dur });
    public static void GameLoadFinish(string eventName) => OnEvent(eventName, "{}");

    public static void TownTaskAnalytic()
    {
        if (Player.townTaskModel.GetReceiveTaskIDList() is { Count: > 0 } tasks)
            OnUserSet("g_user_task_id", Json.Write(tasks));
    }

    public static void GetLocalDataAnalytic(int step) => Send("g_getLocalDataFinish", new { g_getLocalDataFinish_index = step });
    public static void SyncDataStepAnalytic(int step) => Send("g_dataOverlays_info", new { g_dateOverlays_index = step });
    public static void ErrorCodeDataAnalytic(int errorCode) => Send("g_ClientError", new { g_error_code = errorCode });

    public static void ServerDataParsing(int step, long localID, long serverID) => Send("g_serverDateParsingFinish", new
    {
        g_serverDateParsingFinish_index = step,
        g_serverDateParsingFinish_localID = localID,
        g_serverDateParsingFinish_serverID = serverID,
    });

    /// <summary>An event whose values are the members of an object.</summary>
    public static void Send(string eventName, object values) => OnEvent(eventName, Json.Write(values));

    static void SetTrait(string userKey, object value)
    {
        Traits?.Invoke(userKey, value is null ? null : Convert.ToString(value, CultureInfo.InvariantCulture));
        SDKManager.Instance.analyticManager.SetUserProperty(userKey, value);
    }
}
