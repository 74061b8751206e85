using QTK;

public class UserADDataVO : BaseVO
{
    public int id;
    /// <summary>Switched off in the developer menu.</summary>
    public bool isDebugADRemoved;
    /// <summary>The second at which the time without advertisements ends; -1 for ever, 0 when it was never bought.</summary>
    public long adRemovedTimestamp;
    /// <summary>The day that <see cref="dateVideoCount"/> belongs to.</summary>
    public string dateString = "";
    /// <summary>Videos for coins that are left.</summary>
    public int dateVideoCount;
    public long interstitialTimestamp;
    public ADItemStatus currADItemStatus;
    /// <summary>A day, and how many were shown on it.</summary>
    public int[] todayInterstitialCount = [19851012, 0];
    public string noAdsPopDayID = "";
    public string limitedNoAdsGiftPopDayID = "";
    /// <summary>-1 until the offer has opened, which it does once.</summary>
    public long noAdsLimitedGiftCloseTime = -1;
}
