/// <summary>
/// RewardText.Mail casts a mail's first number straight to this, so positions must stay.
/// </summary>
public enum EMoreRewardType { None, Item, CosPlay, NPC, ADS }
