using QTK;

/// <summary>A task that the player has received: its state, and a copy of its row. It is stored with its fields in this order.</summary>
public sealed class TownTaskVO : BaseVO
{
    public bool Consume;
    public int Progress;
    /// <summary>Its row has made its entrance.</summary>
    public bool isShow;
    public TownTaskState TaskStatus;
    public TownTaskType TaskType = TownTaskType.NORMAL;
    /// <summary>The game clock's second at which its own countdown ends; 0 before it starts.</summary>
    public long LastTime;
    /// <summary>0 paid with stars, 1 with a video.</summary>
    public int Spend_type = -1;
    public int TaskID;
    public int TaskLevel = 1;
    public int Props = 1;
    public int PropNum;
    /// <summary>Seconds that it takes; 0 once its own countdown has run out.</summary>
    public int Timer;
    public int Day = -1;
    public int RestStoryID;
    public int BuildID;
    public int[] SuccessorTaskList = [];
    public int[] PreposeTaskList = [];
    public string Description = "";
    public int StoryID;
    public string DetailsTxt = "";
    public string Icon = "";
    public bool Disabled;
    public string Version = "0.1";
    public int PhotoID;
    public int CharacterID;
    public string TaskProgress = "";
    public int FinishStory;
    public string EngineerPath = ITownTaskVO.UsualEngineer;
    public string Map = "TownMap_1";
    public int MoveToSlotID;
    public int ToTaskSlotID;
    public int[] RecipeID = [];
    public double DurationTime;

    /// <summary>Null when the table no longer has it.</summary>
    public ITownTaskVO Row => StaticDataManager.instance.TaskMap.GetItem(TaskID);

    public bool IsDone => TaskStatus is TownTaskState.COMPLETE or TownTaskState.END;
    public bool IsUnderWay => TaskStatus is TownTaskState.STASRT or TownTaskState.TODO_COMPLETE;
    public bool CountsOnSlot => TaskType is TownTaskType.BUILD or TownTaskType.PROP_TIMER;

    public TownTaskVO InitVo(ITownTaskVO row)
    {
        (TaskID, TaskType, TaskLevel, Props, PropNum) = (row.TaskID, (TownTaskType)row.TaskType, row.TaskLevel, row.Props, row.PropNum);
        (Timer, Day, RestStoryID, BuildID, StoryID, FinishStory) = (row.Timer, row.Day, row.RestStoryID, row.BuildID, row.StoryID, row.FinishStory);
        (SuccessorTaskList, PreposeTaskList, RecipeID) = ([.. row.SuccessorTaskList], [.. row.PreposeTaskList], [.. row.RecipeID]);
        (Description, DetailsTxt, Icon, TaskProgress) = (row.Description, row.DetailsTxt, row.Icon.Replace(" ", ""), row.TaskProgress);
        (Disabled, Version, PhotoID, CharacterID, EngineerPath) = (row.Disabled, row.Version, row.PhotoID, row.CharacterID, row.EngineerPath);
        (Map, MoveToSlotID, ToTaskSlotID) = (row.Map, row.MoveToSlotID, row.ToTaskSlotID);
        return this;
    }

    public List<int[]> GetFoodDataList() => Row?.GetFoodDataList() ?? [];

    /// <summary>Starts its own countdown; one that runs already goes on.</summary>
    public void SetTaskTime()
    {
        if (LastTime < 1)
            LastTime = TimeManager.Instance.GetTimeStamp(true) + Timer;
        EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);
    }

    public void OnUpdateTime(int tag, object data) => GetCompleteTaskTime(true);

    /// <summary>Seconds that are left of its own countdown; below 0 once it is over.</summary>
    /// <param name="isSendEvet">Notes in <see cref="Timer"/> that it is over.</param>
    public long GetCompleteTaskTime(bool isSendEvet)
    {
        if (TaskStatus == TownTaskState.COMPLETE && (TaskType != TownTaskType.Timer || Timer < 1))
            return 0;
        long now = TimeManager.Instance.GetTimeStamp(true);
        // After the clock was put back, it takes its own time once more and no longer.
        LastTime = Math.Min(LastTime, now + Timer);
        long left = LastTime - now;
        if (left <= 0 && isSendEvet)
            Timer = 0;
        return left;
    }

    public void RemoveEventUpdateTime() => EventManager.Instance.RemoveEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);
}
