/// <summary>A chest on the results screen.</summary>
public sealed class IStarBoxVO
{
    public int id;
    /// <summary>Wins, or combo stars, that open it.</summary>
    public int Count;
    [Items(';', '|')] public string reward = "";

    public List<ItemVO> GetRewardList() => RewardText.Items(reward, ';', '|');
}
