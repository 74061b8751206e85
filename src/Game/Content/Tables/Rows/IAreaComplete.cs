/// <summary>The picture that celebrates a finished part of the town.</summary>
public sealed class IAreaComplete
{
    public int id;
    [RowOf("Task")] public int taskId;
    /// <summary>Without one the area of the task's slot is photographed.</summary>
    [Picture] public string mainImg = "";
    [Picture] public string characterImg = "";
}
