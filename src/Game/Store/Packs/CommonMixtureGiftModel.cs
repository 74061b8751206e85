/// <summary>A bit of everything for some days.</summary>
public class CommonMixtureGiftModel : CommonActivityGiftBaseModel
{
    public override void InitData() => BeServerPack(ActivityTypeID.COMMON_MIXTURE_GIFT);
}
