/// <summary>What is null stays as it is.</summary>
public sealed class ChangeProsperityData
{
    public int? userProsperityLevel;
    public List<ItemVO> specialRewardList;
}
