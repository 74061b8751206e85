/// <summary>Something to do, and to say, at a point of the town's ways.</summary>
public sealed class ActionInfo
{
    public int ActionId;
    public int DiglogId;
    public float PlayTime;
}
