using QTK;
using static TownTaskState;

/// <summary>A task in the list: it is paid for here, counts down here, and is ticked off here.</summary>
public sealed class TaskItemLogic : Component, IListItem<TownTaskVO, TaskViewLogic>
{
    const string VideoPlace = "13";
    const float LockSeconds = 3.5f;
    const int PaidWithStars = 0, PaidWithVideo = 1;

    public Image icon;
    public Text Text, Details;
    public GameObject main, Addition;
    public Slider ProgressNode;
    public GameObject FillArea;
    public Text progressText;

    /// <summary>The groups of buttons: complete, start with stars, start with stars or a video, and the countdown's.</summary>
    public GameObject btn_CompleteNode, btn_starNode, btn_starAndAdNode, btn_quickNode;
    /// <summary>Each has the children "BtnText", "Num" and "star".</summary>
    public Transform startNode_starBtn, quickNode_starBtn, starAndAdNode_starBtn;
    public GameObject quickNode_quickBtn;
    public Text timerText;
    public TaskRowMotion Motion;

    [NotCopied] public ITownTaskVO IVO;
    [NotCopied] public bool isRunTimer;
    [NotCopied] public bool isPlayStarAni = true;

    long shownSeconds = -1;

    public TownTaskVO data { get; set; }
    public TaskViewLogic parentLogic { get; set; }

    static TownTaskModel Tasks => Player.townTaskModel;
    static TownModel Town => Player.townModel;
    static TownTaskManager Manager => TownTaskManager.Instance;

    /// <summary>Where the player's stars would pay for it now; null when they don't.</summary>
    public Transform PayableButton
        => data is { TaskStatus: STOP } && IVO.PropNum <= Player.itemDataModel.GetItemNum((int)EItemID.Star) ? StarButton : null;

    Transform StarButton => btn_quickNode.ActiveSelf ? quickNode_starBtn : btn_starAndAdNode.ActiveSelf ? starAndAdNode_starBtn : startNode_starBtn;
    bool TakesPresses => parentLogic.IsIdle && !parentLogic.isTouchBtn;

    public void Init()
    {
        IVO = data.Row;
        UpdateView();
    }

    /// <summary>A task that is done leaves the list as soon as the player sees it there.</summary>
    public void UpdateView()
    {
        SetLocalization();
        ShowProgress();
        icon.Sprite = data.Icon.IsNullOrEmpty() ? null : parentLogic.Load<Sprite>(IVO.Icon);
        main.SetActive(IVO.TaskLevel == 1);
        Addition.SetActive(IVO.TaskLevel != 1);
        ShowSeconds(data.Timer);
        ShowBtnNode();
        if (data.TaskStatus == COMPLETE)
            Retire();
        else if (!data.isShow)
        {
            EventManager.Instance.DispatchEvent(UserEventType.GUIDE_START_TASK, this);
            Motion.EnterAnimation(() => Tasks.SetTaskIsShow(data.TaskID));
        }
    }

    public void SetLocalization()
    {
        Text.Value = StoryTools.ParseDialogText(IVO.Description);
        Details.Value = IVO.DetailsTxt.IsNullOrEmpty() ? "" : StoryTools.ParseDialogText(IVO.DetailsTxt);
        Details.SetSelfActive(Details.Value.Length > 0);
        foreach (var button in new[] { startNode_starBtn, quickNode_starBtn, starAndAdNode_starBtn })
            button.Find("Num").GetComponent<Text>().Value = IVO.PropNum < 1 ? LocalizedLang.GetUIValueByKey(LangTypeKey.Free) : $"{IVO.PropNum}";
    }

    public void ShowBtnNode() => ShowBtnNode((TownTaskType)IVO.TaskType, data.TaskStatus, (EItemID)IVO.Props);

