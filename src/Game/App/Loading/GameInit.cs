/*
 * Runs seven start-up steps from a list filled on entry, in a fixed order: tables, server, texts,
 * models, level, notices, guide. In each frame Update idles, runs the next step, or ends the state
 * once the list is empty. The order carries meaning, since later steps use what earlier ones have
 * read. EndStep and SendStep report each step as it is done.
 */
using QTK;

/// <summary>Brings up the game's data. Every step may take its time: two idle frames between them keep the bar moving.</summary>
public sealed class GameInit : LoadingStateBase
{
    const int IdleFrames = 2;

    readonly List<Action> dolist = [];
    bool start;
    int interval;
    float pro, proMax;

    static int Milliseconds => (int)(Clock.SinceScene * 1000);

    public override void OnEnter()
    {
        Log.I("[Loading] 开始初始化配表和Model信息! (tables and models begin to load)");
        Log.I($"[ResMgr] Init total GameInit start= {Milliseconds}");
        LoadingLogic.SetProbarVisble(true);
        if (LoadingLogic.Explain.Exists())
            LoadingLogic.Explain.Value = "Loading...";
        dolist.AddRange([ReadTables, PrepareServer, ReadTexts, ReadModels, FindLevel, PrepareNotices, PrepareGuide]);
        (proMax, start) = (dolist.Count, true);
    }

    public override void Update()
    {
        if (!start)
            return;
        // With IdleFrames at 2 a step runs in every third update: in 1, 4, 7 and so on up to 19.
        // Update 22 finds the list empty and leaves.
        if (interval >= 1)
        {
            interval--;
            return;
        }
        if (dolist.Count == 0)
        {
            start = false;
            ExitState();
            return;
        }
        var step = dolist[0];
        dolist.RemoveAt(0);
        interval = IdleFrames;
        // Counted before the step runs, so one that throws still moves the bar. After the third of
        // seven steps the bar has 3/7 of this state's share.
        pro++;
        try
        {
            step();
        }
        catch (Exception fault)
        {
            // The player may still get to play.
            Log.E(fault);
        }
        LoadingLogic.SetTotalPro(Math.Clamp(pro / proMax, 0, 1));
    }

    public override void OnExit() => EndStep("27", "total GameInit end");

    public override float PartTotalPro() => 4;

    static void ReadTables()
    {
        StaticDataManager.instance.LoadAllStaticData();
        Log.I("[ResMgr] Init total GameInit end0 times {0}", Clock.SinceScene);
        SendStep("1");
    }

    static void PrepareServer()
    {
        ServerManager.Instance.Init();
        ServerManager.Instance.InitServerData();
        EndStep("21", "total GameInit end00 times");
    }

    static void ReadTexts()
    {
        LocalizedLang.InitLocalizationLang();
        // The main screen answers this by looking up a tip at once, so the texts must have been
        // read before.
        EventManager.Instance.DispatchEvent(UserEventType.LOADING_RANDOM_TIPS, null);
        EndStep("22");
    }

    static void ReadModels()
    {
        ConditionCtrl.Init();
        Player.InitModel();
        ServerManager.Instance.InitModelOver();
        // From here on the back key on the main screen asks whether to leave.
        GameConst.isFinishInit = true;
        if (GameConst.GAME_TYPE == GameConstType.MAIN)
        {
            // ReadAhead.Town takes the town's number from the user data, so it has to follow
            // Player.InitModel.
            TownModel.BeginWherePeopleAre();
            ReadAhead.Town();
        }
        AnalyticInit.OnUserSet("g_user_language", GameConst.GetLanguage(true).ToString());
        EndStep("23");
    }

    static void FindLevel()
    {
        Player.gameDataModel.InitGameVO();
        EndStep("24");
    }

    static void PrepareNotices()
    {
        MainPopManager.Instance.InitAutoBoardOrderConfig();
        PushNoticeManager.Instance.Init();
        EndStep("25", "total GameInit");
    }

    static void PrepareGuide()
    {
        GuideManager.Instance.Init();
        CrossTools.InitMainColor();
        EndStep("26");
        SendStep("2");
        Log.I("[GameInit] 初始化完毕! (loaded)");
    }

    static void EndStep(string step, string label = "times")
    {
        Log.I($"[ResMgr] Init {label} {Milliseconds}");
        SendStep(step);
    }
}
