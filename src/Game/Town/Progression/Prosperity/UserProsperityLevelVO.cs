using QTK;

public sealed class UserProsperityLevelVO : BaseVO
{
    /// <summary>0 until prosperity has opened.</summary>
    public int UserProsperityLevel;
    public List<ItemVO> specialRewardList;
    /// <summary>1 once the player has looked at energy.</summary>
    public int firstOpenEneygy;
    /// <summary>For each level 1 when its rewards were claimed.</summary>
    public List<int> itemRewardGetStatusList = [];
}
