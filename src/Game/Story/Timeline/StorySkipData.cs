/// <summary>Where an item leaves its character.</summary>
public sealed class StorySkipData(TimelineItem item)
{
    public float FireTime = item.fireTime;
    public float EndTime;
    public float Angle;
    public Vector3 Position;
    /// <summary>The item's class.</summary>
    public string Type = item.GetType().Name;
    public int ChaId = item.ChaId;
    public string ChaName = item.ChaName;
    public List<Vector3> Path = [];
}
