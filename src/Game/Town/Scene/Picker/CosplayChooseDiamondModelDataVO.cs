using QTK;

public sealed class CosplayChooseDiamondModelDataVO : BaseVO
{
    /// <summary>Seconds on the game's clock; both 0 while there is no offer.</summary>
    public long startTime;
    public long endTime;
    /// <summary>A day as yyyyMMdd, and how many offers began on it.</summary>
    public int[] todayInterstitialCount = [19851012, 0];
}
