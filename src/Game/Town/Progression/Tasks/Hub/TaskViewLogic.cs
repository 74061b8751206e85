using QTK;

/// <summary>
/// Where stars are spent: the day's tasks under the bar of its gift, and the album on two more tabs. After a usual close it waits out of sight
/// for its next opening.
/// </summary>
[PrefabPath("TaskView")]
public sealed class TaskViewLogic : DialogLogic
{
    public const int TaskTab = 0, FriendTab = 1, PhotoTab = 2;

    const string ViewName = "TaskView";
    const float EntryGap = 5;
    const float LongestList = 600;
    /// <summary>What the panel needs above and below the list, or the album.</summary>
    const float AroundList = 254, AroundNotice = 170, BelowList = 26, AlbumPanel = 810;
    /// <summary>Tells the town events that the player found them here.</summary>
    const int EventsFromTasks = 3;

    public static readonly TopUIInfoType[] TopSub = [TopUIInfoType.COIN, TopUIInfoType.MONEY, TopUIInfoType.STAR];

    public static TaskViewLogic taskLogic;
    public static bool isOpen;

    static GameObject cacheObjectParent;

    public Text titleTxt;
    public RectTransform Panel;
    /// <summary>In the order of the tabs, each with a child "select".</summary>
    public List<Transform> BtnList;
    public GameObject photoRedPoint, characterRedPoint;
    public TaskGiftBar giftNode;
    public GameObject TaskNode;
    public ListView scrollView;
    /// <summary>A notice in the list's place, for players whose list has no town events.</summary>
    public TaskNoticePanels Notices;
    public AlbumCollectionLogic AlbumCollectionLogic;
    /// <summary>All that a large photo covers.</summary>
    public GameObject nodeMid;
    public GameObject StarGiftIconParent;

    [NotCopied] public TaskViewData Data;
    /// <summary>False while a notice stands in the list's place.</summary>
    [NotCopied] public bool isShowTaskNode = true;
    [NotCopied] public bool isCanShowTaskCompletePanel = true;
    [NotCopied] public bool isAddEventItem;
    /// <summary>The prosperity level that the next task waits for.</summary>
    [NotCopied] public int confit_BoomingLevel;
    /// <summary>A task has just been started: no row takes a press.</summary>
    [NotCopied] public bool isTouchBtn;
    [NotCopied] public int lastSelectIndex;

    /// <summary>Rows whose stars are in flight or that are leaving. The list must not be made anew under them.</summary>
    readonly HashSet<TaskItemLogic> busyRows = [];
    bool isHiding;
    bool isClaimed;

    static TaskViewLogic() => Frame.Resetting += static () => (taskLogic, isOpen, cacheObjectParent) = (null, false, null);

    static TownTaskModel Tasks => Player.townTaskModel;

    /// <summary>Between two visits it is kept out of sight.</summary>
    public override bool HasPlayer => isOpen && taskLogic == this;

    /// <summary>It is open, and nothing is under way in it.</summary>
    public bool IsIdle => isOpen && this.Exists() && busyRows.Count == 0 && !isHiding && !isClaimed;

    /// <param name="action">Called when it has moved in.</param>
    public static void Show(TaskViewData _data, Action action)
    {
        if (isOpen || QZStoryManager.Instance.isStorying)
            return;
        if (taskLogic.Exists())
            taskLogic.Reopen(_data, action);
        else
            ViewManager.Instance.ShowView<TaskViewLogic>(_data, ViewManager.ViewLayer.NORMAL, true, action);
    }

    public static void AlbumUpdateRedPoint(int eventType, object val) => Player.albumCollectionModel.Unlock(eventType, val);

