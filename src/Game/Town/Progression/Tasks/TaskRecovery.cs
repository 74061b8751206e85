using Newtonsoft.Json;
using QTK;
using static TownTaskState;

/// <summary>Brings the tasks into line after the server's game has replaced this one, or after the table of tasks has changed.</summary>
public static class TaskRecovery
{
    static SerializableDataMap<int, ITownTaskVO> Rows => TownTaskModel.Rows;

    extension(TownTaskModel tasks)
    {
        /// <summary>Takes the server's tasks in place of these, unless these are of a later day. Saves nothing.</summary>
        /// <param name="data">Each task's state by its id.</param>
        public void CheckServerData(object data)
        {
            var theirs = StatesOf(data);
            if (theirs.Count == 0)
                return;
            int theirDay = tasks.GetCompleteTaskDay([.. theirs.Keys]);
            if (tasks.GetCompleteTaskDay(tasks.GetLocalTaskIdList()) > theirDay)
            {
                // Foods and recipes become the server's, whose game has not had those of the later tasks.
                foreach (var task in tasks.ReceiveTaskDic.Values.Where(task => task.IsDone && task.Day >= theirDay))
                    if ((TownTaskState)theirs.GetValueOrDefault(task.TaskID) is not (COMPLETE or END))
                        tasks.Owe(task.TaskID);
                return;
            }
            tasks.removeAllData();
            foreach (var (id, state) in theirs)
                if (Rows.GetItem(id) is { } row)
                    tasks.Record(row, Enum.IsDefined((TownTaskState)state) ? (TownTaskState)state : STOP);
            if (ServerManager.Instance.GetServerItem(ServerKey.ClaimedDay) == $"{tasks.GetTaskDay()}" && tasks.AllTaskCompleteOnDay(-1))
                tasks.ReceiveAward(tasks.GetTaskDay(), false);
        }

        public List<int> GetServerDoList(object data) => [.. StatesOf(data).Keys];
        public List<int> GetLocalTaskIdList() => [.. tasks.ReceiveTaskDic.Keys];

        /// <summary>The latest day among these tasks.</summary>
        public int GetCompleteTaskDay(List<int> list) => list.Select(id => tasks.GetLastAvailableTask(Rows.GetItem(id))?.Day ?? -1).Append(1).Max();

        /// <summary>A task that is switched off stands for the one that came before it.</summary>
        public ITownTaskVO GetLastAvailableTask(ITownTaskVO row)
        {
            for (int left = Rows.list.Count; left > 0 && row is { Disabled: true, PreposeTaskList: [var id, ..] } && Rows.GetItem(id) is { } before; left--)
                row = before;
            return row;
        }

        /// <summary>Works out all that must be done by now, given the tasks that were received, and marks the earlier days' gifts as claimed.</summary>
        /// <param name="source">For the report: "server" or "Local".</param>
        public List<int> GetCompleteTaskListN(List<int> list, string source)
        {
            tasks.AddTaskCoverAnalytic(list, source);
            if (list.Count == 0)
                return [];
            var done = new SortedSet<int>();
            foreach (var row in list.Select(Rows.GetItem).OfType<ITownTaskVO>())
            {
                done.UnionWith(row.PreposeTaskList);
                if (!row.Disabled && tasks.GetTownTaskVO(row.TaskID) is { IsDone: true } or { IsUnderWay: true, Timer: < 1 })
                    done.Add(row.TaskID);
            }
            for (int day = tasks.GetCompleteTaskDay(list) - 1; day >= 1; day--)
            {
                done.UnionWith(tasks.GetDayTaskList(day).Select(static row => row.TaskID));
                tasks.ReceiveAward(day, false);
            }
            tasks.TownTaskCompleteList = [.. done];
            // A copy: callers use theirs up.
            return [.. done];
        }

        /// <summary>Settles today's countdowns. What a task that ends here grants is paid when the player is back in the town.</summary>
        public void UpdateSynchronizedFinish()
        {
            foreach (var row in tasks.GetDayTaskList(-1))
                if (tasks.GetTownTaskVO(row.TaskID) is { } task)
                    Settle(tasks, task, row);
            Log.I("任务更新完毕：" + Summary(tasks) + " (tasks after the update: days done, day, done today, states)");
            tasks.AddTaskCoverFinish();
        }

