/// <summary>What a cell of the dice game pays.</summary>
public sealed class RichmanRewardVO
{
    public int Id;
    public int RewardType;
    [Items(',', '|')] public string Reward = "";
    public int Weight;
    public int GoldType;
    [Items(',', '|')] public string GoldReward = "";
}
