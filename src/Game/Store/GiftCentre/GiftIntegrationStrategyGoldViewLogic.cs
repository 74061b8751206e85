/// <summary>
/// Ties the strategy page to the gold pack and its own template.
/// </summary>
[QTK.PrefabPath("GiftIntegrationStrategyGoldView")]
public sealed class GiftIntegrationStrategyGoldViewLogic : StrategyPageLogic
{
    protected override ActivityTypeID Pack => ActivityTypeID.PREFERENTIAL_GIFT_GOLD;
}