    public override void OnEnter()
    {
        (Data, taskLogic, isOpen, isHiding, isTouchBtn) = (DataOrNew<TaskViewData>(), this, true, false, false);
        // Whoever looks here himself needn't be led here.
        MainPopManager.Instance.popDic.Remove(MainPopId.TASK);
        MainPopManager.Instance.Turns.Forget(HomeTurn.NewDay);
        ViewManager.Instance.SetOpenViewIdx(1);
        TownCamera.Current?.HoldTouches(this);
        DispatchEvent(UserEventType.POLYGONTOUCH_IGNORE_CLICK, new HoldChange(this, true));
        AddEventListener(UserEventType.START_STORY, StartStoryEvent);
        AddEventListener(UserEventType.ALBUM_PHOTO_SHOWBIGPIC, AlbumPhotoSHowBigPic);
        AddEventListener(CustomEvent.EventTypeVal.CloseTaskView, CloseSelf);
        InitRedPoint();
        TopUIViewLogic.PushSub(new() { cKey = GameObject, uiList = TopSub }, false);
        DispatchEvent(UserEventType.TOP_ADD_SUB_UPDATE, ShopViewLogic.topUIInfoTypeData);
        DispatchEvent(UserEventType.MAIN_PUSH_SUB_UPDATE, MainUIInfoType.EMPTY);
        CookBookManager.Instance.ViewJumping = false;
        giftNode.Begin(this);
        UpdateView(false, TaskTab);
        if (Data.isPlayGiftBarParticle)
            giftNode.PlayGiftBarParicle();
        else
            giftNode.GiftIconAni(true);
        if (!isClaimed && !TaskGiftBar.hasGift())
            IntroduceEvents();
        ShowStarGift();
    }

    public override void OnExit() => Leave(null);

    /// <param name="leadOn">What it opens comes before whatever waits to pop up.</param>
    void Leave(Action leadOn)
    {
        if (!isOpen || taskLogic != this)
        {
            leadOn?.Invoke();
            return;
        }
        isOpen = false;
        base.OnExit();
        busyRows.Clear();
        RemoveEventListener(UserEventType.START_STORY);
        RemoveEventListener(UserEventType.ALBUM_PHOTO_SHOWBIGPIC);
        RemoveEventListener(CustomEvent.EventTypeVal.CloseTaskView);
        ViewManager.Instance.SetOpenViewIdx(-1);
        TownCamera.Current?.ReleaseTouches(this);
        DispatchEvent(UserEventType.POLYGONTOUCH_IGNORE_CLICK, new HoldChange(this, false));
        giftNode.End();
        AlbumCollectionLogic.CloseDetailAtOnce();
        scrollView.RemoveAllItems();
        foreach (var cloud in StarGiftIconParent.GetComponentsInChildren<StarGiftCloudLogic>(true))
            cloud.CloseView(false);
        TopUIViewLogic.PopSub(GameObject);
        DispatchEvent(UserEventType.MAIN_POP_SUB_UPDATE, null);
        Park();
        DispatchEvent(EventManager.EVENT_CLOSE_VIEW, ViewName);
        leadOn?.Invoke();
        DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
    }

    protected override void OnDestroy()
    {
        if (taskLogic == this)
            (taskLogic, isOpen) = (null, false);
        base.OnDestroy();
    }

    /// <summary>The key first closes what the album shows. A view that waits out of sight leaves it to others.</summary>
    public override bool OnBackPressed()
    {
        if (!isOpen)
            return false;
        if (IsIdle && !isPlayAnimation && AlbumCollectionLogic.CanBackPress())
            CloseViewAin();
        return true;
    }

    public override void SetLocalization(int tag, object data)
    {
        titleTxt.Value = LocalizedLang.GetUIValueByKey(lastSelectIndex switch
        {
            FriendTab => LangTypeKey.lobby_carpet_1,
            PhotoTab => LangTypeKey.Memory,
            _ => LangTypeKey.Reci_Source1,
        });
        foreach (var entry in scrollView.items)
            entry.GetComponent<EventTaskItemLogic>().SetLocalization();
    }

