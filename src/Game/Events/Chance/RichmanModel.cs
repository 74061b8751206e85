/// <summary>The board game with dice.</summary>
[StandIn]
public class RichmanModel : ActivityBaseDataModel, ILevelRewardSource
{
    /// <summary>A die for a won level, given at once; a count of 0 while the game is closed.</summary>
    public ItemVO GetSettlementNeedAddItemData(int levelNum) => new();

    public ItemVO GiveLevelReward(int level) => GetSettlementNeedAddItemData(0);
}
