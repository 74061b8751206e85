/// <summary>What was bought or watched for in a run of the dice board.</summary>
public sealed class RichManGiftVO : QTK.BaseVO
{
    public string richmanGiftPeriodID = "";
    /// <summary>Videos a day, and minutes for each.</summary>
    public string DoubleDiceConfig = "1,30";
    /// <summary>A day as yyyyMMdd, and its videos.</summary>
    public int[] todayWatchVideoNum = [0, 0];
    public long doubleDiceEndtime = -1;
    public string goldRoadPeriodID = "";
    /// <summary>A golden road was paid for between two runs, and is for the next.</summary>
    public bool isGoldRoadHeld;
}
