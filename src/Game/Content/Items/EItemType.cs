/// <summary>
/// Item table rows store these as numbers, so the order matters: type 5 is CosPlay.
/// </summary>
public enum EItemType { None, Currency, SkillItem, Cookbook, CookFood, CosPlay, ExchangeItem, ChallengeItem }
