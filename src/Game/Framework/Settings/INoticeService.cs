namespace QTK;

/// <summary>The device's notices: little reminders outside the game.</summary>
public interface INoticeService
{
    /// <summary>Whether the device lets the game send any.</summary>
    bool GetPushState();
    void SetPushState(bool isOpen, string channel);
    void SetNotification(string time, string tagKey, string tagDesc);
    void RemoveNotification(string tagKey);
}
