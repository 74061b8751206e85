/*
 * Turns task events into analytics reports: each method gathers its values in an anonymous object,
 * and Send writes that as JSON for AnalyticInit. Star and coin counts are read during the call, so
 * a report shows the balance at that moment.
 */
using QTK;

/// <summary>What the tasks tell whoever counts.</summary>
static class TaskReports
{
    static int Stars => Player.itemDataModel.GetItemNum((int)EItemID.Star);
    static int Coins => Player.itemDataModel.GetItemNum((int)EItemID.Coin);

    public static void Accept(TownTaskVO task)
        => Send("g_task_accept", new { g_task_id = task.TaskID, g_task_type = (int)task.TaskType, g_task_star = Stars, g_coin_num = Coins });

    /// <summary>
    /// Call it after AddElement has filled ItemIdList and before that is cleared. A task joins
    /// TownTaskCompleteList only at END, hence the + 1: with four ended, this one reports 5.
    /// </summary>
    public static void Complete(TownTaskModel tasks, TownTaskVO task) => Send("g_task_complete", new
    {
        g_task_id = task.TaskID,
        g_task_spend_type = task.Spend_type,
        g_task_type = (int)task.TaskType,
        g_task_star = Stars,
        g_task_sum = tasks.TownTaskCompleteList.Count + 1,
        g_item_id = tasks.ItemIdList,
        g_coin_num = Coins,
        g_level_id = Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine).stage,
    });

    public static void AddTaskCoverAnalytic(this TownTaskModel tasks, List<int> list, string source) => Send("g_cover_task_start", new
    {
        g_coverTaskList = list,
        g_coverTaskDay = tasks.GetTaskDay(),
        g_coverLastTask = tasks.curTaskID,
        g_coverSource = source,
        g_coverReceiveTaskDic = tasks.GetReceiveTaskDicState(),
    });

    /// <summary>
    /// The states cover only tasks of the day that GetTaskDay returns.
    /// </summary>
    public static void AddTaskCoverFinish(this TownTaskModel tasks) => Send("g_cover_task_finish",
        new { g_coverTaskDay = tasks.GetTaskDay(), g_coverLastTask = tasks.curTaskID, g_coverReceiveTaskDic = tasks.GetReceiveTaskDicState() });

    static void Send(string name, object values) => AnalyticInit.OnEvent(name, Json.Write(values));
}
