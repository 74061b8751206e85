/// <summary>The chosen customer's order: its pizzas, its time and its tips.</summary>
public sealed class TakeawayOrderSlip : Component
{
    /// <summary>
    /// UpdateHeadInfo gets the position, while Show reads everything else on the slip from the
    /// customer and its type.
    /// </summary>
    public TakeawayHeadUILogic m_SelectHeadLogic;
    /// <summary>The golden paper of a special customer.</summary>
    public GameObject ImgShow1BgLight;
    /// <summary>For an order that waits, and for one that is under way.</summary>
    public GameObject ShowNode1, ShowNode2;
    public Transform ImgShow1Icon;
    public GameObject RewardTime1;
    public Text LabShow1Num, LabTime1Time, LabTime2Time, LabDoubleNum;
    public Slider Way;
    public GameObject ImgDoubleReward;
    public List<TakeawayAwardItemLogic> RewardItem = [];

    /// <summary>
    /// Reads the model anew on each call and keeps nothing, so the time and the van's way move only
    /// when Show is called again. The customer must not be null; _UpdateSelectHead checks that.
    /// </summary>
    public void Show(TakeawayModelNpcData customer)
    {
        var model = Player.takeawayModel;
        var type = model.TypeOf(customer);
        int multiple = model.GetDoubleRewardMultiple();
        m_SelectHeadLogic.UpdateHeadInfo(customer.positionId);
        ShowNode1.SetActive(customer.state == TakeawayModelNpcData.Waiting);
        ShowNode2.SetActive(!ShowNode1.ActiveSelf);
        ImgShow1BgLight.SetActive(type.IsSpecial);
        ImgDoubleReward.SetActive(multiple > 1);
        RewardTime1.SetActive(type.needTime != 0);
        (LabDoubleNum.Value, LabShow1Num.Value) = ($"x{multiple}", OrderScreenLogic.Digits(type.consumeNum));
        (LabTime1Time.Value, LabTime2Time.Value) = (TakeawayHeadUILogic.TimeOf(type.needTime), TakeawayHeadUILogic.TimeOf(customer.SecondsLeft));
        // The share of the way already covered: with a needTime of 60 and 15 seconds left it is 1
        // - 15 / 60 = 0.75. Math.Max keeps a type with a needTime of 0 from dividing by zero.
        Way.Value = 1 - (float)customer.SecondsLeft / Math.Max(1, type.needTime);
        // A slot without a reward gets null from ElementAtOrDefault, and rewards beyond the last
        // slot are not shown.
        for (int i = 0; i < RewardItem.Count; i++)
            RewardItem[i].InitAwardItemData(type.rewardList.ElementAtOrDefault(i), multiple > 1);
    }
}
