/// <summary>How a piggy bank fills.</summary>
public sealed class IPiggyBankVO
{
    public int Id;
    /// <summary>2 for a player who has bought one before.</summary>
    public int type;
    public string userTag = "";
    public string UnivalenceUserTag = "";
    public int StoreId = -1;
    public int RemainTime;
    public int Coefficient;
    public int MinCollectCoin;
    public int MaxCollectCoin;
}
