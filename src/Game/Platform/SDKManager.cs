namespace QTK;

/// <summary>The services around the game. On a computer most of them have nothing to do.</summary>
[StandIn]
public sealed class SDKManager
{
    public NativeManager nativeManager = new();
    public PayManager payManager = new();
    public AnalyticManager analyticManager = new();
    public NoticeManager noticeManager = new();
    public ThirdAccountManager thirdAccountManager = new();
    /// <summary>Constants that came from afar.</summary>
    public Dictionary<string, string> gameConfig = [];
    public bool isDebug;
    public string platform = "android";
    public bool isServerConfigInit;

    static SDKManager() => Frame.Resetting += static () => Instance = new();

    SDKManager() { }

    public static SDKManager Instance { get; private set; } = new();
    public static SDKManager GetInstance() => Instance;

    /// <summary>Phones send their messages to an object of this name.</summary>
    public static void CreateSDKMessenger(GameObject parent)
    {
        if (parent.Exists())
            new GameObject("SDKMessenger").Transform.SetParent(parent.Transform, false);
    }

    /// <summary>Whether a video can be shown that pays the player for watching. Computers have none.</summary>
    public bool IsRewardVideoReady() => false;

    /// <param name="scene">The place in the game that offers it.</param>
    /// <returns>False when there was none to show; then nobody is called.</returns>
    public bool ShowRewardVdeo(string scene, Action successCallback, Action failedCallback = null) => IsRewardVideoReady();

    /// <returns>Whether there was an advertisement to show.</returns>
    public bool ShowInterstitialAd() => false;

    public void InitSDK()
    {
        UserDefault.Notices = noticeManager;
        StaticDataManager.RemoteConfig = static () => Instance.gameConfig;
    }

    /// <summary>Whether this is a phone too old to show much of the town at once. A computer never is.</summary>
    public bool isBasicMode() => false;
}
