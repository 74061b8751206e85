using QTK;
using static TownTaskState;

/// <summary>
/// The tasks that the player has received, and what each change of their state brings. <see cref="TaskDays"/> leads from day to day,
/// <see cref="TaskRecovery"/> fits them to a server's game or a new table, and <see cref="TownTaskManager"/> starts them.
/// </summary>
public class TownTaskModel : BaseModel
{
    public const string TaskKey = "TOWN_TASK_KEY";
    public const string ReceiveKey = "TOWN_TASK_RECEIVE_KEY";
    public const string CompleteKey = "TASK_COMPLETE_LIST";
    /// <summary>Later tasks need what a base package has left out.</summary>
    public const int LastPackedTask = 36;

    const string DebugKey = "IS_DEBUG_KEY";
    const string CurrentKey = "curTaskID";
    const string OwedKey = "TASK_OWED_LIST";
    const int CostumeCondition = 3;

    public Dictionary<int, TownTaskVO> ReceiveTaskDic = [];
    /// <summary>The days whose gift has been claimed.</summary>
    public List<int> TownReceiveAwardList = [];
    public List<int> TownTaskCompleteList = [];
    /// <summary>The task that was started last.</summary>
    public int curTaskID = -1;
    /// <summary>For developers: the list is empty.</summary>
    public bool isDebug;
    /// <summary>What the last completion has granted, for its report.</summary>
    public string ItemIdList = "";

    /// <summary>The save told which tasks there are, but not what is done.</summary>
    internal bool HasLostLists { get; private set; }

    /// <summary>Tasks that a recovery has completed, whose rewards wait until the player is back in the town.</summary>
    List<int> owed = [];

    internal static SerializableDataMap<int, ITownTaskVO> Rows => StaticDataManager.instance.TaskMap;

    public string Version => Rows.list is [var first, ..] ? first.Version : "";

