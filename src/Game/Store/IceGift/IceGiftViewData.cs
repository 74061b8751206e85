public sealed class IceGiftViewData
{
    /// <summary>An <see cref="OfferState"/>.</summary>
    public int state;
}
