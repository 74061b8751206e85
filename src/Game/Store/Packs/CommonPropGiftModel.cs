/// <summary>Props for some days.</summary>
public class CommonPropGiftModel : CommonActivityGiftBaseModel
{
    public override void InitData() => BeServerPack(ActivityTypeID.COMMON_PROP_GIFT);
}
