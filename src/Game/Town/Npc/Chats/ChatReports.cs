/// <summary>What the talks with guests tell the statistics.</summary>
static class ChatReports
{
    public static void SendWithProgress(string name)
    {
        // Without game data the stage is sent as 0, and without a task in hand the task is sent as
        // -1, so neither case fails.
        AnalyticInit.Send(name, new
        {
            g_level_id = Player.gameDataModel.gameDataVO?.stage ?? 0,
            g_task_id = Player.townTaskModel.GetDoingTaskList().FirstOrDefault(-1),
            g_prosperity_level = ProsperityLevelManager.Instance.GetCurProsperityLevel(),
            g_energy_num = Player.itemDataModel.GetItemNum((int)EItemID.Energy),
        });
    }
}
