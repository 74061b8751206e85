/// <summary>A step of an event's ladder.</summary>
public sealed class CommonConversionRewardItem
{
    public int rewardIdx;
    public ItemVO rewardItem;
    /// <summary>What it costs in the event's currency.</summary>
    public int needNum;
}
