public sealed class GiftIntegrationViewData
{
    /// <summary>An <see cref="OfferState"/>.</summary>
    public int state;
    /// <summary>The pack to open at; null for whichever has its turn.</summary>
    public ActivityTypeID? activityTypeId;
}
