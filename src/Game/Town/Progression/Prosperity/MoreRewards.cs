/// <summary>Turns the rewards of the town's tables into items.</summary>
public static class MoreRewards
{
    /// <summary>
    /// Only the fields that belong to the kind are written. An ADS row with id 5 and number 2
    /// passes two checks: id 5, num 2, then type Ads with value 2. An NPC row changes nothing.
    /// </summary>
    public static void MoreRewardDataChangeItemVO(this ItemRewardVO reward, AMoreRewardData moreRewardData)
    {
        var (kind, given, count) = (moreRewardData.reward_Type, moreRewardData.reward_id, moreRewardData.reward_num);
        if (kind is EMoreRewardType.Item or EMoreRewardType.ADS)
            (reward.id, reward.num) = (given, count);
        if (kind == EMoreRewardType.ADS)
            (reward.itemType, reward.itemValue) = (ItemRewardType.Ads, count);
        if (kind == EMoreRewardType.CosPlay)
            (reward.id, reward.itemType, reward.itemValue) = (given, ItemRewardType.Cosplay, count);
    }
}