        /// <summary>Nobody is left with an empty list while the table has more to do.</summary>
        public void CheckNewTask(List<int> list)
        {
            if (list.Count == 0)
                return;
            // Each computer may have done one of two tasks that a third waits for.
            foreach (var task in tasks.OfDay(-1).Where(static task => task.TaskStatus == END).ToList())
                Array.ForEach(task.SuccessorTaskList, next => tasks.AddTaskItem(next, true));
            int day = tasks.GetCompleteTaskDay(list);
            var tomorrow = tasks.GetDayTaskList(day + 1).FirstOrDefault();
            if (tasks.TaskDayComplete(day))
                tasks.AddTaskItem(tomorrow?.TaskID ?? -1, true);
            else if (tasks.IsAllCompleteTaskList(day))
            {
                if (Rows.GetItem(list.Max()) is { } last)
                    Array.ForEach(last.SuccessorTaskList, next => tasks.AddTaskItem(next, true));
                else if (tomorrow is not null && tasks.GetTownTaskVO(tomorrow.TaskID) is null)
                    tasks.Record(tomorrow);
            }
            Log.I("检测新任务：" + Summary(tasks) + " (looks for new tasks: days done, day, done today, states)");
        }

        /// <summary>Hands finished tasks to the town, which gives their slots the finished look. Empties the list.</summary>
        public void StepUpdateTaskData(List<int> FinishTaskId)
        {
            QZStoryManager.Instance.InitStoryEngine();
            foreach (int id in FinishTaskId)
                TownSlotManager.Instance.CoverSlotData(Rows.GetItem(id));
            FinishTaskId.Clear();
        }
    }

    static void Settle(TownTaskModel tasks, TownTaskVO task, ITownTaskVO row)
    {
        if ((int)task.TaskType != row.TaskType && task.Timer >= 1)
        {
            // One that has ended must not come back onto the list.
            if (task.IsDone)
                return;
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.DestoryQuickBuildComplete, task.CountsOnSlot ? task.BuildID : null);
            tasks.CompleteAndOwe(task);
            Log.I("-检测当前计时任务类型已更改,直接修改为完成任务状态：" + task.TaskStatus + " (a timed task has changed its kind: it counts as done)");
        }
        else if (task is { TaskStatus: STASRT, CountsOnSlot: true, Timer: >= 1 } && Player.townModel.GetCompleteTime(task.BuildID) <= 0)
        {
            tasks.SetTaskVoStatus(task.TaskID, TODO_COMPLETE);
            Log.I("-检测当前计时任务进行覆盖操作，道具计时/建造计时(服务器覆盖/或本地时间已到)->直接更改：" + task.TaskStatus + " (a countdown on a slot has ended, or did on the server)");
        }
        else if (task is { TaskStatus: STASRT, TaskType: TownTaskType.Timer } && task.GetCompleteTaskTime(true) <= 0)
        {
            tasks.SetTaskVoStatus(task.TaskID, TODO_COMPLETE, false);
            Log.I("-检测当前计时任务进行覆盖操作，纯耗时任务(服务器覆盖/或本地时间已到)->直接更改：" + task.TaskStatus + " (a countdown has ended, or did on the server)");
        }
        if (task is not { IsUnderWay: true, Timer: < 1 })
            return;
        tasks.CompleteAndOwe(task);
        Log.I("-特殊处理普通任务状态为1/3，taskID-" + task.TaskID + " (a task without a countdown was left half done)");
    }

    static Dictionary<int, int> StatesOf(object data)
    {
        try
        {
            return ServerValue.Read<Dictionary<int, int>>(data) ?? [];
        }
        catch (JsonException fault)
        {
            Log.W("[Tasks] the server's tasks can't be read: " + fault.Message);
            return [];
        }
    }

    static string Summary(TownTaskModel tasks) => $"已完成的天数：{string.Join(',', tasks.TownReceiveAwardList)},当前任务天数{tasks.GetTaskDay()}"
        + $"_当前进度：{tasks.GetDayCompleteTaskNum(-1)}-状态：{string.Join(',', tasks.GetReceiveTaskDicState())}";
}
