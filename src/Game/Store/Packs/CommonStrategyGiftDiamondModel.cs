/// <summary>Diamonds for players who run short of them.</summary>
public class CommonStrategyGiftDiamondModel : CommonActivityGiftBaseModel
{
    public override void InitData() => BeStrategyPack(ActivityTypeID.PREFERENTIAL_GIFT_GEM, ProductType.PREFERENTIAL_GIFT_GEM);
}
