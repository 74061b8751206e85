/// <summary>The order of the shop's offers for some players.</summary>
public sealed class IShopRankVO
{
    public string userTag = "";
    public string UnivalenceUserTag = "";
    public int Type;
    public string Rank = "";
}
