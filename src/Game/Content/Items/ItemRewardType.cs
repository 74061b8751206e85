/// <summary>
/// Reward texts write these one higher: RewardText.Special turns kind 2 into Cosplay, 1.
/// </summary>
public enum ItemRewardType { None, Cosplay, Ads, ExchangeDouble, ShopGoods, NPC }
