using QTK;

/// <summary>Shows new players the way: plays the guides that are due, one at a time, and brings the props one after another.</summary>
public sealed class GuideManager : MonoSingleton<GuideManager>
{
    /// <summary>What the guides' own camera shows, in front of everything else.</summary>
    public const int ObjectLayer = 13;

    /// <summary>The player had guides left when the game started. Otherwise nothing here wakes up.</summary>
    public bool mIsOpenGuide;
    /// <summary>The guide that is playing; -1 while there is none.</summary>
    public int GuideID = -1;
    /// <summary>Which part of a lesson on moving letters is shown: 1 the word with the keys, 2 the letters.</summary>
    public int GuideStep = 1;
    /// <summary>The slot that was built last.</summary>
    public int GuideSlotId;
    /// <summary>The slot whose countdown a guide keeps from being tapped; 0 for none.</summary>
    public int DisableSlotId;
    /// <summary>The slot to which a guide leads the eye; 0 for none. The next task's bubble gives way there.</summary>
    public int FocusedSlotId;
    public bool QuickBuideFree;
    /// <summary>A guide waits for a touch anywhere.</summary>
    public bool GotitClickAny;
    public bool GuiThrough;
    /// <summary>The guide that a developer is writing, and its trigger.</summary>
    public string mSetCmdName = "";
    public GuideStartType mSetCmdType;

    [Optional] public GameObject mGuideLayer;
    [Optional] public Camera GuideCamera, UiCamera;
    [Optional] public Canvas GuideUICanvas, UiCanvas;
    /// <summary>The open level and its screen.</summary>
    [Optional] public GameViewLogic mGameViewLogic;
    [Optional] public GameUIViewLogic mGameUIViewLogic;
    /// <summary>The row of the task list that has started the guide.</summary>
    [Optional] public GameObject mGuideTaskItem;

    public readonly GuideModel mGuideModel = new();
    public readonly List<GuideData> mGuideList = [];
    /// <summary>Guides that wait until the player is on the main screen.</summary>
    public readonly Queue<GuideData> mCacheQueue = new();

    readonly Queue<GuideData> mWaitQueue = new();
    readonly ResLoader mResLoader = new();
    ICommand playCmd;
    /// <summary>The FileName of the guide that is playing.</summary>
    string playCmdName = "";
    AwaitCrossWordCmd mCurCrossWordCmd;
    /// <summary>The guide of the prop that is about to fly to its button.</summary>
    GuideData mStageFunOpen;
    string mParentName;
    bool isWheelLocked;
    /// <summary>The next guide lets the player look at the town first.</summary>
    bool isWaitingForLook;

