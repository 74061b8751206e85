/// <summary>A run of the ice cream van.</summary>
public sealed class IIcecreamVO
{
    public int icecreamID;
    public string durationTime = "";
    public int levellimit;
    public int CoinReward;
    /// <summary>
    /// From here on the columns stay raw text that this class does not parse; they begin as empty
    /// texts, not as null.
    /// </summary>
    public string FoodConfig = "";
    public string FoodReward = "";
    public string WordLetter = "";
    public string OrderReward = "";
    public string StageConfig = "";
    public string StageConfig_de = "";
    public string StageConfig_fr = "";
    public string StageConfig_ja = "";
}
