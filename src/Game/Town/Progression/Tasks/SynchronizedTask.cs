/*
 * Runs as a loading state that compares the stored record's version with that of the task table.
 * OnEnter either leaves at once, when there is nothing to fit, or has StarySynchronized work out
 * the finished tasks and fill FinishTaskId. Update then hands them to the town one per call and
 * leaves on the first call that finds the list empty. The record's Finish flag stays false in
 * between, so an interrupted run can be resumed.
 */
using Newtonsoft.Json;
using QTK;

/// <summary>Fits the player's progress to a new table of tasks while the game loads, one finished task a frame.</summary>
public sealed class SynchronizedTask : LoadingStateBase
{
    public const string VO_KEY = "SynchronizedTask";

    public SynchronizedTaskVO vo;
    /// <summary>Finished tasks that the town has yet to hear of.</summary>
    public List<int> FinishTaskId = [];

    static TownTaskModel taskModel => Player.townTaskModel;
    static int Milliseconds => (int)(Clock.SinceScene * 1000);

    public override void OnEnter()
    {
        Log.I("[ResMgr] Init total SynchronizedTask start= " + Milliseconds);
        InitVo();
        QZStoryManager.Instance.InitStoryEngine();
        var received = taskModel.GetAllReceiveTaskList();
        if (vo.Version.IsNotNullAndEmpty() || received.Count > 0)
        {
            StarySynchronized(taskModel.Version, received);
            return;
        }
        Log.Yellow($"[SynchronizedTask] 首次运行,不同步任务进度!旧版本：{vo.Version}-新版本：{taskModel.Version} (first start: tasks stay; old version, new version)");
        vo.Version = taskModel.Version;
        SaveVo();
        ExitState();
    }

    public override void Update()
    {
        // The last task is handled and saved in one call, and the exit comes with the next; a
        // fitting that found no finished tasks exits here straight away.
        if (FinishTaskId is not [var id, .. var rest])
        {
            ExitState();
            return;
        }
        FinishTaskId = rest;
        TownSlotManager.Instance.CoverSlotData(TownTaskModel.Rows.GetItem(id));
        if (rest.Count > 0)
            return;
        // Set only after the last slot is covered: if the game stops earlier, the saved false
        // makes the next start fit again from the same TaskId.
        vo.Finish = true;
        Player.qzStoryModel.ClearStoryDataBase();
        SaveVo();
        Log.Yellow("[SynchronizedTask] 任务同步完毕! (tasks fitted to the new table)");
    }

    public override void OnExit()
    {
        Log.I("[ResMgr] Init total SynchronizedTask end {0}", Milliseconds);
        SendStep("100");
    }

    public void InitVo()
    {
        try
        {
            vo = Store.Get(VO_KEY) is { Length: > 0 } text ? Json.Read<SynchronizedTaskVO>(text) : null;
        }
        catch (JsonException fault)
        {
            Log.W($"[SynchronizedTask] its record can't be read, so the tasks are fitted anew: {fault.Message}");
        }
        // Covers an empty store as well as unreadable text; the new record has an empty version
        // and counts as finished.
        vo ??= new();
    }

    public void SaveVo()
    {
        Store.Set(VO_KEY, Json.Write(vo));
        taskModel._saveData();
        Player.characterModel.SaveDirty();
    }

    /// <summary>A fitting that was cut off begins again, with the tasks that it had.</summary>
    public void StarySynchronized(string Version, List<TownTaskVO> TaskVoList)
    {
        var received = TaskVoList.ConvertAll(static task => task.TaskID);
        if (vo.Finish && vo.Version == Version)
        {
            Log.I($"[SynchronizedTask]  任务进度没有更新!旧版本：{vo.Version}-新版本：{Version} (tasks stay; old version, new version)");
            taskModel.CheckNewTask(received);
            ExitState();
            return;
        }
        // An unfinished record keeps its own list, because the received tasks may already have
        // been changed by the run that was cut off.
        if (vo.Finish || vo.TaskId is not { Count: > 0 })
            vo.TaskId = received;
        Log.I("任务更新数据->" + Json.Write(vo.TaskId) + " (tasks of the new table)");
        // Yesterday's gift, if it is still waiting, must not be written off with the earlier ones.
        int missed = taskModel.CheckedIsMissOpenGift();
        FinishTaskId = taskModel.GetCompleteTaskListN(vo.TaskId, "Local");
        // The line above marks all earlier days as claimed, so the missed day had to be read
        // before it. On day 5 with gift 4 waiting, days 1 to 4 are marked and 4 is taken out
        // again; 0 removes nothing.
        taskModel.TownReceiveAwardList.Remove(missed);
        taskModel.UpdateSynchronizedFinish();
        taskModel.CheckNewTask(FinishTaskId);
        if (FinishTaskId.Count == 0 && vo.Finish)
            return;
        (vo.Finish, vo.Version) = (FinishTaskId.Count == 0, Version);
        SaveVo();
    }
}
