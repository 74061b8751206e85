/// <summary>A run of the exchange event.</summary>
public sealed class ExchangeVO
{
    public int exchangeID;
    public string exchangeTime = "";
    [RowOf("Item")] public int exchangeItem;
    public string exchangeEnd = "";
    public string exchangeCount = "";
    public string exchangeReward = "";
}
