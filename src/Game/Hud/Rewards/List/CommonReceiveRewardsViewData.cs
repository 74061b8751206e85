using QTK;

/// <summary>What the player has received, which of it the list itself pays, and where it leads afterwards.</summary>
public sealed class CommonReceiveRewardsViewData
{
    public List<ItemVO> rewardList = [];
    /// <summary>Costumes and other extras.</summary>
    public List<ItemRewardVO> itemRewardList = [];
    /// <summary>The purchase, when the shop opens the list.</summary>
    public PayEventData completePayData;
    public ProductBuyType productBuyType;
    /// <summary>The list pays <see cref="rewardList"/>.</summary>
    public bool isAddReward = true;
    /// <summary>The list gives the costumes of <see cref="itemRewardList"/>.</summary>
    public bool isAddExtendReward = true;
    /// <summary>The dice board has paid; the list only books it.</summary>
    public bool isHaveDot;
    public InfoReportSource from;
    /// <summary>Called when the list closes.</summary>
    public Action callBack;
    /// <summary>Called when the new costumes have been shown.</summary>
    public Action cosplayCallBack;
    /// <summary>Shows all new costumes, instead of opening the picker on <see cref="centerSpecialId"/>.</summary>
    public bool isMoreCreate = true;
    public int centerSpecialId = CostumeTour.UsualSlot;
    /// <summary>What the picker shows; below 1 the costume that was won.</summary>
    public int cosplayId = -1;
    /// <summary>Leads the player to the new costumes.</summary>
    public bool isGOUnLockSlot = true;
    public float alterBtnClamPosY;
    /// <summary>False pays nothing at all.</summary>
    public bool changeReward = true;
}
