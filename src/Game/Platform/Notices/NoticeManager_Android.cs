/*
 * Passes calls about notices straight to static methods of two classes on the phone's side, one
 * for local notices and the permission, one for topics and the token. SDKManager.StartPhone puts
 * it in place of the plain NoticeManager, and whatever isn't overridden here stays empty.
 */
namespace QTK;

public sealed class NoticeManager_Android : NoticeManager
{
    /// <summary>
    /// Methods are called by the text of their names, so each string must match the phone's side
    /// letter for letter.
    /// </summary>
    readonly BridgeClass _jc = new("com.apphost.bridge.Notification");
    readonly BridgeClass _firebaseJc = new("com.apphost.bridge.FirebaseNotification");

    public override bool GetPushState() => _jc.CallStatic<bool>("getPushStatus");
    public override void SetPushState(bool isOpen, string channel) => _jc.CallStatic("setPushStatus", isOpen, channel);
    public override void SetNotification(string time, string tagKey, string tagDesc) => _jc.CallStatic("setNotice", time, tagKey, tagDesc);
    public override void RemoveNotification(string tagKey) => _jc.CallStatic("closeNotic", tagKey);
    public override string GetPushOpenValue() => _jc.CallStatic<string>("getPushOpenValue");

    public override void SubscribeToTopic(string tag, string topic) => _firebaseJc.CallStatic("subscribeToTopic", tag, topic);
    public override void UnsubscribeFromTopic(string tag) => _firebaseJc.CallStatic("unsubscribeFromTopic", tag);
    public override string GetFCMTokenID() => _firebaseJc.CallStatic<string>("GetFCMTokenID");
}
