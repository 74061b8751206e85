/*
 * Holds a segment as its config text and reads it on demand. The number of fields tells the two
 * forms apart, and the kind tests accept either form, so callers need not know where a segment
 * came from.
 */
using QTK;

/// <summary>A segment of a wheel: "kind;id;count" at home, "weight;kind;id;count;video rate" in a level.</summary>
public sealed class WheelVO
{
    public string RewardObtain = "1;1001;100";

    AMoreRewardData? rewardData;

    /// <summary>
    /// Parsed on first use and then kept, so RewardObtain must be set before anyone asks.
    /// </summary>
    public AMoreRewardData getRewardData() => rewardData ??= Parse();

    public bool IsItem() => Is(EMoreRewardType.Item, GameWheelItemType.Item);
    public bool IsCostume() => Is(EMoreRewardType.CosPlay, GameWheelItemType.CosPlay);
    public bool IsProduct() => getRewardData().gameItemType == (int)GameWheelItemType.ShopItem;

    bool Is(EMoreRewardType atHome, GameWheelItemType inLevel) => getRewardData().reward_Type == atHome || getRewardData().gameItemType == (int)inLevel;

    AMoreRewardData Parse()
    {
        switch (RewardText.Numbers(RewardObtain, '|', ';'))
        {
            // "1;1001;100" gives type 1, id 1001 and count 100.
            case [[var type, var id, var count]]:
                return new() { reward_Type = (EMoreRewardType)type, reward_id = id, reward_num = count };
            case [[var weight, var type, var id, var count, var rate]]:
                return new() { weight = weight, gameItemType = type, reward_id = id, reward_num = count, ad_reward_rate = rate };
            default:
                Log.E("Wheel Config Error:" + RewardObtain);
                return default;
        }
    }
}
