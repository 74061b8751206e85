using QTK;
using static OpenViewType;

/// <summary>Starts a task that has been paid for, plays its story, and shows what follows.</summary>
public sealed class TownTaskManager : QTK.Singleton<TownTaskManager>
{
    /// <summary>The player sees where they have arrived before anything happens there.</summary>
    const float ArrivalSeconds = 1;

    public readonly List<OpenViewType> ActionList = [];

    TownTaskManager() { }

    static TownTaskModel Tasks => Player.townTaskModel;
    static ItemDataModel Items => Player.itemDataModel;

    /// <summary>Tells a player who has too few where more are to be had.</summary>
    public bool CanPay(int Props, int num)
    {
        if (Items.GetItemNum(Props) >= Math.Max(1, num))
            return true;
        StarLackAlertViewLogic.Show(StarLackAlertViewLogic.Stars);
        return false;
    }

    /// <returns>Whether the price has been taken.</returns>
    public bool IsConsumerProps(int Props, int num) => CanPay(Props, num) && Items.Spend(Props, num);

    /// <summary>Does something in a map's town: at once if that is shown, otherwise after the journey, with touches kept away meanwhile.</summary>
    public void InTownOf(string map, Action act)
    {
        int townID = QZStoryManager.Instance.GetSelectTownMap(map);
        if (townID < 1)
        {
            act();
            return;
        }
        ViewManager.Instance.HoldTouchMask(this);
        Player.townModel.OpenTownMapByTownID(townID, () =>
        {
            this.After(ArrivalSeconds, () =>
            {
                ViewManager.Instance.ReleaseTouchMask(this);
                act();
            });
        }, SwitchMapSource.Task);
    }

    /// <summary>Changes the state of the task and its slot. The town shows it when the story gets there.</summary>
    public void TriggerTask(TownTaskVO vo)
    {
        Tasks.curTaskID = vo.TaskID;
        Log.I($"TaskStory：触发任务{vo.TaskID}-------------------------------- (task begins)");
        switch (vo.TaskType)
        {
            case TownTaskType.NORMAL:
                Tasks.TaskItemComplete(vo.TaskID);
                break;
            case TownTaskType.BUILD or TownTaskType.PROP_TIMER:
                if (vo.TaskType == TownTaskType.BUILD)
                    TownSlotManager.Instance.BuildSlotLogic(vo.BuildID, vo.TaskID);
                else
                    TownSlotManager.Instance.PropTimerLogic(vo.BuildID, vo.TaskID);
                Tasks.SetTaskVoStatus(vo.TaskID, vo.Timer > 0 ? TownTaskState.STASRT : TownTaskState.COMPLETE);
                break;
            case TownTaskType.Timer when vo.TaskStatus != TownTaskState.TODO_COMPLETE:
                vo.SetTaskTime();
                Tasks.SetTaskVoStatus(vo.TaskID, TownTaskState.STASRT);
                break;
        }
    }

    /// <summary>Calls back after the story; at once for a task that has none.</summary>
    public void PlayTaskStory(TownTaskVO vo, Action StoryEndCallBack)
    {
        Log.I("TaskStory：播放剧情" + vo.StoryID + " (its story begins)");
        if (vo.Row is { StoryID: > 0 } row)
        {
            QZStoryManager.Instance.StartStoryById(row.StoryID, End, row.TaskID);
            return;
        }
        End();

        void End()
        {
            AddStoryEndAction(vo.TaskID);
            StoryEndCallBack?.Invoke();
        }
    }

    /// <summary>One thing follows a story: a second story, or else the slot's countdown, or else the recipes.</summary>
    public void AddStoryEndAction(int TaskID)
    {
        if (TownTaskModel.Rows.GetItem(TaskID) is not { } row)
            return;
        ActionList.Clear();
        if (row.RestStoryID > 0)
            ActionList.Add(REST_STORY);
        if (row.BuildID > 0)
            ActionList.Add(BUILD_SLOT);
        if (row.TaskType == (int)TownTaskType.PROP_TIMER)
            ActionList.Add(BUILD_SLOT);
        if (row.RecipeID.Length > 0 || row.GetFoodDataList().Count > 0)
            ActionList.Add(RECIPE);
        CheckShowAcitonListView(row, NORMAL);
    }

    /// <summary>Shows this follow-up if it is waiting, otherwise the first one.</summary>
    public void CheckShowAcitonListView(ITownTaskVO vo, OpenViewType type)
    {
        if (ActionList is not [var first, ..])
            return;
        ShowActionView(ActionList.Contains(type) ? type : first, vo);
        ActionList.Remove(type);
    }

    public void ShowActionView(OpenViewType type, ITownTaskVO vo)
    {
        switch (type)
        {
            case RECIPE or FOOD:
                // A book that has yet to arrive begins the cooking when it has landed.
                if (Player.cookBookModel.IsFinishOpen())
                    CookBookManager.Instance.CheckCookBookCollectComplete();
                CookBookManager.Instance.CookBookFunctionOpen();
                break;
            case REST_STORY:
                mPlayRestStory(vo);
                break;
            case BUILD_SLOT:
                mShowBuildSlot(vo);
                break;
        }
    }

    public void mPlayRestStory(ITownTaskVO vo)
    {
        Log.I("触发闲时剧情:" + vo.RestStoryID + " (a story for in between begins)");
        Tween.After(0.01, () => QZStoryManager.Instance.StartStoryById(vo.RestStoryID, () => Log.I("闲时剧情播放完毕:" + vo.RestStoryID + " (the story for in between is over)"), -1));
    }

    public void mShowBuildSlot(ITownTaskVO vo) => TownSlotManager.Instance.CreateSlotBuildTimerBySlotId(vo.BuildID);

    /// <summary>Offers to hurry a task's own countdown.</summary>
    /// <param name="callback">Called when the player has ended it.</param>
    public void mShowQuickBuildView(TownTaskVO vo, Action callback)
    {
        var offer = new QuickBuildViewData { taskVo = vo, callback = () => Tasks.SetTaskVoStatus(vo.TaskID, TownTaskState.TODO_COMPLETE) };
        offer.callback += callback;
        ViewManager.Instance.ShowView<QuickBuildViewLogic>(offer, ViewManager.ViewLayer.NORMAL, true);
    }
}
