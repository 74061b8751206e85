/// <summary>What a condition's test looks at.</summary>
public enum ConditionType { Level = 1, Task, TaskComplete, TodayPassStage, ProsperityLevel }
