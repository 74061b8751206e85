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
}