    /// <summary>Moves out and stays for the next opening.</summary>
    public void hide(Action closeCallback)
    {
        if (!isOpen || isHiding)
            return;
        isHiding = true;
        ExitAnimation(() => Leave(closeCallback));
    }

    /// <summary>Moves out before a story, whose start then closes it. If none starts, it comes back with what has changed.</summary>
    public void MakeWay(Action startStory)
    {
        if (!HasPlayer)
        {
            startStory();
            return;
        }
        isHiding = true;
        ExitAnimation(() =>
        {
            isHiding = false;
            startStory();
            if (HasPlayer)
                EnterAnimation(null);
        });
    }

    public void onClickCloseView()
    {
        if (IsIdle)
            hide(null);
    }

    public void OnClickSelf() => giftNode.HideAwardNode();
    public void SetCanShowTaskCompletePanel(bool isShow) => isCanShowTaskCompletePanel = isShow;
    public int GetConfit_BoomingLevel() => confit_BoomingLevel;

    /// <summary>Shows all anew, unless a row is busy: that one asks again when it is through.</summary>
    /// <param name="isTaskComplete">A task has just left the list, and the bar fills.</param>
    public void UpdateView(bool isTaskComplete, int index)
    {
        if (!IsIdle)
            return;
        // The gift comes before any notice: behind "all done" the last one could never be claimed.
        if (isTaskComplete ? giftNode.Fill() : OpenGiftAwardView(false))
        {
            ShowLastRows();
            return;
        }
        isTouchBtn = false;
        _setTaskNodeView(index);
        if (!isShowTaskNode)
            return;
        Tasks.SetLocalization();
        if (!isTaskComplete)
            giftNode.ShowDay();
        var entries = Tasks.GetReceiveTaskList_Event();
        ShowEntries(entries);
        AutoRunTask(entries);
    }

    /// <summary>Claims a gift that is due. The chest pays in this same tick, and opens the hub again when it is through.</summary>
    /// <returns>Whether there was one.</returns>
    public bool OpenGiftAwardView(bool isTaskComplete)
    {
        int today = Tasks.IsOpenTaskGift(isTaskComplete);
        int day = today >= 1 ? today : Tasks.CheckedIsMissOpenGift();
        if (day < 1 || !IsIdle || Tasks.GetGigftDataDay(day) is not { } gift)
            return false;
        if (today < 1)
            Log.Yellow("检测到未领取的天数奖励礼包：" + day + " (this day's gift is not claimed yet)");
        isClaimed = true;
        Tasks.ReceiveAward(day, true);
        // Any of today's tasks will do when the one that was started last is not on record, as after a server's game.
        if (today >= 1)
        {
            Tasks.UpdateDay(Tasks.GetTownTaskVO(Tasks.curTaskID)?.TaskID ?? Tasks.GetAllReceiveTaskList()[^1].TaskID);
            DispatchEvent(UserEventType.TASK_UPDATE, null);
        }
        var chest = new TaskView_openbox_nodeData { RewardList = gift.GetAwardList(), reportTag = InfoReportSource.TaskRewardBox };
        ViewManager.Instance.ShowView<TaskView_openbox_nodeLogic>(chest, ViewManager.ViewLayer.NORMAL, false);
        this.After(0.1, () => CloseView(false));
        return true;
    }

    public void OnShowTaskNode()
    {
        Log.I("显示任务界面 (tasks)");
        if (lastSelectIndex != TaskTab)
            UpdateView(false, TaskTab);
    }

    public void OnShowFriendNode()
    {
        Log.I("显示相册人物界面 (album: people)");
        if (characterRedPoint.ActiveSelf)
            Player.albumCollectionModel.SaveCharacterOpen(false);
        ShowAlbum(FriendTab, PhotoType.Character);
    }

    public void OnShowPhotoNode()
    {
        Log.I("显示剧情相册页面 (album: photos)");
        if (photoRedPoint.ActiveSelf)
            Player.albumCollectionModel.SavePhotoOpen(false);
        ShowAlbum(PhotoTab, PhotoType.Album);
    }

