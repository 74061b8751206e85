/// <summary>Coins for some days.</summary>
public class CommonGoldGiftModel : CommonActivityGiftBaseModel
{
    public override void InitData() => BeServerPack(ActivityTypeID.COMMON_GOLD_GIFT);
}
