namespace QTK;

/// <summary>Notices outside the game. Without a phone none are allowed.</summary>
public class NoticeManager : INoticeService
{
    /// <summary>Whether the player has allowed notices at all.</summary>
    public virtual bool GetPushState() => false;
    public virtual void SetPushState(bool isOpen, string channel) { }
    /// <param name="time">Seconds from now.</param>
    public virtual void SetNotification(string time, string tagKey, string tagDesc) { }
    public virtual void RemoveNotification(string tagKey) { }
    /// <summary>The notice that opened the game, or "-1".</summary>
    public virtual string GetPushOpenValue() => "-1";

    public virtual void SubscribeToTopic(string tag, string topic) { }
    public virtual void UnsubscribeFromTopic(string tag) { }
    public virtual string GetFCMTokenID() => "none";

    // For phones that keep a calendar of notices themselves. Ours does not.
    public virtual void InitNotifiction() { }
    public virtual void PushCallBack(string resultJson) { }
    public virtual void EveryDayLocalNotification(string message, string tag, int fireTime, int repeatInterval) { }
    public virtual void CancelEveryDayLocalNotification(string tag) { }
    public virtual void RegisterNotification(string tag, string message, int fireTimeSinceNow, int repeatInterval) { }
    public virtual void CancelNotification(string tag) { }
}
