/// <summary>The Easter event.</summary>
[StandIn]
public class CommonEasterConversionModel : ActivityBaseDataModel, ILevelRewardSource
{
    /// <summary>What a won level brings; a count of 0 while the event is closed.</summary>
    public ItemVO GetSettlementAddItemVoData(int levelNum) => new();

    public bool CheckGiftOpen() => false;

    /// <summary>What the event is played for.</summary>
    public int GetConversionCurrencyId() => 0;

    public ItemVO GiveLevelReward(int level) => GetSettlementAddItemVoData(level) is { num: >= 1 } eggs
        ? ObjectManager.GetInstance().itemDataModel.Owe(eggs.id, eggs.num, EItemChgReason.None, InfoReportSource.UIResult)
        : null;
}
