public class CommonGiftViewData
{
    public CommonActivityGiftBaseModel dataModel;
    /// <summary>An <see cref="OfferState"/>.</summary>
    public int state;
}
