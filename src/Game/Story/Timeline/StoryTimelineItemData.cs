/// <summary>What tells one item of a timeline from another.</summary>
public sealed class StoryTimelineItemData
{
    public int ChaId { get; set; }
    public string ChaName { get; set; }
    public float fireTime { get; set; }
}
