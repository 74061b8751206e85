/// <summary>What a line of the task list shows.</summary>
public enum EventTaskType { TASK, EVENT, HOT_UPDATE, BOOM_LEVEL, ALL_TASK_COMPLETE }