    public void OnFriendNodePointerDown(int type) => Highlight(type);
    public void OnFriendNodePointerExit(int type) => Highlight(lastSelectIndex);

    /// <summary>Fetches what the package has left out.</summary>
    public void OnConfirm() => hide(static () =>
    {
        HotPatchManager.Instance.ResetVersionFile();
        HotPatchManager.Instance.ManualDownload(null);
        ViewManager.Instance.ShowView<HotViewLogic>(new HotViewData(null, false, false, null), ViewManager.ViewLayer.NORMAL, true);
    });

    public void OnOpenBoomingView() => hide(static () =>
    {
        // Nothing pops up in the pause between the two.
        ViewManager.Instance.SetOpenViewIdx(1);
        Tween.After(0.3, static () =>
        {
            ViewManager.Instance.SetOpenViewIdx(-1);
            var prosperity = ProsperityLevelManager.Instance;
            bool isOpened = prosperity.JudgeProsperitySysIsOpen() && prosperity.GetCurProsperityLevel() >= 1;
            prosperity.ShowProsLevelInfoView(new() { openStatus = isOpened ? OpenStatus.Opened : OpenStatus.Closed });
        });
    });

    /// <summary>With every task done, only levels are left.</summary>
    public void onClickCompleteNothing()
    {
        if (Tasks.GetTaskCompleteState() > 1)
        {
            CommonCompleteViewLogic.showLevelOver();
            return;
        }
        CommonCompleteViewLogic.showLevelNotOver(() =>
        {
            if (!IsIdle)
                return;
            DispatchEvent(CustomEvent.EventTypeVal.CloseTaskView, null);
            GameViewLogicData.Instance.GameCsvType = GameCSVType.MainLine;
            UILOGO2Logic.Show(new(), Player.gameDataModel.DoPlayStageLogic);
        });
    }

    internal void SetBusy(TaskItemLogic row, bool isBusy)
    {
        if (isBusy)
            busyRows.Add(row);
        else
            busyRows.Remove(row);
    }

    void Reopen(TaskViewData data, Action action)
    {
        var views = ViewManager.Instance;
        views.AddViewToLayer(GameObject, ViewManager.ViewLayer.NORMAL);
        // On top of the stack again, for the back key.
        views.PopViewLogic(this);
        views.PushViewLogic(this);
        viewData = data;
        OnEnter();
        isPlayAnimation = true;
        EnterAnimation(() =>
        {
            if (!this.Exists())
                return;
            EndEnterAnimation();
            if (GuideManager.Instance.mIsOpenGuide)
                DispatchEvent(EventManager.EVENT_SHOW_VIEW_ANI_END, ViewName);
            action?.Invoke();
        });
    }

    void Park()
    {
        if (!cacheObjectParent.Exists())
            (cacheObjectParent = new(IdleObjects.Name)).SetActive(false);
        Transform.SetParent(cacheObjectParent.Transform, false);
    }

    void StartStoryEvent(int tag, object data) => OnExit();

    void CloseSelf(int tag, object data) => hide(null);
    void AlbumPhotoSHowBigPic(int tag, object data) => nodeMid.SetActive(data is not true);

    void InitRedPoint()
    {
        photoRedPoint.SetActive(!Player.albumCollectionModel.IsPhotoOpen());
        characterRedPoint.SetActive(!Player.albumCollectionModel.IsCharacterOpen());
    }

    void ShowAlbum(int tab, PhotoType type)
    {
        if (!IsIdle)
            return;
        InitRedPoint();
        _setTaskNodeView(tab);
        AlbumCollectionLogic.UpdateData(0, type);
    }

