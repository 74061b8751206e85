/// <summary>A type of customer: the pizzas and seconds that a delivery takes, how often such a one calls, and the tip.</summary>
public sealed record TakeawayModelNpcConfigData(int id, int npcType, int consumeNum, int needTime, int weight, List<ItemVO> rewardList)
{
    public bool IsSpecial => npcType == 2;
}
