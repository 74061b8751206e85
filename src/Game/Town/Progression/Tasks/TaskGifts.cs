/// <summary>
/// Turns the four id and number pairs of a gift into items, in order, leaving out pairs where
/// either is zero or less.
/// </summary>
public static class TaskGifts
{
    /// <summary>What a day's gift holds.</summary>
    public static List<ItemVO> GetAwardList(this ITaskGiftItem gift) =>
    [
        .. new ItemVO[]
        {
            new() { id = gift.AwardId1, num = gift.AwardNumber1 }, new() { id = gift.AwardId2, num = gift.AwardNumber2 },
            new() { id = gift.AwardId3, num = gift.AwardNumber3 }, new() { id = gift.AwardId4, num = gift.AwardNumber4 },
        }.Where(static award => award.id > 0 && award.num > 0),
    ];
}
