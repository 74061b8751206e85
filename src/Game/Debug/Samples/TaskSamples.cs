/// <summary>What the tasks' screens show when they are looked at alone.</summary>
public static class TaskSamples
{
    /// <summary>Three tasks at once, one of them ready.</summary>
    [ViewSample("TaskView", Seconds = 6)]
    public static object List()
    {
        var tasks = Player.townTaskModel;
        tasks.SetTaskDay(1, 1);
        var rows = tasks.GetDayTaskList(1);
        tasks.Record(rows[1]).TaskProgress = "2/3";
        tasks.Record(rows[2], TownTaskState.TODO_COMPLETE);
        tasks.Record(rows[3]);
        return null;
    }

    [ViewSample("QuickBuildView")]
    public static object Hurry()
    {
        var task = new TownTaskVO { TaskType = TownTaskType.Timer, Timer = 300, EngineerPath = "ui_quickBuild_Daniel" };
        task.SetTaskTime();
        return new QuickBuildViewData { taskVo = task };
    }

    [ViewSample("OfflineIncomeView")]
    public static object Income() => new OfflineIncomeViewData { ProsperityValue = 20 };
}
