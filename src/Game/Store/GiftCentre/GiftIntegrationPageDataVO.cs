/// <summary>A page of the gift centre.</summary>
public sealed record GiftIntegrationPageDataVO(int itemIdx, ActivityTypeID activityTypeId);
