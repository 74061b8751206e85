using Newtonsoft.Json;

namespace QTK;

/// <summary>The one door to the phone. Without a phone behind it, as in most tests, its managers have nothing ready and do nothing.</summary>
public sealed class SDKManager
{
    public const string Receiver = "SDKMessenger";
    /// <summary>Seconds until the game hears an answer: by then the phone's sheet has closed.</summary>
    internal const float AnswerDelay = 0.2f;

    public NativeManager nativeManager = new();
    public PayManager payManager = new();
    public ADManager adManager = new();
    public AnalyticManager analyticManager = new();
    public NoticeManager noticeManager = new();
    public IUserManager userManager;
    public ThirdAccountManager thridAccountManager = new();
    public string platform = "android";
    public bool isServerConfigInit;
    /// <summary>Constants that replace those of the tables; the server's win.</summary>
    public Dictionary<string, string> gameConfig = [];
    public Action rewardVideoSuccessCallback, rewardVideoFailedCallback;
    public bool isDebug;

    static SDKManager() => Frame.Resetting += static () => Instance = new();

    SDKManager() { }

    public static SDKManager Instance { get; private set; } = new();
    public static SDKManager GetInstance() => Instance;

    public static void CreateSDKMessenger(GameObject parent)
    {
        if (!parent.Exists())
            return;
        var messenger = new GameObject(Receiver);
        messenger.Transform.SetParent(parent.Transform, false);
        messenger.AddComponent<SDKMessengerLogic>();
        Bridge.AddReceiver(messenger);
    }

    public void SetSdkIsDebug(bool isDebug) => this.isDebug = isDebug;

    public void InitSDK()
    {
        if (Bridge.Host is null)
            userManager = UserManager.Instance;
        else
            StartPhone();
        UserDefault.Notices = noticeManager;
        StaticDataManager.RemoteConfig = static () => Instance.gameConfig;
        GetServerConfig();
    }

    public void GetServerConfig() => SetServerConfig(adManager.GetConfigConstant());

    /// <summary>The first that has any values holds for the whole run.</summary>
    public void SetServerConfig(string jsonData)
    {
        if (isServerConfigInit || jsonData.IsNullOrEmpty() || ReadConfig(jsonData) is not { Count: > 0 } remote)
            return;
        Log.I("ServerConfig : " + jsonData);
        isServerConfigInit = true;
        foreach (var (key, value) in remote)
            gameConfig[key] = value;
        if (nativeManager.IsNetAvailable() && remote.GetValueOrDefault("checkShopVersion") == nativeManager.GetVersionCode())
            Player.shopDataModel.ReloadCheckShopList();
    }

    /// <summary>What the server has sent wins over these.</summary>
    public void SetLocalConfig(Dictionary<string, string> config)
    {
        if (!isServerConfigInit)
        {
            gameConfig = config;
            return;
        }
        foreach (var (key, value) in config)
            gameConfig.TryAdd(key, value);
    }

    /// <summary>Whether this is a phone too old to show much of the town at once.</summary>
    public bool isBasicMode() => (nativeManager?.getOSVersion() ?? "").Split('.')[0].ToInt(0) is >= 1 and <= 7;

    public static void Copy(string str) => Instance.nativeManager.CopyClipboardByText(str);

    public void SetNotification(string time, string tagKey, string tagDesc) => noticeManager.SetNotification(time, tagKey, tagDesc);
    public void RemoveNotification(string tagKey) => noticeManager.RemoveNotification(tagKey);
    public void SetPushState(bool isOpen, string channel) => noticeManager.SetPushState(isOpen, channel);

    public void OnAnalyticEvent(string eventName, string data)
    {
        if (Logger.IsEnabled)
            Log.I($"qwm--OnAnalyticEvent:[{eventName}]-[{data}]");
        analyticManager.OnEvent(eventName, data);
    }

    /// <summary>Whether a video can be shown that pays the player for watching.</summary>
    public bool IsRewardVideoReady() => adManager.IsRewardVideoReady();

    /// <param name="scene">The place in the game that offers it.</param>
    /// <param name="successCallback">It was watched to its end. The screen that asked may be gone by then.</param>
    /// <returns>False when there was none to show; then nobody is called.</returns>
    public bool ShowRewardVdeo(string scene, Action successCallback, Action failedCallback = null)
    {
        if (!IsRewardVideoReady())
            return false;
        adManager.ShowRewardVideo(scene);
        (rewardVideoSuccessCallback, rewardVideoFailedCallback) = (successCallback, failedCallback);
        return true;
    }

    public void OnRewardVideoCompletedCallback()
    {
        if (rewardVideoSuccessCallback is null)
            return;
        Defer(this, () =>
        {
            CallOnce(ref rewardVideoSuccessCallback);
            EventManager.Instance.DispatchEvent(EventManager.EVENT_VIDEO_SUCCESS, null);
        });
    }

    public void OnRewardVideoFailedCallback()
    {
        if (rewardVideoFailedCallback is not null)
            Defer(this, () => CallOnce(ref rewardVideoFailedCallback));
    }

    /// <returns>Whether there was something to show between two levels.</returns>
    public bool ShowInterstitialAd()
    {
        if (!adManager.IsInterstitialReady())
            return false;
        adManager.ShowInterstitialAD();
        return true;
    }

    /// <summary>A film, a postcard or a question of the phone's lies over the game, and what opens now would open unseen.</summary>
    public bool IsCovered => adManager.IsCovering();

    public bool ShowBanner()
    {
        if (!adManager.IsBannerReady())
            return false;
        adManager.ShowBottomADBannar(ADManager.ADPOS_BOTTOM);
        return true;
    }

    public void HideBanner() => adManager.HiddenBottomADBannar();
    public void HideAllAds() => adManager.HiddenAllAds();

    public void showInGameAD(string data)
    {
        if (data.IsNotNullAndEmpty())
            adManager.ShowInGameAD(data);
    }

    public void hiddenInGameAD() => adManager.HiddenInGameAD();
    public bool isInGameADready() => adManager.IsInGameADready();

    /// <summary>Nothing can be pressed until the phone's answer has been dealt with, or a second tap would lead away from it.</summary>
    internal static void Defer(object owner, Action work)
    {
        object answer = new();
        ViewManager.Instance.HoldTouchMask(answer);
        owner.After(AnswerDelay, () =>
        {
            try
            {
                work();
            }
            finally
            {
                ViewManager.Instance.ReleaseTouchMask(answer);
            }
        });
    }

    /// <summary>Cleared first: the callback may start the next video.</summary>
    static void CallOnce(ref Action pending)
    {
        var callback = pending;
        pending = null;
        callback?.Invoke();
    }

    void StartPhone()
    {
        nativeManager = new NativeManager_Android();
        payManager = new PayManager_Android();
        adManager = new ADManager_Android();
        analyticManager = new AnalyticManager_Android();
        noticeManager = new NoticeManager_Android();
        userManager = UserManager_Android.Instance;
        thridAccountManager = new ThirdAccountManager_Android();
        if (isDebug)
            adManager.UseCNServer();
        adManager.Start();
        payManager.InitPay(isDebug ? "true" : "false");
    }

    static Dictionary<string, string> ReadConfig(string json)
    {
        try
        {
            return Json.Read<Dictionary<string, string>>(json);
        }
        catch (JsonException fault)
        {
            Log.E($"[SDKManager] the remote configuration can't be read: {fault.Message}");
            return null;
        }
    }
}