    public void ShowBtnNode(TownTaskType type, TownTaskState state, EItemID itemType)
    {
        bool countsDown = type is TownTaskType.BUILD or TownTaskType.Timer or TownTaskType.PROP_TIMER;
        bool isReady = state is COMPLETE or TODO_COMPLETE;
        bool startsAtOnce = state == STOP && (type == TownTaskType.NORMAL || countsDown && data.Timer < 1);
        btn_CompleteNode.SetActive(isReady);
        btn_starNode.SetActive(startsAtOnce && itemType == EItemID.Star);
        btn_starAndAdNode.SetActive(startsAtOnce && itemType == EItemID.AD_Star);
        btn_quickNode.SetActive(!isReady && countsDown && data.Timer >= 1);
        quickNode_starBtn.SetSelfActive(state == STOP);
        quickNode_quickBtn.SetActive(state == STASRT);
        isRunTimer = state == STASRT && countsDown;
    }

    /// <summary>The stars are taken only once the task's town is shown, in the tick in which it starts.</summary>
    public void OnStartTaskClick_Star()
    {
        if (!TakesPresses || data.TaskStatus != STOP || IVO.PropNum >= 1 && !Manager.CanPay((int)EItemID.Star, IVO.PropNum))
            return;
        parentLogic.isTouchBtn = true;
        InTown(() =>
        {
            isPlayStarAni = IVO.PropNum >= 1;
            if (isPlayStarAni && !Manager.IsConsumerProps((int)EItemID.Star, IVO.PropNum))
            {
                parentLogic.isTouchBtn = false;
                return;
            }
            if (isPlayStarAni)
                data.Spend_type = PaidWithStars;
            TaskTypeHandel();
        });
    }

    public void OnStartTaskClick_AD()
    {
        if (TakesPresses && data.TaskStatus == STOP)
            InTown(TriggerAdTask);
    }

    /// <summary>The reward counts even if the list has been made anew or closed while the video ran, and only once.</summary>
    public void TriggerAdTask() => RewardVideo.Show(VideoPlace, () =>
    {
        if (data.TaskStatus != STOP || Tasks.GetTownTaskVO(data.TaskID) != data)
            return;
        (isPlayStarAni, data.Spend_type) = (false, PaidWithVideo);
        TaskTypeHandel();
    });

    /// <summary>Begins the task: books its stars and all that it changes. Flight and story only show it, and touches wait until the story has begun.</summary>
    public void TaskTypeHandel()
    {
        ViewManager.Instance.HoldTouchMask(this);
        TownSlotManager.Instance.SetSlotCosplayBtnVisibleToTask(false, false);
        Manager.TriggerTask(data);
        QZStoryManager.Instance.curTaskID = data.TaskID;
        if (IVO.StoryID > 0)
            Player.qzStoryModel.AddInterruptStoryId(IVO.StoryID, data.TaskID);
        Player.itemDataModel.UseItem((int)EItemID.Star, IVO.PropNum, EItemChgReason.None, InfoReportSource.TaskUse);
        if (!isPlayStarAni)
        {
            PlayStory();
            return;
        }
        this.After(LockSeconds, () => parentLogic.isTouchBtn = false);
        InfoReport.ReportSceneUIToTask(MainUIViewLogic.toTaskType);
        parentLogic.SetBusy(this, true);
        Motion.PlayStarAni(StarButton, IVO.PropNum, PalyStoryFunc);
    }

    public void OnQuickTask()
    {
        if (!TakesPresses || data.TaskStatus != STASRT)
            return;
        if (!data.CountsOnSlot)
        {
            Manager.mShowQuickBuildView(data, RefreshHub);
            return;
        }
        var offer = new QuickBuildViewData { slotID = IVO.BuildID, taskVo = data, callback = () => Town.CompleteBuilding(IVO.BuildID) };
        offer.callback += RefreshHub;
        ViewManager.Instance.ShowView<QuickBuildViewLogic>(offer, ViewManager.ViewLayer.NORMAL, true);
    }

