/*
 * Takes the day from the current task's row when it is above 0, and otherwise from the player's
 * town tasks, whenever the card is enabled.
 */
using QTK;

/// <summary>Writes which day begins.</summary>
public sealed class NewDayCard : Component
{
    public Text day;

    protected override void OnEnable()
    {
        int number = StaticDataManager.instance.TaskMap.GetItem(QZStoryManager.Instance.curTaskID) is { Day: > 0 } task
            ? task.Day
            : Player.townTaskModel.GetTaskDay();
        day.Value = LocalizedLang.GetUIValueByKey("Task_Day_value", [$"{number}"]);
    }
}
