/// <summary>A look of a slot. Ids count within the slot; its first row is the basic look, which is never offered.</summary>
public sealed class ITownCosplayItem : IStoryBaseData
{
    public string des = "";
    public int slotID;
    public CosplayConsumeType consumeType;
    public int consumeNum;
    public int prosperityReward;
    /// <summary>Its icon; with "_big" the large one.</summary>
    public string fileName = "";
    public CosplayTagType tagType;
    public int cookbook;
    /// <summary>0: listed only once it is owned.</summary>
    public int isShowNoOwn = 1;
    public string exchangeIcon = "";

    /// <summary>A listed copy at an event's price. The table's row is shared by all, and stays as it is.</summary>
    public ITownCosplayItem OnTerms(CosplayConsumeType type, int price)
    {
        var copy = (ITownCosplayItem)MemberwiseClone();
        (copy.consumeType, copy.consumeNum, copy.isShowNoOwn) = (type, price, 1);
        return copy;
    }
}