    public void onClickCompleteBtn()
    {
        if (!TakesPresses || data.TaskStatus != TODO_COMPLETE)
            return;
        if (data.TaskType == TownTaskType.BUILD)
        {
            Log.I("任务界面执行-打开选择装扮 (task list: a look is chosen)");
            TownSlotManager.Instance.BuildSlotLogic(IVO.BuildID, 0);
        }
        if (data.CountsOnSlot)
        {
            // In the other town no plate is there to hear of it.
            Town.SetSlotVoStatus(IVO.BuildID, SlotBuildStatus.SBS_COSPLAYED);
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.DestoryQuickBuildComplete, IVO.BuildID);
        }
        Tasks.PlayFinishStory(data.TaskID, RefreshHub);
    }

    /// <summary>Presses the button that is shown.</summary>
    public void AutoTaskRun()
    {
        if (btn_CompleteNode.ActiveSelf)
            onClickCompleteBtn();
        else if (data.TaskStatus == STASRT)
            OnQuickTask();
        else
            OnStartTaskClick_Star();
    }

    protected override void OnFrame()
    {
        if (!isRunTimer)
            return;
        long left = data.CountsOnSlot ? Town.GetCompleteTime(IVO.BuildID) : data.GetCompleteTaskTime(true);
        ShowSeconds(Math.Max(0, left));
        if (left >= 1 && data.TaskStatus == STASRT)
            return;
        if (data.TaskStatus == STASRT)
            Tasks.SetTaskVoStatus(data.TaskID, TODO_COMPLETE);
        ShowBtnNode();
        RefreshHub();
    }

    /// <summary>Static, since callbacks may arrive long after this row was destroyed.</summary>
    static void RefreshHub()
    {
        if (TaskViewLogic.taskLogic is { lastSelectIndex: TaskViewLogic.TaskTab } hub)
            hub.UpdateView(false, TaskViewLogic.TaskTab);
    }

    /// <summary>The row stays through the journey. If it is taken away all the same, nothing has been paid.</summary>
    void InTown(Action start)
    {
        parentLogic.SetBusy(this, true);
        Manager.InTownOf(IVO.Map, () =>
        {
            if (!this.Exists())
                return;
            parentLogic.SetBusy(this, false);
            start();
        });
    }

    void PalyStoryFunc()
    {
        bool startsAtOnce = data.TaskType is TownTaskType.NORMAL or TownTaskType.BUILD;
        // Its story tells that the task is under way; the row would already say "Done".
        if (!startsAtOnce || IVO.StoryID <= 0)
            ShowBtnNode();
        if (startsAtOnce)
            Play();
        else
            this.After(0.5, Play);

        void Play()
        {
            parentLogic.SetBusy(this, false);
            PlayStory();
        }
    }

    void PlayStory()
    {
        if (IVO.StoryID > 0)
            parentLogic.MakeWay(Start);
        else
            Start();

        void Start()
        {
            Manager.PlayTaskStory(data, mStoryEndHandel);
            ViewManager.Instance.ReleaseTouchMask(this);
        }
    }

    /// <summary>Without a story the hub is still open.</summary>
    void mStoryEndHandel()
    {
        RefreshHub();
        if (data is { TaskType: TownTaskType.Timer, TaskStatus: STASRT } && data.GetCompleteTaskTime(false) > 0)
            Manager.mShowQuickBuildView(data, RefreshHub);
    }

    void Retire()
    {
        var hub = parentLogic;
        Tasks.SetTaskVoStatus(data.TaskID, END);
        hub.isCanShowTaskCompletePanel = false;
        hub.SetBusy(this, true);
        btn_CompleteNode.SetActive(false);
        Motion.ExitAnimation(() =>
        {
            hub.SetBusy(this, false);
            hub.UpdateView(true, TaskViewLogic.TaskTab);
        });
    }

    /// <summary>The progress of the task's chain; this task counts once it is complete.</summary>
    void ShowProgress()
    {
        var (done, total) = data.TaskProgress.Split('/') is [var first, var second] ? (first.ToInt(), second.ToInt()) : (0, 0);
        if (data.TaskStatus != COMPLETE)
            done--;
        ProgressNode.SetSelfActive(total > 0);
        if (total <= 0)
            return;
        FillArea.SetActive(done > 0);
        (progressText.Value, ProgressNode.Value) = ($"{done}/{total}", (float)done / total);
    }

    void ShowSeconds(long seconds)
    {
        if (seconds != shownSeconds)
            timerText.Value = TimeManager.Instance.GetSecondString(shownSeconds = seconds, true);
    }
}
