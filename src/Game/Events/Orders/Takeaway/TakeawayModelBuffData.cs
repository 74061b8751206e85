/// <summary>Double pizzas for videos.</summary>
public sealed class TakeawayModelBuffData
{
    /// <summary>When the day's first video was watched.</summary>
    public long doubleItem;
    public int everyDayCount;
    /// <summary>When the doubling ends.</summary>
    public long doubleItemBuff;
}
