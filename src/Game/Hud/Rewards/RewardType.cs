/// <summary>How a reward flies to its counter.</summary>
public enum RewardType { SingleCoin, HeapCoin, SingMoney, HeapMoney, SingCoin2, Prosperity, Energy, SingleStar }
