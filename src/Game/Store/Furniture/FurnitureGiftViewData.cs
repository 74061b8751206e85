public sealed class FurnitureGiftViewData
{
    /// <summary>An <see cref="OfferState"/>.</summary>
    public int state;
}
