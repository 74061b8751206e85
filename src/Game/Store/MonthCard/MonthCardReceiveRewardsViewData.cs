using QTK;

public sealed class MonthCardReceiveRewardsViewData
{
    public ShopVO shopInfo;
    /// <summary>The card has just been bought.</summary>
    public bool purchaseReward;
    /// <summary>The day's reward is given.</summary>
    public bool dailyReward;
    public BaseViewLogic fromViewLogic;
}
