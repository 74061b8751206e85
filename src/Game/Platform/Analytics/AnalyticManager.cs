namespace QTK;

/// <summary>Whoever counts what players do. Without a phone nobody does.</summary>
public class AnalyticManager
{
    public virtual void SetAccount(string userId) { }
    public virtual void OnEvent(string eventName, string data) { }
    /// <summary>Values that go with all events from now on.</summary>
    public virtual void SetPublicEventProperties(string jsonStr) { }

    public virtual void SetUserProperty(string key, object value) { }
    public virtual void SetUserProperties(object data) { }
    public virtual void SetUserOnce(string key, string value) { }
    public virtual void UserAdd(string key, object value) { }
    public virtual void SetFirebaseUserProperty(string key, string value) { }
    public virtual void EndTimedEvent(string eventName) { }
    public virtual void SetLaunchData(object data) { }
    public virtual void SetNewUser(bool isNewUser) { }
    public virtual bool GetNewUser() => false;

    public virtual void LogPurchaseEvent(float localPrice, string currencyCode, string payId)
        => Log.I("qwm----FB标准事件:内购[{0}{1}]:{2} (purchase: price, product)", currencyCode, localPrice, payId);
    public virtual void SendFirebaseEvent(string eventName, string data) => Log.I("android-mac-FirebaseEvent:[{0}]", eventName);
    public virtual void SendAppsFlyerEvent(string eventName, string data) => Log.I("android-mac-AppsFlyerEvent:[{0}]", eventName);
    public virtual void SendFacebookEvent(string eventName, string data) => Log.I("android-mac-FacebookeEvent:[{0}]", eventName);
    public virtual void FacebookStandardEvent(string eventName) => Log.I("qwm----FB标准事件[{0}] (milestone reported)", eventName);

    /// <summary>The link that opened the game; empty for none.</summary>
    public virtual string GetDeeplink() => "";
    /// <summary>An <see cref="AFConversionVO"/> as JSON, or empty.</summary>
    public virtual string GetOneLinkConversionData() => "";
}
