/// <summary>What a day's finished tasks pay.</summary>
public sealed class ITaskGiftItem
{
    public int RewardId;
    public int TheXDay;
    public int TheXDayFinishTaskNumber;
    /// <summary>
    /// AwardId1 goes with AwardNumber1, and so on to the fourth pair; an id of 0 or less names no
    /// item.
    /// </summary>
    [RowOf("Item")] public int AwardId1;
    public int AwardNumber1;
    [RowOf("Item")] public int AwardId2;
    public int AwardNumber2;
    [RowOf("Item")] public int AwardId3;
    public int AwardNumber3;
    [RowOf("Item")] public int AwardId4;
    public int AwardNumber4;
}
