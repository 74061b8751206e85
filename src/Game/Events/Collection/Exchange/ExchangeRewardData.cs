/// <summary>A row of the exchange's price list.</summary>
public sealed class ExchangeRewardData
{
    public const int Item = 1, Costume = 2;

    public int rewardIdx;
    public int bgType;
    public int rewardType;
    /// <summary>Of a costume: its slot.</summary>
    public int itemId;
    /// <summary>Of a costume: its id.</summary>
    public int num;
    public int price;
    public int repeatExchange;
    public int havePreview;
    /// <summary>Its place among the costumes, or among the other rows.</summary>
    public int sameTypeIdx;

    internal bool IsOwned => rewardType == Costume && !Player.cosplayDataModel.isCosplayLock(itemId, num);
}
