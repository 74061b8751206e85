using QTK;

/// <summary>The player's card of one grade. Times are seconds by the server's clock.</summary>
public sealed class MonthCardItemData : BaseVO
{
    /// <summary>0 to 2, once the record has met its product.</summary>
    public int monthCardGrade = -1;
    public long lastClaimRewardTime;
    /// <summary>0 when it was never bought.</summary>
    public long finishTime;
    public int remainingTime;
    public int totalBuyCount;
    public int totalCliamCount;
}
