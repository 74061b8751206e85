/// <summary>How far the player has climbed an event's ladder of rewards.</summary>
public class CommonConversionBaseData : QTK.BaseVO
{
    public Dictionary<int, int> m_RewardStateDic = [];
    public int m_UnLockNum;
    /// <summary>The steps that paid coins, since their looks were owned already.</summary>
    public List<int> paidInCoins = [];
}
