namespace QTK;

/// <summary>Reminds players who are away of words, builders and events. It has nothing to remind of yet.</summary>
[StandIn]
public sealed class PushNoticeManager
{
    /// <summary>Before that nobody is reminded.</summary>
    public bool IsInit;

    static PushNoticeManager() => Frame.Resetting += static () => Instance = new();

    public static PushNoticeManager Instance { get; private set; } = new();
    public static PushNoticeManager GetInstance() => Instance;

    public void Init() => IsInit = true;

    /// <summary>The player leaves.</summary>
    public void OpenPushNotice() { }

    /// <summary>The player is back.</summary>
    public void ClosePushNotice() { }
}
