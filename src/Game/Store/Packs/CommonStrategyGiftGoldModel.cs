/// <summary>Coins for players who run short of them.</summary>
public class CommonStrategyGiftGoldModel : CommonActivityGiftBaseModel
{
    public override void InitData() => BeStrategyPack(ActivityTypeID.PREFERENTIAL_GIFT_GOLD, ProductType.PREFERENTIAL_GIFT_GOLD);
}
