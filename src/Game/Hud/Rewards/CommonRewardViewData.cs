/// <summary>A reward on its way to a counter. It has been paid already.</summary>
public sealed class CommonRewardViewData
{
    public ItemVO rewardVo;
    /// <summary>Called when it has arrived.</summary>
    public Action callBack;
    public RewardType rewardType;
    /// <summary>In the world; all 0 starts from the middle.</summary>
    public Vector3 posStar;
    public Vector3 posEnd;
    /// <summary>Where it flies to; the top bar's counter when missing.</summary>
    public Transform endTrans;
    public object[] paramsArgs;
    public bool isClockwise = true;
}