    public override void InitModel()
    {
        var events = EventManager.Instance;
        events.AddEventListener(CustomEvent.EventTypeVal.SLOT_BUILD_STATUS_UPDATE, SlotBuildStatusUpdate);
        events.AddEventListener(UserEventType.BACK_HOT_DOWNLOAD_SUCCEED, onHotDownloadSucceed);
        events.AddEventListener(UserEventType.ENTER_TOWN, OnEnterTown);
        events.AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => this.EndCountdowns());
        InitData();
    }

    public void InitData()
    {
        removeAllData();
        curTaskID = -1;
        ReadLocalData();
    }

    public void ReadLocalData()
    {
        Restore(TaskKey, text => ReceiveTaskDic = DicFromJson<int, TownTaskVO>(text) ?? []);
        Restore(ReceiveKey, text => TownReceiveAwardList = ListFromJson<int>(text) ?? []);
        Restore(CompleteKey, text => TownTaskCompleteList = ListFromJson<int>(text) ?? []);
        Restore(OwedKey, text => owed = ListFromJson<int>(text) ?? []);
        Restore(DebugKey, text => isDebug = text == bool.TrueString);
        Restore(CurrentKey, text => curTaskID = text.ToInt());
        // They are always stored together.
        HasLostLists = ReceiveTaskDic.Count > 0 && Array.Exists([ReceiveKey, CompleteKey], key => GetItem(key) is "" or "{}");
    }

    public void _saveData()
    {
        SaveItem(TaskKey, DicToJson(ReceiveTaskDic));
        SaveItem(ReceiveKey, ListToJson(TownReceiveAwardList));
        SaveItem(CompleteKey, ListToJson(TownTaskCompleteList));
        SaveItem(DebugKey, isDebug.ToString());
        SaveItem(CurrentKey, $"{curTaskID}");
        if (owed.Count > 0)
            SaveItem(OwedKey, ListToJson(owed));
        else
            RemoveItem(OwedKey);
    }

    public void removeAllData()
    {
        foreach (var task in ReceiveTaskDic.Values)
            task.RemoveEventUpdateTime();
        (ReceiveTaskDic, TownReceiveAwardList, TownTaskCompleteList, owed, ItemIdList, HasLostLists) = ([], [], [], [], "", false);
    }

    /// <summary>The one way in which a task's state changes.</summary>
    /// <param name="isAddElement">A completion grants the task's foods, recipes, photo and character.</param>
    public void SetTaskVoStatus(int taskID, TownTaskState status, bool isAddElement = true, bool isAnalyticData = true)
    {
        if (GetTownTaskVO(taskID) is not { } task || task.TaskStatus == status)
            return;
        task.TaskStatus = status;
        Log.I($"任务状态变更->任务ID:{taskID}-任务状态：{status} (task, new state)");
        switch (status)
        {
            case STASRT:
                SaveFinishTaskIdToServer(taskID, true);
                break;
            case COMPLETE:
                Complete(task, isAddElement, isAnalyticData);
                break;
            case TODO_COMPLETE:
                task.RemoveEventUpdateTime();
                break;
            case END:
                if (!TownTaskCompleteList.Contains(taskID))
                    TownTaskCompleteList.Add(taskID);
                this._addNewTask(taskID, isAnalyticData);
                break;
        }
        EventManager.Instance.DispatchEvent(UserEventType.TASK_UPDATE, task);
        AnalyticInit.TownTaskAnalytic();
        SaveTaskToServer();
        _saveData();
    }

    public void TaskItemComplete(int taskID, bool isAddElement = true, bool isAnalyticData = true)
        => SetTaskVoStatus(taskID, COMPLETE, isAddElement, isAnalyticData);

    /// <summary>Completes a task while the player's state is being replaced: what it grants would be overwritten, so that comes afterwards.</summary>
    internal void CompleteAndOwe(TownTaskVO task)
    {
        if (task.IsDone)
            return;
        Owe(task.TaskID);
        TaskItemComplete(task.TaskID, false);
    }

    internal void Owe(int taskID)
    {
        if (!owed.Contains(taskID))
            owed.Add(taskID);
    }

    public void AddElement(int taskID)
    {
        if (GetTownTaskVO(taskID) is not { } task)
            return;
        var granted = new List<ItemVO>();
        foreach (int[] food in task.GetFoodDataList())
        {
            Log.I($"task-添加食材-食材ID={food[0]}-食材数量={food[1]} (food from the task: id, number)");
            ItemIdList += $"foodId_{food[0]};";
            Player.itemDataModel.Give(food[0], food[1]);
            granted.Add(new() { id = food[0], num = food[1] });
        }
        foreach (int recipe in task.RecipeID)
        {
            Log.I("task-添加菜谱-菜谱ID=" + recipe + " (recipe from the task)");
            ItemIdList += $"cookBookID_{recipe};";
            Player.cookBookModel.AddCookBook(recipe, true);
            granted.Add(new() { id = (int)EItemID.CookBook, num = 1 });
        }
        var events = EventManager.Instance;
        if (task.PhotoID > 0)
            events.DispatchEvent(UserEventType.ALBUM_UPDATE_REDPOINT, new object[] { PhotoType.Album, task.PhotoID });
        if (task.CharacterID > 0)
            events.DispatchEvent(UserEventType.ALBUM_UPDATE_REDPOINT, new object[] { PhotoType.Character, task.CharacterID });
        if (granted.Count > 0)
            events.DispatchEvent(UserEventType.COOK_BOOK_PROP_ANIM, granted.ToArray());
        if (ItemIdList.Length == 0)
            ItemIdList = "null";
    }

    /// <summary>A slot's countdown is over. A task that is done stays so: it would be rewarded twice.</summary>
    public void SlotBuildStatusUpdate(int eventType, object val)
    {
        if (val is int taskID && GetTownTaskVO(taskID) is { IsDone: false })
            SetTaskVoStatus(taskID, TODO_COMPLETE);
    }

    /// <summary>Completes a task whose countdown is over, with its closing story if it has one.</summary>
    public void PlayFinishStory(int taskID, Action callback)
    {
        if (GetTownTaskVO(taskID) is not { TaskStatus: TODO_COMPLETE } task)
            return;
        if (task.FinishStory > 0)
        {
            TownTaskManager.Instance.InTownOf(task.Map, () => QZStoryManager.Instance.StartStoryById(task.FinishStory, Finish, taskID));
            return;
        }
        if (task.TaskType == TownTaskType.BUILD)
            TownSlotManager.Instance.PlaySlotCacheLastCmd(task.BuildID);
        Finish();

        void Finish()
        {
            TaskItemComplete(taskID);
            callback?.Invoke();
        }
    }

    /// <summary>Takes seconds off a task's own countdown.</summary>
    public void SetTaskLastTime(int taskID, int time)
    {
        if (GetTownTaskVO(taskID) is not { LastTime: > 0 } task)
            return;
        task.LastTime = Math.Max(0, task.LastTime - time);
        _saveData();
    }

    public void SetTaskIsShow(int taskID)
    {
        if (GetTownTaskVO(taskID) is not { } task)
            return;
        task.isShow = true;
        _saveData();
    }

    public void SetLocalization()
    {
        foreach (var task in ReceiveTaskDic.Values)
            if (task.Row is { } row)
                task.Description = LocalizedLang.GetUIValueByKey(row.Description);
    }

    public void onHotDownloadSucceed(int tag, object data) => this.HotUpdateTask();
    public void debug_SetIsDebug() => isDebug = !isDebug;
    public bool debug_GetIsDebug() => isDebug;

    public void SaveTaskToServer() => ServerValue.Send(ServerKey.BuildingTask, TodaysStates());
    public void SaveFinishTaskIdToServer(int taskID, bool current) => ServerManager.Instance.UpdateDataToServer(ServerKey.ChapterId, taskID, current);

    /// <returns>Null while there is no task.</returns>
    public object GetTaskDataToServer() => TodaysStates() is { Count: > 0 } states ? states : null;

    /// <summary>This game has won over the server's.</summary>
    public void DataConflictChange(object data)
    {
        if (GetTaskDataToServer() is null)
            Log.E("上传任务数据失败，获取的任务列表长度为0 (no tasks to upload)");
        else
            SaveTaskToServer();
    }

    /// <summary>The latest day of which a task has been received.</summary>
    public int GetTaskDay()
    {
        int day = 1;
        foreach (var task in ReceiveTaskDic.Values)
            day = Math.Max(day, task.Day);
        return day;
    }

    public TownTaskVO GetTownTaskVO(int taskID) => ReceiveTaskDic.GetValueOrDefault(taskID);
    public Dictionary<int, TownTaskVO> GetReceiveTaskDic() => ReceiveTaskDic;
    public List<int> GetReceiveAwardList() => TownReceiveAwardList;
    public List<int> GetCompleteTaskList() => TownTaskCompleteList;
    public List<TownTaskVO> GetAllReceiveTaskList() => [.. ReceiveTaskDic.Values];

    /// <param name="day">-1 for today.</param>
    public List<ITownTaskVO> GetDayTaskList(int day)
    {
        day = DayOrToday(day);
        return Rows.list.FindAll(row => row.Day == day && !row.Disabled);
    }

    /// <summary>Today's tasks in any state.</summary>
    public List<TownTaskVO> GetToDayReceiveTaskList() => [.. OfDay(-1).Where(static task => task.Row is { Disabled: false })];

    /// <summary>The player's list, in the order in which they came.</summary>
    public List<TownTaskVO> GetReceiveTaskList() => isDebug ? [] : Listed();

    public List<EventTaskVO> GetReceiveTaskList_Event()
        => GetReceiveTaskList().ConvertAll(static task => new EventTaskVO().InitTaskVo(task, EventTaskType.TASK));
    public List<int> GetReceiveTaskIDList() => [.. OfDay(-1).Where(static task => task.TaskStatus != END && !task.Disabled).Select(static task => task.TaskID)];
    public List<int> GetDoingTaskList() => [.. GetReceiveTaskList().Where(static task => task.TaskStatus != STOP).Select(static task => task.TaskID)];

    /// <summary>What there is to do next: a task that is done stands for those that it opens.</summary>
    public List<ITownTaskVO> GetUiIconTaskList()
        => [.. Listed().SelectMany(task => task.TaskStatus == COMPLETE ? OpenedBy(task).ConvertAll(Rows.GetItem) : [task.Row])];

    /// <summary>Whether the player's stars pay for a task, or one waits to be ticked off.</summary>
    /// <param name="more">Stars that are about to be paid.</param>
    public bool HasTaskToDo(int more = 0)
    {
        int stars = more + Player.itemDataModel.GetItemNum((int)EItemID.Star);
        return Listed().Exists(task => task.TaskStatus switch
        {
            STOP => task.PropNum <= stars,
            COMPLETE => OpenedBy(task).Exists(id => Rows.GetItem(id).PropNum <= stars),
            var state => state == TODO_COMPLETE,
        });
    }

    /// <param name="day">-1 for today.</param>
    public int GetDayCompleteTaskNum(int day) => OfDay(day).Count(static task => task.TaskStatus == END && !task.Disabled);

    public List<string> GetReceiveTaskDicState() => [.. OfDay(-1).Select(static task => $"{task.TaskID}:{task.TaskStatus}")];

    /// <summary>Every task of an earlier day counts as done.</summary>
    public bool IsTaskCompleteById(int taskID)
        => Rows.GetItem(taskID) is { } row && GetTaskDay() is var today && (row.Day < today || row.Day == today && GetTownTaskVO(taskID) is { IsDone: true });

    /// <summary>Whether a task waits for the player to tick it off.</summary>
    public bool IsTaskComplete() => ReceiveTaskDic.Values.Any(static task => task.TaskStatus is COMPLETE or TODO_COMPLETE);

    public bool IsAllTaskComplete() => Rows.list is [.., var last] && IsTaskCompleteById(last.TaskID);
    public int GetTaskDayById(int taskId) => Rows.GetItem(taskId)?.Day ?? -1;
    public int GetMaxRunTaskId() => Rows.list.FindLast(static row => !row.Disabled)?.TaskID ?? 0;
    public string GetTaskProStr() => $"{GetTaskDay()}_{GetDayCompleteTaskNum(-1)}";

    /// <summary>1 when the list is empty, and 2 more when no level is left.</summary>
    public int GetTaskCompleteState() => (GetReceiveTaskList().Count == 0 ? 1 : 0) | (MainUIViewLogic.IsEveryLevelDone ? 2 : 0);

    /// <summary>For a story's cards: what the first task of the list brings.</summary>
    public List<int> GetNewTaskIconList(List<int> IconList) => FirstOf(IconList) is { } task ? OpenedBy(task) : [];
    public List<int> GetRecipeIconList(List<int> IconList) => [.. FirstOf(IconList)?.RecipeID ?? []];

    /// <summary>An ingredient that levels have brought before is not new.</summary>
    public List<int> GetNewFoodIconList(List<int> IconList) => FirstOf(IconList) is not { } task ? [] : [.. task.GetFoodDataList()
        .Where(food => Player.itemDataModel.GetItemNum(food[0]) <= (task.IsDone ? food[1] : 0)).Select(static food => food[0])];

    internal int DayOrToday(int day) => day == -1 ? GetTaskDay() : day;

    internal IEnumerable<TownTaskVO> OfDay(int day)
    {
        day = DayOrToday(day);
        return ReceiveTaskDic.Values.Where(task => task.Day == day);
    }

    /// <summary>Puts a task on record without asking whether it is due.</summary>
    internal TownTaskVO Record(ITownTaskVO row, TownTaskState state = STOP) => ReceiveTaskDic[row.TaskID] = new TownTaskVO { TaskStatus = state }.InitVo(row);

    List<TownTaskVO> Listed() => GetToDayReceiveTaskList().FindAll(static task => task.TaskStatus != END);
    List<int> OpenedBy(TownTaskVO task) => [.. task.SuccessorTaskList.Where(this.CheckeTaskPrepose)];
    TownTaskVO FirstOf(List<int> ids) => ids is [var first, ..] ? GetTownTaskVO(first) : null;
    Dictionary<int, int> TodaysStates() => GetToDayReceiveTaskList().ToDictionary(static task => task.TaskID, static task => (int)task.TaskStatus);

    void Complete(TownTaskVO task, bool isAddElement, bool isAnalyticData)
    {
        task.Consume = true;
        task.RemoveEventUpdateTime();
        if (isAddElement)
            AddElement(task.TaskID);
        if (isAnalyticData)
            TaskReports.Complete(this, task);
        ItemIdList = "";
        if (task.TaskID > LastPackedTask)
        {
            Log.Yellow("CreatNeedAddResTag->" + task.TaskID);
            ResMgr.Instance.CreatNeedAddResTag();
        }
        if (!GuideManager.Instance.IsOpenCosplay() && ConditionCtrl.GetConditionById(CostumeCondition))
            GuideManager.Instance.SetCosplayOpenState(true);
        SaveFinishTaskIdToServer(task.TaskID, true);
    }

    void OnEnterTown(int tag, object data)
    {
        // A game that came from the server before its first task, or was saved before there were any, begins here.
        if (ReceiveTaskDic.Count == 0 && Rows.list is [var first, ..])
            this.AddTaskItem(first.TaskID, true);
        if (owed.Count == 0)
            return;
        owed.ForEach(AddElement);
        if (owed.Max() > ServerManager.Instance.Record.LastTaskId)
            SaveFinishTaskIdToServer(owed.Max(), true);
        (owed, ItemIdList) = ([], "");
        // The server still has them as running, and would have them paid again on the next device.
        SaveTaskToServer();
        _saveData();
    }
}
