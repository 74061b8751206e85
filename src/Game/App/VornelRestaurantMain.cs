using QTK;

/// <summary>The game's heart: brings everything up in its order, shows the loading screen, and lets all of it go on frame by frame.</summary>
public sealed class VornelRestaurantMain : Component
{
    static readonly Action<float> tellSecond = static _ => EventManager.Instance.DispatchEvent((int)UserEventType.UPDATE_TIMER, null);

    InterfaceRoot stage;
    SaveNoticeView saveNotice;

    /// <summary>Starts the game in place of whatever was on the stage. Assets must be open.</summary>
    public static void Open()
    {
        Scenes.Load("VornelRestaurantScene");
        new GameObject(nameof(VornelRestaurantMain)).AddComponent<VornelRestaurantMain>();
    }

    /// <summary>All within one call, so that the first picture already shows the loading screen.</summary>
    protected override void OnCreate()
    {
        LogTime("");
        GameViewLogicData.m_Instance.m_gameCsvType = GameCSVType.MainLine;
        GameConst.InitPackConfigData();
        Logger.IsEnabled = GameConst.GAME_MODE != GameConstMode.RELEASE;
        GameObject.AddComponent<FPSSetOrGet>();
        stage = InterfaceRoot.Open();
        if (GameConst.GAME_MODE != GameConstMode.RELEASE)
            DebugConsole.Open();
        var camera = stage.gameCamera.GameObject;

        var services = SDKManager.Instance;
        SDKManager.CreateSDKMessenger(camera);
        services.isDebug = GameConst.GAME_MODE == GameConstMode.DEBUG;
        services.InitSDK();
        ServerManager.Instance.LoginGameGetUserID();
        services.payManager.SetPayListener();
        EnterLogEvent(1);
        ProductModel.Instance.InitModel();
        CrashReporter.Instance.InitCrashReport();
        TimeManager.Instance.Schedule(this, tellSecond, 1, -1, -1);
        EnterLogEvent(2);

        AudioManager.Instance.SetAudioContainer(camera);
        AudioManager.Instance.SetMusicSwitch(UserDefault.Instance.IsMusicOn());
        AudioManager.Instance.SeEffectSwitch(UserDefault.Instance.IsEffectOn());
        EnterLogEvent(3);
        ResMgr.Instance.CheckResource();
        ResMgr.Instance.Init();
        LogTime("");
        EnterLogEvent(4);
        EnterLogEvent(5);
        string loading = GameConst.GAME_TYPE == GameConstType.MAIN ? "LoadingMainView" : "LoadingSubView";
        ViewManager.Instance.ShowView(loading, null, ViewManager.ViewLayer.NORMAL, false);
        PolygonTouchMrg.Instance.Init(stage.gameLayer, stage.uiCamera);
        EnterLogEvent(6);
        LogTime("total aaa");
    }

    protected override void OnFrame()
    {
        float dt = Clock.Delta;
        TimeManager.Instance.Update(dt);
        PolygonTouchMrg.Instance.Update(dt);
        ServerManager.Instance.Update(dt);
        AudioManager.Instance.Update(dt);
        TownMapCtrl.Instance.Update(dt);
        AnimalMrg.Instance.Update(dt);
        if (!saveNotice.Exists())
            saveNotice = SaveNoticeView.OpenIfNeeded();
        saveNotice?.Refresh(dt);
        if (Input.KeyDown(Key.Escape))
            ViewManager.Instance.OnBackPressed();
    }

    /// <summary>Who leaves may be reminded of the game.</summary>
    protected override void OnPause(bool paused)
    {
        if (paused)
            PushNoticeManager.Instance.OpenPushNotice();
        else
            PushNoticeManager.Instance.ClosePushNotice();
    }

    static void LogTime(string label) => Log.I($"[ResMgr] Init {label}= {(int)(Clock.SinceScene * 1000)}");

    /// <summary>Tells whoever counts how far the start has got.</summary>
    static void EnterLogEvent(int step)
        => AnalyticInit.OnEvent("g_loading_int", SerializeHelper.ToJson(new Dictionary<string, int> { ["g_enter_step"] = step }));
}
