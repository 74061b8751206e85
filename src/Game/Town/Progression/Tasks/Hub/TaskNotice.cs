using QTK;

/// <summary>Decides whether the player is told something instead of being shown the tasks.</summary>
static class TaskNotice
{
    /// <summary>From these days on the tasks need what a base package leaves out, and a town that can be visited.</summary>
    const int FirstDayAfterDownload = 7, FirstDayAway = 20;

    /// <param name="level">Becomes the prosperity level of the last rule that was read.</param>
    /// <returns>Null when the tasks are shown.</returns>
    public static EventTaskType? Choose(bool mayBeAllDone, ref int level)
    {
        var tasks = Player.townTaskModel;
        var list = tasks.GetReceiveTaskList();
        if (tasks.GetTaskDay() >= FirstDayAfterDownload && !StaticDataManager.instance.IsLoadFinish(true))
            return Report(1, EventTaskType.HOT_UPDATE);
        if (list.Count > 0)
            return IsBlocked(list, tasks.GetTaskDay(), ref level) ? Report(3, EventTaskType.BOOM_LEVEL) : Report(0, null);
        if (!mayBeAllDone)
            return null;
        return tasks.IsAllTaskComplete() ? Report(2, EventTaskType.ALL_TASK_COMPLETE) : Report(4, null);
    }

    public static string GetTaskViewAnalyticData(int type) => Json.Write(new { g_open_with_task = type });

    static bool IsBlocked(List<TownTaskVO> list, int day, ref int level)
    {
        int townID = TownMapCtrl.Instance.GetTownMapAreaListByMapName(list[0].Map) is [var area, ..] ? area.id : 1;
        var (isKnown, isOpen) = (Player.townModel.IsUnLockMapByTownID(townID), Player.townModel.IsCanOpenMapByTownID(townID));
        int reached = ProsperityLevelManager.Instance.GetCurProsperityLevel();
        bool isBlocked = false;
        foreach (string rule in StaticDataManager.instance.getConfigConstant("QuestUnlock", "").Split('|'))
            if (!isBlocked && rule.Split(';') is [_, var taskID, var needed, ..])
            {
                level = needed.ToInt();
                isBlocked = reached < level && list.Exists(task => task.TaskID == taskID.ToInt() && task.TaskStatus == TownTaskState.STOP);
            }
        Log.Yellow($"当前任务天：{day}-isUnLockMap:{isKnown}-isCanOpenMap:{isOpen} (task day; whether the other town is known, and open)");
        Log.Yellow($"-confit_BoomingLevel:{level}-user_boomingLevel:{reached}—上一个完成的任务：{Player.townTaskModel.curTaskID} (prosperity needed, reached; last task done)");
        return isBlocked || day >= FirstDayAway && !(isKnown && isOpen);
    }

    static EventTaskType? Report(int type, EventTaskType? notice)
    {
        AnalyticInit.OnEvent("g_task_click", GetTaskViewAnalyticData(type));
        return notice;
    }
}
