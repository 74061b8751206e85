/// <summary>A reward as design tables write it: an item, a costume, a guest or days without advertisements.</summary>
public struct AMoreRewardData
{
    public EMoreRewardType reward_Type;
    public int reward_id;
    public int reward_num;
    public int gameItemType;
    public int weight;
    public int ad_reward_rate;
}
