namespace QTK;

/// <summary>Notices outside the game. Computers get none.</summary>
[StandIn]
public class NoticeManager : INoticeService
{
    public virtual bool GetPushState() => false;
    public virtual void SetPushState(bool isOpen, string channel) { }
    public virtual void SetNotification(string time, string tagKey, string tagDesc) { }
    public virtual void RemoveNotification(string tagKey) { }

    /// <summary>The notice that opened the game, or "-1".</summary>
    public virtual string GetPushOpenValue() => "-1";
}
