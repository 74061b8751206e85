using QTK;

[StandIn, PrefabPath("MonthCardReceiveRewardsView")]
public sealed class MonthCardReceiveRewardsViewLogic : BaseViewLogic;
