using QTK;

/// <summary>Leads the player through the days: each task that ends brings its successors, and each day that ends its gift.</summary>
public static class TaskDays
{
    static SerializableDataMap<int, ITownTaskVO> Rows => TownTaskModel.Rows;

    extension(TownTaskModel tasks)
    {
        /// <returns>Whether the task is new on the player's list.</returns>
        public bool AddTaskItem(int taskID, bool isAnalyticData)
        {
            if (Rows.GetItem(taskID) is not { Disabled: false } row || tasks.GetTownTaskVO(taskID) is not null || !tasks.CheckeTaskPrepose(taskID))
                return false;
            var task = tasks.Record(row);
            Log.I("添加任务:" + taskID + " (task added)");
            tasks._saveData();
            if (isAnalyticData)
            {
                TaskReports.Accept(task);
                AnalyticInit.TownTaskAnalytic();
            }
            return true;
        }

        /// <summary>Whether all that a task waits for is done.</summary>
        public bool CheckeTaskPrepose(int taskID)
            => Rows.GetItem(taskID) is { } row && Array.TrueForAll(row.PreposeTaskList, id => tasks.GetTownTaskVO(id) is { IsDone: true });

        /// <summary>A successor of the next day begins that day at once; today's gift is then claimed as one that was missed.</summary>
        public void _addNewTask(int taskID, bool isAnalyticData)
        {
            if (tasks.GetGigftDataDay(tasks.GetTaskDay()) is null)
            {
                Log.E("没有礼包数据，任务ID-" + taskID + " (no gift for this task)");
                return;
            }
            foreach (int next in tasks.GetTownTaskVO(taskID).SuccessorTaskList)
                tasks.AddTaskItem(next, isAnalyticData);
            if (tasks.CheckedIsMissOpenGift() is > 0 and var waiting)
                ServerManager.Instance.SaveServerItem(ServerKey.ClaimedDay, $"{waiting - 1}");
        }

        /// <param name="day">-1 for today.</param>
        public bool AllTaskCompleteOnDay(int day)
        {
            day = tasks.DayOrToday(day);
            if (day < 1 || day != tasks.GetTaskDay())
                return day >= 1 && day < tasks.GetTaskDay();
            if (tasks.GetGigftDataDay(day) is { } gift)
                return tasks.GetDayCompleteTaskNum(-1) == gift.TheXDayFinishTaskNumber;
            Log.E($"没有找到当天{day}的礼包数据！ (no gift for this day)");
            return false;
        }

        /// <summary>Whether as many of today's tasks have ended as a day's gift asks for.</summary>
        public bool TaskDayComplete(int day)
        {
            if (tasks.GetGigftDataDay(day) is { } gift)
                return tasks.GetDayCompleteTaskNum(-1) >= gift.TheXDayFinishTaskNumber;
            Log.E($"pkt:没有获取到第{day}天的礼包数据！ (no gift for this day)");
            return false;
        }

        /// <summary>All of today's tasks are done, and its gift has not been claimed.</summary>
        public bool HasDayGift => tasks.GetTaskDay() is var today && !tasks.TownReceiveAwardList.Contains(today)
            && tasks.GetGigftDataDay(today) is { } gift
            && tasks.OfDay(today).Count(static task => task.IsDone && !task.Disabled) >= gift.TheXDayFinishTaskNumber;

        /// <summary>When the day's last story is over the list opens by itself: its bar fills, and the gift opens.</summary>
        public void OfferDayGift()
        {
            if (tasks.HasDayGift)
                MainPopManager.Instance.Turns.Ask(HomeTurn.DayGift, () =>
                {
                    // The player may have looked there himself meanwhile.
                    if (tasks.HasDayGift)
                        TaskViewLogic.Show(null, null);
                });
        }

        public bool IsAllCompleteTaskList(int day) => tasks.OfDay(day).All(static task => task.TaskStatus == TownTaskState.END);

        /// <summary>After a day's gift: receives what a task leads to, and forgets the days before that.</summary>
        public void UpdateDay(int taskID)
        {
            if (!tasks.AllTaskCompleteOnDay(-1))
                return;
            if (tasks.GetTownTaskVO(taskID) is not { } task)
            {
                Log.E($"任务：{taskID}不存在 (no such task)");
                return;
            }
            if (Array.FindAll(task.SuccessorTaskList, next => tasks.AddTaskItem(next, true)) is [.., var last])
                tasks.RemoveAllNoDayTask(Rows.GetItem(last).Day);
            tasks._saveData();
            tasks.SaveTaskToServer();
        }

        public void RemoveAllNoDayTask(int day)
        {
            // A new map: one that has had entries removed fills their places, and the list would lose its order.
            tasks.ReceiveTaskDic = tasks.OfDay(day).ToDictionary(static task => task.TaskID);
            Log.I($"移除不属于当天：{day}的任务！{string.Join(',', tasks.ReceiveTaskDic.Keys)} (tasks of another day leave the list)");
        }

        public ITaskGiftItem GetGigftDataDay(int day) => StaticDataManager.instance.TaskGiftMap.list.Find(gift => gift.TheXDay == day);

        /// <returns>Today, if its gift can be claimed; otherwise -1.</returns>
        public int IsOpenTaskGift(bool isComplete)
            => tasks.GetTaskDay() is var today && tasks.TaskDayComplete(today) && !tasks.TownReceiveAwardList.Contains(today) ? today : -1;

        /// <returns>Yesterday, if its gift has not been claimed; otherwise 0.</returns>
        public int CheckedIsMissOpenGift() => tasks.GetTaskDay() - 1 is var yesterday && !tasks.TownReceiveAwardList.Contains(yesterday) ? yesterday : 0;

        public void ReceiveAward(int day, bool isSave)
        {
            if (tasks.TownReceiveAwardList.Contains(day))
                return;
            tasks.TownReceiveAwardList.Add(day);
            if (!isSave)
                return;
            tasks._saveData();
            ServerManager.Instance.SaveServerItem(ServerKey.ClaimedDay, $"{day}");
        }

        /// <summary>A download may have brought the tasks for which the player has been waiting.</summary>
        public void HotUpdateTask()
        {
            if (!StaticDataManager.instance.IsLoadFinish(false) || tasks.GetReceiveTaskList().Count > 0 || tasks.curTaskID <= TownTaskModel.LastPackedTask)
                return;
            tasks.UpdateDay(tasks.curTaskID);
            EventManager.Instance.DispatchEvent(UserEventType.TASK_UPDATE, null);
            Log.Yellow("HotUpdateSucceedEvent_Task->更新任务ID->" + tasks.curTaskID + " (updated: the present task)");
        }

        /// <summary>For developers: jumps to a day, of which so many tasks have ended.</summary>
        public void SetTaskDay(int day, int taskIndex)
        {
            tasks.removeAllData();
            for (int earlier = 1; earlier < day; earlier++)
                tasks.ReceiveAward(earlier, false);
            var rows = tasks.GetDayTaskList(day);
            var ended = rows.Take(taskIndex).Select(row => tasks.Record(row, TownTaskState.END)).ToList();
            foreach (var row in ended is [.., var last] ? last.SuccessorTaskList.Select(Rows.GetItem) : rows.Take(1))
                if (row is not null && tasks.GetTownTaskVO(row.TaskID) is null)
                    tasks.Record(row);
            // His story has been skipped, and with it the question for his name.
            if (tasks.IsTaskCompleteById(UserDataModel.DogNamingTask))
                Player.userDataModel.DrawPetName();
            tasks._saveData();
            tasks.SaveTaskToServer();
        }
    }
}