    /// <summary>The level of the main line, whatever is being played.</summary>
    public static int Level => Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine).level_id;

    /// <summary>A guide is about to start, and pop-ups wait for it. Without guides nobody would take that back.</summary>
    public bool HasOpenGuide { get => (field || isWaitingForLook) && mIsOpenGuide; set; }

    /// <summary>The level that opens brings a new prop, which is still to fly to its button.</summary>
    public bool BringsProp => mStageFunOpen is not null;

    public GuideViewLogic GuideView { get => field.Exists() ? field : null; private set; }
    public SpotlightViewLogic SpotlightView => GuideView?.SpotlightView;
    public HighlightViewLogic HighlightView => GuideView?.HighlightView;
    public FingerViewLogic FingerView => GuideView?.FingerView;
    public DialogueViewLogic DialogueView => GuideView?.DialogueView;
    public InterceptViewLogic InterceptView => GuideView?.InterceptView;

    /// <summary>The mask lies over everything, but a slot may be pressed through it.</summary>
    public bool IsSlotOffered => InterceptView is { TouchSlot.Count: > 0 };

    static bool IsSyncing => ServerManager.Instance.IsSyncServerData;
    static TownCamera Town => QZStoryManager.Instance.m_townCamera is var town && town.Exists() ? town : null;

    public void Init()
    {
        mGuideModel.InitModel();
        mGuideList.Clear();
        mGuideList.AddRange(GuideTable.Read(mResLoader));
        mIsOpenGuide = mGuideList.Exists(IsUnfinished);
        InitView();
    }

    public void InitView()
    {
        if (!mIsOpenGuide)
            return;
        OpenOverlays();
        GameObject.GetOrAdd<GuideTriggers>().Listen();
    }

    public void CloseGuide()
    {
        FinishAllCmd();
        HideGuide();
        GetComponent<GuideTriggers>()?.Clear();
    }

    public void HideGuide() => GuideView?.ShowOverlays(false);
    public void ShowGuide() => GuideView?.ShowOverlays(true);

    public bool IsInGuide() => mIsOpenGuide;
    public bool IsPlayGuide() => playCmd is not null;

    public GuideData GetGuideDataById(int id) => mGuideList.Find(row => row.id == id);
    public GuideData GetGuideDataByName(string jsonName) => mGuideList.Find(row => row.FileName == jsonName);

    /// <summary>The unfinished guides that fit, the most urgent first; null when there is none.</summary>
    public List<GuideData> GetPlayCmd(Predicate<GuideData> func)
        => func is not null && mGuideList.FindAll(row => func(row) && IsUnfinished(row)) is { Count: > 0 } rows
            ? [.. rows.OrderByDescending(static row => row.Priority)]
            : null;

    /// <summary>Lets pop-ups wait for a guide that is about to be announced.</summary>
    public void CheckOpenGuideByInfo(GuideStartType openType, int subType)
    {
        if (mIsOpenGuide && !IsSyncing && GetPlayCmd(row => row.StartsOn(openType, subType) && row.FitsLevel()) is not null)
            HasOpenGuide = true;
    }

    public void PlayCmd(Predicate<GuideData> func)
    {
        // The guides' own view opens with the first of them: that calls nobody in.
        if (GetPlayCmd(func) is not { } rows)
            return;
        Enqueue(mWaitQueue, rows);
        PlayNext();
    }

    public void PlayCacheQueue()
    {
        if (IsPlayGuide() || mCacheQueue.Count == 0 || !IsAtHome())
            return;
        mWaitQueue.Enqueue(mCacheQueue.Dequeue());
        PlayNext();
    }

    public void PlayGuideCmd(GuideData guideData)
    {
        if (guideData.FileName == playCmdName || ReadScript(guideData) is not { } script || !OpenOverlays())
            return;
        Log.I("GuideManager.PlayCmd:" + guideData.FileName);
        // All is set before the first command runs: the script may end within this call.
        var command = playCmd = CmdFactory.Instance.CreateCommands(script);
        (playCmdName, GuideID, mSetCmdName) = (guideData.FileName, guideData.id, "");
        GuideCamera.SetSelfActive(true);
        ViewManager.Instance.HoldBackKey(this);
        ClearView();
        mGuideModel.ReportStart(guideData);
        EventManager.Instance.DispatchEvent(UserEventType.PLAY_GUIDE, null);
        command.RegisteListener(OnCmdFinish);
        CmdSystem.Instance.PlayCmd(command);
    }

    /// <summary>Ends the guide that is playing. Unless it has saved itself, it comes again with its trigger.</summary>
    public void FinishCmd() => playCmd?.Finish();

    /// <param name="onlyMasked">Leaves guides alone that keep no touches away.</param>
    public void FinishAllCmd(bool onlyMasked = false)
    {
        if (onlyMasked && !isWaitingForLook && InterceptView is not { GameObject.ActiveSelf: true })
            return;
        mWaitQueue.Clear();
        FinishCmd();
    }

    public void FinishAllGuide()
    {
        FinishAllCmd();
        foreach (var row in mGuideList)
            FinishGuide(row.FileName);
    }

    public void FinishGuide(string name) => mGuideModel.AddFinish(name);

    public void OpenGuideByID(int id)
    {
        if (IsSyncing)
            return;
        FinishAllCmd();
        if (GetGuideDataById(id) is { } row)
            PlayGuideCmd(row);
    }

    public void OnSlotBuilded(int slotId)
    {
        GuideSlotId = slotId;
        Enqueue(mCacheQueue, GetPlayCmd(static row => row.StartsOn(GuideStartType.SlotBuilded)));
        PlayCacheQueue();
    }

    /// <summary>The player has completed a timed task without help.</summary>
    public void OnBuildComplete()
    {
        FinishCmd();
        while (mCacheQueue.TryDequeue(out var row))
            FinishGuide(row.FileName);
    }

    public void AddSkipGuideListener() => EventManager.Instance.AddEventListener(UserEventType.GUIDE_CLICK, OnAnyClick);
    public void RemoveSkipGuideListener() => EventManager.Instance.RemoveEventListener(UserEventType.GUIDE_CLICK, OnAnyClick);

    /// <summary>Whether a swiped word may count: a guide can wait for a certain one.</summary>
    public bool CrossWordValid(string word)
    {
        if (mCurCrossWordCmd is null)
            return true;
        if (!mCurCrossWordCmd.Takes(word))
            return false;
        EventManager.Instance.DispatchEvent(UserEventType.GUIDE_CROSS_WORD_END, word);
        return true;
    }

    public void SetCrossWordCmd(AwaitCrossWordCmd cmd) => mCurCrossWordCmd = cmd;

    /// <summary>The screen counts who has locked its wheel, so a guide does it once at most.</summary>
    public void LockWheel(bool isLocked)
    {
        if (isLocked == isWheelLocked)
            return;
        isWheelLocked = isLocked;
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.BAN_OPERTION, isLocked);
    }

    /// <summary>During a guide only the slots that it names can be pressed.</summary>
    public bool AllowsSlot(GameObject anchor) => !IsPlayGuide() || InterceptView?.SlotIsTouch(anchor) is true;

    public void SetTownTouchVisible(bool active)
    {
        if (active)
            Town?.ReleaseTouches(this);
        else
            Town?.HoldTouches(this);
    }

    /// <summary>Whether a prop's button is shown. A new one is not, until it has flown to its place.</summary>
    public bool GetOpenState(string key)
    {
        if (Level < FirstLevelOf(key))
            return false;
        int prop = key.ToInt();
        if (!mIsOpenGuide || mStageFunOpen is not null || GetPlayCmd(row => row.StartsOn(GuideStartType.NewFunction, prop)) is not [var guide, ..])
            return true;
        mStageFunOpen = guide;
        if (GetNameByFunctionId(prop) is { } name && GameObject.Find(name) is { } button)
        {
            mParentName = button.Transform.Parent.Name;
            button.SetActive(false);
        }
        return false;
    }

    /// <returns>Whether a new prop is on its way.</returns>
    public bool PlayFunctionOpenAnim()
    {
        if (mStageFunOpen is not { SubType: var prop })
            return false;
        mStageFunOpen = null;
        if (GetNameByFunctionId(prop) is not { } name || (GameObject.Find(name) ?? GameObject.Find($"{mParentName}/{name}")) is not { } button
            || !OpenOverlays())
            return false;
        GuideView.PlayNewFunAnim(button, prop, () =>
        {
            if (!button.Exists())
                return;
            button.SetActive(true);
            EventManager.Instance.DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, prop);
        });
        return true;
    }

    public static string GetNameByFunctionId(int id) => (GuideNewFunctionType)id switch
    {
        GuideNewFunctionType.Lightning => "Shandian",
        GuideNewFunctionType.Hint => "Tishi",
        GuideNewFunctionType.Finger => "Shouzhi",
        _ => null,
    };

    public void SetPlayCmd(string cmdName, GuideStartType type) => (mSetCmdName, mSetCmdType) = (cmdName, type);

    public bool IsOpenCosplay() => mGuideModel.IsOpenCosplay();
    public void SetCosplayOpenState(bool open) => mGuideModel.SetCosplayOpenState(open);
    public bool IsFinishCosplayAnim() => mGuideModel.IsFinishCosplayAnim();
    public void SetFinishCosplayAnim(bool open) => mGuideModel.SetFinishCosplayAnim(open);

    /// <summary>What is lifted out of the town stays where the town has it, however its camera moves.</summary>
    protected override void OnLateFrame()
    {
        if (!IsPlayGuide() || !GuideCamera.Exists() || Town?.GetComponent<Camera>() is not { } town)
            return;
        (GuideCamera.Transform.Position, GuideCamera.OrthographicSize, GuideCamera.SortAxis) = (town.Transform.Position, town.OrthographicSize, town.SortAxis);
    }

    bool IsUnfinished(GuideData row) => !mGuideModel.IsFinish(row.FileName);
    void OnAnyClick(int tag, object data) => FinishCmd();

    void Enqueue(Queue<GuideData> queue, List<GuideData> rows)
    {
        foreach (var row in rows ?? [])
            if (!queue.Contains(row) && row.FileName != playCmdName)
                queue.Enqueue(row);
    }

    /// <summary>A guide may have finished others that were waiting behind it.</summary>
    void PlayNext()
    {
        while (!IsPlayGuide() && !isWaitingForLook && mWaitQueue.Count > 0)
            if (HidesHome())
                LetLook();
            else if (mWaitQueue.Dequeue() is var next && IsUnfinished(next))
                PlayGuideCmd(next);
    }

    /// <summary>A guide that answers the player's own press, in a dialog, is not kept waiting.</summary>
    static bool HidesHome() => !TimeToLook.IsOver && MainPopManager.Instance.currentSceneType == CurrentSceneType.MAIN
        && !QZStoryManager.Instance.isStorying && !ViewManager.Instance.HasOpenDialog;

    /// <summary>What the guide is about to show must not be pressed before.</summary>
    void LetLook()
    {
        isWaitingForLook = true;
        ViewManager.Instance.HoldTouchMask(this);
        TimeToLook.Then(() =>
        {
            isWaitingForLook = false;
            ViewManager.Instance.ReleaseTouchMask(this);
            PlayNext();
        });
    }

    /// <summary>However a guide ends, it leaves nothing on the screen and nothing locked.</summary>
    void OnCmdFinish(ICommand cmd)
    {
        if (cmd != playCmd)
            return;
        (playCmd, playCmdName, GuideID, DisableSlotId, FocusedSlotId, mGuideTaskItem) = (null, "", -1, 0, 0, null);
        QuickBuideFree = GotitClickAny = GuiThrough = HasOpenGuide = false;
        SetTownTouchVisible(true);
        RemoveSkipGuideListener();
        LockWheel(false);
        GuideView?.PutAway();
        mGuideModel.ReportEnd("g_tutorial_end");
        GuideCamera.SetSelfActive(false);
        ViewManager.Instance.ReleaseBackKey(this);
        PlayNext();
    }

    string ReadScript(GuideData guide)
    {
        string name = guide.FileName;
        if (name is "Guide_1_001_1" or "Guide_1_001_2")
            name += $"_{GameConst.GetLanguage(true)}" is var suffix && Assets.Has<TextAsset>(name + suffix) ? suffix : "_en";
        // A developer's draft lies beside the save.
        if (name == mSetCmdName && FileExplore.ReadFile(DataFolder.File(name + ".txt")) is { } draft)
            return draft;
        if (mResLoader.LoadSync<TextAsset>(name) is { } script)
            return script.Text;
        Log.E($"[Guide] {name} has no script");
        HasOpenGuide = false;
        return null;
    }

    /// <summary>Makes what is missing: the views are cleared when the server's game replaces ours.</summary>
    bool OpenOverlays()
    {
        if (!ViewManager.Instance.canvas.Exists())
            return false;
        if (!GuideCamera.Exists())
            InitCamera();
        if (GuideView is not null)
            return true;
        GuideView = ViewManager.Instance.ShowView<GuideViewLogic>(null, ViewManager.ViewLayer.MESSAGE, false)?.GetComponent<GuideViewLogic>();
        return GuideView is not null;
    }

    void InitCamera()
    {
        UiCanvas = ViewManager.Instance.canvas;
        UiCamera = UiCanvas.Camera;
        GuideCamera = Views.Create("GuideCamera").Name("GuideCamera").Layer(ObjectLayer, true).GetComponent<Camera>();
        GuideUICanvas = GuideCamera.GameObject.GetComponentInChildren<Canvas>();
        mGuideLayer = GuideUICanvas.Transform.Find("GuideLayer").GameObject;
        GuideCamera.SetSelfActive(false);
    }

    static void ClearView()
    {
        ViewManager.Instance.CloseView(GameObject.Find("AlertView(Clone)"), false);
        ViewManager.Instance.CloseView(GameObject.Find("ExtraWordsView(Clone)"), false);
    }

    static bool IsAtHome() => !QZStoryManager.Instance.isStorying && ViewManager.Instance.openViewIdx == 0
        && GameObject.FindComponent<MainUIViewLogic>() is { m_Current_TopSub: MainUIInfoType.ALL };

    static int FirstLevelOf(string prop)
    {
        foreach (string entry in StaticDataManager.instance.getConfigConstant("LevelFunOpenCondition", "2001,8|2002,4|2003,6").Split('|'))
            if (entry.Split(',') is [var key, var level] && key == prop)
                return level.ToInt();
        return 0;
    }
}
