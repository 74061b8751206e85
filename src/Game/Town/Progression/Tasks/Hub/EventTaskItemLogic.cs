/// <summary>A line of the task list. It shows a task, a town event or a notice.</summary>
public sealed class EventTaskItemLogic : Component, IListItem<EventTaskVO, TaskViewLogic>
{
    const float TaskHeight = 161, OtherHeight = 190;

    public TaskItemLogic taskItem;
    public TaskNoticePanels Notice;
    /// <summary>Made when it is needed.</summary>
    [Optional] public SceneEventItemLogic eventTaskItem;

    public EventTaskVO data { get; set; }
    public TaskViewLogic parentLogic { get; set; }

    /// <summary>
    /// The notice that all tasks are complete is lower by one row of buttons once no main level is
    /// left.
    /// </summary>
    public static float HeightOf(EventTaskVO entry) => entry.type switch
    {
        EventTaskType.TASK => TaskHeight,
        EventTaskType.ALL_TASK_COMPLETE when !MainLevel.IsLeft => OtherHeight - TaskNoticePanels.ButtonRow,
        _ => OtherHeight,
    };

    /// <summary>
    /// Sets every part on or off, so that a row filled before with another kind of entry shows
    /// nothing of the old one.
    /// </summary>
    public void Init()
    {
        RectTransform.SetSize(1, HeightOf(data));
        taskItem.SetSelfActive(data.TaskVo is not null);
        Notice.SetSelfActive(false);
        eventTaskItem?.SetSelfActive(data.EventVo is not null);
        // Type and content must both fit: an entry of type TASK without a TaskVo ends up as a
        // notice.
        if (data is { type: EventTaskType.TASK, TaskVo: { } task })
        {
            (taskItem.parentLogic, taskItem.data) = (parentLogic, task);
            // Needs the parent and the data set just before, since it reads the task's row and
            // loads the icon through the parent.
            taskItem.Init();
        }
        else if (data is { type: EventTaskType.EVENT, EventVo: { } row })
            ShowEvent(row);
        else
            Notice.Show(data.type, parentLogic);
    }

    public void SetLocalization()
    {
        // Data may still be null here, before the row is filled.
        if (data?.TaskVo is not null)
            taskItem.SetLocalization();
    }

    void ShowEvent(ISceneEventVO row)
    {
        // Created for the first event and kept for later ones; until then the field is empty,
        // which Init allows for.
        if (!eventTaskItem.Exists())
            eventTaskItem = Views.Create("SceneEventItem", Transform).GetComponent<SceneEventItemLogic>();
        int mapID = TownMapCtrl.Instance.GetMapIDByAiAreaID(row.rangeID);
        eventTaskItem.init(row, parentLogic, Player.npcEmployModel.SceneEventNpcBuffTime(mapID, row.rangeID),
            Player.cosplayDataModel.GetValidAreaUnLockAllSlotProsperityPlusByMapID(mapID), 1);
        // A guide finds it by this name.
        eventTaskItem.GameObject.Name = data.isFristEvent ? "SceneEventItem1" : "SceneEventItem";
    }
}
