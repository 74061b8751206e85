using static TownTaskState;

/// <summary>
/// Ends the countdowns of tasks wherever the player is: the plate over a building site exists only while its town is shown, a row only in the open list.
/// </summary>
static class TaskCountdowns
{
    extension(TownTaskModel tasks)
    {
        public void EndCountdowns()
        {
            foreach (var task in tasks.ReceiveTaskDic.Values.Where(static task => task.TaskStatus == STASRT).ToArray())
                if (task.CountsOnSlot)
                {
                    if (Player.townModel.GetCompleteTime(task.BuildID) < 1)
                        Player.townModel.CompleteBuilding(task.BuildID);
                }
                else if (task.TaskType == TownTaskType.Timer && task.GetCompleteTaskTime(true) < 1)
                    tasks.SetTaskVoStatus(task.TaskID, TODO_COMPLETE);
        }
    }
}
