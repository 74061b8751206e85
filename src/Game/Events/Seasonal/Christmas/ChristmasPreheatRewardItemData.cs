/// <param name="itemIdx">The entry's place in the event's list.</param>
public sealed record ChristmasPreheatRewardItemData(ItemVO data, int itemIdx);
