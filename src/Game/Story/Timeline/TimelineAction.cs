/// <summary>An item that takes time.</summary>
public class TimelineAction : TimelineItem
{
    public float duration;

    public float EndTime => fireTime + duration;
}
