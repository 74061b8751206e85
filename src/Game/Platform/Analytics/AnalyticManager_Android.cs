/*
 * Passes the game's reports on to a Java class through static bridge calls and reads the opening
 * link and conversion data back from it. Single traits are wrapped as a JSON object and take the
 * way of SetUserProperties, while the three advertising services share Send. Members that are not
 * overridden here, such as SetNewUser and EndTimedEvent, keep the base class's empty behaviour.
 */
namespace QTK;

public sealed class AnalyticManager_Android : AnalyticManager
{
    /// <summary>
    /// The method names given to it as strings must match the Java side exactly; the C# compiler
    /// can't check them.
    /// </summary>
    readonly BridgeClass _jc = new("com.apphost.bridge.AnalyticsBridge");

    public override void SetAccount(string userId) => _jc.CallStatic("setAccount", userId);
    public override void OnEvent(string eventName, string data) => _jc.CallStatic("onEvent", eventName, data);
    public override void SetPublicEventProperties(string jsonStr) => _jc.CallStatic("setPublicEventProperties", jsonStr);

    public override void SetUserProperty(string key, object value)
    {
        // A key "level" with the value 5 becomes {"level" : 5 }. Values of other types, null and
        // long among them, are dropped without a log line.
        if (value is string or int or bool)
            SetUserProperties($"{{{Json.Write(key)} : {Json.Write(value)} }}");
    }

    public override void SetUserProperties(object data) => _jc.CallStatic("setUserProperties", data);
    public override void SetUserOnce(string key, string value) => _jc.CallStatic("setOnceProperty", key, value);
    public override void UserAdd(string key, object value) => _jc.CallStatic("setAddedProperty", key, value);
    public override void SetFirebaseUserProperty(string key, string value) => _jc.CallStatic("setFirebaseUserProperty", key, value);

    public override void LogPurchaseEvent(float localPrice, string currencyCode, string payId)
        => _jc.CallStatic("logPurchaseEvent", localPrice, currencyCode, payId);

    public override void SendFirebaseEvent(string eventName, string data) => Send("sendFirebaseEvent", "android-FirebaseEvent", eventName, data);
    public override void SendAppsFlyerEvent(string eventName, string data) => Send("sendAppsFlyerEvent", "android-SendAppsFlyerEvent", eventName, data);
    public override void SendFacebookEvent(string eventName, string data) => Send("sendFacebookEvent", "android-FacebookeEvent", eventName, data);

    public override void FacebookStandardEvent(string eventName)
    {
        // The base method only writes the log line, so the milestone is sent by the call that
        // follows.
        base.FacebookStandardEvent(eventName);
        _jc.CallStatic("FacebookStandardEvent", eventName);
    }

    public override string GetDeeplink() => _jc.CallStatic<string>("getDeeplink");
    public override string GetOneLinkConversionData() => _jc.CallStatic<string>("getOneLinkConversionData");

    void Send(string call, string label, string eventName, string data)
    {
        // The call comes first, so an exception from it leaves no log line that claims the event
        // was sent.
        _jc.CallStatic(call, eventName, data);
        Log.I("{0}:[{1}]", label, eventName);
    }
}
