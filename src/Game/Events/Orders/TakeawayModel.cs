/// <summary>The pizza delivery event.</summary>
[StandIn]
public class TakeawayModel : ActivityBaseDataModel, ILevelRewardSource
{
    /// <summary>A pizza for a won level, given at once; a count of 0 while the event is closed.</summary>
    public ItemVO GetSettlementNeedAddItemData(int levelNum) => new();

    /// <summary>2 while everything counts twice.</summary>
    public int GetDoubleItemMultiple() => 1;

    public ItemVO GiveLevelReward(int level) => GetSettlementNeedAddItemData(level);
}
