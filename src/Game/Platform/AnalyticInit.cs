/*
 * Turns moments such as a loading step or an opened notice into an event name with a JSON object,
 * and hands both to the static delegates. Events with values go through Send, which writes the
 * JSON only while Events is set; OnEvent and OnUserSet pass finished strings straight on. The two
 * delegates are the shared state, and a frame reset clears them, so a listener has to be set again
 * afterwards.
 */
using System.Globalization;
using QTK;

/// <summary>What players do, told in numbers to whoever counts. Nobody does unless a service was set.</summary>
[StandIn]
public static class AnalyticInit
{
    /// <summary>Takes an event's name and its values as JSON.</summary>
    public static Action<string, string> Events;
    /// <summary>Takes a trait of the player and its value.</summary>
    public static Action<string, string> Traits;

    /// <summary>
    /// Runs once, before the first use of the class, so the reset handler is in place before a
    /// delegate can be set.
    /// </summary>
    static AnalyticInit() => Frame.Resetting += static () => (Events, Traits) = (null, null);

    public static void OnEvent(string eventName, string data) => Events?.Invoke(eventName, data);
    public static void OnUserSet(string userKey, string value) => Traits?.Invoke(userKey, value);
    public static void OnUserSet(string userKey, int value) => Traits?.Invoke(userKey, value.ToString(CultureInfo.InvariantCulture));

    public static void EnterGame(string eventName, string OpenValue)
        => Send(eventName, new() { ["g_open_push"] = SDKManager.Instance.noticeManager.GetPushOpenValue() == "-1" ? "nopush" : "push" });

    /// <summary>Tells which notice brought the player here, if one did.</summary>
    public static void EnterGamePushNotice()
    {
        string notice = SDKManager.Instance.noticeManager.GetPushOpenValue() switch { "101" => "level", "102" => "build", _ => null };
        if (notice is not null)
            Send("g_notification", new() { ["g_click_notification"] = notice });
    }

    /// <param name="dur">Milliseconds since the start.</param>
    public static void GameLoading(string eventName, string step, int dur) => Send(eventName, new() { ["g_loading_step"] = step, ["g_loading_dur"] = dur });

    public static void TownTaskAnalytic()
    {
        // The pattern also fails on null, so without accepted tasks no trait is sent, not even an
        // empty list.
        if (ObjectManager.instance.townTaskModel.GetReceiveTaskIDList() is { Count: > 0 } tasks)
            OnUserSet("g_user_task_id", Json.Write(tasks));
    }

    public static void GameLoadFinish(string eventName) => Send(eventName, []);
    public static void GetLocalDataAnalytic(int step) => Send("g_getLocalDataFinish", new() { ["g_getLocalDataFinish_index"] = step });
    public static void SyncDataStepAnalytic(int step) => Send("g_dataOverlays_info", new() { ["g_dateOverlays_index"] = step });

    public static void ServerDataParsing(int step, long localID, long serverID) => Send("g_serverDateParsingFinish", new()
    {
        ["g_serverDateParsingFinish_index"] = step,
        ["g_serverDateParsingFinish_localID"] = localID,
        ["g_serverDateParsingFinish_serverID"] = serverID,
    });

    static void Send(string eventName, Dictionary<string, object> values)
    {
        // OnEvent copes with null by itself; this check spares the work of writing JSON that
        // nobody would read.
        if (Events is not null)
            OnEvent(eventName, SerializeHelper.ToJson(values));
    }
}
