/// <summary>The player's day at the lucky wheel.</summary>
public sealed class WheelDataVO : QTK.BaseVO
{
    public int intradayWheelCount;
    /// <summary>Milliseconds at which the day began.</summary>
    public long wheelTimeStamp;
    public int rewardListIndex;
    /// <summary>Won and not yet claimed.</summary>
    public WheelVO cacheRewardItem;
    public string autoPopDayID = "";
}
