/*
 * Receives the phone's answers and hands them to the managers, to ProductModel or out as events.
 * SDKManager.CreateSDKMessenger adds it to the object registered with the Bridge. Methods are
 * found by name, so renaming one cuts off its message, and the text parameter stays even where it
 * is ignored. Most purchase results and the logins go through SDKManager.Defer, which waits 0.2
 * seconds under a touch mask; the rest act at once.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace QTK;

/// <summary>Takes the phone's messages. It calls these methods by name, each with one text.</summary>
public sealed class SDKMessengerLogic : Component
{
    /// <summary>
    /// Looked up on each use, as a reset replaces the instance.
    /// </summary>
    static SDKManager Services => SDKManager.Instance;

    public void TestCallback(string msg) => Log.I("TestCallback : " + msg);
    public void LogInfo(string msg) => Log.I("安卓: " + msg + " (from the phone)");
    public void SetServerConfig(string msg) => Services.SetServerConfig(msg);

    public void OnRewardVideoCompletedCallback(string msg) => Services.OnRewardVideoCompletedCallback();
    public void OnRewardVideoFailedCallback(string msg) => Services.OnRewardVideoFailedCallback();

    public void OnPurchaseComplete(string msg) => SDKManager.Defer(this, () => Services.payManager.PurchaseCallback(msg));
    /// <summary>
    /// Null stands for a purchase that didn't go through; a cancel passes the same, without the
    /// wait.
    /// </summary>
    public void OnPurchaseFail(string msg) => SDKManager.Defer(this, static () => Services.payManager.PurchaseCallback(null));
    public void OnPurchaseCancel(string msg) => Services.payManager.PurchaseCallback(null);
    public void OnPurchaseConfigDataSucess(string msg) => Services.payManager.OnSeverShopConfigCallback(msg, true);
    public void OnPurchaseConfigDataFailed(string msg) => Services.payManager.OnSeverShopConfigCallback(msg, false);

    public void OnRequestProductsComplete(string msg)
    {
        // The phone sends a bare array, which is wrapped to fit the list type: [a,b] becomes
        // {"list":[a,b]}. Blank text would make broken JSON, so it is skipped.
        if (!string.IsNullOrWhiteSpace(msg))
            ProductModel.Instance.updateLocalPrice(RecordJson.Read<SerializableDataList<ProductModel.ProductLocalization>>($$"""{"list":{{msg}}}"""));
    }

    /// <summary>Orders that were paid but never finished. The store hands them out as it does after a login.</summary>
    public void OnReplenishOrderLogic(string msg)
    {
        if (string.IsNullOrWhiteSpace(msg))
            return;
        // All orders are parked before the event goes out, so that they are there when it is
        // handled.
        foreach (var order in Json.Read<JArray>(msg))
            ProductModel.Instance.Park(PayCallbackData.Of(order.ToString(Formatting.None)));
        EventManager.Instance.DispatchEvent(UserEventType.LOGIN_GAME_SERVER_SUCCEED, null);
    }

    public void OnFacebookLoginComplete(string msg) => SDKManager.Defer(this, () => Services.thridAccountManager.FacebookLoginComplete(msg));
    public void OnIOSLoginComplete(string msg) => SDKManager.Defer(this, () => Services.thridAccountManager.AppleIDLoginComplete(msg));

    public void OnPushNoticeCallBack(string msg) => AnalyticInit.EnterGamePushNotice();

    public void OnRequestPrivacyTrackCallback(string msg)
    {
        Log.I("OnRequestPrivacyTrackCallback : " + msg);
        // The raw text goes on to PrivacyTrackViewLogic, which compares it with "true". The second
        // event follows whatever the answer, even if PrivacyNoticePop asked the phone without
        // opening a view.
        EventManager.Instance.DispatchEvent(UserEventType.PRIVACY_SET_UPDATE_EVENT, msg);
        EventManager.Instance.DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
    }
}
