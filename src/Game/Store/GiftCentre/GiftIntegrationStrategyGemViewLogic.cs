/// <summary>
/// Ties the strategy page to the gem pack and its own template.
/// </summary>
[QTK.PrefabPath("GiftIntegrationStrategyGemView")]
public sealed class GiftIntegrationStrategyGemViewLogic : StrategyPageLogic
{
    protected override ActivityTypeID Pack => ActivityTypeID.PREFERENTIAL_GIFT_GEM;
}
