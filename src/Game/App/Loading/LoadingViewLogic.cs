/*
 * Drives the loading states in a fixed order and turns their shares into one progress value.
 * OnEnter queues the states and sums their shares, and Begin opens the gate for OnFrame after a
 * short wait. OnFrame updates the present state, and when that has called ExitState it enters the
 * next or calls LoadFinish. States report through SetTotalPro, which adds the part done of the
 * present one to totalPro.
 */
using QTK;

/// <summary>Loads the game, one state after another, while a single bar fills. What comes then is up to the screens made from it.</summary>
public abstract class LoadingViewLogic : BaseViewLogic
{
    const float FirstPictureSeconds = 0.05f;

    [Optional] public DownLoadScrollbar DownLoadScrollbar;
    [Optional] public Text Explain;

    [NotCopied] public LoadingViewData Data;
    [NotCopied] public LoadingStateBase mState;
    [NotCopied] public List<LoadingStateBase> mStateList = [];
    /// <summary>Screens that are there already and wait to be shown.</summary>
    [NotCopied] public List<BaseViewLogic> mPreViewList = [];
    [NotCopied] public bool startLoading;
    [NotCopied] public bool isFinish;
    /// <summary>The shares of all that is done, and of all that there is to do.</summary>
    [NotCopied] public float totalPro, totalProMax;

    static int Milliseconds => (int)(Clock.SinceScene * 1000);

    public static void SendStep(string step) => AnalyticInit.GameLoading("g_loading", step, Milliseconds);

    public override void OnEnter()
    {
        Data = viewData as LoadingViewData ?? new();
        AddEventListener(UserEventType.INIT_LOCALLIZED_MODEL, UpdateLocalized);
        SetPro(0);
        StartLoad();
    }

    public override void OnExit() => RemoveEventListener(UserEventType.INIT_LOCALLIZED_MODEL);

    /// <summary>All is loaded.</summary>
    protected virtual void LoadFinish() { }

    protected virtual void UpdateLocalized(int tag, object val) { }

    /// <param name="subPer">How far the present state is, from 0 to 1.</param>
    public void SetTotalPro(float subPer) => SetPro(Math.Clamp((totalPro + (mState?.PartTotalPro() ?? 0) * subPer) / totalProMax, 0, 1));

    public void SetPro(float subPer)
    {
        if (DownLoadScrollbar.Exists())
            DownLoadScrollbar.SetSize(subPer);
    }

    public void SetProbarVisble(bool b) => DownLoadScrollbar.SetSelfActive(b);

    public void AddPreView(string viewName, BaseViewLogic go)
    {
        // A view handed over twice is kept once, so it is not shown twice later.
        if (!mPreViewList.Contains(go))
            mPreViewList.Add(go);
    }

    public void ExitState()
    {
        // The full share is added only here. With two states of 4 each, the second one half done
        // gives (4 + 4 * 0.5) / 8 = 0.75.
        totalPro += mState?.PartTotalPro() ?? 0;
        mState = null;
    }

    protected override void OnFrame()
    {
        if (isFinish || !startLoading)
            return;
        mState?.Update();
        // A state that ended in its update is followed by the next in the same frame, whose own
        // first update comes a frame later.
        if (mState is not null)
            return;
        if (mStateList.Count == 0)
        {
            // Set before LoadFinish, so a fault in there does not make it run again in the next
            // frame.
            isFinish = true;
            AnalyticInit.GameLoadFinish("g_loading_finish");
            LoadFinish();
            return;
        }
        // Set before OnEnter, because a state may report progress or even end itself in there.
        mState = mStateList[0];
        mStateList.RemoveAt(0);
        mState.OnEnter();
    }

    void StartLoad()
    {
        bool isMain = GameConst.GAME_TYPE == GameConstType.MAIN;
        if (GameConst.RES_TYPE == ResConstType.BASE && ResMgr.Instance.CheckNeedDownloading())
            AddState(new CheckUpdate());
        AddState(new GameInit());
        if (isMain)
        {
            AddState(new SynchronizedTask());
            AddState(new LoadTown());
        }
        AddState(new LoadUI());
        AnalyticInit.EnterGame("g_opengame", SDKManager.Instance.noticeManager.GetPushOpenValue());
        AnalyticInit.EnterGamePushNotice();
        // Summed after the last AddState; a state added later would be missing from the whole. The
        // floor of 1 below keeps SetTotalPro from dividing by zero.
        totalProMax = mStateList.Sum(static state => state.PartTotalPro());
        if (totalProMax <= 0)
            totalProMax = 1;
        Log.I($"totalProMax = {totalProMax}");
        this.After(FirstPictureSeconds, Begin);
    }

    void AddState(LoadingStateBase state)
    {
        (state.LoadingLogic, state.ResLoader) = (this, resLoader);
        mStateList.Add(state);
    }

    void Begin()
    {
        startLoading = true;
        SDKManager.Instance.nativeManager.removeLaunch();
    }
}
