public class AnalyticsVO : QTK.BaseVO
{
    /// <summary>Milestones count only while the game has this version.</summary>
    public string InstallVersion = "";
    /// <summary>The milestones of play time that have been told.</summary>
    public List<string> sendEventList = [];
    public int IAP_count;
    public decimal IAP_amount;
    /// <summary>It has been told that the purchases have passed their threshold.</summary>
    public bool IAP_999;
    public int WheelClaimNum;
    public int RewardVideoNum;
    /// <summary>Seconds.</summary>
    public int playtime;
}
