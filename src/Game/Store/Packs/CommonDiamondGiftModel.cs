/// <summary>Diamonds for some days.</summary>
public class CommonDiamondGiftModel : CommonActivityGiftBaseModel
{
    public override void InitData() => BeServerPack(ActivityTypeID.COMMON_DIAMOND_GIFT);
}
