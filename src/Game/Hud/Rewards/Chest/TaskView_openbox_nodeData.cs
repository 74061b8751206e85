/// <summary>What a chest holds and how it looks. The chest pays it: whoever opens one only marks it as taken, in the same tick.</summary>
public sealed class TaskView_openbox_nodeData
{
    /// <summary>Called when the player claims, before anything flies.</summary>
    public Action EndCallback;
    /// <summary>Stays as it is: the chest works on a copy.</summary>
    public List<ItemVO> RewardList = [];
    /// <summary>The list may hold costumes, which come first.</summary>
    public bool isExtendReward;
    /// <summary>Where in the world the chest jumps from.</summary>
    public Vector3 starItem;
    /// <summary>1 is the headline for rankings.</summary>
    public int textType;
    /// <summary>1 drops in from above instead of jumping from <see cref="starItem"/>.</summary>
    public int animType;
    /// <summary>0 is a day's gift, which leads back to the tasks; 1 wood, 2 purple, 3 to 6 the ranks, 7 Christmas.</summary>
    public int boxType;
    public InfoReportSource reportTag;
    public EItemChgReason reasonTag;
    /// <summary>Pop-ups go on afterwards.</summary>
    public bool JudgeCloseShowViewCount = true;
    /// <summary>How many times more a video pays; 0 offers none.</summary>
    public float haveVideoDouble;
    /// <summary>A costume is tried on its slot, instead of the picker showing the newest.</summary>
    public bool isUseOutData;
}
