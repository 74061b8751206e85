using QTK;

/// <summary>What there is to do in the town. Nothing, before there is one.</summary>
[StandIn]
public class TownTaskModel : BaseModel
{
    public int curTaskID = -1;

    /// <returns>Whether the task is new on the player's list.</returns>
    public bool AddTaskItem(int taskID, bool isAnalyticData) => false;

    public int GetTaskDay() => 1;
    public bool IsAllTaskComplete() => false;

    /// <summary>Whether one of the player's tasks is done.</summary>
    public bool IsTaskComplete() => false;

    /// <summary>The player's list.</summary>
    public List<ITownTaskVO> GetReceiveTaskList() => [];

    [StandIn] public bool IsTaskCompleteById(int taskID) => false;

    public TownTaskVO GetTownTaskVO(int taskID) => null;
    public List<ITownTaskVO> GetUiIconTaskList() => [];
    public void PlayFinishStory(int taskID, Action callback) => callback?.Invoke();

    [StandIn] public List<int> GetReceiveTaskIDList() => [];
    [StandIn] public List<int> GetDoingTaskList() => [];
    [StandIn] public List<int> GetNewTaskIconList(List<int> list) => [];
    [StandIn] public List<int> GetRecipeIconList(List<int> list) => [];
    [StandIn] public List<int> GetNewFoodIconList(List<int> list) => [];
    public List<int> TownTaskCompleteList = [];
    public void DataConflictChange(object data) { }
    public void CheckServerData(object data) { }
    public void UpdateSynchronizedFinish() { }
    public void CheckNewTask(List<int> list) { }
    public void StepUpdateTaskData(List<int> FinishTaskId) { }
    public void saveData() { }
    public object GetTaskDataToServer() => null;
    public List<TownTaskVO> GetAllReceiveTaskList() => [];
    public List<int> GetCompleteTaskListN(List<int> list, string source) => [];
}