    void _setTaskNodeView(int index)
    {
        ShowTab(index);
        if (index != TaskTab || TaskNotice.Choose(isCanShowTaskCompletePanel, ref confit_BoomingLevel) is not { } notice)
            return;
        isShowTaskNode = false;
        giftNode.SetSelfActive(false);
        if (ABTestManager.Instance.GetEventState())
        {
            ShowEntries([new EventTaskVO().SetEventTaskType(notice)]);
            return;
        }
        TaskNode.SetActive(false);
        Notices.ShowAsPanel(notice, this);
        Panel.SetSize(1, AroundNotice + Notices.RectTransform.Height);
    }

    void ShowTab(int index)
    {
        (isShowTaskNode, lastSelectIndex) = (true, index);
        Notices.SetSelfActive(false);
        TaskNode.SetActive(index == TaskTab);
        giftNode.SetSelfActive(index == TaskTab);
        AlbumCollectionLogic.SetSelfActive(index != TaskTab);
        if (index != TaskTab)
            Panel.SetSize(1, AlbumPanel);
        Highlight(index);
        SetLocalization(0, null);
    }

    /// <summary>The day is over: its full bar stays in sight until the chest comes.</summary>
    void ShowLastRows()
    {
        ShowTab(TaskTab);
        if (scrollView.ItemCount == 0)
            Panel.SetSize(1, AroundList);
    }

    void Highlight(int index)
    {
        for (int i = 0; i < BtnList.Count; i++)
            BtnList[i].Find("select").SetSelfActive(i == index);
    }

    /// <summary>The panel is as high as its list, up to a limit.</summary>
    void ShowEntries(List<EventTaskVO> entries)
    {
        scrollView.RemoveAllItems();
        _addEventItem(entries);
        scrollView.UpdateList(entries, this);
        float height = MathF.Min(LongestList, entries.Sum(static entry => EventTaskItemLogic.HeightOf(entry) + EntryGap));
        float around = giftNode.GameObject.ActiveSelf ? AroundList : AroundNotice;
        var list = (RectTransform)TaskNode.Transform;
        list.SetSize(1, height);
        list.AnchoredPosition = list.AnchoredPosition with { Y = BelowList - around };
        Panel.SetSize(1, around + height);
        scrollView.scrollRect.VerticalPosition = 1;
    }

    void _addEventItem(List<EventTaskVO> entries)
    {
        var events = Player.sceneEventModel;
        if (!ABTestManager.Instance.GetEventState() || events.CurSceneEventRestID > 0)
            return;
        var offered = events.GetSceneEventListNew(events.ExitShopEventRestaurantID_NEW());
        entries.AddRange(offered);
        isAddEventItem |= offered.Count > 0;
    }

    void IntroduceEvents()
    {
        if (!isAddEventItem)
            return;
        EventManager.Instance.DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, GuideNewFunctionType.SceneEvent);
        Player.sceneEventModel.sceneEventViewFrom = EventsFromTasks;
    }

    void ShowStarGift()
    {
        const StarGiftScene Scene = StarGiftScene.StarGift_TaskView;
        if (Player.starGiftModel.GetStarGiftType(Scene) is not ((StarGiftType.StarGift_Video or StarGiftType.StarGift_IAP) and var type))
            return;
        ViewManager.Instance.ShowItem<StarGiftCloudLogic>(new StarGiftCloudData { giftScene = Scene, giftType = type }, StarGiftIconParent, this);
        StarGiftViewLogic.StarGiftEvent(type, Scene, "g_starGift_show");
    }

    void AutoRunTask(List<EventTaskVO> entries)
    {
        if (entries is not [{ type: EventTaskType.TASK, TaskVo: { IsDone: false } task }, ..])
            return;
        var row = scrollView.GetItem(0).GetComponent<EventTaskItemLogic>().taskItem;
        QZStoryAutoRun.Instance.TriggerCmd(RunCmdType.RUN_TASK, () =>
        {
            if (!row.Exists() || !IsIdle)
                return;
            Log.Yellow($"StoryTask-->:任务：{task.TaskID}-状态：{task.TaskStatus} (task, state)");
            row.AutoTaskRun();
        });
    }
}
