/// <summary>What prosperity tells whoever counts.</summary>
static class ProsperityReports
{
    /// <summary>
    /// Read anew for each report, so a report carries the level held at the moment of sending:
    /// LevelUp gives the new level only if it is called after the change.
    /// </summary>
    static int Level => ProsperityLevelManager.Instance.GetCurProsperityLevel();
    static int Stage => Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine).stage;
    /// <summary>
    /// With no task under way this is -1.
    /// </summary>
    static int Task => Player.townTaskModel.GetDoingTaskList().FirstOrDefault(-1);

    public static void Got(int source, int count)
        => Send("g_prosperity_get", new { g_prosperity_id = Level, g_prosperity_source = source, g_prosperity_count = count });

    public static void LevelUp() => Send("g_prosperity_levelup", new { g_prosperity_id = Level, g_level_id = Stage, g_task_id = Task });

    public static void Opened(bool isOpen)
        => Send("g_prosperity_open", new { g_prosperity_id = Level, g_level_id = Stage, g_task_id = Task, g_prosperity_state = isOpen ? 1 : 0 });

    public static void Closed() => Send("g_prosperity_close", new { });
    public static void Claimed() => Send("g_prosperity_getreward", new { g_getreward = Level });

    /// <param name="tip">0 for the next level's task, 1 for a locked row.</param>
    public static void Tip(int tip) => Send("g_tips_open", new { g_tips_id = tip });

    /// <summary>
    /// The values come as anonymous objects whose member names name the reported fields, so
    /// renaming a member changes the report and not just the code.
    /// </summary>
    static void Send(string name, object values) => AnalyticInit.OnEvent(name, Json.Write(values));
}
