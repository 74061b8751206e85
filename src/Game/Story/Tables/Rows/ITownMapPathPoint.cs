/// <summary>A point of the ways that people walk, and the points that it leads to.</summary>
public sealed class ITownMapPathPoint : IStoryBaseData
{
    public Vector3 Point;
    public float RotationAngle;
    public List<int> ToPoint = [];
    public List<int> ActionType = [];
    public List<ActionInfo> ActionInfoList = [];
    public int SlotId;
    public int AggregateId;
}
