public sealed class HalloweenModelDataVO : QTK.BaseVO
{
    public int num;
    /// <summary>By the reward's place on the track: 1 once it has been put to use.</summary>
    public Dictionary<int, int> useStateDic = [];
    /// <summary>The places on the track that paid coins, since their looks were owned already.</summary>
    public List<int> paidInCoins = [];
    /// <summary>1 once the event's screen has been opened.</summary>
    public int firstMark;
    public int allUnLock;
    /// <summary>1 once the guide has been asked for.</summary>
    public int guide;
}
