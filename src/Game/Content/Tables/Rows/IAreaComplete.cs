/// <summary>The picture that celebrates a finished part of the town.</summary>
public sealed class IAreaComplete
{
    public int id;
    [RowOf("Task")] public int taskId;
    [Picture] public string mainImg = "";
    [Picture] public string characterImg = "";
}
